import { box, image, itemIcon, label, Piece, text } from '../../kit';

/** A chest over the bar of points, and the points that it takes. */
export default () =>
  new Piece('View', 88, 160)
    .put(image('ui/effect/rays.png', 140).set({ mouseEnabled: false }).as('imgBright'), { left: -26, top: -20 })
    .put(box(88, 88).put(itemIcon('chest-wood', 78).as('imgRewardBox')).as('boxChest'), { top: 4 })
    .put(label('20', text.count, { size: 22 }).as('lblActive'), { top: 128 });
