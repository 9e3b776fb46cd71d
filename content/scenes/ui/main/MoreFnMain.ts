import { Piece, page, panel } from '../../kit';

/** More functions, in a bubble that grows out of their button. */
export default () =>
  page({ mouseThrough: true }).put(
    panel('bubble', 460, 260)
      .as('imgBg')
      .add(
        new Piece('List', 424, 216, { spaceX: 8, spaceY: 16 })
          .as('list')
          .set({ x: 18, y: 20 })
          .add(new Piece('View', 100, 104).of('view/fn/FnCell')),
      ),
    { bottom: 214 },
  );
