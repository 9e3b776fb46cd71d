import { box, figure, image, label, page, row, text } from '../../kit';

/** Each letter is a node of its own: a wave runs through them. */
export default () => {
  const letters = [...'正在出海……'].map(letter => label(letter, text.count, { size: 44, strokeWidth: 8 }));
  const words = row(letters, 4).as('box');
  const ship = figure('spine/scene/ship.sk', 0, 0, 0.62).set({ mouseEnabled: false });
  return page({ mouseThrough: true })
    .add(image('ui/effect/dusk.png', 900).set({ centerX: 0, bottom: 190, mouseEnabled: false }))
    .add(ship.set({ centerX: 0, bottom: 590 }))
    .put(box(600, 70, { mouseEnabled: false }).put(words), { bottom: 500 });
};
