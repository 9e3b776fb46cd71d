import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { QualityColor } from '#frame/settings/colors';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import { type Counted, gifts, goods } from '../goods';
import type { Entry } from '../main';
import { dialogEntry } from '../pages';
import { partOf, present, rows } from '../present';
import { openFunctions } from './functions';
import { showLevels } from './passes';
import { fill } from './windows';

const festivals = {
  beach: { name: '夏日海滩', short: '海滩' },
  flowers: { name: '花岛庆典', short: '花岛' },
  surf: { name: '冲浪大赛', short: '冲浪' },
};

const places = { wishes: '许愿', days: '签到', pass: '通行证', letters: '集字', tasks: '任务' };

/** The places drop onto the ground one after the other; what calls hops now and then. */
const hub = (theme: keyof typeof festivals): Entry => ({
  name: `festival: ${theme}`,
  async show(stage: Stage) {
    await openFunctions();
    const view = fill(stage, new mui.ui.moduleActivity.ModuleActivityMainUI());
    const { name, short } = festivals[theme];
    present(view, {
      lblTitle: name,
      imgBg: `single/moduleActivity/${theme}.jpg`,
      imgTitle: `ui/moduleActivity/${theme}-title.png`,
    });
    Object.entries(places).forEach(([place, title], index) => {
      const plate = view.findNode(`itemName${index + 1}`)!;
      present(plate, { imgIcon: `ui/moduleActivity/${theme}-${place}.png`, lblName: short + title });
      RPMgr.setIcon(index % 2 === 0, plate, undefined, {
        callback: icon => Object.assign(icon, { right: 5, y: 160 }),
      });
      land(plate, index * 70);
    });
  },
});

function land(node: Node, delay: number) {
  const { y } = node;
  Object.assign(node, { y: y - 60, alpha: 0 });
  tween(node, { y, alpha: 1 }, 320, { delay, ease: backOut });
}

export const hubs = [hub('beach'), hub('flowers'), hub('surf')];

const prizes: [icon: string, quality: string, isGreat?: boolean][] = [
  ['crown', 'red', true],
  ['trident', 'red', true],
  ['star-stone', 'orange'],
  ['compass', 'orange'],
  ['pouch-gold', 'orange'],
  ['recruit-order', 'purple'],
  ['ring', 'purple'],
  ['key', 'blue'],
  ['potion-blue', 'blue'],
  ['diamond', 'purple'],
];

/** The goods float up and down; the wonder opens when a wish is made. */
const wishes = (theme: keyof typeof festivals) =>
  dialogEntry(
    `festival: ${theme} wishes`,
    () => new mui.ui.moduleActivity.ModuleLotteryUI(),
    view => {
      present(view, {
        imgBg: `single/moduleActivity/${theme}-wish.jpg`,
        imgTitle: `ui/moduleActivity/${theme}-wish-title.png`,
        lblTime: '5天12:30:08',
        lblNum: '26',
        prog: 26 / 60,
        lblRank: '第12名',
        lblCost10: '10',
        lblFreeTime: false,
        imgCost1: false,
        lblCost1: false,
      });
      view.box.nodes.forEach((cell, index) => {
        const [icon, quality, isGreat = false] = prizes[index];
        present(cell, { img: `ui/itemBox/cell-${quality}.png`, imgIcon: `icon/item/${icon}.png`, imgBig: isGreat });
        float(cell, index * 170);
      });
      markers(view.prog, [10, 20, 40, 60], 26, [10]);
      present(view.costItem, { imgIcon: 'icon/item/shell.png', lblNum: '26' });
      RPMgr.setIcon(true, view.btnOne);
      RPMgr.setIcon(true, view.btnActivity);
    },
    `single/moduleActivity/${theme}.jpg`,
  );

/** Up and down for ever. */
export function float(node: Node, delay = 0, reach = 8) {
  const { y } = node;
  const rise = () =>
    tween(node, { y: y - reach }, 900, { done: () => tween(node, { y: y + reach / 2 }, 900, { done: rise }) });
  tween(node, { y }, 1 + delay, { done: rise });
}

/** Gifts along a bar of draws. */
export function markers(bar: Node, needs: number[], done: number, taken: number[]) {
  const gifts = goods(['pouch-gold', 1], ['star-stone', 2], ['potion-purple', 5], ['crown', 1]);
  needs.forEach((need, index) => {
    const marker = bar.addChild(new mui.ui.luckyTurn.LuckyTurnProgPointUI());
    Object.assign(marker, { anchorX: 0.5, x: (bar.width * need) / needs.at(-1)!, y: -40 });
    const isTaken = taken.includes(need);
    present(marker, { lblTimer: `${need}次`, imgFinish: isTaken, imgSelect: !isTaken && done >= need });
    GoodsUtils.regVOCtrlScript(marker.goods, gifts[index]);
    RPMgr.setIcon(!isTaken && done >= need, marker);
  });
}

export const draws = [wishes('beach'), wishes('flowers'), wishes('surf')];

const dialog = <T extends Node>(name: string, make: () => T, show: (view: T) => void) =>
  dialogEntry(`festival: ${name}`, make, show, 'single/moduleActivity/beach.jpg');

const loginDays = 5;
const prize: Counted[][] = [
  [
    ['chest-silver', 1],
    ['gold', 5000],
  ],
  [
    ['diamond', 100],
    ['star-stone', 3],
    ['key', 2],
  ],
];

export const signIn = dialog(
  'sign-in',
  () => new mui.ui.moduleActivity.ModuleSignUI(),
  ({ list }) =>
    rows(list, [3, 5, 7, 10, 14, 1], (cell, days, index) => {
      const isReached = loginDays >= days;
      present(cell, {
        lblDesc: `活动期间累计登录${days}天`,
        lblProg: {
          text: `(${loginDays}/${days})`,
          color: isReached ? '#23fc19' : '#ff4848',
          strokeColor: isReached ? '#494949' : '#661313',
        },
        btn: isReached && days > 1,
        imgReward: days === 1,
        lblNone: !isReached,
        list: gifts(prize[index % 2], days === 1 ? 'taken' : 'plain'),
      });
      RPMgr.setIcon(isReached && days > 1, partOf(cell, 'btn'));
    }),
);

const days = [1, 2, 3, 4, 5];

export const tasks = dialog(
  'tasks',
  () => new mui.ui.actModule.ActTaskTwoViewUI(),
  ({ listDay, list }) => {
    rows(listDay, days, (cell, day) => {
      present(cell, {
        labDay: { text: `第${day}天`, strokeColor: day === 3 ? '#884312' : '#3d5078', centerX: day > 3 ? 16 : 0 },
        imgUnlock: day > 3,
      });
    });
    listDay.selectedIndex = 2;
    const todo: [name: string, done: number, needed: number][] = [
      ['在海滩许愿3次', 3, 3],
      ['击败30只怪物', 12, 30],
      ['打开5个宝箱', 2, 5],
      ['登录游戏', 1, 1],
    ];
    rows(list, todo, (cell, [name, done, needed], index) => {
      const isTaken = index === 3;
      present(cell, {
        lblName: name,
        lblPrg: `${done}/${needed}`,
        prg: done / needed,
        btn: !isTaken,
        imgFinish: isTaken,
        list: gifts(
          [
            ['token-festival', 20],
            ['gold', 3000],
            ['potion-blue', 2],
          ],
          isTaken ? 'taken' : 'plain',
        ),
      });
      if (done < needed || isTaken) return;
      present(cell, { btn: { label: '领取', skin: 'ui/gg/button-gold-medium.png', labelStrokeColor: '#8f4706' } });
      RPMgr.setIcon(true, partOf(cell, 'btn'));
    });
  },
);

export const shop = dialog(
  'shop',
  () => new mui.ui.moduleActivity.ModuleShopUI(),
  ({ list, costItem }) => {
    present(costItem, { imgIcon: 'icon/item/token-festival.png', lblNum: '460' });
    const offers: [icon: string, count: number, price: number, left: string, look?: 'sold' | 'locked'][] = [
      ['crown', 1, 800, '1/1'],
      ['recruit-order', 5, 150, '3/3'],
      ['star-stone', 2, 120, '5/5'],
      ['chest-gold', 1, 200, '2/2'],
      ['potion-purple', 10, 60, '10/10'],
      ['compass', 1, 300, '0/1', 'sold'],
      ['chest-purple', 1, 500, '1/1', 'locked'],
      ['beads', 1, 300, '1/1', 'locked'],
      ['gift-orange', 1, 900, '1/1', 'locked'],
    ];
    rows(list, offers, (cell, [icon, count, price, left, look]) => {
      const [item] = goods([icon, count]);
      GoodsUtils.regVOCtrlScript(partOf(cell, 'goods') as GoodsGrid, item);
      const isOpen = !look;
      present(cell, {
        txtName: { text: item.getName(), color: QualityColor[item.getQuality()] },
        txtCost: String(price),
        txtLimit: left,
        btnBuy: isOpen,
        boxPrice: isOpen,
        imgNone: look === 'sold',
        lblLock: look === 'locked',
      });
    });
  },
);

export const packs = dialog(
  'gifts',
  () => new mui.ui.moduleActivity.ModuleActivityGiftUI(),
  ({ list }) => {
    const offers: [name: string, price: string, left: string][] = [
      ['见面礼', '免费', '1'],
      ['海风礼包', '¥6', '3'],
      ['浪花礼包', '¥30', '5'],
      ['珊瑚礼包', '', '不限购'],
      ['珍珠礼包', 'sold', '0'],
    ];
    rows(list, offers, (cell, [name, price, left], index) => {
      const isLeft = price !== 'sold';
      present(cell, {
        txtName: name,
        btn: { label: price, visible: isLeft },
        boxItem: price === '',
        imgDone: !isLeft,
        txtLimitName: left === '不限购' ? '' : '活动限购:',
        txtLimit: { text: left, color: isLeft ? '#0d8e00' : '#e51313' },
        listGoods: gifts([
          ['shell', 5 + index * 5],
          ['diamond', 60 * (index + 1)],
          ['star-stone', 1 + index],
        ]),
      });
      RPMgr.setIcon(price === '免费', partOf(cell, 'btn'));
    });
  },
);

/** Two whom one can win stand on their own stands. */
export const opening = dialog(
  'opening',
  () => new mui.ui.moduleActivity.ModuleActivityLoginUI(),
  view => {
    const guests = [
      ['hero/langhua', '船员浪花'],
      ['pet/haitun', '宠物海豚宝宝'],
    ];
    guests.forEach(([file, name], index) => {
      const slot = partOf(view, `imgBg${index + 1}`);
      const body = new Skeleton();
      body.load(`spine/${file}.sk`);
      body.play('idle');
      body.scale.set(index ? 2.6 : 1.5);
      slot.findNode('boxAni')!.addChildAt(body, 0);
      present(slot, { lblName: name });
    });
    present(view, { lblTime: '进行中:12天06:30:08' });
  },
);

const festivalPass = (theme: keyof typeof festivals): Entry => ({
  name: `festival: ${theme} pass`,
  async show(stage: Stage) {
    await openFunctions();
    const view = fill(stage, new mui.ui.moduleActivity.ModuleZhanLingUI());
    present(view, { lblTitle: `${festivals[theme].short}通行证`, imgTopBg: `single/moduleActivity/${theme}-pass.jpg` });
    showLevels(view);
  },
});

export const festivalPasses = [festivalPass('beach'), festivalPass('flowers'), festivalPass('surf')];

export const wishesMade = dialogEntry(
  'festival: wishes made',
  () => new mui.ui.moduleActivity.ModuleActivityRecordUI(),
  view =>
    rows(view.list, ['不迷路罗盘x1', '星辰石x5', '招募令x2', '金币x20000', '钻石x60'], (cell, lblItem, index) =>
      present(cell, { lblItem, lblTime: `2026/07/0${5 - index} 12:30:00获得` }),
    ),
);
