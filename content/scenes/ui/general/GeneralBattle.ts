import { dialog, heroCardSize, Piece, space } from '../../kit';

/** Who steps into the line-up. */
export default () => {
  const { width, height } = heroCardSize;
  const cards = { vScrollBarSkin: '', repeatX: 3, spaceX: space.medium, spaceY: space.medium };
  return dialog({
    title: '选择船员',
    rows: [new Piece('List', 3 * width + 2 * space.medium, Math.round(2.6 * height), cards).as('list')],
  });
};
