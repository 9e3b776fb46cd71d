import { type ActivityChange, ActivityProxy } from '#activity/delivery/ActivityProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { grouped } from '#frame/containers/arrays';
import { EMarketType } from '#frame/enums/shared';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.MarketInfo]: undefined;
    [CmdCode.MarketGain]: undefined;
    [CmdCode.MarketPayBc]: undefined;
    [CmdCode.MarketTaskUpdateBc]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    marketRef: MarketRef;
  }
}

/** A stall on the way. */
export interface MarketRef {
  refId: number;
  page: number;
  /** The stall behind it; 0 behind the last one. */
  nextId: number;
  type: EMarketType;
  reward: string;
  buyCost: string;
  productId: number;
  eventId: number;
  /** What the task asks for, if the server says so. */
  condition?: string;
  /** The page's picture, in its first row. */
  img: string;
}

const { Market } = net.CmdEnumActivityType;

/** The market: stalls on pages, taken one after the other. */
export class MarketProxy extends ActivityProxy {
  static readonly NAME = 'MarketProxy';
  protected readonly activityType = Market;
  private activityId: string | null = null;
  private readonly refs = new Map<number, MarketRef>();
  private pages = new Map<number, MarketRef[]>();
  /** By page, in the order in which they were taken. */
  private readonly finished = new Map<number, number[]>();
  private readonly tasks = new Map<number, net.CmdMarketTask>();
  /** From the first to the last. */
  pageList: number[] = [];

  static get re(): MarketProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.MarketPayBc, this, ({ marketInfo, reward }) => {
      this.resetFinishIds(marketInfo.finishIds);
      showGains(reward);
      this.sendNotification(CmdCode.MarketPayBc);
    });
    NetMgr.it.on(CmdCode.MarketTaskUpdateBc, this, ({ marketInfo }) => {
      this.resetFinishIds(marketInfo.finishIds);
      this.setTask(marketInfo.tasks);
      this.sendNotification(CmdCode.MarketTaskUpdateBc);
    });
  }

  protected join(activityId: string) {
    return this.sendMarketInfo(activityId);
  }

  initData() {
    this.setInfo();
  }

  sendData(change: ActivityChange) {
    return this.updateInfo(change);
  }

  clear() {
    this.activityId = null;
    this.pageList = [];
    for (const store of [this.refs, this.pages, this.finished, this.tasks]) store.clear();
  }

  // ---- the way

  getActivity(): DActivityVO | null {
    return this.shown[0] ?? null;
  }

  isOpen(): boolean {
    return !!this.getActivity()?.noClose;
  }

  getTask(refId: number): net.CmdMarketTask | undefined {
    return this.tasks.get(refId);
  }

  getRefsByPage(page: number): readonly MarketRef[] {
    return this.pages.get(page) ?? [];
  }

  getFinishIdsByPage(page: number): readonly number[] {
    return this.finished.get(page) ?? [];
  }

  /** The stall whose turn it is; 0 for none. */
  getCurId(page: number): number {
    const last = this.getFinishIdsByPage(page).at(-1);
    if (last === undefined) return this.getRefsByPage(page)[0]?.refId ?? 0;
    return this.refs.get(last)?.nextId ?? 0;
  }

  /** Something can be had there for nothing. */
  refHasRp({ refId, page, type }: MarketRef): boolean {
    const isFree = type === EMarketType.Free || type === EMarketType.AD;
    return isFree && this.getCurId(page) === refId && !this.getFinishIdsByPage(page).includes(refId);
  }

  pageRefHasRp(page: number): boolean {
    return this.getRefsByPage(page).some(ref => this.refHasRp(ref));
  }

  pageRefsFinish(page: number): boolean {
    return this.getFinishIdsByPage(page).length >= this.getRefsByPage(page).length;
  }

  // ---- what the server says

  initRef() {
    this.refs.clear();
    const rows = DActivityProxy.re.getActivityVO(Market, this.activityId ?? '')?.safeGetRef('marketRef.json') ?? [];
    for (const row of rows) this.refs.set(row.refId, row);
    this.pages = grouped(rows, ({ page }) => page);
    this.pageList = [...this.pages.keys()];
  }

  resetFinishIds(ids: readonly number[]) {
    this.finished.clear();
    for (const id of ids) {
      const page = this.refs.get(id)?.page;
      if (page !== undefined) this.finished.set(page, [...this.getFinishIdsByPage(page), id]);
    }
  }

  setTask(tasks: readonly net.CmdMarketTask[]) {
    for (const task of tasks) this.tasks.set(task.refId, task);
  }

  async sendMarketInfo(activityId: string): Promise<void> {
    const { marketInfo } = await NetMgr.it.send(CmdCode.MarketInfo, { activityId });
    this.activityId = activityId;
    this.initRef();
    this.resetFinishIds(marketInfo.finishIds);
    this.setTask(marketInfo.tasks);
    this.sendNotification(CmdCode.MarketInfo);
  }

  async sendMarketGain(activityId: string, refId: number): Promise<void> {
    const { marketInfo, reward } = await NetMgr.it.send(CmdCode.MarketGain, { activityId, refId });
    this.resetFinishIds(marketInfo.finishIds);
    showGains(reward);
    this.sendNotification(CmdCode.MarketGain);
  }
}
