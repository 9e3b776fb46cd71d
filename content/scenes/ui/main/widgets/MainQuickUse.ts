import { button, goodsCell, iconButton, label, Piece, panel, text } from '../../../kit';

const [width, height] = [180, 122];

/** Something new in the bag that can be used at once. Its name has the whole width. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height), { left: 0, top: 0 })
    .put(label('', text.name, { size: 21, width: 164, align: 'center' }).as('lblName'), { left: 8, top: 10 })
    .put(goodsCell(0.64).as('uiItem'), { left: 8, top: 42 })
    .put(button('使用', { size: 'small', colour: 'blue', width: 84 }).set({ labelSize: 22 }).as('btnUse'), {
      left: 86,
      top: 52,
    })
    .put(iconButton('ui/gg/close.png', 40).as('btnClose'), { right: -8, top: -20 });
