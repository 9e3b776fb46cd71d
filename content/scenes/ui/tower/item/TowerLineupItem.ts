import { box, image, Piece, picture } from '../../../kit';

/** A place of a team, and who stands there. */
export default () => {
  const [width, height] = [124, 170];
  const layer = (name: string, skin: string) =>
    image(`ui/itemBox/${skin}.png`, width, height - 6)
      .set({ alpha: 0.75 })
      .as(name);
  return new Piece('View', width, height)
    .put(layer('boxSelect', 'place-free').put(picture('plus', 46), { top: 52 }), { top: 3 })
    .put(layer('boxLevelUnlok', 'place-locked').put(picture('lock', 46, 54), { top: 46 }), { top: 3 })
    .put(image('ui/effect/shadow.png', 100, 34).as('imgShadow'), { top: 132 })
    .put(box(0, 0, { mouseEnabled: false }).as('imgRole'), { left: width / 2, top: 152 });
};
