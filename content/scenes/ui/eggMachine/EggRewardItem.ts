import { box, image, itemIcon, label, Piece, text } from '../../kit';

/** A capsule with a prize in it; a share of the pool says how large it is. */
export default () =>
  new Piece('View', 88, 88)
    .put(image('ui/eggMachine/xyndj_qiu_04.png', 88).as('imgItemBg'), { left: 0, top: 0 })
    .put(itemIcon('compass', 54).as('imgItemIcom').set({ mouseEnabled: false }), { top: 12 })
    .put(image('ui/eggMachine/xyndj_qiu_04_1.png', 88).as('imgItemBg1').set({ mouseEnabled: false }), {
      left: 0,
      top: 0,
    })
    .put(box(88, 30, { mouseEnabled: false }).put(label('', text.count, { size: 23 }).as('lblRatio')), { top: 54 });
