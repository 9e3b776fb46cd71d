import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import type { EPersonalityType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { lateProxy } from '#frame/start/lateProxy';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { MiscUtil } from '#frame/util/MiscUtil';
import { StrUtil } from '#frame/util/StrUtil';
import type { GeneralProxy } from '#hero/general/GeneralProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { type LevelProgress, levelProgress } from './levelProgress';
import { Personalities } from './Personalities';
import { PlayerDescVO } from './PlayerDescVO';
import { C_Player } from './PlayerVO';
import { closePlayerMenu } from './playerMenu';
import { wornIn } from './wornIn';

const saveDelay = 5000;

/** Keeps the player's record in step with the server, and sends what he changes of himself. */
export class PlayerProxy extends BaseProxy {
  static readonly NAME = 'PlayerProxy';

  private readonly personalities = new Personalities();
  private otherPlayer: PlayerDescVO | null = null;
  // The reward for players who have moved here from the mini-game.
  private isRewardTaken = false;
  private isTransferUser = false;
  private isTransferShown = false;

  static get re(): PlayerProxy {
    return proxyOf(this);
  }

  override onRegister() {
    C_Player.clear();
    NetMgr.it.on(CmdCode.PlayerAttrChangeBc, this, this.onAttributes);
    NetMgr.it.on(CmdCode.PlayerInfoBc, this, this.onInfo);
    NetMgr.it.on(CmdCode.PersonalityChangeBc, this, ({ info, chooseInfo }) => {
      this.personalities.change(info);
      if (chooseInfo) C_Player.personality = chooseInfo;
      this.sendNotification(CmdCode.PersonalityChangeBc);
    });
    NetMgr.it.on(CmdCode.PersonalityActiveBc, this, ({ info }) => {
      this.personalities.change(info);
      this.sendNotification(CmdCode.PersonalityActiveBc);
    });
    AppFacade.dsp.on(NotifyName.FnOpen, this, this.onFnOpen);
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      initData(CmdCode.PersonalityList, ({ infos }) => {
        for (const info of infos) this.personalities.set(info);
      }),
      initData(CmdCode.PlayerWx2AppRewardInfo, ({ getReward }) => {
        this.isRewardTaken = getReward;
      }),
    ];
  }

  clear() {
    clock.clearAll(this); // what waits to be saved is not the next player's
    closePlayerMenu();
    C_Player.clear();
    this.personalities.clear();
    this.otherPlayer = null;
    this.isRewardTaken = this.isTransferUser = false;
  }

  // ---- questions

  getPersonalityInfo(refId: number): net.CmdPersonalityInfoVO | null {
    return this.personalities.get(refId);
  }

  isAction(refId: number): boolean {
    return this.personalities.isActive(refId);
  }

  /** A new one is marked until then. */
  seePersonality(refId: number) {
    this.personalities.see(refId);
  }

  /** Some time later: several may end at once. */
  dropEndedMarksSoon() {
    clock.once(saveDelay, this, this.dropEndedMarks);
  }

  private dropEndedMarks() {
    this.personalities.dropEndedMarks();
  }

  getOtherPlayerDescVO(): PlayerDescVO | null {
    return this.otherPlayer;
  }

  get levelInfo(): LevelProgress {
    return levelProgress(C_Player.level, services.items.countOf(EItemRefId.Exp));
  }

  get isGetWx2AppReward(): boolean {
    return this.isRewardTaken;
  }

  get canGetWx2AppReward(): boolean {
    return this.isTransferUser && !this.isRewardTaken;
  }

  get showGetWx2AppReward(): boolean {
    return !this.isRewardTaken && (this.isTransferUser || this.isTransferShown);
  }

  set canGetWx2AppRewardFlag(value: boolean) {
    SysLog.info('canGetWx2AppReward', value);
    this.isTransferUser = value;
  }

  set showGetWx2AppRewardFlag(value: boolean) {
    SysLog.info('showGetWx2AppReward', value);
    this.isTransferShown = value;
  }

  // ---- requests: the record changes with the reply

  async sendPersonalityUse(type: EPersonalityType, refId: number) {
    await NetMgr.it.send(CmdCode.PersonalityUse, { type, refId });
    const field = wornIn[type];
    if (field && C_Player.personality) C_Player.personality[field] = refId;
    UIUtil.showTips(Lang.x87);
    this.sendNotification(CmdCode.PersonalityUse, type);
  }

  async sendPersonalityActive(refId: number) {
    const { info } = await NetMgr.it.send(CmdCode.PersonalityActive, { refId });
    this.personalities.set(info);
    UIUtil.showTips(Lang.a23);
    this.sendNotification(CmdCode.PersonalityActive);
  }

  async sendPlayerChangeName(name: string) {
    await NetMgr.it.send(CmdCode.PlayerChangeName, { name });
    C_Player.changeNameCount++;
    C_Player.nickname = name;
    this.sendNotification(CmdCode.PlayerChangeName);
  }

  async sendPlayerUseCdKey(code: string) {
    const { reward } = await NetMgr.it.send(CmdCode.PlayerUseCdKey, { code });
    showGains(reward);
    this.sendNotification(CmdCode.PlayerUseCdKey);
  }

  sendPlayerWriteOff() {
    return NetMgr.it.send(CmdCode.PlayerWriteOff, {});
  }

  /** With `notify` the player's card opens. */
  async sendOtherPlayerInfo(targetId: number, serverId: number, notify = true) {
    const { info } = await NetMgr.it.send(CmdCode.OtherPlayerInfo, { targetId, serverId });
    this.otherPlayer = PlayerDescVO.create(info);
    this.sendNotification(CmdCode.OtherPlayerInfo, this.otherPlayer);
    if (notify) this.sendNotification(NotifyName.OtherPlayerInfo, this.otherPlayer);
  }

  async sendWX2AppRewardGet() {
    const { reward } = await NetMgr.it.send(CmdCode.PlayerWx2AppRewardGet);
    this.isRewardTaken = true;
    showGains(reward);
    this.sendNotification(CmdCode.PlayerWx2AppRewardGet);
    this.sendNotification(NotifyName.FnCellRefresh);
  }

  // ---- pushes

  private onAttributes({ attrs, generals }: net.CmdPlayerAttrChangeBC) {
    const before = C_Player.getPower();
    C_Player.attrs = attrs;
    lateProxy<GeneralProxy>('GeneralProxy')?.setGeneral(generals);
    const now = C_Player.getPower();
    if (now !== before) services.tips.showPowerTips([before, now]);
    AppFacade.it.eventAll(CmdCode.PlayerAttrChangeBc);
  }

  private onInfo({ attrs }: net.CmdPlayerInfoBC) {
    const before = C_Player.level;
    for (const entry of [...attrs].reverse()) {
      MiscUtil.format(C_Player, [entry]);
      if (entry.key === 'level') this.onLevel(before, entry.int64Value ?? 0);
    }
    this.sendNotification(CmdCode.PlayerInfoBc);
  }

  private onLevel(before: number, now: number) {
    AppFacade.it.eventAll(NotifyName.PlayerLevel);
    this.sendNotification(NotifyName.SDK_Submit_Player_Data, 4);
    if (now !== before) AppFacade.it.eventAll(NotifyName.PlayerUpLevel, now);
    const offers = StrUtil.split2Int(GlobalRefMgr.it.ref.showFirstChargeLv);
    if (offers.some(level => level === now || (before < level && level < now)))
      this.sendNotification(NotifyName.openFirstCharge);
  }

  private onFnOpen(fn: { fnId: number }) {
    if (fn.fnId === EFnId.Wx2App && this.showGetWx2AppReward) AppFacade.it.sendJumpByFnId(EFnId.Wx2App);
  }
}
