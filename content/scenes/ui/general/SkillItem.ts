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
  const icon = box(92, 92)
    .put(qualityFrame('white', 92))
    .put(image('', 66).as('imgIcon'), { top: 11 })
    .put(picture('plus', 44).as('imgAdd'))
    .put(picture('lock', 28, 33).as('imgLock'), { right: 2, bottom: 2 });
  return new Piece('View', rowWidth, 112)
    .put(panel('row-light', rowWidth, 112))
    .put(icon, { left: 12 })
    .put(label('黄金弯刀', text.name).as('lblName'), { left: 118, top: 12 })
    .put(html('', text.caption, 350, { fill: colour.ink, leading: 4 }).as('htmlDesc'), { left: 118, top: 46 })
    .put(button('进阶效果', { size: 'small', colour: 'blue', width: 144 }).as('btn'), { right: 14 })
    .put(label('10级解锁', text.body, { fill: colour.inkSoft }).as('lblLock'), { right: 26 });
};
