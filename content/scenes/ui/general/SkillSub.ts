import { box, heroSubPage, heroValues, Piece, rowWidth, space } from '../../kit';

/** What a hero can do. */
export default () =>
  heroSubPage({
    head: heroValues(),
    list: new Piece('List', rowWidth, 340, { vScrollBarSkin: '', repeatX: 1, spaceY: space.hair }).as('list'),
    foot: box(rowWidth, 1),
  });
