import { board, box, goodsSize, label, Piece, panel, rewardList, rewardRows, text } from '../../kit';

const width = 680;
/** Bursts reach over their cells; the panel that shows them column by column leaves them this room. */
const reach = 14;
/** The game puts the title so far below the upper edge of its box. */
const titleTop = 220;

/** What the player has got. The cells come column by column, each with a burst. */
export default () => {
  const room = rewardRows + 2 * reach;
  const window = board(width, room + 170);
  window.put(panel('parchment', width - 60, window.height - 60));
  window.add(
    box(0, 0, { mouseEnabled: false })
      .loose()
      .set({ x: width / 2, y: 60 - titleTop })
      .as('box'),
  );
  const reveal = new Piece('Panel', 4 * goodsSize.width, room, { vScrollBarSkin: '' }).as('panel');
  reveal.add(rewardList(4).set({ y: reach }));
  window.add(reveal.set({ centerX: 0, y: 96 }));
  return window.put(label('点击空白处关闭', text.caption), { bottom: 42 });
};
