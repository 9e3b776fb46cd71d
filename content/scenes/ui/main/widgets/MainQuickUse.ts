import { button, goodsCell, iconButton, label, Piece, panel, text } from '../../../kit';

const [width, height] = [138, 114];

/** Something new in the bag that can be used at once: small enough to stand between the buttons. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height), { left: 0, top: 0 })
    .put(label('', text.name, { size: 20, width: 98, align: 'center' }).as('lblName'), { left: 8, top: 9 })
    .put(goodsCell(0.48).as('uiItem'), { left: 9, top: 42 })
    .put(button('使用', { size: 'small', colour: 'blue', width: 64 }).set({ labelSize: 20 }).as('btnUse'), {
      left: 70,
      top: 46,
    })
    .put(iconButton('ui/gg/close.png', 40).as('btnClose'), { right: -8, top: -20 });
