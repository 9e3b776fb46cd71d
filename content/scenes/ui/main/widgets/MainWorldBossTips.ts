import { button, iconButton, image, label, Piece, panel, text } from '../../../kit';

const [width, height] = [300, 126];

/** A beast that the player follows has come up again. */
export default (head = 'icon/generalIcon/tunchuan.png') =>
  new Piece('View', width, height)
    .put(panel('card', width, height), { left: 0, top: 0 })
    .put(image('ui/ins/lair.png', 104), { left: 10, top: 11 })
    .put(image(head, 70).as('imgHead'), { left: 27, top: 27 })
    .put(label('吞船鲸', text.name, { size: 24, width: 166, align: 'center' }).as('lblName'), { left: 120, top: 12 })
    .put(label('又浮上来了！', text.name, { size: 19, width: 166, align: 'center', fill: '#b35407' }), {
      left: 120,
      top: 42,
    })
    .put(button('讨伐', { size: 'small', width: 120 }).set({ labelSize: 24 }).as('btn'), { left: 143, top: 66 })
    .put(iconButton('ui/gg/close.png', 40).as('btnClose'), { right: -8, top: -20 });
