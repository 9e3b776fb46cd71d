import { goodsSize, innerWidth, label, Piece, text } from '../../kit';

const scale = 0.7;
const gap = { x: 64, y: 24 };
/** Of a tier with one line of prizes. */
export const rowHeight = 202;

/** The prizes of one tier, four side by side. */
export default () => {
  const width = innerWidth();
  const list = new Piece('List', 4 * goodsSize.width + 3 * gap.x, goodsSize.height, {
    repeatX: 4,
    spaceX: gap.x,
    spaceY: gap.y,
    scaleX: scale,
    scaleY: scale,
  });
  const left = Math.round((width - scale * list.width) / 2);
  return new Piece('View', width, rowHeight)
    .add(
      new Piece('Image', width, rowHeight, { skin: 'single/worldBoss/sjboss_07_01.png' })
        .as('img')
        .set({ left: 0, right: 0, top: 0, bottom: 0 }),
    )
    .put(label('特等奖', text.count, { size: 26 }).as('lblDesc'), { top: 9 })
    .add(list.as('listReward').set({ x: left, y: 66 }));
};
