import { dialog, innerWidth, Piece, scenery, wideDialog } from '../../kit';

const width = innerWidth(wideDialog);

/** What each place brings. Code puts its rows into the panel. */
export default () =>
  dialog({
    title: '排名奖励',
    titleWidth: 160,
    width: wideDialog,
    rows: [
      scenery('single/guild/hoard.jpg', width, 200, { size: [720, 260], cut: 10 }),
      new Piece('Panel', width, 700, { vScrollBarSkin: '' }).as('panel'),
    ],
  });
