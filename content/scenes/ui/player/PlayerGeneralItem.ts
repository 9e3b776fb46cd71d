import { goodsCell, heroTypeIcon, Piece } from '../../kit';

/** A hero of a line-up, or a free place. The frame is 132 wide, with room around it for the mark of his type. */
export default () =>
  new Piece('View', 140, 140)
    .add(goodsCell(1.1).as('uiItem').set({ x: -7, y: -2 }))
    .put(heroTypeIcon(1, 45).as('imgType').set({ mouseEnabled: false }), { left: 0, top: 0 });
