import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { PopUps } from '#player/popup/PopUps';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import type { VarazizazuVO } from '../varazizazu/VarazizazuVO';
import { WorldBossProxy } from '../worldBoss/WorldBossProxy';
import './bodies';
import type { CampRefMgr } from './CampRefMgr';
import type { CampMode } from './campModes';
import type { CampRef } from './campRefs';
import { MatchProxy } from './MatchProxy';

/** The player's side in the present battle, or in the last one. */
export interface CampInfo {
  camp: number;
  /** His camp is the first of the table. */
  isLeft: boolean;
  ref: CampRef | null;
  /** 0 draw, 1 won, 2 lost. */
  winStatus: number;
}

type Enter = net.CmdVarazizazuEnterBC | net.CmdVuzOzozuzEnterBC | net.CmdVarazizazuReconnectRspMsg;
type Kill = net.CmdVarazizazuKillBC | net.CmdVuzOzozuzKillBC;
type Settlement = net.CmdVarazizazuSettlementBC | net.CmdVuzOzozuzSettlementBC;

/** A battle of camps, whichever of the two: from the search for others to the settlement. Its twin differs by the `mode`. */
export abstract class CampBattleProxy extends BaseProxy {
  abstract readonly mode: CampMode;
  abstract readonly vo: VarazizazuVO;
  abstract get refs(): CampRefMgr;

  readonly campInfo: CampInfo = { camp: 0, isLeft: true, ref: null, winStatus: 0 };
  settleBc: Settlement | null = null;
  private insUid = 0;

  override onRegister() {
    const { codes } = this.mode;
    NetMgr.it.on(codes.EnterBc, this, (push: Enter) => this.enter(push));
    NetMgr.it.on(codes.SettlementBc, this, (push: Settlement) => this.insShow && this.settle(push));
    NetMgr.it.on(codes.Bc, this, ({ status, matchGroupId }: net.CmdVarazizazuBC) => {
      Object.assign(this.vo, { status, matchGroupId });
      this.tellInfo();
    });
    NetMgr.it.on(codes.KillBc, this, (push: Kill) => this.insShow && this.onKill(push));
    NetMgr.it.on(codes.ChatBc, this, ({ chat }: net.CmdVarazizazuChatBC) => {
      if (this.insShow && chat.sender) ChatProxy.re.addChatVO(chat);
    });
    AppFacade.dsp.on(NotifyName.PvpMatchConfirmBC, this, this.onCall);
    AppFacade.dsp.on(NotifyName.PvpMatchCancel, this, () => {
      this.vo.startTime = 0;
      this.tellInfo();
    });
  }

  override dealOClock() {
    void this.askInfo();
  }

  clear() {
    this.vo.clear();
  }

  /** The player is in the battle that the server has opened last: only of that one does he want to hear. */
  get insShow(): boolean {
    return !!this.insUid && InsProxy.re.insData?.uid === this.insUid;
  }

  protected tellInfo() {
    this.sendNotification(this.mode.codes.Info);
  }

  // ---- the way in

  private onCall() {
    if (MatchProxy.re.confirm?.type !== this.mode.matchType) return;
    const name = 'VarazizazuMatchDialog';
    if (ViewMgr.it.has(name) || PopUps.it.isWaiting(name)) return;
    const isDue = () => !!MatchProxy.re.confirm;
    PopUps.it.add({ rank: 'notice', name, until: 'nothing', isDue, open: () => openWindow(name) });
  }

  private enter({ data, type, settlementData }: Enter) {
    if (!data) return;
    this.vo.startTime = 0;
    this.tellInfo();
    this.insUid = data.uid;
    ChatProxy.re.forget(this.mode.channels); // the server tells again what was said in this battle
    InsProxy.re.insData = data;
    InsProxy.re.setBattleData(type, settlementData);
    const own = InsProxy.re.getPlayerDesc(C_Player.playerId);
    if (own) {
      const isLeft = own.campId === this.refs.idx0CampRef?.campId;
      Object.assign(this.campInfo, { camp: own.campId, isLeft, ref: this.refs.getCampRef(own.campId) });
    }
    const launch = InsArg.argInsIdLv(this.refs.config.insId, 1);
    if (launch) this.sendNotification(NotifyName.MapInsOpen, launch);
  }

  // ---- what happens there

  private onKill({ atkDesc, targetDesc, killCount }: Kill) {
    const isOwnFall = targetDesc.playerId === C_Player.playerId;
    const isByNobody = atkDesc.playerId === targetDesc.playerId;
    if (isOwnFall) {
      const killer = isByNobody ? WorldBossProxy.re.killMeTarget : atkDesc.name;
      openWindow('PvpRebirthWaitDialog', [killer, this.refs.config.rebirth]);
    }
    if (!isByNobody && killCount >= 2) UIUtil.showKillTips(atkDesc, killCount, atkDesc.campId === this.campInfo.camp);
  }

  private settle(push: Settlement) {
    this.campInfo.winStatus = push.status;
    this.settleBc = push;
    this.sendNotification(this.mode.codes.SettlementBc);
  }

  // ---- requests, which each mode offers under its own names

  async askInfo(): Promise<void> {
    const { codes } = this.mode;
    this.vo.setData(await NetMgr.it.send(codes.Info, null, true));
    this.tellInfo();
    this.sendNotification(codes.SetFight);
  }

  async match(): Promise<void> {
    const { matchGroupId } = this.vo;
    const reply = await NetMgr.it.send(this.mode.codes.Match, { matchGroupId });
    Object.assign(this.vo, {
      matchGroupId: reply.matchGroupId,
      startTime: reply.startTime,
      functionId: reply.functionId,
    });
    this.tellInfo();
  }

  sendMatchCancel(): Promise<void> {
    return MatchProxy.re.sendMatchCancel(this.vo.matchGroupId, this.vo.functionId);
  }

  async setFight(generalIds: readonly number[]): Promise<void> {
    const { codes } = this.mode;
    this.vo.fightList = (await NetMgr.it.send(codes.SetFight, { fightList: [...generalIds] })).fightList ?? [];
    this.sendNotification(codes.SetFight);
  }

  async leave(): Promise<void> {
    const { codes } = this.mode;
    await NetMgr.it.send(codes.Leave);
    this.sendNotification(codes.Leave);
  }

  async askHistory(): Promise<void> {
    const { codes } = this.mode;
    const { report } = await NetMgr.it.send(codes.History);
    this.sendNotification(codes.History, report);
  }

  async reconnect(reconnect: boolean): Promise<void> {
    const reply = await NetMgr.it.send(this.mode.codes.Reconnect, { reconnect, playerId: 0 });
    if (reply.data) return this.enter(reply);
    this.vo.reconnect = false; // or the way to the next battle would stay closed
    if (reconnect) UIUtil.showTips('上一场战斗已经结束');
  }

  // ---- chat: 1 is the whole battle's, 2 the own camp's

  private typeOf = (channel: net.ChatChannel) => (channel === this.mode.channels[0] ? 1 : 2);

  askChat() {
    for (const channel of this.mode.channels)
      void this.askChatInfo(channel, this.typeOf(channel), this.refs.subRef.subId);
  }

  protected async askChatInfo(
    _channel: net.ChatChannel,
    type: number,
    subActivityId: string,
    insUid = this.insUid,
  ): Promise<void> {
    const request = { type, subActivityId, insUid, playerId: 0 };
    const { chats } = await NetMgr.it.send(this.mode.codes.ChatInfo, request, true);
    for (const chat of chats) ChatProxy.re.addChatVO(chat);
  }

  async speak(text: string, channel: net.ChatChannel, isSilent: boolean): Promise<void> {
    const chat: net.CmdChatVO = {
      ...{ sender: C_Player.toChatPlayer(), channel, type: net.ChatType.NormalMsg, sendTime: TimeUtil.serverTime },
      ...{ data: '', isRead: false, jsonString: '', uuid: '', revocation: false },
      i18nMsg: { refId: 0, content: text, params: [] },
    };
    const { subId: subActivityId } = this.refs.subRef;
    const request = { chat, type: this.typeOf(channel), isSilent, subActivityId, insUid: this.insUid, playerId: 0 };
    await NetMgr.it.send(this.mode.codes.SendChat, request);
  }
}
