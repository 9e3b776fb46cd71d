import { box, image, itemIcon, label, Piece, text } from '../../../../kit';

/** The great gift of the day, in the middle of the others. */
export default () =>
  new Piece('View', 240, 240)
    .put(image('ui/effect/rays.png', 330).set({ mouseEnabled: false }))
    .put(image('ui/offers/bubble.png', 240), { left: 0, top: 0 })
    .put(itemIcon('crown', 130).as('imgItem'), { top: 30 })
    .put(box(260, 34).put(label('深海王冠', text.onWood, { size: 25 }).as('lbItemName')), { left: -10, top: 156 })
    .put(box(240, 38).put(label('x1', text.count, { size: 30 }).as('lbNum')), { left: 0, top: 186 });
