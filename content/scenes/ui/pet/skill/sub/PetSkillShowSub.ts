import { Piece, page, panel } from '../../../../kit';

/** A board beside what was tapped. The next tap, wherever, takes it away. */
export default () => {
  const board = panel('bubble', 330, 200);
  return page().add(
    board.as('imgBg').add(new Piece('Panel', 302, 190, { x: 14, y: 5, vScrollBarSkin: '' }).as('panSkill')),
  );
};
