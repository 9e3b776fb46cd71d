import { UIUtil } from '#frame/ui/UIUtil';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { CampBattleProxy } from '../camps/CampBattleProxy';
import { campModes } from '../camps/campModes';
import { VarazizazuRefMgr } from './VarazizazuRefMgr';
import { VarazizazuVO } from './VarazizazuVO';

/** The battle of two camps for places on the islands. */
export class VarazizazuProxy extends CampBattleProxy {
  static readonly NAME = 'VarazizazuProxy';
  static readonly chatChannels = campModes.varazizazu.channels;
  readonly mode = campModes.varazizazu;
  readonly vo = new VarazizazuVO();

  static get re(): VarazizazuProxy {
    return proxyOf(this);
  }

  get refs() {
    return VarazizazuRefMgr.it;
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.VarazizazuOccupyBc, this, push => this.insShow && this.onOccupation(push));
  }

  /** Only what the own camp has won, or lost, or must win back. */
  private onOccupation({ posRefId, oldCampId, campId }: net.CmdVarazizazuOccupyBC) {
    const place = this.refs.getPosRef(posRefId)?.desc;
    const { camp } = this.campInfo;
    if (place === undefined || campId === oldCampId) return;
    if (oldCampId === camp && campId !== camp) UIUtil.showOccupyTips('我方阵营', place, '丢失了', true);
    else if (campId === camp) UIUtil.showOccupyTips('我方阵营', place, '占领了', true);
    else if (!oldCampId && campId) UIUtil.showOccupyTips('敌方阵营', place, '占领了', false);
  }

  sendVarazizazuInfo = () => this.askInfo();
  sendVarazizazuMatch = () => this.match();
  sendVarazizazuSetFight = (generalIds: readonly number[]) => this.setFight(generalIds);
  sendVarazizazuLeave = () => this.leave();
  sendVarazizazuHistory = () => this.askHistory();
  sendVarazizazuReconnect = (reconnect = true) => this.reconnect(reconnect);
  sendVarazizazuChat = () => this.askChat();

  sendVarazizazuChatInfo(channel: net.ChatChannel, type: number, subActivityId: string, insUid?: number) {
    return this.askChatInfo(channel, type, subActivityId, insUid);
  }

  sendVarazizazuSendChat(text: string, channel: net.ChatChannel, isSilent = false) {
    return this.speak(text, channel, isSilent);
  }
}
