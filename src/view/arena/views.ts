import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import { RPArenaCtrl } from '#pvp/arena/RPArenaCtrl';
import type { ResultPage } from '../instance/FightMode';
import { ArenaInsCtrl } from './ArenaInsCtrl';
import { ArenaLineupDialog } from './ArenaLineupDialog';
import { ArenaMain } from './ArenaMain';
import { ArenaMatchDialog } from './ArenaMatchDialog';
import { ArenaRankDialog } from './ArenaRankDialog';
import { ArenaScoreDialog } from './ArenaScoreDialog';
import { ArenaLineupItem } from './item/ArenaLineupItem';
import { ArenaScoreItem } from './item/ArenaScoreItem';
import { ArenaLineupScript } from './script/ArenaLineupScript';
import { WinContentAScript } from './WinContentAScript';

const outcome: ResultPage = { page: mui.ui.result.WinContentAUI, script: WinContentAScript };

import { EFnId } from '#frame/enums/EFnId';
import { ArenaFinalsSubView } from './ArenaFinalsSubView';
import { ArenaPreSubView } from './ArenaPreSubView';
import { ArenaShopSub } from './ArenaShopSub';

export default {
  pages: { [EFnId.Arena1]: ArenaPreSubView, [EFnId.Arena2]: ArenaFinalsSubView, [EFnId.ArenaShop]: ArenaShopSub },
  windows: [ArenaMain, ArenaLineupDialog, ArenaMatchDialog, ArenaScoreDialog, ArenaRankDialog],
  classes: {
    'view/arena/item/ArenaLineupItem': ArenaLineupItem,
    'view/arena/item/ArenaScoreItem': ArenaScoreItem,
    'view/arena/script/ArenaLineupScript': ArenaLineupScript,
  },
  redPoints: [RPArenaCtrl],
  fights: {
    [EInsType.Arena]: {
      controller: ArenaInsCtrl,
      settles: screen => ({
        [CmdCode.ArenaLeave]: reply => {
          screen.ext = reply;
          screen.reward = reply.reward;
          screen.settle(reply.win);
        },
        [CmdCode.ArenaFinalEndBc]: push => {
          screen.canRevive = false;
          screen.ext = push;
          screen.settle(true);
        },
        // Whoever leaves before the finals begin has lost nothing.
        [CmdCode.ArenaFinalLeave]: () => {
          const isEarly = !!ArenaProxy.re.arenaVO?.prepareTime;
          screen.settle(false, isEarly ? { dialog: false, tip: false } : {});
        },
      }),
      win: () => outcome,
      fail: ({ ext, rewards }) => (ext ? { ...outcome, hasRewards: true, more: rewards?.length ? 70 : 0 } : undefined),
    },
  },
} satisfies FeatureViews;
