import { innerWidth, label, Piece, panel, space, text } from '../../../../kit';

/** An attribute and its value; two stand side by side. */
export default () => {
  const width = (innerWidth(600) - space.small) / 2;
  return new Piece('View', width, 56)
    .put(panel('well', width, 56))
    .put(label('攻击+5', text.heading, { size: 26 }).as('lbAtr'));
};
