import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { RPWorldBossCtrl } from '#pvp/worldBoss/RPWorldBossCtrl';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import type { ChoosePage, FightMode } from '../instance/FightMode';
import { FailContentWBScript } from './FailContentWBScript';
import { VipSettingItem } from './item/VipSettingItem';
import { WbItem } from './item/WbItem';
import { LeftHuntScript } from './LeftHuntScript';
import { VipSetting } from './VipSetting';
import { WbChallengeScript } from './WbChallengeScript';
import { WbCrb } from './WbCrb';
import { WbPrize } from './WbPrize';
import { WbPrizeLog } from './WbPrizeLog';
import { WinContentWBScript } from './WinContentWBScript';
import { WorldBossInsCtrl } from './WorldBossInsCtrl';
import { WorldBossMain } from './WorldBossMain';
import { WorldBossSub } from './WorldBossSub';

const { WinContentWBUI, FailContentUI, FailContentWB3UI, FailContentWB3KillUI } = mui.ui.result;

/** Whoever has beaten the crew is named first; his name can be read once. */
const fail: ChoosePage = result => {
  const killer = WorldBossProxy.re.killMeTarget;
  if (!killer && result.ext === undefined) return { page: FailContentUI, script: LeftHuntScript, isOpen: true };
  if (!killer && typeof result.ext !== 'string') return undefined;
  if (killer) result.ext = killer;
  return { page: killer ? FailContentWB3KillUI : FailContentWB3UI, script: FailContentWBScript };
};

const fight: FightMode = {
  controller: WorldBossInsCtrl,
  hasHeads: true,
  hasChat: true,
  settles: screen => ({
    // Both sides follow the same rule, but hits may reach them in another order.
    [CmdCode.WorldBossChangeBc]: ({ subActivityId, holder }) => {
      if (screen.scene && subActivityId === screen.launch.subActivityId && holder !== undefined)
        screen.scene.context.atkBossPlayer = holder;
    },
    [CmdCode.WorldBossLeave]: () => screen.isReviving || screen.settle(false),
    [CmdCode.WorldBossEndBc]: end => {
      screen.canRevive = false;
      if (end.subActivityId !== screen.launch.subActivityId) return;
      screen.withdrawRevival();
      screen.reward = end.reward;
      screen.ext = end.desc ? end.desc.name : end;
      screen.settle(end.rank > 0);
    },
  }),
  win: () => ({ page: WinContentWBUI, script: WinContentWBScript }),
  fail,
};

export default {
  windows: [WorldBossMain, WbPrize, WbPrizeLog, WbCrb, VipSetting],
  pages: {
    [EFnId.WorldBoss]: WorldBossSub,
    [EFnId.WorldBossVip]: WorldBossSub,
    [EFnId.WorldBossNeutrality]: WorldBossSub,
    [EFnId.WorldBossRemote]: WorldBossSub,
    [EFnId.WorldBossVipRemote]: WorldBossSub,
    [EFnId.WorldBossNeutralityRemote]: WorldBossSub,
  },
  classes: {
    'view/worldBoss/item/WbItem': WbItem,
    'view/worldBoss/item/VipSettingItem': VipSettingItem,
    'view/worldBoss/WbChallengeScript': WbChallengeScript,
  },
  redPoints: [RPWorldBossCtrl],
  fights: { [EInsType.WorldBoss]: fight },
} satisfies FeatureViews;
