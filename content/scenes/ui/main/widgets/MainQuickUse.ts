import { button, goodsCell, iconButton, label, Piece, panel, text } from '../../../kit';

const [width, height] = [180, 118];

/** Something new in the bag that can be used at once. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height), { left: 0, top: 0 })
    .put(goodsCell(0.64).as('uiItem'), { left: 2, top: 18 })
    .put(label('', text.name, { size: 20, width: 84, align: 'center' }).as('lblName'), { left: 90, top: 20 })
    .put(button('使用', { size: 'small', colour: 'blue', width: 80 }).set({ labelSize: 22 }).as('btnUse'), {
      left: 92,
      top: 54,
    })
    .put(iconButton('ui/gg/close.png', 40).as('btnClose'), { right: -8, top: -20 });
