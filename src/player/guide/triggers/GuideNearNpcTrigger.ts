import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { SceneProxy } from '#world/scene/SceneProxy';
import { GuideTrigger } from '../GuideTrigger';

/** Begins when the squad comes near somebody. */
export class GuideNearNpcTrigger extends GuideTrigger {
  // Without a value of their own: the events are bound before fields would be set.
  declare private npcId?: number;
  declare private isNear?: boolean;

  initCheck() {
    const { npcId, npcDist = 0 } = this.step?.getExEInfo() ?? {};
    if (!npcId) return;
    this.npcId = npcId;
    SceneProxy.re.followNpc(npcId, npcDist);
  }

  canTrigger(): boolean {
    return !!this.isNear;
  }

  private onNearNpc(npcId: number) {
    if (!this.npcId || npcId !== this.npcId || !this.step) return;
    this.isNear = true;
    this.activate();
  }

  protected addEvent() {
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
