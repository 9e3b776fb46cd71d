import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { PopUps } from '#player/popup/PopUps';
import { campBattles } from './campBattles';

const open = (jump: JumpFnVO) => openWindow('PvpMain', jump);

/** Opens the window of the camps' battles, and asks whoever was in one whether he wants to come back. */
export class PvpCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.PvpMain)]: open,
    [getOpenName(EFnId.Varazizazu)]: open,
    [getOpenName(EFnId.VuzOzozuz)]: open,
    [getOpenName(EFnId.PvpShop)]: open,
    [NotifyName.PvpReconnectChk]: () => {
      const battle = campBattles().find(({ vo }) => vo.reconnect);
      if (!battle) return;
      const name = 'PvpReconnectDialog';
      const isDue = () => battle.vo.reconnect;
      // The battle waits for nobody: it comes over whatever greets him.
      PopUps.it.add({ rank: 'notice', name, until: 'nothing', isDue, open: () => openWindow(name, battle.mode.fnId) });
    },
  };
}
