import { bannerView, dialog, innerWidth, label, Piece, panel, text, withIsle } from '../../kit';

const width = innerWidth(640);

/** What the player's wishes have brought, the newest first. */
export default () => {
  const line = new Piece('Box', width, 86)
    .put(panel('row-light', width, 82))
    .put(label('不迷路罗盘x1', text.name, { size: 27 }).named('lblItem'), { left: 20, top: 8 })
    .put(label('2026/07/01 12:30:00获得', text.caption, { size: 20 }).named('lblTime'), { left: 20, top: 48 });
  const list = new Piece('List', width, 540, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(line);
  return dialog({
    title: '许愿记录',
    titleWidth: 300,
    width: 640,
    rows: [bannerView('lanterns', width, 210, { top: 0.08 }), withIsle(list, '还没许过愿，去许一个吧', 'goods')],
  });
};
