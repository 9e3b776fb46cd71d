import { goodsCell, Piece, picture } from '../../../../kit';

/** One of the goods of a level. The lock hangs on what only the senior pass brings. */
export default () =>
  new Piece('View', 140, 160)
    .put(goodsCell().as('uiItem'), { left: 0, top: 0 })
    .put(picture('lock', 40, 47).as('imgLock').set({ mouseEnabled: false }), { right: 4, top: -2 });
