import { dialog, innerWidth, Piece, space } from '../../kit';

/** What all suits give. */
export default () =>
  dialog({
    title: '时装总览',
    rows: [
      new Piece('List', innerWidth(), 6 * 75 + 5 * space.small, {
        repeatX: 1,
        spaceY: space.small,
        vScrollBarSkin: '',
      })
        .of('view/common/ExtList')
        .as('list'),
    ],
  });
