import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net, Replies } from '#protocol';
import './bodies';
import { LotteryAutoConfigVO } from './LotteryAutoConfigVO';
import { LotteryPastVO, LotteryVO } from './LotteryVO';

/** Recruiting: who stands on the stage, the last draw, and how the server draws by itself. */
export class LotteryProxy extends BaseProxy {
  static readonly NAME = 'LotteryProxy';

  private deal: LotteryVO | null = null;
  private past: LotteryPastVO | null = null;
  private auto: LotteryAutoConfigVO | null = null;

  static get re(): LotteryProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return { cmdCode: CmdCode.LotteryInfo, fn: ({ info }: Replies['1900']) => this.setDeal(info) };
  }

  /** The next player's stage is his own. */
  clear() {
    this.deal = this.past = this.auto = null;
  }

  private setDeal(info: net.CmdLotteryInfo) {
    this.deal = LotteryVO.create(info);
  }

  getLotteryVO(): LotteryVO | null {
    return this.deal;
  }

  getLotteryPastVO(): LotteryPastVO | null {
    return this.past;
  }

  getLotteryAutoConfigVO(): LotteryAutoConfigVO | null {
    return this.auto;
  }

  // ---- requests

  async sendLotteryInfo() {
    this.setDeal((await NetMgr.it.send(CmdCode.LotteryInfo)).info);
    this.sendNotification(CmdCode.LotteryInfo);
  }

  async sendLotterySetTimes(times: number) {
    this.setDeal((await NetMgr.it.send(CmdCode.LotterySetTimes, { times })).info);
    this.sendNotification(CmdCode.LotterySetTimes);
  }

  async sendLotteryStart() {
    const { info, ...draw } = await NetMgr.it.send(CmdCode.LotteryStart);
    const before = this.deal;
    this.past = Object.assign(new LotteryPastVO(), draw, {
      lotteryGeneralVOs: before?.getLotteryGeneralVOs() ?? [],
      index: before?.index ?? [],
    });
    this.setDeal(info);
    this.sendNotification(CmdCode.LotteryStart);
  }

  async sendLotteryRefreshCost() {
    this.setDeal((await NetMgr.it.send(CmdCode.LotteryRefreshCost)).info);
    this.sendNotification(CmdCode.LotteryRefreshCost);
  }

  async sendLotteryRefresh(notify = true) {
    this.setDeal((await NetMgr.it.send(CmdCode.LotteryRefresh)).info);
    if (notify) this.sendNotification(CmdCode.LotteryRefresh);
  }

  async sendLotteryGiveUp() {
    this.setDeal((await NetMgr.it.send(CmdCode.LotteryGiveUp)).info);
    this.sendNotification(CmdCode.LotteryGiveUp);
  }

  async sendLotteryAutoConfig(config: LotteryAutoConfigVO) {
    const reply = await NetMgr.it.send(CmdCode.LotteryAutoConfig, { config });
    this.auto = LotteryAutoConfigVO.create(reply.config);
    this.sendNotification(CmdCode.LotteryAutoConfig);
  }

  async sendLotteryAutoInfo() {
    this.auto = LotteryAutoConfigVO.create((await NetMgr.it.send(CmdCode.LotteryAutoInfo)).config);
    this.sendNotification(CmdCode.LotteryAutoInfo);
  }

  async sendLotteryAutoStart() {
    const { info, reward } = await NetMgr.it.send(CmdCode.LotteryAutoStart);
    this.setDeal(info);
    showGains(reward);
    this.sendNotification(CmdCode.LotteryAutoStart);
  }
}
