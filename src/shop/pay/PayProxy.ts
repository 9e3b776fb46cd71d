import { clock } from '#engine/clock';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { bblog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { ItemProxy } from '#items/item/ItemProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { UrlConfig } from '#login/account/UrlConfig';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { Http } from '#net/Http';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net, Pushes, Replies } from '#protocol';
import { FirstChargeProxy } from '../firstCharge/FirstChargeProxy';
import { type PayRecord, PayVO } from './PayVO';

type PayCount = Pick<net.CmdPayChannelInfo, 'key' | 'payTimes'>;

/** What an order needs to be paid. */
export type OrderToPay = [gameOrderId: string, product: PayVO, payType?: number];

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.ProductInfo]: undefined;
    [CmdCode.PaySuccessBc]: net.CmdPaySuccessBC;
    /** Hands the order to whoever takes the money. */
    SDK_Call_Recharge: OrderToPay;
  }
}

const firstPause = 2_000;
const longestPause = 60_000;
/** Not every platform says how a payment has ended. */
const longestPayment = 3_000;
/** What was paid for takes a moment to be seen; whoever taps before that means the same thing. */
const restAfterPayment = 1_000;

/**
 * What is sold for money, and the orders. The game server gives an order its number; then the player pays with tokens
 * or by way of the platform. What he gets comes by pushes alone.
 */
export class PayProxy extends BaseProxy {
  static readonly NAME = 'PayProxy';

  private _payVOs: PayVO[] = [];
  /** Of products that are not listed yet. */
  private unSaveInitData: PayCount[] = [];
  private _cumulCharge = Number.NaN;
  private _payTimes = 0;
  private _lastRechargeTime = 0;
  /** By order: what waits for the end of its payment. */
  private readonly payments = new Map<string, () => void>();
  /** The product of the latest order. */
  lastPayVO: PayVO | null = null;

  static get re(): PayProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.PaySuccessBc, this, push => this.onPaid(push));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.ProductInfo, reply => this.fill(reply));
  }

  private fill({ infos, cumulCharge, payTimes, firstInfo }: Replies['2410']) {
    for (const info of infos) if (!this.count(info, false)) this.unSaveInitData.push(info);
    this._cumulCharge = cumulCharge;
    this._payTimes = payTimes;
    FirstChargeProxy.re.setFirstInfos(firstInfo);
    this.sendNotification(CmdCode.ProductInfo);
  }

  /** False when the product is not there. */
  private count({ key, payTimes }: PayCount, warn = true): boolean {
    const product = this.getRechargeVOByProductId(Number(key), warn);
    if (product) product.payTimes = payTimes;
    return !!product;
  }

  private onPaid(push: Pushes['2412']) {
    const { payChannelInfo, tips } = push;
    if (!this.count(payChannelInfo) && !this._payVOs.length) this.unSaveInitData.push(payChannelInfo);
    this._cumulCharge += this.getRechargeVOByProductId(Number(payChannelInfo.key), false)?.payConfig.price ?? 0;
    this._payTimes++;
    UIUtil.showTips(tips);
    this.sendNotification(CmdCode.PaySuccessBc, push);
  }

  /** What the player has paid in all; no number before he has entered the game. */
  get cumulCharge(): number {
    return this._cumulCharge;
  }

  get payTimes(): number {
    return this._payTimes;
  }

  // ---- products

  /** Once a run. Everything that is paid needs the list, so it is asked for until it comes. */
  async requestPayProducts(pause = firstPause) {
    if (this._payVOs.length) return;
    const channelKey = LoginProxy.re.gameConfig?.smallChannelSimpleName;
    let records: PayRecord[] | null;
    try {
      records = await Http.post<PayRecord[]>(UrlConfig.payConfigUrl, { channelKey }, pause === firstPause);
    } catch {
      clock.once(pause, this, this.requestPayProducts, Math.min(pause * 2, longestPause));
      return;
    }
    this.setProducts(records);
  }

  private setProducts(records: PayRecord[] | null) {
    if (!Array.isArray(records)) {
      report(`后台返回的支付数据为NULL:${JSON.stringify(records)}`);
      return;
    }
    this._payVOs = records.flatMap(record => {
      try {
        return PayVO.create(record);
      } catch (error) {
        ErrorMgr.it.setLog(`错误:${error} ${JSON.stringify(record)}`);
        return [];
      }
    });
    for (const info of this.unSaveInitData) this.count(info);
    this.unSaveInitData = [];
  }

  /** By the number that tables know. */
  getRechargeVOByProductId(productId: number, warn = true): PayVO | undefined {
    const product = this._payVOs.find(({ payConfig }) => payConfig.rechargeId === productId);
    if (!product && warn && productId) report(`计费点找不到:${productId} json:${JSON.stringify(this._payVOs)}`);
    return product;
  }

  getRechargeVOByPayType(payType: number): PayVO[] {
    return this._payVOs.filter(product => product.payType === payType);
  }

  // ---- orders

  /**
   * Resolves when the order is paid or given up, as far as one hears of it, or when the player has been asked how he
   * pays. A button that rests until then takes no money for a second tap in a hurry.
   */
  async sendGetGameOrderId(product: PayVO | null | undefined, payType = 0, param?: string, buyNum = 1): Promise<void> {
    if (!product) {
      bblog.error('订单出错了，快看看');
      return;
    }
    if (this.isTooSoon()) return;
    this.lastPayVO = product;
    const { price, rechargeId, moneyType } = product.payConfig;
    const order = {
      payType: payType || product.payType,
      productId: rechargeId,
      payChannelId: product.id,
      param,
      payAmount: String(price),
      buyNum: buyNum || 1,
      payCurrency: moneyType || '',
    };
    const { gameOrderId } = await NetMgr.it.send(CmdCode.GetGameOrderId, order);
    const tokens = ItemProxy.re.getCount(EItemRefId.Token);
    if (tokens && tokens >= Number.parseInt(order.payAmount, 10)) {
      openWindow('PayToken', [gameOrderId, product, order.payType]);
      return;
    }
    const ended = this.endOf(gameOrderId);
    this.sendNotification(NotifyName.SDK_Call_Recharge, [gameOrderId, product]);
    await ended;
  }

  private endOf(gameOrderId: string): Promise<void> {
    return new Promise(resolve => {
      this.payments.set(gameOrderId, resolve);
      clock.after(longestPayment, () => this.endPayment(gameOrderId));
    });
  }

  /** Whoever takes the money says that it is paid, or will not be. */
  endPayment(gameOrderId: string) {
    const end = this.payments.get(gameOrderId);
    if (end) clock.after(restAfterPayment, end);
    this.payments.delete(gameOrderId);
  }

  private isTooSoon(): boolean {
    const { rechargeDelay, rechargeDelayTips = '' } = LoginProxy.re.extConfig ?? {};
    if (!rechargeDelay) return false;
    const now = clock.date();
    const isTooSoon = now - this._lastRechargeTime < Number.parseInt(rechargeDelay, 10);
    if (isTooSoon) UIUtil.showTips(rechargeDelayTips);
    else this._lastRechargeTime = now;
    return isTooSoon;
  }

  /** Pays an order with tokens. */
  async sendPayToken(gameOrderId: string, payType: number, productId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.PayToken, { payType, productId, gameOrderId });
  }

  /** The list stays; how often and how much was paid belongs to the player. */
  clear() {
    clock.clear(this, this.requestPayProducts);
    for (const product of this._payVOs) product.payTimes = 0;
    this.unSaveInitData = [];
    this.payments.clear();
    this._cumulCharge = Number.NaN;
    this._payTimes = 0;
    this._lastRechargeTime = 0;
    this.lastPayVO = null;
  }
}

function report(text: string) {
  console.error(text);
  ErrorMgr.it.setLog(text);
}
