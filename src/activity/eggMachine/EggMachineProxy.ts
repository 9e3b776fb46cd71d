import { ActivityProxy } from '#activity/delivery/ActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { QualityColor2 } from '#frame/settings/colors';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { type EggMachineConfigRef, type EggMachineRewardRef, percent, poolShare } from './eggMachineRefs';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.EggMachineInfo]: undefined;
    [CmdCode.EggMachineBuy]: undefined;
    [CmdCode.EggMachineChangeBc]: undefined;
  }
}

/** The capsule machine that all players of a server share: its stock, its pool, and who has won what. */
export class EggMachineProxy extends ActivityProxy {
  static readonly NAME = 'EggMachineProxy';
  protected readonly activityType = net.CmdEnumActivityType.EggMachine;
  private info: net.CmdEggMachineInfo | null = null;

  static get re(): EggMachineProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.EggMachineChangeBc, this, ({ info }) => {
      this.info = info;
      this.sendNotification(CmdCode.EggMachineChangeBc);
    });
  }

  clear() {
    this.info = null;
  }

  protected join(activityId: string) {
    return this.sendEggMachineInfo(activityId);
  }

  /** Where one is gone, the next one is the first. */
  override async updateInfo(): Promise<void> {
    this.setInfo();
  }

  // ---- questions

  getActivityVO(): DActivityVO | null {
    return this.shown[0] ?? null;
  }

  getConfig(): EggMachineConfigRef | undefined {
    return this.getActivityVO()?.safeGetRef(DActivityRef.eggMachineConfigRef)?.[0];
  }

  getRewardRefs(): EggMachineRewardRef[] {
    return this.getActivityVO()?.safeGetRef(DActivityRef.eggMachineRewardRef) ?? [];
  }

  getEggMachineInfo(): net.CmdEggMachineInfo | null {
    return this.info;
  }

  getEggSurplusNum(): number {
    return (this.info?.rewards ?? []).reduce((all, { leftTimes }) => all + leftTimes, 0);
  }

  /** Who has won what, with markup. */
  getPrizeRecords(): string {
    const rows = this.getRewardRefs();
    if (!this.info || !rows.length) return '';
    return this.info.records
      .map(({ playerName, reward, rewardType, refId }) => {
        const item = reward.length ? ItemFactory.it.data2Item(reward[0]) : null;
        const row = rewardType === poolShare ? rows.find(each => each.refId === refId) : undefined;
        const prize = item ? (row ? shareOf(row, item) : nameOf(item)) : '';
        return HtmlUtil.fill("玩家<font color='#00fffc'>[{0}]</font>抽奖获得{1}<br/>", playerName, { markup: prize });
      })
      .join('');
  }

  // ---- requests

  async sendEggMachineInfo(activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.EggMachineInfo, { activityId })).info;
    this.sendNotification(CmdCode.EggMachineInfo);
  }

  /** Resolves with the prizes, which the machine shows in its own way. */
  async sendEggMachineBuy(activityId: string, type: net.CmdBuyType): Promise<net.CmdItemVO[]> {
    const { info, reward } = await NetMgr.it.send(CmdCode.EggMachineBuy, { activityId, type });
    this.info = info;
    this.sendNotification(CmdCode.EggMachineBuy);
    return reward;
  }
}

const colourOf = (item: ItemVO) => QualityColor2[Math.min(item.getQuality(), QualityColor2.length - 1)];
const nameOf = (item: ItemVO) => HtmlUtil.color(HtmlUtil.escape(item.getName()), colourOf(item));

const shareOf = ({ rewardRate }: EggMachineRewardRef, item: ItemVO) =>
  HtmlUtil.fill("<font color='#fffc01'>奖池金额{0}%:{1}</font>", percent(rewardRate), `${item.count}${item.getName()}`);
