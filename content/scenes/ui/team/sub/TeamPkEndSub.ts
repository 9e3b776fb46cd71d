import { box, image, Piece, page, ribbon } from '../../../kit';

const player = () => new Piece('View', 224, 380).of('view/team/item/TeamPlayer');

/** The best four teams of the week, the first above all others. */
export default () => {
  const scene = box(720, 1150, { mouseThrough: true })
    .put(image('ui/effect/rays.png', 640).set({ mouseEnabled: false }), { top: 150 })
    .put(ribbon('本周四强', 500), { top: 116 });
  const step = (place: number, left: number, top: number) =>
    scene.put(image(`ui/team/step-${place}.png`, 224, 930 - top), { left, top });
  step(2, 14, 650);
  step(3, 482, 700);
  step(1, 248, 570);
  // The first stands highest; the fourth in front of them on the sand.
  scene.put(player().as('uiTop1'), { left: 14, top: 416 });
  scene.put(player().as('uiTop2'), { left: 482, top: 466 });
  scene.put(player().as('uiTop0'), { left: 248, top: 336 });
  scene.put(player().as('uiTop3'), { left: 248, top: 752 });
  return page({ mouseThrough: true }).add(scene.set({ centerX: 0, top: 0 }));
};
