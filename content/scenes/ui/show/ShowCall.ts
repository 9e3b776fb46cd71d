import { image, label, Piece, text } from '../../kit';

/** What can be done here, once the crew stands near. */
export default () =>
  new Piece('View', 132, 82)
    .put(image('ui/map/call.png', 132, 82))
    .put(label('打开', text.onWood, { size: 29, stroke: '#8f4706' }).as('lblName'), { top: 12 });
