import { colour, image, label, Piece, row, text } from '../../kit';
import boxRebirth from './BoxRebirth';

/** Who has beaten the crew, and how it can get up again. */
export default () => {
  const killer = row(
    [
      image('ui/ins/skull.png', 40),
      label('败给了', text.heading),
      label('熔岩蟹王', text.heading, { size: 34, fill: colour.bad }).as('lblName'),
    ],
    10,
  );
  return new Piece('View', 680, 560, { mouseThrough: true })
    .put(killer, { top: 112 })
    .put(boxRebirth().as('uiRebirth'), { top: 176 });
};
