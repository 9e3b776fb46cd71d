import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { ENetStatus } from '#net/ENetStatus';
import { mayForget } from '#net/forgotten';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { BaseProxy, type InitReqFn } from '../BaseProxy';
import { Dictionary } from '../containers/Dictionary';
import { services } from '../services';
import { TimeUtil } from '../util/TimeUtil';

/**
 * Small facts about a player that the server keeps for the client: texts by key, and numbers that begin anew each day.
 * Reads answer from a copy, which changes when the server has taken a new value. Also sends what belongs to no feature.
 */
export class CommonProxy extends BaseProxy {
  static readonly NAME = 'CommonProxy';

  private readonly values = new Dictionary<string>();
  private readonly doneValues = new Dictionary<number>();

  static get re(): CommonProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      initData(CmdCode.PlayerAppendInfo, ({ appends }) => {
        for (const { key, value } of appends) this.values.set(key, value);
      }),
      initData(CmdCode.PlayerDoneInfo, ({ doneVos }) => {
        for (const { key, value } of doneVos) this.doneValues.set(key, value);
      }),
    ];
  }

  override dealOClock() {
    for (const key of this.doneValues.keys) this.doneValues.set(key, 0);
  }

  clear() {
    this.values.clear();
    this.doneValues.clear();
  }

  // ---- reading

  getValue(key: string): string | null {
    return this.values.get(key);
  }

  /** Only for keys under which JSON was saved. */
  getJson<T>(key: string, fallback: T): T;
  getJson<T>(key: string): T | null;
  getJson<T>(key: string, fallback: T | null = null): T | null {
    const text = this.values.get(key);
    return text ? (JSON.parse(text) as T) : fallback;
  }

  getDoneValue(key: number): number {
    return this.doneValues.get(key) ?? 0;
  }

  /** For what is shown once a day: true until `saveSameDayFirst` has told the server. */
  isSameDayFirst(key: string): boolean {
    return !TimeUtil.isSameDay(Number(this.getValue(key) ?? 0));
  }

  saveSameDayFirst(key: string) {
    if (this.isSameDayFirst(key)) this.sendPlayerAppendInfoSave(key, String(TimeUtil.serverTime));
  }

  // ---- saving: fails without a word when nobody is logged in or the connection is down

  sendPlayerAppendInfoSave(key: string, value: string, hideLoading = false): Promise<void> {
    return this.save(async () => {
      await NetMgr.it.send(CmdCode.PlayerAppendInfoSave, { append: { key, value } }, hideLoading);
      this.values.set(key, value);
      this.sendNotification(CmdCode.PlayerAppendInfoSave, key);
    });
  }

  sendPlayerDoneInfoSave(key: number, value: number, hideLoading = false): Promise<void> {
    return this.save(async () => {
      await NetMgr.it.send(CmdCode.PlayerDoneInfoSave, { doneVo: { key, value } }, hideLoading);
      this.doneValues.set(key, value);
      this.sendNotification(CmdCode.PlayerDoneInfoSave, key);
    });
  }

  private save(run: () => Promise<void>): Promise<void> {
    const canSave = services.player.playerId() && NetMgr.it.netStatus === ENetStatus.Connected;
    return mayForget(canSave ? run() : Promise.reject(-1));
  }

  // ---- requests of no feature

  sendGmCommand(command: string, arg: string) {
    return NetMgr.it.send(CmdCode.GmCommand, { command, arg });
  }

  /** Tells that the player looks at something that others change; 0 is nothing to tell. */
  sendViewOpen(view: number) {
    if (view) NetMgr.it.send(CmdCode.ViewOpen, { view });
  }

  sendViewClose(view: number) {
    if (view) NetMgr.it.send(CmdCode.ViewClose, { view });
  }
}
