import { Piece, rowWidth, space } from '../../kit';

/** What a treasure likes. */
export default () => {
  const whole = new Piece('View', 696, 532);
  whole.exact = false;
  const list = new Piece('List', rowWidth, 484, { vScrollBarSkin: '', repeatX: 1, spaceY: space.small }).as('list');
  return whole.add(list.set({ centerX: 0, top: 24, bottom: 24 }));
};
