import { button, label, Piece, panel, text } from '../../kit';

/** One way to come by something, and the button that leads there. */
export default () =>
  new Piece('View', 480, 76)
    .put(panel('row-light', 480, 72))
    .put(label('每天签到都有礼物', text.body, { width: 330 }).as('lbCount').set({ mouseEnabled: false }), { left: 18 })
    .put(button('前往', { size: 'small' }).as('btnGo'), { right: 10 });
