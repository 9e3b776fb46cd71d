import { html, Piece, text } from '../../../kit';

/** Who has bid how much, and when. */
export default () =>
  new Piece('View', 640, 34).put(
    html('海风12:30:05一掷千金', text.body, 630, { size: 24, fill: '#595959' }).as('htmlRecord'),
    { left: 5, top: 0 },
  );
