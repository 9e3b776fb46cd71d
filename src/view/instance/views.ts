import { EInsType } from '#combat/enums';
import type { FeatureViews } from '#frame/Feature';
import { RPInsCtrl } from '#instance/ins/RPInsCtrl';
import { BattleFailScript } from './BattleFailScript';
import { BoxRebirthScript } from './BoxRebirthScript';
import { InsEntranceDialog } from './InsEntranceDialog';
import { InsLeaveDialog } from './InsLeaveDialog';
import { InsMainView } from './InsMainView';
import { InsMiniMapDialog } from './InsMiniMapDialog';
import { InsRes } from './panels/InsRes';
import { BattleResultCloseScript } from './results/BattleResultCloseScript';
import { BattleResultFail } from './results/BattleResultFail';
import { BattleResultWin } from './results/BattleResultWin';
import { SceneNpcBossDialog } from './SceneNpcBossDialog';

const dungeon = { hasHeads: true };

export default {
  windows: [
    InsEntranceDialog,
    SceneNpcBossDialog,
    InsMainView,
    InsLeaveDialog,
    InsMiniMapDialog,
    BattleResultWin,
    BattleResultFail,
  ],
  redPoints: [RPInsCtrl],
  classes: {
    'view/instance/BattleFailScript': BattleFailScript,
    'view/instance/BoxRebirthScript': BoxRebirthScript,
    'view/instance/panels/InsRes': InsRes,
    'view/instance/results/BattleResultCloseScript': BattleResultCloseScript,
  },
  fights: {
    [EInsType.InsExp]: dungeon,
    [EInsType.InsHJC]: dungeon,
    [EInsType.InsKC]: dungeon,
    [EInsType.InsYS]: dungeon,
    [EInsType.Test]: { ...dungeon, map: [true, false] },
  },
} satisfies FeatureViews;
