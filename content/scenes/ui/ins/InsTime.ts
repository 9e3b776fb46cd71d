import { image, label, Piece, panel, text } from '../../kit';

/** The time that is left, and below it what is being played. */
export default () =>
  new Piece('View', 186, 46, { mouseEnabled: false })
    .put(panel('smoke', 186, 46))
    .put(image('ui/ins/clock.png', 34), { left: 10, top: 5 })
    .put(label('00:02:36', text.count, { size: 25, fill: '#ffe27a' }).as('lblTime'), { left: 54, top: 8 })
    .put(label('倒计时:', text.onWood, { size: 22 }).as('lblTile'), { left: 8, top: 54 });
