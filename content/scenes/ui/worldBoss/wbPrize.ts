import { crewWidth, dialog, innerWidth, Piece, scenery } from '../../kit';

const width = innerWidth(crewWidth + 44);

/** What each place brings. Code puts its rows into the panel. */
export default () =>
  dialog({
    title: '排名奖励',
    titleWidth: 160,
    width: crewWidth + 44,
    rows: [
      scenery('single/guild/hoard.jpg', width, 200, { size: [720, 260], cut: 10 }),
      new Piece('Panel', width, 700, { vScrollBarSkin: '' }).as('panel'),
    ],
  });
