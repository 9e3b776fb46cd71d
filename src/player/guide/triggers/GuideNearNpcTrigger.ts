import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { CmdCode } from '#net/CmdCode';
import { SceneProxy } from '#world/scene/SceneProxy';
import { GuideMgr } from '../GuideMgr';
import { GuideRefMgr } from '../GuideRefMgr';
import { GuideTrigger } from '../GuideTrigger';

/** Begins when the squad comes near somebody; whom the player has helped without a hint needs none any more. */
export class GuideNearNpcTrigger extends GuideTrigger {
  // Without a value of their own: the events are bound before fields would be set.
  declare private npcId?: number;
  declare private isNear?: boolean;

  initCheck() {
    const { npcId, npcDist = 0 } = this.step?.getExEInfo() ?? {};
    if (!npcId) return;
    this.npcId = npcId;
    if (SceneProxy.re.isNpcUnlock(npcId)) return;
    SceneProxy.re.followNpc(npcId, npcDist);
  }

  canTrigger(): boolean {
    return !!this.isNear && !SceneProxy.re.isNpcUnlock(this.npcId ?? 0);
  }

  private onNearNpc(npcId: number) {
    if (!this.npcId || npcId !== this.npcId || !this.step) return;
    this.isNear = true;
    this.activate();
  }

  /** A group that has begun would wait for him for ever, and hold up all others. */
  private onHelped() {
    const { step, npcId } = this;
    if (!step || !npcId || !this.isNear || !SceneProxy.re.isNpcUnlock(npcId)) return;
    const groupId = step.getGroupId();
    void GuideMgr.it.forceFinishGuide(groupId, GuideRefMgr.it.getGroupEnd(groupId)?.refId ?? step.refId);
  }

  protected addEvent() {
    AppFacade.dsp.on(CmdCode.SceneNpcUnlock, this, this.onHelped);
    AppFacade.dsp.on(NotifyName.GuideNearNpc, this, this.onNearNpc);
  }

  protected removeEvent() {
    AppFacade.dsp.offCaller(this);
  }

  override clear() {
    if (this.npcId) SceneProxy.re.followNpc(this.npcId, 0, false);
    this.npcId = undefined;
    this.isNear = false;
    super.clear();
  }
}
