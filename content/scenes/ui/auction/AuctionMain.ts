import {
  atTop,
  backButton,
  box,
  button,
  colour,
  figure,
  goodsCell,
  holding,
  image,
  itemIcon,
  label,
  Piece,
  page,
  panel,
  picture,
  recruitPiece,
  row,
  screen,
  text,
} from '../../kit';
import lot from './item/AuctionItem';
import record from './item/AuctionRecordItem';

const light = { size: 20, strokeWidth: 4, fill: colour.sand };

/** The stage: the auctioneer behind his pulpit, and what is sold now on its cushion. */
function stage(): Piece {
  const name = picture('band', 300, 58).put(label('不迷路罗盘', text.onWood, { size: 26 }).as('lbName'), { top: 8 });
  const remain = row([
    label('距离拍卖结束:', text.onWood, { size: 21, strokeWidth: 4 }).as('lbRemainTips'),
    label('00小时12分30秒', text.count, { size: 23, fill: colour.gold }).as('lbRemain'),
  ]);
  const start = row([
    label('物品起始拍卖价:', text.onWood, { size: 21, strokeWidth: 4 }).as('lbGoodsName'),
    itemIcon('diamond', 32),
    label('3000', text.count, { size: 25, fill: colour.gold }).as('lbAuction'),
  ]);
  return box(screen.width, 590, { clips: true })
    .add(image('single/activity/auction.jpg', screen.width, 640).set({ x: 0, y: -26 }))
    .put(image('ui/auction/spotlight.png', 260).as('imgTween').set({ mouseEnabled: false }), { left: 290, top: 214 })
    .put(figure('spine/npc/shangren.sk', 0, 0, 1.5).set({ mouseEnabled: false }), { left: 148, top: 454 })
    .put(image('ui/auction/pulpit.png', 200, 170), { left: 48, top: 350 })
    .put(goodsCell(1.2).as('goods'), { left: 336, top: 260 })
    .add(name.set({ anchorX: 0.5, anchorY: 0.5, x: 420, y: 92 }).as('imgAuction'))
    .put(picture('pill', 370, 46).as('imgRemain').put(remain.as('boxRemain')), { left: 235, top: 128 })
    .put(box(380, 40).put(start.as('boxStart')), { left: 230, top: 184 })
    .put(box(380, 40).put(label('当前拍卖已结束哦！', text.onWood, { size: 23 }).as('lbNotStart')), {
      left: 230,
      top: 184,
    })
    .put(recruitPiece('crowd', 720, 250).set({ mouseEnabled: false }), { left: 0, top: 410 });
}

/** A bid that is one tap away. */
const bid = (part: string, price: string, amount: string) =>
  box(218, 66)
    .put(button('', { width: 218 }).as(part))
    .put(
      row([itemIcon('diamond', 34), label(amount, text.count, { size: 27 }).as(price)], 4).set({ mouseEnabled: false }),
      { top: 10 },
    );

/** The auction house: one lot after the other, and whoever bids last has it. */
export default () => {
  const edges = { left: 0, right: 0 };
  const whole = page().add(panel('planks', screen.width, 1280).set({ ...edges, top: 0, bottom: 0, tiled: true }));
  whole.put(stage(), { top: 212 });
  whole.add(panel('header', screen.width, 92).set({ ...edges, top: 0 }));
  whole.put(atTop(backButton()), { left: 12, top: 5 });
  whole.put(atTop(label('拍卖行', text.title, { stroke: colour.outline }).as('lblTitle')), { left: 98, top: 18 });
  whole.put(atTop(holding('Diamond', 'diamond')), { right: 14, top: 22 });
  const lots = new Piece('List', 700, 112, { repeatY: 1, spaceX: 6, hScrollBarSkin: '' }).as('list').add(lot());
  whole.put(panel('header', screen.width, 128).put(lots, { top: 4 }), { left: 0, top: 92 });

  const inside = { centerX: 0, top: 16, bottom: 44 };
  const records = panel('parchment', 704, 0)
    .add(
      new Piece('List', 640, 0, { repeatX: 1, spaceY: 2, vScrollBarSkin: '', ...inside })
        .as('listRecord')
        .add(record()),
    )
    .put(label('还没人出价，你来开个头', text.name, { fill: colour.inkSoft }).set({ visible: false }).as('lblNone'), {
      top: 70,
    })
    .put(label('更多记录>>>', text.name, { size: 20, fill: '#0a77b6' }).as('lbMore').set({ mouseEnabled: true }), {
      right: 26,
      bottom: 10,
    });
  whole.add(records.set({ centerX: 0, top: 800, bottom: 280 }));

  const held = row([
    label('已出竞价金', text.onWood, light),
    itemIcon('diamond', 30),
    label('0', text.count).as('lbBack'),
    button('取回', { size: 'small', colour: 'blue' }).as('btnPayBack'),
  ]);
  const dock = panel('dock', screen.width, 270)
    .put(box(340, 56).put(held.as('boxPayback')), { left: 16, top: 16 })
    .put(box(340, 56).put(label('活动剩余时间:1天08:30:00', text.onWood, light).as('lbTime')), { right: 16, top: 16 })
    .put(bid('btnAdd1', 'lbAdd1', '3100').as('boxAdd1'), { left: 24, top: 84 })
    .put(bid('btnAdd2', 'lbAdd2', '3200').as('boxAdd2'), { left: 254, top: 84 })
    .put(button('自定义', { colour: 'blue', width: 200 }).as('btnCustom'), { right: 24, top: 84 })
    .put(label('(最后1分钟出现新的竞拍者时,进入加时赛)', text.onWood, light), { top: 168 })
    .put(label('当其他玩家出价高于您时,将返还您之间出价的钻石哦！', text.onWood, light), { top: 200 });
  return whole.add(dock.set({ ...edges, bottom: 0 }));
};
