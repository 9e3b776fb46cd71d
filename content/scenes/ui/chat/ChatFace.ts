import { image, Piece, panel } from '../../kit';

const columns = 5;
const cell = { width: 108, height: 94 };

/** Faces to put into a message, by kinds. */
export default () => {
  const width = columns * cell.width + 44;
  const face = new Piece('View', cell.width, cell.height).put(image('', 90, 75).named('img'));
  return new Piece('View', width, 750)
    .put(panel('shadow', width + 40, 790).set({ mouseEnabled: false }), { top: -10 })
    .put(panel('parchment', width, 750))
    .put(
      new Piece('List', columns * cell.width, 6 * cell.height + 40, { repeatX: columns, vScrollBarSkin: '' })
        .add(face)
        .as('listImg'),
      { top: 24 },
    )
    .put(panel('row-light', width - 24, 98).set({ mouseEnabled: false }), { bottom: 14 })
    .put(new Piece('List', width - 44, 84, { repeatY: 1, hScrollBarSkin: '', selectEnable: true }).as('listTab'), {
      bottom: 20,
    });
};
