import { colour, image, label, Piece, row, text } from '../../kit';

/** Somebody else has won the beast. */
export default () =>
  new Piece('View', 680, 560, { mouseThrough: true })
    .put(
      row(
        [
          image('ui/function/WorldBossNeutrality.png', 56),
          label('海怪归', text.heading),
          label('独眼阿宽', text.heading, { size: 34, fill: colour.bad }).as('lblName'),
          label('了', text.heading),
        ],
        10,
      ),
      { top: 130 },
    )
    .put(label('下次早点把它缠住。', text.name), { top: 220 });
