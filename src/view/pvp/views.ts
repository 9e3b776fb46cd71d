import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import type { FeatureViews } from '#frame/Feature';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { campBattleOf } from '#pvp/camps/campBattles';
import { RPPvpCtrl } from '#pvp/camps/RPPvpCtrl';

import { lineups } from '../arena/lineups';
import { ChatNotReadScript } from '../chat/ChatNotReadScript';
import type { FightMode, ResultPage } from '../instance/FightMode';
import type { InsMainView } from '../instance/InsMainView';
import { MainChatBar } from '../main/widgets/MainChatBar';
import { BossStateScript } from './fight/BossStateScript';
import { nearestBeast } from './fight/nearestBeast';
import { PosStateScript } from './fight/PosStateScript';
import { VarazizazuInsCtrl } from './fight/VarazizazuInsCtrl';
import { VuzOzozuzInsCtrl } from './fight/VuzOzozuzInsCtrl';
import { WinContentMfScript } from './fight/WinContentMfScript';
import { VarazizazuRecord } from './item/VarazizazuRecord';
import { VarazizazuResultItem } from './item/VarazizazuResultItem';
import { PvpMain } from './PvpMain';
import { PvpRebirthWaitDialog } from './PvpRebirthWaitDialog';
import { PvpReconnectDialog } from './PvpReconnectDialog';
import { PvpShopSub } from './PvpShopSub';
import { VarazizazuMatchScript } from './script/VarazizazuMatchScript';
import { VarazizazuDataDialog } from './VarazizazuDataDialog';
import { VarazizazuMatchDialog } from './VarazizazuMatchDialog';
import { VarazizazuRecordDialog } from './VarazizazuRecordDialog';
import { VarazizazuResultDialog } from './VarazizazuResultDialog';
import { VarazizazuRewardDialog } from './VarazizazuRewardDialog';
import { VarazizazuSub } from './VarazizazuSub';
import { VuzOzozuzSub } from './VuzOzozuzSub';

for (const fnId of [EFnId.Varazizazu, EFnId.VuzOzozuz])
  lineups[fnId] = {
    read: () => campBattleOf(fnId).vo.fightList,
    save: ids => campBattleOf(fnId).setFight(ids),
    isMatching: () => campBattleOf(fnId).vo.isMatching,
  };

/** Where the boss's life does not hide it; pixels. */
const belowBoss = 256;

/** What both battles have on the screen: how it stands, and the chat of the battle and of one's camp. */
function open({ view, launch }: InsMainView) {
  const battle = campBattleOf(launch.insType);
  view.boxDetail.visible = true;
  view.boxDetail.on('click', () => openWindow('VarazizazuDataDialog', battle.mode.fnId));
  UIUtil.regScript(view.uiChat, MainChatBar)?.flush(battle.mode.channels);
  view.uiChat.html.innerHTML = ''; // what was said elsewhere
  const unread = UIUtil.regScript(view.uiChat.notRead, ChatNotReadScript);
  if (unread) {
    unread.pvpChannel = battle.mode.channels;
    unread.flush();
  }
  battle.askChat();
}

/** The camps' result is shown before one's own. */
const settles = (screen: InsMainView): Reactions => {
  const { insType } = screen.launch;
  const tell = () => {
    for (const name of ['VarazizazuDataDialog', 'InsMiniMapDialog']) ViewMgr.it.popByName(name);
    screen.halt();
    openWindow('VarazizazuResultDialog', insType);
  };
  const leave = () => screen.settle(false, { dialog: false });
  return {
    [CmdCode.VarazizazuSettlementBc]: tell,
    [CmdCode.VuzOzozuzSettlementBc]: tell,
    [CmdCode.VarazizazuLeave]: leave,
    [CmdCode.VuzOzozuzLeave]: leave,
    [NotifyName.VarazizazuEnd]: () => {
      const { settleBc } = campBattleOf(insType);
      screen.reward = settleBc?.rewards ?? [];
      screen.ext = settleBc;
      screen.settle(!!settleBc && settleBc.status !== 2, { tip: false });
    },
  };
};

const result: ResultPage = { page: mui.ui.result.WinContentMfUI, script: WinContentMfScript, more: 260 };
const page = ({ ext }: { ext?: unknown }) => (ext ? result : undefined);
const common: FightMode = {
  ...{ hasHeads: true, hasChat: true, isCostlyToLeave: true, hasSafeGround: true },
  ...{ settles, win: page, fail: page },
};

export default {
  windows: [
    PvpMain,
    VarazizazuMatchDialog,
    VarazizazuDataDialog,
    VarazizazuRecordDialog,
    VarazizazuRewardDialog,
    VarazizazuResultDialog,
    PvpRebirthWaitDialog,
    PvpReconnectDialog,
  ],
  pages: { [EFnId.Varazizazu]: VarazizazuSub, [EFnId.VuzOzozuz]: VuzOzozuzSub, [EFnId.PvpShop]: PvpShopSub },
  classes: {
    'view/pvp/script/VarazizazuMatchScript': VarazizazuMatchScript,
    'view/pvp/item/VarazizazuRecord': VarazizazuRecord,
    'view/pvp/item/VarazizazuResultItem': VarazizazuResultItem,
  },
  redPoints: [RPPvpCtrl],
  fights: {
    [EInsType.Varazizazu]: {
      ...common,
      controller: VarazizazuInsCtrl,
      map: [false, true],
      opens(screen) {
        UIUtil.regScriptFlush(screen.view.uiPos, PosStateScript);
        open(screen);
      },
    },
    [EInsType.VuzOzozuz]: {
      ...common,
      controller: VuzOzozuzInsCtrl,
      seeks: nearestBeast,
      map: [true, false],
      opens(screen) {
        screen.view.uiNearest.top = belowBoss;
        UIUtil.regScriptFlush(screen.view.uiPos, BossStateScript);
        open(screen);
      },
    },
  },
} satisfies FeatureViews;
