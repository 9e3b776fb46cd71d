import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { backOut, strongOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import { type Counted, gifts, goods } from '../goods';
import type { Entry } from '../main';
import { dialogEntry, type FnName, tabEntry } from '../pages';
import { partOf, present, rows } from '../present';
import { float } from './festival';
import { openFunctions } from './functions';
import { fill } from './windows';

/** A page of the window for all that is offered every day, with some of its neighbours. */
const page = <T extends Node>(name: string, fn: FnName, make: () => T, show: (view: T) => void) => {
  const others: FnName[] = ['DaySignin', 'MonthCard', 'DailyRecharge', 'DirectPurchase'];
  return tabEntry(`recharge: ${name}`, { functions: [fn, ...others.filter(each => each !== fn)] }, fn, make, show);
};

const firstDays: [day: string, ...gifts: Counted[]][] = [
  ['第一天', ['crown', 1], ['diamond', 300]],
  ['第二天', ['recruit-order', 10], ['star-stone', 5]],
  ['第三天', ['chest-purple', 1], ['gold', 20_000]],
];

export const firstCharge = dialogEntry(
  'recharge: first',
  () => new mui.ui.firstCharge.FirstChargeDialogUI(),
  ({ list }) =>
    rows(list, firstDays, (cell, [lbDay, ...all]) => {
      present(cell, { lbDay, listItem: gifts(all) });
    }),
);

export const timeGift = dialogEntry(
  'recharge: limited time',
  () => new mui.ui.limitTimeGift.LimitTimeGiftDialogUI(),
  view => {
    rows(view.listBtn, ['升级礼包', '新船员', '再战礼包'], (cell, name, index) => {
      const isChosen = index === 0;
      present(cell, {
        btnOk: { selected: isChosen },
        lbCount: { text: name, color: isChosen ? '#bf3f01' : '#653713', strokeColor: isChosen ? '#fffbf3' : '#fae2b2' },
      });
    });
    view.listBtn.width = 3 * 164 - 10;
    present(view, {
      listReward: gifts([
        ['recruit-order', 10],
        ['potion-orange', 5],
        ['star-stone', 10],
        ['gold', 50_000],
      ]),
      imgLeft: false,
      imgRight: false,
      boxCost: false,
    });
  },
);

/** The cards slide in from the right, then their names land. */
export const monthlyCards = page(
  'monthly cards',
  'MonthCard',
  () => new mui.ui.activity.monthlyCard.MonthlyCardSubUI(),
  view => {
    [view.uiCard1, view.uiCard2].forEach((card, index) => {
      const isActive = index === 1;
      present(card, {
        listItem: gifts([['diamond', index ? 150 : 80], index ? ['recruit-order', 2] : ['gold', 9000]]),
        lbNum: index ? '680' : '300',
        lbFunDesc1: index ? '自动跳过所有广告' : '每天多砍50份木材',
        lbFunDesc2: index ? '宝箱可以双倍打开' : '每天多烤50串肉',
        btnPur: isActive ? '领取' : '30元',
        imgPur: false,
        labPeriod: !isActive,
        labDayPeriod: isActive,
      });
      const { x } = card;
      card.x = 720;
      tween(card, { x }, 110, { delay: index * 60, ease: strongOut });
      const title = partOf(card, 'imgTile');
      title.scale.set(0);
      tween(title, { scale: 1 }, 150, { delay: 200 + index * 60, ease: backOut });
    });
    RPMgr.setIcon(true, view.uiCard2.btnPur);
  },
);

export const privileges = page(
  'privilege cards',
  'Privilege',
  () => new mui.ui.privilege.PrivilegeMainViewUI(),
  ({ list }) =>
    rows(
      list,
      ['经验副本、黄金城可以自动战斗', '矿场、元素试炼可以自动战斗', '云霄塔可以自动战斗'],
      (cell, words, index) => {
        const isActive = index === 0;
        present(cell, {
          imgTitle: `ui/privilege/tqk_04_0${index + 1}.png`,
          content: words,
          lbTitle: isActive ? '剩余天数:' : '特权天数:',
          lbDay: isActive ? '12天' : '30天',
          btnPur: { label: ['¥30', '¥45', '¥68'][index], visible: !isActive },
          imgPur: isActive,
        });
      },
    ),
);

/** What can be taken first, what has been taken last. */
const steps = (list: List, words: string, done: number, needs: number[], taken: number) =>
  rows(list, [...needs.slice(taken), ...needs.slice(0, taken)], (cell, need, index) => {
    const isTaken = index >= needs.length - taken;
    const isReached = done >= need;
    const step = needs.indexOf(need) + 1;
    present(cell, {
      lbVipCount: words.replace('{0}', String(need)),
      lbSpeed: `${done}/${need}`,
      proSpeed: Math.min(1, done / need),
      btnReward: isReached && !isTaken,
      btnRecharge: !isReached,
      imgGet: isTaken,
      listItem: gifts(
        [
          ['diamond', 60 * step],
          ['recruit-order', 2 * step],
          ['star-stone', step],
        ],
        isTaken ? 'taken' : 'plain',
      ),
    });
    RPMgr.setIcon(isReached && !isTaken, partOf(cell, 'btnReward'));
  });

export const daily = page(
  'daily',
  'DailyRecharge',
  () => new mui.ui.activity.dailyRecharge.DailyRechargeSubUI(),
  view => {
    present(view, { lbVip: '本日获得VIP经验:68' });
    steps(view.listItem, '今日获得{0}点VIP经验', 68, [6, 60, 128, 328, 648], 1);
  },
);

export const cumulative = page(
  'cumulative',
  'AccRecharge',
  () => new mui.ui.activity.accRecharge.AccRechargeSubUI(),
  view => {
    present(view, { lbVip: '本日获得VIP经验:420' });
    steps(view.listItem, '累计获得{0}点VIP经验', 420, [100, 300, 1000, 2000, 5000], 1);
  },
);

export const savings = page(
  'savings',
  'SaveMoneyRecharge',
  () => new mui.ui.activity.saveMoneyRecharge.SaveMoneyRechargeSubUI(),
  ({ list }) =>
    rows(list, [2, 3, 5, 7, 1], (cell, days, index) => {
      const isTaken = index === 4;
      const isReached = days <= 2;
      present(cell, {
        lbNum: `${days}天`,
        btnReward: isReached && !isTaken,
        lbReward: isTaken,
        btnGo: !isReached,
        pro: { value: days === 3 ? 0.33 : 0, visible: !isReached },
        lbVipNum: `${days === 3 ? 20 : 0}/60VIP经验`,
        list: gifts(
          [
            ['diamond', days * 40],
            ['star-stone', days],
            ['key', 1],
          ],
          isTaken ? 'taken' : 'plain',
        ),
      });
      RPMgr.setIcon(isReached && !isTaken, partOf(cell, 'btnReward'));
    }),
);

export const signIn = page(
  'sign-in',
  'SignIn',
  () => new mui.ui.activity.signIn.SignInSubUI(),
  view => {
    rows(view.listSign, [1, 3, 5], (cell, days, index) => {
      const isReached = days <= 3;
      present(cell, {
        imgDay: `ui/signln/lxcz_04_0${index + 1}.png`,
        imgBg: `single/activity/lxcz_03_0${isReached ? 2 : 1}.png`,
        imgMb: index === 0,
        listItem: gifts(
          [
            ['diamond', days * 60],
            ['recruit-order', days],
          ],
          index === 0 ? 'taken' : 'plain',
        ),
      });
      RPMgr.setIcon(index === 1, cell);
    });
    present(view, {
      listItem: gifts([
        ['diamond', 120],
        ['star-stone', 3],
        ['potion-purple', 5],
        ['gold', 30_000],
      ]),
      lblDay: '3天',
      btnGet: false,
    });
  },
);

export const supply = page(
  'supply',
  'DailySupply',
  () => new mui.ui.activity.dailySupply.DailySupplySubUI(),
  view => {
    const boxes = goods(['diamond', 100], ['recruit-order', 3], ['star-stone', 5], ['chest-gold', 1], ['crown', 1]);
    rows(view.listReward, boxes, (cell, item, index) => {
      GoodsUtils.regVOCtrlScript(partOf(cell, 'uiItem') as GoodsGrid, item);
      present(cell, { labDay: `第${index + 1}天`, boxSelect: index === 0 });
      (partOf(cell, 'uiItem') as GoodsGrid).setSKReward(index === 1);
    });
    present(view, { imgReward: false });
  },
);

/** The gifts fly out of the chest to their places, and stay in the air. */
export const anyCharge = page(
  'any',
  'DailyFirstRecharge',
  () => new mui.ui.activity.dailyFirstRecharge.DailyFirstRechargeSubUI(),
  view => {
    const { DailyFirstRechargeItemUI: Small, DailyFirstRechargeItem1UI: Great } =
      mui.ui.activity.dailyFirstRecharge.item;
    const places: [x: number, y: number, scale: number][] = [
      [188, 146, 0.75],
      [135, 405, 0.8],
      [531, 397, 0.75],
      [552, 156, 0.8],
      [342, 290, 1],
    ];
    const all = goods(['diamond', 300], ['star-stone', 5], ['recruit-order', 5], ['chest-gold', 1], ['crown', 1]);
    places.forEach(([x, y, scale], index) => {
      const bubble = view.box.addChild(index === 4 ? new Great() : new Small());
      const item = all[index];
      present(bubble, { imgItem: item.getIcon(), lbItemName: item.getName(), lbNum: `x${item.count}` });
      Object.assign(bubble, { anchorX: 0.5, anchorY: 0.5, x: 465, y: 448 });
      bubble.scale.set(0);
      tween(bubble, { x, y, scale }, 200, { done: () => float(bubble, 300 * (index + 1), 12) });
    });
  },
);

export const direct = page(
  'direct',
  'DirectPurchase',
  () => new mui.ui.directPurchase.DirectPurchaseViewUI(),
  ({ list }) =>
    rows(
      list,
      [
        ['每日一礼', '', '1'],
        ['影院礼包', 'film', '2'],
        ['补给礼包', '¥6', '3'],
        ['招募礼包', 'cost', '5'],
        ['远航礼包', 'sold', '0'],
      ] as const,
      (cell, [name, price, left], index) => {
        const isLeft = price !== 'sold';
        present(cell, {
          lblName: name,
          lblLimitNum: { text: left, color: isLeft ? '#2c8a1c' : '#d3271b' },
          btnBuy: {
            label: price === '' ? '免费' : price.startsWith('¥') ? price : '',
            visible: isLeft && price !== 'film',
          },
          btnAd: price === 'film',
          imgCost: price === 'cost',
          lblCost: price === 'cost',
          imgNone: !isLeft,
          imgVipExp: price.startsWith('¥'),
          lblVipExp: price.startsWith('¥'),
          listGoods: gifts([
            ['diamond', 30 * (index + 1)],
            ['recruit-order', index + 1],
            ['potion-blue', 5],
          ]),
        });
        RPMgr.setIcon(price === '', partOf(cell, 'btnBuy'));
      },
    ),
);

const sets: [name: string, price: string, sure: string, chosen: string[]][] = [
  ['白银自选宝箱(3/3)', '¥30', 'diamond', ['star-stone', 'recruit-order', 'potion-purple']],
  ['黄金自选宝箱(1/1)', '¥68', 'chest-gold', ['', '', '']],
  ['深渊自选宝箱(1/1)', '¥128', 'crown', ['compass', '', '']],
];

/** A cell of goods, or a place that waits with a plus. */
function place(cell: Node, icon: string) {
  const grid = cell as GoodsGrid;
  if (icon) GoodsUtils.regVOCtrlScript(grid, goods([icon, 1])[0]);
  else grid.showAdd(true);
}

export const selectShop: Entry = {
  name: 'recharge: select shop',
  async show(stage: Stage) {
    await openFunctions();
    const view = fill(stage, new mui.ui.selectShop.SelectShopViewUI());
    rows(view.list, sets, (cell, [name, price, sure, chosen]) => {
      present(cell, { lbName: name, btnBuy: price });
      place(partOf(cell, 'vReward'), sure);
      rows(partOf(cell, 'listReward') as List, chosen, place);
    });
  },
};

const grades: [name: string, desc: string, rim: string, icons: string[], chosen: number][] = [
  ['极品', '(只可选1种)', '#b30a0a', ['crown', 'compass', 'beads', 'chest-purple'], 1],
  ['优品', '(只可选1种)', '#c74600', ['star-stone', 'recruit-order', 'chest-gold', 'hourglass'], -1],
  ['良品', '(只可选1种)', '#18609f', ['potion-blue', 'key', 'pouch-gold', 'coral'], 0],
];

export const selectDialog = dialogEntry(
  'recharge: select',
  () => new mui.ui.selectShop.SelectShopDialogUI(),
  view => {
    rows(view.listSelect, ['compass', '', 'potion-blue'], place);
    grades.forEach(([lbName, desc, strokeColor, icons, chosen], index) => {
      const group = view.panel.addChild(new mui.ui.selectShop.SelectShopDialogItemUI());
      group.y = index * 210;
      present(group, {
        lbName: { text: lbName, strokeColor },
        lbDesc: { text: desc, strokeColor },
        imgBg: `single/selectShop/zxlb_diban${index + 1}.png`,
      });
      rows(group.list, icons, (cell, icon, each) => {
        place(partOf(cell, 'item'), icon);
        present(cell, { imgChoose: each === chosen, imgSub: each === chosen });
      });
    });
  },
);
