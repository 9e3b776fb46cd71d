import { box, image, itemIcon, label, Piece, picture, text } from '../../kit';

/** A chest over a bar of points, its dot on the bar, and the points that it takes below. */
export default () => {
  const light = box(88, 96)
    .put(image('ui/effect/rays.png', 140), { left: -26, top: -24 })
    .put(image('ui/effect/glow.png', 120), { left: -16, top: -14 });
  const chest = box(88, 96)
    .set({ anchorX: 0.5, anchorY: 0.5 })
    .put(itemIcon('chest-wood', 74).as('imgChest'), { top: 10 })
    .put(picture('tick', 44).as('imgTaken').set({ visible: false }), { top: 26 });
  return new Piece('View', 88, 160)
    .put(light.as('boxLight').set({ visible: false, mouseEnabled: false }), { top: 0 })
    .add(chest.as('boxChest').set({ x: 44, y: 48, mouseThrough: true }))
    .put(picture('page-dot-on', 20).as('imgDot'), { top: 99 })
    .put(label('20', text.count, { size: 22 }).as('lblNeed'), { top: 128 });
};
