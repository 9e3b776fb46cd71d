import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import { type Counted, gifts, goods } from '../goods';
import type { Entry } from '../main';
import { dialogEntry } from '../pages';
import { partOf, present, rows } from '../present';
import { float, markers } from './festival';
import { openFunctions } from './functions';
import { fill } from './windows';

/** What lies on the twelve fields of the wheel; the first and the seventh are great. */
const fields = () =>
  goods(
    ['crown', 1],
    ['gold', 5000],
    ['star-stone', 2],
    ['potion-blue', 5],
    ['recruit-order', 3],
    ['key', 1],
    ['chest-purple', 1],
    ['diamond', 50],
    ['compass', 1],
    ['meat', 3000],
    ['beads', 1],
    ['pouch-gold', 2],
  );

export const wheel = dialogEntry(
  'fair: wheel',
  () => new mui.ui.luckyTurn.LuckyTurnMainUI(),
  view => {
    present(view, {
      lblTime: '2天06:30:08',
      lblProg: '26',
      prog: 26 / 60,
      lblOne: false,
      imgOne: false,
      lblFreeTime: false,
      lblTen: '900',
      imgHand: { angle: 30 },
    });
    const all = fields();
    view.box.nodes.forEach((cell, index) => {
      GoodsUtils.regVOCtrlScript(cell as GoodsGrid, all[index]);
      if (index % 6) return;
      const mark = view.img.addChild(new mui.ui.luckyTurn.BigRewardUI());
      mark.position.set(cell.x - 17, cell.y - 7);
    });
    markers(view.prog, [10, 20, 40, 60], 26, [10]);
    RPMgr.setIcon(true, view.btnOne);
  },
);

const capsules: [icon: string, quality: number, share?: number][] = [
  ['diamond', 5, 10],
  ['crown', 7],
  ['diamond', 5, 5],
  ['beads', 5],
  ['compass', 5],
  ['recruit-order', 4],
  ['chest-gold', 5],
  ['star-stone', 4],
  ['key', 3],
  ['potion-blue', 3],
  ['coconut', 2],
  ['pouch-gold', 3],
];

export const machine = dialogEntry(
  'fair: capsules',
  () => new mui.ui.eggMachine.EggMachineViewUI(),
  view => {
    capsules.forEach(([icon, quality, share], index) => {
      present(partOf(view, `egg${index}`), {
        imgItemBg: `ui/eggMachine/xyndj_qiu_0${quality}.png`,
        imgItemBg1: `ui/eggMachine/xyndj_qiu_0${quality}_1.png`,
        imgItemIcom: `icon/item/${icon}.png`,
        lblRatio: share ? `${share}%` : '',
      });
    });
    const won = (player: string, prize: string) => `玩家<font color='#00fffc'>[${player}]</font>抽奖获得${prize}<br/>`;
    present(view, {
      lblAccAmount: '12860',
      lblAddAmount: '10',
      lblConsume2: '900',
      lblSurplus: '68/100',
      panelProg: { height: 308 * 0.68 },
      lblActTime: '活动剩余时间:2天06:30:08',
      htmlRecord:
        won('海风', "<font color='#ff3c3c'>深海王冠</font>") +
        won('小满', "<font color='#fffc01'>奖池金额10%:1280钻石</font>") +
        won('阿礁', "<font color='#fec124'>珍珠项链</font>"),
    });
  },
);

const lanterns = ['crown', 'beads', 'compass', 'recruit-order', 'star-stone', 'chest-gold', 'diamond', 'potion-purple'];

/** The lanterns rise and sink; `special` has the fireworks that play over the whole screen. */
export const fireworks = dialogEntry(
  'fair: fireworks',
  () => new mui.ui.fireworks.FireworksViewUI(),
  view => {
    lanterns.forEach((icon, index) => {
      const [item] = goods([icon, 1]);
      const lantern = partOf(view, `goods${index}`);
      present(lantern, { imgIcon: item.getIcon(), lblItem: item.getName() });
      float(lantern, index * 210);
    });
    present(view, { lblActTime: '活动剩余时间:2天06:30:08' });
  },
);

/** The way winds from stall to stall; the arrow of the last one that was visited blinks. */
export const market = dialogEntry(
  'fair: market',
  () => new mui.ui.market.MarketMainUI(),
  view => {
    const current = 3;
    const wares: Counted[] = [
      ['compass', 1],
      ['star-stone', 2],
      ['gold', 5000],
      ['beads', 1],
      ['key', 2],
      ['potion-purple', 3],
    ];
    for (let index = 0; index < 7; index++) {
      const stall = view.box.addChild(new mui.ui.market.MarketItemUI());
      const line = Math.ceil((index + 1) / 2);
      stall.position.set((line % 2 === 0) === (index % 2 === 0) ? 300 : 4, (line - 1) * 230);
      stall.zOrder = -index;
      const isDone = index < current;
      const way = ['imgRight', 'imgDown', 'imgLeft', 'imgDown'][index % 4];
      for (const name of ['imgLeft', 'imgUp', 'imgRight', 'imgDown'])
        present(stall, { [name]: isDone && name === way });
      const state = isDone ? 'taken' : index === current ? 'plain' : 'locked';
      present(stall, {
        img: `single/market/yxzl_0${index === current ? 3 : 2}.png`,
        lbl: isDone
          ? { text: '已领取', color: '#3fee1d', strokeColor: '#156000' }
          : { text: index === current ? '免费' : '', strokeColor: '#743400' },
        listItem: gifts([wares[index % 6], wares[(index + 2) % 6]], state),
      });
      if (index === current) RPMgr.setIcon(true, partOf(stall, 'img'));
    }
    view.box.height = 4 * 230 + 50;
    rows(view.list, [1, 2, 3], (cell, page) => present(cell, { img: `ui/gg/gg_46_0${page === 1 ? 2 : 1}.png` }));
    view.btnLeft.visible = false;
  },
);

const lots: [icon: string, status: string, colour: string][] = [
  ['beads', '已结束', '#ffffff'],
  ['crown', '进行中', '#fef347'],
  ['compass', '20:30开始', '#57f11b'],
  ['chest-purple', '21:00开始', '#57f11b'],
  ['balong', '21:30开始', '#57f11b'],
  ['star-stone', '1天后开始', '#57f11b'],
];

const bidders = ['小满', '海风船长', '阿礁', '海风船长'];

function bidOf(player: string, index: number): string {
  const diamond = "<img src='icon/item/diamond.png' width='25' height='25'></img>";
  return `${player}<font color='#0A77B6'>20:1${8 - index}:05</font>一掷千金,竞价${3000 - index * 100}${diamond}`;
}

export const bid = dialogEntry(
  'fair: bid',
  () => new mui.ui.auction.AuctionBiddingConfirmDialogUI(),
  () => {},
);

export const ownBid = dialogEntry(
  'fair: own bid',
  () => new mui.ui.auction.AuctionBiddingDialogUI(),
  () => {},
);

export const bids = dialogEntry(
  'fair: bids',
  () => new mui.ui.auction.AuctionRecordDialogUI(),
  view => {
    [...bidders, ...bidders].forEach((player, index) => {
      const line = view.recordBox.addChild(new mui.ui.auction.item.AuctionRecordItem1UI());
      line.y = index * 44;
      present(line, { htmlRecord: bidOf(player, index) });
    });
  },
);

/** The light over the lot breathes; the banner grows when another lot is shown. */
export const auction: Entry = {
  name: 'fair: auction',
  async show(stage: Stage) {
    await openFunctions();
    const view = fill(stage, new mui.ui.auction.AuctionMainUI());
    rows(view.list, lots, (cell, [icon, status, color], index) => {
      const grid = partOf(cell, 'uiItem') as GoodsGrid;
      GoodsUtils.regVOCtrlScript(grid, goods([icon, 1])[0]);
      grid.setCount('').setSelected(index === 1);
      present(cell, { lbStatus: { text: status, color }, imgMask: index === 0 });
    });
    GoodsUtils.regVOCtrlScript(view.goods, goods(['crown', 1])[0]);
    present(view, { lbName: '深海王冠', lbNotStart: false, lbBack: '3000' });
    rows(view.listRecord, bidders, (cell, player, index) => present(cell, { htmlRecord: bidOf(player, index) }));
    breathe(view.imgTween);
  },
};

/** Grows and shrinks a little, for ever. */
function breathe(node: Node) {
  const [dim, bright] = [{ alpha: 0.55 }, { alpha: 1 }];
  const on = () => tween(node, bright, 700, { done: () => tween(node, dim, 700, { done: on }) });
  on();
}
