import { box, Piece, rankGoods, rankHead } from '../../kit';

const [width, height] = [596, 221];

/** What a place in an event brings. The goods begin 103 below the row's upper edge, which gives it its height. */
export default () => {
  const [head, medal, places] = rankHead(width, height);
  return new Piece('View', width, height)
    .put(head, { left: 0, top: 0 })
    .put(medal, { top: 22 })
    .put(box(width, 50).put(places), { left: 0, top: 54 })
    .put(rankGoods(-29).as('list'), { left: 18, top: 103 });
};
