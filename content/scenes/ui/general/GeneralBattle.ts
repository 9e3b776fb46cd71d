import { box, colour, dialog, heroCardSize, label, Piece, space, text } from '../../kit';

/** Who steps into the line-up. */
export default () => {
  const [width, height] = [3 * heroCardSize.width + 2 * space.medium, Math.round(2.6 * heroCardSize.height)];
  const cards = { vScrollBarSkin: '', repeatX: 3, spaceX: space.medium, spaceY: space.medium };
  return dialog({
    title: '选择船员',
    rows: [
      box(width, height)
        .put(new Piece('List', width, height, cards).as('list'))
        .put(label('暂无可上阵的船员', text.heading, { fill: colour.inkSoft }).as('lblNone')),
    ],
  });
};
