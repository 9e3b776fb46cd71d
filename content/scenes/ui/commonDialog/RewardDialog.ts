import {
  board,
  box,
  goodsSize,
  image,
  label,
  Piece,
  panel,
  rewardList,
  rewardRows,
  text,
  turningRays,
} from '../../kit';

const width = 680;
/** Bursts reach over their cells; the panel that shows them column by column leaves them this room. */
const reach = 14;
/** The game puts the title so far below the upper edge of its box. */
const titleTop = 220;
const page = { left: 30, right: 30, top: 30, bottom: 30 };

/** What the player has got, in a light of its own. The cells come column by column, each with a burst. */
export default () => {
  const room = rewardRows + 2 * reach;
  const window = board(width, room + 186);
  window.node.children!.unshift(turningRays(1100).set({ centerX: 0, y: 60 }).node);
  window.add(panel('parchment', 0, 0).set({ ...page, width: undefined, height: undefined }));
  window.add(
    image('ui/effect/glow.png', 560).set({
      mouseEnabled: false,
      centerX: 0,
      centerY: 10,
      scaleY: 0.5,
      anchorY: 0.5,
      alpha: 0.9,
    }),
  );
  window.add(
    box(0, 0, { mouseEnabled: false })
      .loose()
      .set({ x: width / 2, y: 60 - titleTop })
      .as('box'),
  );
  const reveal = new Piece('Panel', 4 * goodsSize.width, room, { vScrollBarSkin: '' }).as('panel');
  reveal.add(rewardList(4).set({ y: reach }));
  window.add(reveal.set({ centerX: 0, y: 112 }));
  return window.add(label('点击空白处关闭', text.caption, { size: 21 }).set({ centerX: 0, bottom: 42 }));
};
