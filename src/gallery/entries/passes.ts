import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { GoodsUtils } from '#items/item/GoodsUtils';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { GoodsGrid } from '#view/goods/GoodsGrid';
import { gifts, goods } from '../goods';
import { tabEntry } from '../pages';
import { partOf, present, rows } from '../present';

const passes = ['ZhanLingLevel', 'ZhanLingStage', 'ZhanLingTiLi', 'ZhanLingTower', 'ZhanLingArena'] as const;

/** One's own level, and the levels whose gifts have been taken. */
const [reached, taken] = [30, 20];

function lane(cell: Node, name: string, all: ItemVO[], look: { isLocked?: boolean; isReady: boolean }) {
  rows(partOf(cell, name) as List, all, (good, item) => {
    const grid = partOf(good, 'uiItem') as GoodsGrid;
    GoodsUtils.regVOCtrlScript(grid, item);
    grid.setSKReward(look.isReady);
    present(good, { imgLock: !!look.isLocked });
  });
}

type PassView = mui.ui.zhanLing.base.ZhanLingSubUI | mui.ui.moduleActivity.ModuleZhanLingUI;

/** The levels of a pass that has not been unlocked: the first two taken, the third to be taken. */
export function showLevels(view: PassView) {
  present(view, {
    lblDesc: '买下高级战令，这些全都有',
    listTotalReward: gifts([
      ['crown', 1],
      ['recruit-order', 60],
      ['diamond', 3000],
      ['star-stone', 40],
    ]),
  });
  view.listTotalReward.width = 4 * 140;
  rows(view.listReward, [10, 20, 30, 40, 50, 60], (cell, level) => {
    const isReached = level <= reached;
    const isTaken = level <= taken;
    present(cell, {
      lblProgress: String(level),
      prog: isReached ? 1 : 0,
      imgUnlock: !isReached,
      boxNormaReward: isTaken,
      boxLuxuryReward: false,
    });
    lane(cell, 'normalList', goods(['gold', level * 500]), { isReady: isReached && !isTaken });
    const senior = goods(['diamond', level * 10], ['recruit-order', 5], ['star-stone', level / 10]);
    lane(cell, 'luxuryList', senior, { isLocked: true, isReady: false });
  });
  RPMgr.setIcon(true, view.btnOkeReward);
}

const pass = (index: number) =>
  tabEntry(
    `pass: ${passes[index]}`,
    { functions: passes },
    passes[index],
    () => new mui.ui.zhanLing.base.ZhanLingSubUI(),
    view => {
      present(view, { imgTopBg: `single/activity/zl_01_0${index + 1}.png` });
      showLevels(view);
    },
  );

export const all = passes.map((_, index) => pass(index));
