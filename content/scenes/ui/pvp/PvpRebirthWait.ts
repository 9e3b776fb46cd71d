import { box, label, Piece, row, screen, text } from '../../kit';

/** Beaten: who did it, and how long one has to wait. */
export default () => {
  const who = [
    label('被', text.onWood, { size: 28 }),
    label('独眼阿宽', text.onWood, { size: 32, fill: '#ff9c86' }).as('lblName'),
    label('击败了', text.onWood, { size: 28 }),
  ];
  return new Piece('View', screen.width, 620)
    .add(
      box(0, 0, { mouseEnabled: false })
        .as('box')
        .set({ x: screen.width / 2, y: 0 }),
    )
    .put(row(who, 8), { top: 400 })
    .put(
      row(
        [
          label('12', text.big, { size: 72, strokeWidth: 10 }).as('lblNum'),
          label('秒后复活', text.onWood, { size: 28 }),
        ],
        10,
      ),
      { top: 460 },
    );
};
