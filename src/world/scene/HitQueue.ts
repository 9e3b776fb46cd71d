import { CmdCode } from '#net/CmdCode';
import { mayForget } from '#net/forgotten';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';

/** Hits that the server is to judge. What gathers within a tick goes out together, in its order. */
export class HitQueue {
  private waiting: net.CmdDmgVO[] = [];

  add(hit: net.CmdDmgVO) {
    this.waiting.push(hit);
  }

  flush() {
    if (!this.waiting.length) return;
    const vo = this.waiting;
    this.waiting = [];
    mayForget(NetMgr.it.send(CmdCode.DamageApply, { vo }, true));
  }
}
