import { box, dialog, image, innerWidth, label, Piece, qualityFrame, space, text, viewOf } from '../../kit';

/** A skill, large, and all its stages. */
export default () => {
  const width = innerWidth();
  const frame = qualityFrame('orange', 144).put(image('', 104).as('imgSkill'), { top: 17 });
  return dialog({
    title: '进阶效果',
    rows: [
      viewOf('shore', width, 200).put(frame),
      box(width, 38).put(label('黄金弯刀', text.heading, { size: 32 }).as('lblSkill')),
      new Piece('List', width, 3 * 128, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small }).as('list'),
    ],
  });
};
