// Players as others see them: face in its frame, title, line-up.
import { box, Piece } from './Piece';
import { image, panel, picture } from './pieces';

/** A player's face and frame, as a picture; the game's own head is `playerHead`. */
export const face = (head: string, frame: string, size: number, look = ''): Piece =>
  box(size, size)
    .put(image(head && `icon/head/${head}.png`, Math.round(size * 0.75)).named('imgHead'))
    .put(
      image(frame && `icon/head/${frame}.png`, size)
        .named('imgFrame')
        .set(look ? { look } : {}),
    );

/** A title's plate, 188 x 48 at full height, as the game fills it in. */
export const playerTitle = (height = 34): Piece =>
  new Piece('View', Math.round((height * 188) / 48), height, {
    width: 188,
    height: 48,
    scaleX: height / 48,
    scaleY: height / 48,
  }).of('view/common/PlayerTitle');

/** A bright day on the beach behind somebody who is shown large, in a golden frame. */
export const beach = (width: number, height: number): Piece => {
  const view = box(width - 10, height - 10, { clips: true });
  view.add(image('single/bg/harbour.jpg', width, Math.round((width * 700) / 720)).set({ x: -5, y: -190 }));
  return box(width, height)
    .put(view)
    .put(picture('frame', width, height));
};

const place = { size: 140, gap: 5 };

/** With whom somebody sails: his line-up lies on the water, four in a row. */
export const sailors = (): Piece => {
  const [width, height] = [4, 2].map(count => count * (place.size + place.gap) - place.gap + 18);
  const crew = { repeatX: 4, spaceX: place.gap, spaceY: place.gap };
  const water = panel('sea-row', width - 8, height - 8).set({ tiled: true });
  return box(width, height)
    .put(water)
    .put(picture('frame', width, height).set({ mouseEnabled: false }))
    .put(new Piece('List', width - 18, height - 18, crew).as('list'));
};
