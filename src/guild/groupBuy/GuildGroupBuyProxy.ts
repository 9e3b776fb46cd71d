import { ActivityVO } from '#activity/delivery/ActivityVO';
import { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildGroupBuyRef } from '#guild/guild/guildRefs';
import { ItemFactory } from '#items/item/ItemFactory';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.GuildGroupBuyInfo]: undefined;
  }
}

/** A pack that members buy on one day: once enough have, each of them may take something more. */
export class GuildGroupBuyProxy extends BaseProxy {
  static readonly NAME = 'GuildGroupBuyProxy';

  private player: net.CmdGuildGroupBuyPlayerInfo | null = null;
  private guild: net.CmdGuildGroupBuyGuildInfo | null = null;
  private isUnlocked = false;

  static get re(): GuildGroupBuyProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.GuildGroupBuyOpenBc, this, ({ guildInfo }) => {
      this.take({ guildInfo });
      this.sendNotification(CmdCode.GuildGroupBuyInfo);
      this.sendNotification(NotifyName.FnCellRefresh);
    });
    NetMgr.it.on(CmdCode.GuildGroupBuyPayBc, this, push => {
      this.take(push);
      showGains(push.reward);
      this.sendNotification(CmdCode.GuildGroupBuyInfo);
    });
  }

  override dealOClock() {
    if (GuildProxy.re.isHaveGuild()) void this.sendGroupBuyInfo();
  }

  clear() {
    this.player = null;
    this.guild = null;
    this.isUnlocked = false;
  }

  // ---- questions

  get isBuy(): boolean {
    return this.player?.buyReward ?? false;
  }

  get isGainReward(): boolean {
    return this.player?.gainReward ?? false;
  }

  /** Whoever has bought in one guild has had his pack for the day, wherever he goes. */
  get isOpen(): boolean {
    const info = GuildProxy.re.getGuildInfoVO();
    if (!info || !this.guild?.open) return false;
    const { guildId = 0 } = this.player ?? {};
    return !(this.isBuy && guildId > 0) || guildId === info.guildId;
  }

  get refId(): number {
    return this.guild?.refId ?? 0;
  }

  get ref(): GuildGroupBuyRef | null {
    return GuildRefMgr.it.getGroupBuyRef(this.refId);
  }

  get buyRecords(): net.CmdGuildGroupBuyRecord[] {
    return this.guild?.buyRecords ?? [];
  }

  get buyNumber(): number {
    return this.guild?.buyNum ?? 0;
  }

  /** The player has bought, and enough others have, too. */
  get takeUnlock(): boolean {
    return this.isUnlocked;
  }

  // ---- records

  private take({ playerInfo = this.player, guildInfo = this.guild }: Parts) {
    this.player = playerInfo;
    this.guild = guildInfo;
    const { ref } = this;
    this.isUnlocked = this.isBuy && !!ref && this.buyNumber >= ref.needCount;
    this.setTime();
  }

  /** The button on the main screen counts down to midnight, when all begins anew. */
  private setTime() {
    const known = FnProxy.re.getActivity(EFnId.GuildGroupBuy);
    const now = TimeUtil.serverTime;
    if (known && known.endTime > now) return;
    FnProxy.re.removeActivityDic(EFnId.GuildGroupBuy);
    FnProxy.re.addActivity(ActivityVO.create(EFnId.GuildGroupBuy, now, TimeUtil.parseIntClock(now, 24), 1));
  }

  // ---- requests

  async sendGroupBuyInfo(): Promise<void> {
    this.take(await NetMgr.it.send(CmdCode.GuildGroupBuyInfo, {}, true));
    this.sendNotification(CmdCode.GuildGroupBuyInfo);
  }

  async sendGroupBuyGainReward(): Promise<void> {
    const { playerInfo, reward } = await NetMgr.it.send(CmdCode.GuildGroupBuyGainReward);
    this.take({ playerInfo });
    this.sendNotification(CmdCode.GuildGroupBuyInfo);
    UIUtil.showRewards(ItemFactory.it.data2Items(reward));
  }
}

interface Parts {
  playerInfo?: net.CmdGuildGroupBuyPlayerInfo | null;
  guildInfo?: net.CmdGuildGroupBuyGuildInfo | null;
}
