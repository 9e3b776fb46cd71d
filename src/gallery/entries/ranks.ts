import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { net } from '#protocol';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import type { RankTopItem } from '#view/rank/RankTopItem';
import { face } from '../crewSamples';
import { gifts, goods } from '../goods';
import { dialogEntry, type Tabs, tabEntry } from '../pages';
import { partOf, present, rows } from '../present';

const races = [
  { fn: 'BusterRankPower', scene: 'power', caption: '我的战力:', score: '12.8万' },
  { fn: 'BusterRankLottery', scene: 'recruit', caption: '我的次数:', score: '86次' },
  { fn: 'BusterRankTower', scene: 'tower', caption: '我的层数:', score: '第21层' },
] as const;

const prizes = () =>
  goods(['crown', 1], ['diamond', 3000], ['recruit-order', 50], ['star-stone', 30], ['gold', 200_000]);

/** Rows of prizes: the first three with their medals, then ranges of places. */
function showPrizes(list: List, all: ItemVO[]) {
  const places = ['', '', '', '第4-10名', '第11-50名'];
  rows(list, places, (cell, words, index) => {
    const isTop = index < 3;
    present(cell, {
      lblRank: words,
      imgRank1: `single/worldBoss/sjboss_07_0${isTop ? index + 1 : 4}.png`,
      imgRank2: { skin: isTop ? `single/worldBoss/sjboss_06_0${index + 1}.png` : '' },
    });
    rows(partOf(cell, 'list') as List, all.slice(0, 5 - Math.floor(index / 2)), (good, item) => {
      GoodsUtils.regVOCtrlScript(good as GoodsGrid, item);
    });
  });
}

const race = ({ fn, scene, caption, score }: (typeof races)[number]) =>
  tabEntry(
    `ranks: ${scene}`,
    { functions: races.map(each => each.fn) },
    fn,
    () => new mui.ui.busterRank.BusterRankSubUI(),
    view => {
      present(view, {
        img: `single/busterRank/${scene}.jpg`,
        imgTitle: `ui/busterRank/${scene}.png`,
        lblMyRank: '18',
        lblBoxScore: caption,
        lblMyScore: score,
      });
      showPrizes(view.list, prizes());
    },
  );

export const raceEntries = races.map(race);

const captains = ['大胡子阿德', '小满', '海风船长', '阿礁', '老张头', '晚晚', '三条鱼', '灯塔守夜人', '不吃香菜'];
/** Of those from the fourth on. */
const faces = ['goldie', 'boy', 'girl', 'cook', 'grandpa', 'admiral'];
const own = { uiHead: face('boatswain', 'gold'), lbRank: '18', lbName: '海风船长' };

/** Three in person, the others below them. */
function showCaptains(view: Node, list: List, caption = '') {
  const heroes = GeneralRefMgr.it.getGeneralRefs();
  [0, 1, 2].forEach(index => {
    const entry = {
      playerName: captains[index],
      power: 260_000 - index * 21_000,
      playerScore: 260_000 - index * 21_000,
      generalId: heroes[index].refId,
      personality: { title: 0 },
    };
    (partOf(view, `uiTop${index + 1}`) as RankTopItem).setData(entry as net.CmdRankDataVO, index);
  });
  rows(list, captains.slice(3), (cell, name, index) => {
    present(cell, {
      uiHead: face(faces[index], 'gold'),
      lbRank: String(index + 4),
      lbName: name,
      lbScore: `${caption}${(19 - index * 1.3).toFixed(1)}万`,
    });
  });
  present(view, { ...own, lbScore: `${caption}12.8万` });
}

export const raceRanking = dialogEntry(
  'ranks: all',
  () => new mui.ui.busterRank.BusterRankDialogUI(),
  view => showCaptains(view, view.listRank),
);

export const eventPrizes = dialogEntry(
  'ranks: event prizes',
  () => new mui.ui.actModule.ActRankRewardUI(),
  view => {
    showPrizes(view.list, prizes());
    present(view, { ...own, lbScore: '转盘次数:26' });
  },
);

const carnival: Tabs = { functions: ['Carnival', 'LevelReward', 'CollectWord'] };

export const levels = tabEntry(
  'ranks: levels',
  carnival,
  'LevelReward',
  () => new mui.ui.levelReward.LevelRewardSubUI(),
  ({ list }) =>
    rows(list, [20, 30, 40, 50, 10], (cell, level) => {
      const [isReached, isTaken] = [level <= 30, level === 10];
      present(cell, {
        lbTitle: `你升到${level}级`,
        lbNum: { text: `(30/${level})`, color: isReached ? '#23fc19' : '#ff4848' },
        btnReward: isReached && !isTaken,
        lbReward: isTaken,
        lbNot: !isReached,
        list: gifts([
          ['diamond', level * 5],
          ['star-stone', level / 10],
          ['gold', level * 500],
        ]),
      });
      RPMgr.setIcon(isReached && !isTaken, partOf(cell, 'btnReward'));
    }),
);

const tiles = ['ju', 'fan', 'qi', 'hang'];

/** A letter in a cell of goods. */
function showLetter(cell: Node, letter: string, count: string) {
  const grid = cell as GoodsGrid;
  GoodsUtils.regVOCtrlScript(grid, goods(['puzzle', 1])[0]);
  grid.setIcon(`icon/letter/${letter}.png`).setCount(count);
}

export const letters = tabEntry(
  'ranks: letters',
  carnival,
  'CollectWord',
  () => new mui.ui.collect.CollectWordSubUI(),
  ({ list }) =>
    rows(list, [5, 3, 10, 0, 20], (cell, left, index) => {
      rows(partOf(cell, 'list') as List, tiles.slice(0, 4 - (index % 3)), (good, letter, each) => {
        showLetter(good, letter, each ? '2/1' : '1/1');
      });
      GoodsUtils.regVOCtrlScript(partOf(cell, 'uiItem') as GoodsGrid, prizes()[index]);
      present(cell, {
        lblCount: { text: `可兑换: ${left}`, color: left ? '#056a00' : '#db0000' },
        btnExchange: { gray: !left },
      });
      RPMgr.setIcon(left > 0 && index < 2, partOf(cell, 'btnExchange'));
    }),
);

export const swap = dialogEntry(
  'ranks: swap letters',
  () => new mui.ui.collect.CollectExcDialogUI(),
  ({ list }) =>
    rows(list, tiles, (cell, letter, index) => {
      showLetter(partOf(cell, 'uiItem'), letter, String((index * 2) % 3));
      present(cell, { btnGive: { gray: index === 0 } });
    }),
);

export const questions = dialogEntry(
  'ranks: questionnaire',
  () => new mui.ui.newQuestionnaire.NewQuestionnaireMainUI(),
  view =>
    present(view, {
      list: gifts([
        ['diamond', 200],
        ['recruit-order', 5],
        ['gold', 20_000],
      ]),
    }),
);
