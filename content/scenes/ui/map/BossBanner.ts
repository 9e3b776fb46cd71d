import { label, Piece, picture, text } from '../../kit';

/** Who has come, or has fallen. Its middle lies at its place. */
export default () =>
  new Piece('View', 600, 145, { mouseEnabled: false })
    .set({ pivotX: 300, pivotY: 72 })
    .put(picture('ribbon', 600, 145))
    .put(label('巨钳蟹王', text.title, { size: 46, stroke: '#7a1313', strokeWidth: 9 }).as('lblName'), { top: 20 });
