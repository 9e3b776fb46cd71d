import { bannerView, dialog, label, Piece, row, text } from '../../kit';
import letter from './item/CollectExcItem';

/** Friends swap letters: one lacks what the other has twice. */
export default () => {
  const count = row([label('今日还可收取:', text.name), label('10', text.heading, { fill: '#b35407' }).as('lblCount')]);
  const list = new Piece('List', 596, 296, { repeatX: 4, spaceX: 8, spaceY: 6, vScrollBarSkin: '' }).as('list');
  return dialog({
    title: '交换文字',
    titleWidth: 300,
    rows: [bannerView('kites', 596, 220, { top: 0.02, part: 'imgBanner' }), count, list.add(letter())],
  });
};
