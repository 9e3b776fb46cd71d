import { button, Piece, picture, powerRow } from '../../kit';

/** Who fights, and how strong they are together. */
export default () => {
  const place = new Piece('View', 124, 170).of('view/arena/item/ArenaLineupItem');
  const scale = 1.08;
  // The front row stands close before the other.
  const list = new Piece('List', 4 * 156 - 32, 323, { repeatX: 4, spaceX: 32, spaceY: -17 })
    .set({ scaleX: scale, scaleY: scale })
    .as('listBattle')
    .add(place);
  const power = picture('pill', 210, 56).put(powerRow('lblPower'));
  return new Piece('View', 720, 440, { mouseThrough: true })
    .put(list, { left: Math.round((720 - 592 * scale) / 2), top: 0 })
    .put(power, { left: 160, top: 378 })
    .put(button('调整阵容', { size: 'small', colour: 'blue', width: 172 }).as('btnChange'), { left: 398, top: 381 });
};
