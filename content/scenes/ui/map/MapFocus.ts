import { image, Piece } from '../../kit';

/** The ring round a fight on the islands, for a radius of 100. Its middle is the page's corner. */
export default () =>
  new Piece('View', 0, 0, { mouseEnabled: false }).add(
    image('ui/map/focus.png', 212).set({ x: 0, y: 0, anchorX: 0.5, anchorY: 0.5 }),
  );
