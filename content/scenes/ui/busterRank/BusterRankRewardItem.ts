import { box, image, Piece, rankGoods, rankHead } from '../../kit';

const [width, height] = [664, 237];

/**
 * What a place in the race brings. The row's height follows from the places of its parts: 118 and the goods' rows, and 57
 * more for a title, which stands above the goods.
 */
export default () => {
  const [head, medal, places] = rankHead(width, height);
  const whole = new Piece('View', width, height).put(head, { left: 0, top: 0 });
  whole.put(box(width, 44).put(places), { left: 0, top: 4 }).put(medal, { left: 16, top: 6 });
  whole.put(
    box(width, 57)
      .put(image('', 188, 48).as('imgTitle'))
      .set({ visible: false })
      .as('boxTitle'),
    {
      left: 0,
      top: 74,
    },
  );
  return whole.put(box(width, 120).put(rankGoods(-26, 149).as('list'), { left: 52, top: -5 }).as('boxReward'), {
    left: 0,
    top: 83,
  });
};
