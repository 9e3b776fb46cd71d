import { image, label, Piece, panel, text } from '../../kit';

export default () =>
  new Piece('View', 360, 62, { mouseEnabled: false })
    .put(panel('toast', 360, 44))
    .put(image('', 56).as('imgItem'), { left: 96 })
    .put(label('+1', text.count, { size: 32, fill: '#ffd23f' }).as('lblNum'), { left: 172 });
