import { UIUtil } from '#frame/ui/UIUtil';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { CampBattleProxy } from '../camps/CampBattleProxy';
import { campModes } from '../camps/campModes';
import { VuzOzozuzRefMgr } from './VuzOzozuzRefMgr';
import { VuzOzozuzVO } from './VuzOzozuzVO';

/** The battle of two camps for the bosses of the volcano. */
export class VuzOzozuzProxy extends CampBattleProxy {
  static readonly NAME = 'VuzOzozuzProxy';
  static readonly chatChannels = campModes.vuzOzozuz.channels;
  readonly mode = campModes.vuzOzozuz;
  readonly vo = new VuzOzozuzVO();

  static get re(): VuzOzozuzProxy {
    return proxyOf(this);
  }

  get refs() {
    return VuzOzozuzRefMgr.it;
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.VuzOzozuzBossKillBc, this, ({ campId, bossName }) => {
      const isOwn = campId === this.campInfo.camp;
      if (this.insShow) UIUtil.showOccupyTips(isOwn ? '我方阵营' : '敌方阵营', bossName, '击败了战场首领', isOwn);
    });
  }

  sendVuzOzozuzInfo = () => this.askInfo();
  sendVuzOzozuzMatch = () => this.match();
  sendVuzOzozuzSetFight = (generalIds: readonly number[]) => this.setFight(generalIds);
  sendVuzOzozuzLeave = () => this.leave();
  sendVuzOzozuzHistory = () => this.askHistory();
  sendVuzOzozuzReconnect = (reconnect = true) => this.reconnect(reconnect);
  sendVuzOzozuzChat = () => this.askChat();

  sendVuzOzozuzChatInfo(channel: net.ChatChannel, type: number, subActivityId: string, insUid?: number) {
    return this.askChatInfo(channel, type, subActivityId, insUid);
  }

  sendVuzOzozuzSendChat(text: string, channel: net.ChatChannel, isSilent = false) {
    return this.speak(text, channel, isSilent);
  }
}
