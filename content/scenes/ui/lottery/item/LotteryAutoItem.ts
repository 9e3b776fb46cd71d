import { iconButton, label, Piece, panel, text } from '../../../kit';

/** How much may be spent. */
export default () =>
  new Piece('View', 590, 124)
    .put(panel('card', 580, 116))
    .put(label('需要消耗金币:100', text.name, { size: 26 }).as('lbCurName'), { top: 12 })
    .put(iconButton('ui/gg/minus.png', 50).as('btnMinus'), { left: 24, top: 54 })
    .put(new Piece('Slider', 390, 46, { skin: 'ui/gg/slider.png' }).as('proMusic'), { left: 98, top: 56 })
    .put(iconButton('ui/gg/plus.png', 50).as('btnAdd'), { right: 24, top: 54 });
