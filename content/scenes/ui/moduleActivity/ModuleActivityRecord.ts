import { dialog, label, Piece, panel, text, withHint } from '../../kit';

/** What the player's wishes have brought, the newest first. */
export default () => {
  const line = new Piece('Box', 536, 54)
    .put(panel('row-light', 536, 50))
    .put(label('2026/07/01 12:30:00获得', text.caption, { size: 20 }).named('lblTime'), { left: 16, top: 12 })
    .put(label('不迷路罗盘x1', text.name, { size: 23 }).named('lblItem'), { right: 16, top: 10 });
  const list = new Piece('List', 536, 640, { repeatX: 1, spaceY: 4, vScrollBarSkin: '' }).as('list').add(line);
  return dialog({
    title: '许愿记录',
    titleWidth: 300,
    width: 620,
    rows: [withHint(list, '还没许过愿，去许一个吧', 10)],
  });
};
