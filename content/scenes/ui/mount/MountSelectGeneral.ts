import { dialog, innerWidth, Piece, space } from '../../kit';

/** Who rides? */
export default () =>
  dialog({
    title: '选择骑手',
    rows: [
      new Piece('List', innerWidth(), 5 * (124 + space.small), {
        repeatX: 1,
        spaceY: space.small,
        vScrollBarSkin: '',
      }).as('list'),
    ],
  });
