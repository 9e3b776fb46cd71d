import { box, image, itemIcon, label, Piece, text } from '../../../../kit';

/** A gift in a bubble. */
export default () =>
  new Piece('View', 190, 190)
    .put(image('ui/offers/bubble.png', 190), { left: 0, top: 0 })
    .put(itemIcon('compass', 88).as('imgItem'), { top: 20 })
    .put(box(220, 30).put(label('不迷路罗盘', text.onWood, { size: 27 }).as('lbItemName')), {
      left: -15,
      top: 106,
    })
    .put(box(190, 34).put(label('x1', text.count, { size: 31 }).as('lbNum')), { left: 0, top: 138 });
