import {
  box,
  button,
  colour,
  html,
  image,
  label,
  Piece,
  panel,
  picture,
  qualityFrame,
  rowWidth,
  text,
} from '../../kit';

/** A skill with its first stage, or the fruit that a hero wears. */
export default () => {
  const height = 84;
  const icon = box(70, 70)
    .put(qualityFrame('white', 70))
    .put(image('', 50).as('imgIcon'), { top: 8 })
    .put(picture('plus', 36).as('imgAdd'))
    .put(picture('lock', 24, 28).as('imgLock'), { right: 0, bottom: 0 });
  return new Piece('View', rowWidth, height)
    .put(panel('row-light', rowWidth, height))
    .put(icon, { left: 10 })
    .put(label('黄金弯刀', text.name, { size: 23 }).as('lblName'), { left: 94, top: 4 })
    .put(html('', text.caption, 396, { fill: colour.ink, size: 20, leading: 1 }).as('htmlDesc'), { left: 94, top: 31 })
    .put(button('进阶效果', { size: 'small', colour: 'blue', width: 128 }).as('btn'), { right: 12 })
    .put(label('10级解锁', text.body, { fill: colour.inkSoft }).as('lblLock'), { right: 22 });
};
