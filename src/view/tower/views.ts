import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { RPTowerCtrl } from '#pvp/tower/RPTowerCtrl';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { FailContentTScript } from './FailContentTScript';
import { TowerLineupItem } from './item/TowerLineupItem';
import { TowerLineupPlayerItem } from './item/TowerLineupPlayerItem';
import { TowerLineupRankItem } from './item/TowerLineupRankItem';
import { TowerLineupRankRewardItem } from './item/TowerLineupRankRewardItem';
import { TowerLineupRankTopItem } from './item/TowerLineupRankTopItem';
import { TowerMainItem } from './item/TowerMainItem';
import { TowerInsCtrl } from './TowerInsCtrl';
import { TowerLineupDialog } from './TowerLineupDialog';
import { TowerLineupRankDialog } from './TowerLineupRankDialog';
import { TowerMainView } from './TowerMainView';
import { WinContentTScript } from './WinContentTScript';

export default {
  windows: [TowerMainView, TowerLineupDialog, TowerLineupRankDialog],
  classes: {
    'view/tower/item/TowerMainItem': TowerMainItem,
    'view/tower/item/TowerLineupItem': TowerLineupItem,
    'view/tower/item/TowerLineupPlayerItem': TowerLineupPlayerItem,
    'view/tower/item/TowerLineupRankItem': TowerLineupRankItem,
    'view/tower/item/TowerLineupRankRewardItem': TowerLineupRankRewardItem,
    'view/tower/item/TowerLineupRankTopItem': TowerLineupRankTopItem,
  },
  redPoints: [RPTowerCtrl],
  fights: {
    [EInsType.Tower]: {
      controller: TowerInsCtrl,
      hasHeads: true,
      isJudgedByMode: true,
      // The verdict is known; the tower still has to say what it brings.
      settles: screen => ({
        [CmdCode.InsSettlement]: won => {
          TowerProxy.re.sendTowerEnd(won).catch(() => screen.settle(won));
        },
        [CmdCode.TowerEnd]: ([won, reward]) => {
          screen.reward = reward;
          screen.settle(won);
        },
      }),
      win: () => ({ page: mui.ui.result.WinContentTUI, script: WinContentTScript }),
      fail: () => ({ page: mui.ui.result.FailContentTUI, script: FailContentTScript }),
    },
  },
} satisfies FeatureViews;
