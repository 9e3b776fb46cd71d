import { box, goodsSize, label, Piece, panel, row, text } from '../../kit';

const width = 4 * goodsSize.width;
const goods = (name: string) => new Piece('List', width, goodsSize.height, { repeatY: 1, hScrollBarSkin: '' }).as(name);

/** After a battle of camps: what everybody on one's side gets, and what one's own place brings. */
export default () =>
  new Piece('View', 680, 860, { mouseThrough: true })
    .put(panel('well', 540, 52).put(label('胜利阵营奖励', text.heading, { size: 28 }).as('lblName'), { top: 9 }), {
      top: 108,
    })
    .put(box(width, goodsSize.height).add(goods('list1').set({ centerX: 0, top: 0 })), { top: 170 })
    .put(
      panel('well', 540, 52).put(row([label('个人排名:', text.heading, { size: 28, fill: '#b35407' }).as('lblRank')]), {
        top: 9,
      }),
      { top: 338 },
    )
    .put(box(width, goodsSize.height).add(goods('list2').set({ centerX: 0, top: 0 })), { top: 400 })
    .put(label('点击空白处继续', text.onWood, { size: 24 }).as('lblGoOn'), { top: 640 });
