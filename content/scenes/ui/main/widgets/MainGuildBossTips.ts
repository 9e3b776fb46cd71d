import { button, iconButton, image, label, Piece, panel, text } from '../../../kit';

const [width, height] = [300, 126];

/** The guild has somebody to fight, and for how long. */
export default () =>
  new Piece('View', width, height)
    .put(panel('card', width, height), { left: 0, top: 0 })
    .put(image('', 96, 96).as('imgHead'), { left: 14, top: 15 })
    .put(label('船团悬赏', text.name, { size: 24, width: 166, align: 'center' }).as('lblName'), { left: 120, top: 12 })
    .put(label('', text.name, { size: 19, width: 166, align: 'center', fill: '#ff4747' }).as('lblTips'), {
      left: 120,
      top: 42,
    })
    .put(button('讨伐', { size: 'small', width: 120 }).set({ labelSize: 24 }).as('btn'), { left: 143, top: 66 })
    .put(iconButton('ui/gg/close.png', 40).as('btnClose'), { right: -8, top: -20 });
