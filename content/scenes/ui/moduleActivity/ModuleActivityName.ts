import { box, fairBoard, image, label, Piece, panel, text } from '../../kit';

/** A place on the festival's ground, with its name below. Its red point stands at the name. */
export default () =>
  new Piece('View', 220, 226)
    .put(image('ui/moduleActivity/beach-wishes.png', 220, 190).as('imgIcon'), { top: 0 })
    .put(fairBoard(176).put(label('海滩许愿', text.onWood, { size: 25 }).as('lblName'), { top: 7 }), {
      top: 174,
    })
    .put(
      box(150, 40)
        .put(panel('smoke', 150, 38))
        .put(label('未开启', text.count, { size: 20 }), { top: 6 })
        .set({ visible: false, mouseEnabled: false })
        .as('boxTips'),
      { top: 90 },
    );
