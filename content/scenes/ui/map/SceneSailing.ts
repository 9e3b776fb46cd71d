import { box, label, page, row, text } from '../../kit';

/** Each letter is a node of its own: a wave runs through them. */
export default () => {
  const letters = [...'正在出海……'].map(letter => label(letter, text.count, { size: 44, strokeWidth: 8 }));
  const words = row(letters, 4).as('box');
  return page({ mouseThrough: true }).put(box(600, 70, { mouseEnabled: false }).put(words), { bottom: 470 });
};
