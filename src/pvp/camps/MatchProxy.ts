import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import './bodies';

/** The search for others to fight with, whatever for. */
export class MatchProxy extends BaseProxy {
  static readonly NAME = 'MatchProxy';

  private match: net.CmdMatchRspMsg | null = null;
  private call: net.CmdMatchConfirmBC | null = null;

  static get re(): MatchProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.MatchConfirmBc, this, push => {
      this.call = push;
      AppFacade.it.eventAll(NotifyName.PvpMatchConfirmBC);
    });
    NetMgr.it.on(CmdCode.MatchBc, this, ({ matchGroupId, startTime, functionId }) => {
      this.match = { ...this.match, matchGroupId, startTime, functionId };
      this.sendNotification(CmdCode.MatchBc);
    });
    NetMgr.it.on(CmdCode.MatchCancelBc, this, ({ matchGroupId }) => {
      if (this.match && this.match.matchGroupId !== matchGroupId) return;
      this.clear();
      AppFacade.it.eventAll(NotifyName.PvpMatchCancel);
    });
  }

  clear() {
    this.match = null;
    this.call = null;
  }

  /** What is known of the search; the camp battles keep their own. */
  get matchRsp(): net.CmdMatchRspMsg | null {
    return this.match;
  }

  /** Enough have been found: they are asked whether they come. */
  get confirm(): net.CmdMatchConfirmBC | null {
    return this.call;
  }

  async sendMatch(generals: net.SpriteVO[], functionId: number): Promise<void> {
    this.clear();
    const request = { generals, functionId, score: 0, matchGroupId: 0, power: 0 };
    this.match = await NetMgr.it.send(CmdCode.Match, request, true);
    this.sendNotification(CmdCode.Match);
  }

  async sendMatchCancel(matchGroupId: number, functionId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.MatchCancel, { matchGroupId, playerId: 0, functionId });
    this.sendNotification(CmdCode.MatchCancel);
    AppFacade.it.eventAll(NotifyName.PvpMatchCancel);
  }

  async sendMatchConfirm(accept: boolean): Promise<void> {
    const { call } = this;
    if (call) {
      const { confirmId, type } = call;
      const functionId = call.functionId || this.match?.functionId || 0;
      await NetMgr.it.send(CmdCode.MatchConfirm, { confirmId, type, confirm: accept, playerId: 0, functionId });
    }
    this.sendNotification(CmdCode.MatchConfirm, !!call && accept);
  }
}
