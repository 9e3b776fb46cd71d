import { image, label, Piece, panel, text } from '../../kit';

/** The time that is left. */
export default () =>
  new Piece('View', 208, 46, { mouseEnabled: false })
    .put(panel('smoke', 208, 46))
    .put(image('ui/ins/clock.png', 34), { left: 10, top: 5 })
    .put(label('倒计时:', text.count, { size: 19 }).as('lblTile'), { left: 48, top: 12 })
    .put(label('02:36', text.count, { size: 25, fill: '#ffe27a' }).as('lblTime'), { left: 122, top: 8 });
