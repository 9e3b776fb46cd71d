import { box, dialog, emptyIsle, innerWidth, Piece, space } from '../../../kit';
import gemReplaceItem from './item/GemReplaceItem';

/** What fits into a hero's slot. */
export default () => {
  const row = gemReplaceItem();
  const height = Math.round(5.5 * (row.height + space.small));
  const rows = { vScrollBarSkin: '', repeatX: 1, spaceY: space.small };
  return dialog({
    title: '宝石替换',
    rows: [
      box(innerWidth(), height)
        .put(new Piece('List', row.width, height, rows).as('list').add(row), { top: 0 })
        .put(emptyIsle('没有可镶嵌的宝石', 'goods').as('lblNone'), { bottom: 20 }),
    ],
  });
};
