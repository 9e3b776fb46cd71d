import { html, Piece, text } from '../../../kit';

/** The same in the list of all bids, where it may take several lines. */
export default () =>
  new Piece('View', 575, 34).put(
    html('海风12:30:05一掷千金', text.body, 575, { size: 24, fill: '#595959' }).as('htmlRecord'),
    { left: 0, top: 0 },
  );
