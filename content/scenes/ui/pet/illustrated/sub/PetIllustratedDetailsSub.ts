import { column, image, label, Piece, space, text } from '../../../../kit';

/** A group of pets: what they bring together, then who they are. */
export default () => {
  const line = { size: 29, fill: '#ffffff', stroke: '#304b7c', strokeWidth: 6 };
  const words = column([
    label('集齐后', text.name, line).as('lbSkillDesc'),
    label('(0/0)', text.name, { ...line, size: 34 }).as('lbNum'),
  ]);
  return new Piece('View', 636, 503)
    .put(image('single/pet/cw_03_03.png', 636, 250).as('imgBg'), { left: 0, top: 0 })
    .put(words, { top: 76 })
    .put(new Piece('List', 636, 236, { repeatX: 4, spaceX: space.hair, spaceY: space.small }).as('listItem'), {
      left: 0,
      top: 262,
    });
};
