import { dialog, innerWidth, Piece, space } from '../../kit';

/** All stages of a skill. */
export default () =>
  dialog({
    title: '进阶效果',
    rows: [
      new Piece('List', innerWidth(), 3 * 128, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small }).as('list'),
    ],
  });
