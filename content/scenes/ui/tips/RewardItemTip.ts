import { image, label, Piece, panel, text } from '../../kit';

/** It flies in the middle of the screen, where the crew fights: so all that can be seen of it lies at its left end. */
export default () =>
  new Piece('View', 480, 46, { mouseEnabled: false })
    .put(panel('toast', 190, 40), { left: 0 })
    .put(image('', 44).as('imgItem'), { left: 24 })
    .put(label('+1', text.count, { size: 28, fill: '#ffd23f' }).as('lblNum'), { left: 78 });
