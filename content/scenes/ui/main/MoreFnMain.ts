import { Piece, page, panel, picture } from '../../kit';

/** How far the grid's pointer is from its right edge: there it grows out of the button. */
const tip = 47;

/** More functions, in a bubble over their button. */
export default () =>
  page().add(
    panel('bubble', 460, 260)
      .as('imgBg')
      .set({ x: 0, bottom: 208 })
      .add(
        picture('pointer', 44, 26).set({ anchorX: 0.5, anchorY: 0.5, angle: 180, right: tip - 22, bottom: -21 }),
        new Piece('List', 424, 216, { spaceX: 8, spaceY: 16 }).as('list').set({ x: 18, y: 20 }),
      ),
  );
