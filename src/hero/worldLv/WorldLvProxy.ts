/*
 * Keeps the world level and the experience bonus as the server last gave them. The initial data, a
 * request's answer and the server's push all go through set, which replaces both values together.
 */
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.WorldLvInfo]: undefined;
    [CmdCode.WorldLvBc]: undefined;
  }
}

/** The level of the whole world, and how much more experience it brings to whoever is behind. */
export class WorldLvProxy extends BaseProxy {
  static readonly NAME = 'WorldLvProxy';

  private worldLv = 0;
  /** In ten-thousandths. */
  private expRate = 0;

  static get re(): WorldLvProxy {
    return proxyOf(this);
  }

  /**
   * The values are stored before the event goes out, so a listener that calls the getters gets the
   * new ones.
   */
  override onRegister() {
    NetMgr.it.on(CmdCode.WorldLvBc, this, info => {
      this.set(info);
      AppFacade.it.eventAll(CmdCode.WorldLvBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.WorldLvInfo, info => this.set(info));
  }

  /**
   * Zeroes both values without a notification; isShow is false from then on.
   */
  clear() {
    this.set({ worldLv: 0, expRate: 0 });
  }

  private set({ worldLv, expRate }: net.CmdWorldLvInfoRspMsg) {
    this.worldLv = worldLv;
    this.expRate = expRate;
  }

  isShow(): boolean {
    return this.expRate > 0;
  }

  getWorldLv(): number {
    return this.worldLv;
  }

  getExpRate(): number {
    return this.expRate;
  }

  async sendWorldLvInfo(): Promise<void> {
    this.set(await NetMgr.it.send(CmdCode.WorldLvInfo, {}));
    this.sendNotification(CmdCode.WorldLvInfo);
  }
}
