import { button, Piece, picture, powerRow } from '../../kit';

/** Who fights, and how strong they are together. */
export default () => {
  const place = new Piece('View', 124, 170).of('view/arena/item/ArenaLineupItem');
  const scale = 0.86;
  const list = new Piece('List', 4 * 160 - 36, 344, { repeatX: 4, spaceX: 36, spaceY: 4 })
    .set({ scaleX: scale, scaleY: scale })
    .as('listBattle')
    .add(place);
  const power = picture('pill', 210, 56).put(powerRow('lblPower'));
  return new Piece('View', 720, 372, { mouseThrough: true })
    .put(list, { left: Math.round((720 - 604 * scale) / 2), top: 0 })
    .put(power, { left: 160, top: 310 })
    .put(button('调整阵容', { size: 'small', colour: 'blue', width: 172 }).as('btnChange'), { left: 398, top: 313 });
};
