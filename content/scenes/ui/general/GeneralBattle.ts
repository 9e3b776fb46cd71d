import { box, dialog, emptyIsle, heroCardSize, Piece, space } from '../../kit';

/** Who steps into the line-up. */
export default () => {
  const [width, height] = [3 * heroCardSize.width + 2 * space.medium, Math.round(3.4 * heroCardSize.height)];
  const cards = { vScrollBarSkin: '', repeatX: 3, spaceX: space.medium, spaceY: space.medium };
  return dialog({
    title: '选择船员',
    width: 620,
    rows: [
      box(width, height)
        .add(new Piece('List', width, height, cards).as('list').set({ centerX: 0, top: 0 }))
        .put(emptyIsle('暂无可上阵的船员', 'friends').as('lblNone'), { bottom: 20 }),
    ],
  });
};
