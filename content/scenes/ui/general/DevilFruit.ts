import { box, button, colour, dialog, goodsAbout, goodsCost, innerWidth, label, Piece, text } from '../../kit';

/** Which fruit a hero wears: the chosen one large, then all there are. */
export default () => {
  const width = innerWidth();
  const wearer = label('贝鲁船长使用中', text.count, { fill: colour.goodOnDark }).as('lblTips');
  const fruits = { vScrollBarSkin: '', repeatX: 3, spaceX: 36, spaceY: -24 };
  return dialog({
    title: '灵果',
    rows: [
      goodsAbout(width, ['uiItem', 'lblName', 'lblDesc']).put(wearer, { left: 20, top: 16 }),
      new Piece('List', 3 * 140 + 2 * 36, 2 * 136, fruits).of('view/common/SelectList').as('list'),
      box(width, 46).put(goodsCost().as('uiCost'), { left: width / 2 - 60, top: 0 }),
    ],
    buttons: [button('镶嵌', { size: 'large', width: 300 }).as('btn')],
  });
};
