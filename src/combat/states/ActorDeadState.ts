import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { animDead } from '#frame/settings/ClientConst';
import type { IDisplay } from '../displays';
import { EActorState, ESpriteType } from '../enums';
import { State } from './State';

/** So long a body lies; ms. */
const bodyTime = 1500;

/** A hero stays where he fell. All others leave their body behind and wait for their rebirth, or go for good. */
export class ActorDeadState extends State {
  readonly key = EActorState.Dead;

  override getAniName() {
    return animDead;
  }

  override onEnter() {
    const { owner } = this;
    const isShot = owner.type === ESpriteType.Trajectory;
    const body = owner.display;
    if (!isShot) {
      body?.play(this.getAniName(), false);
      if (owner.type === ESpriteType.Actor) return;
      owner.display = null;
      if (body) clock.once(bodyTime, body, bury, body);
    }
    owner.displayUpdate = false;
    if (owner.context?.canTimeRebirth && owner.rebirthInterval > 0) owner.dropDisplay();
    else if (owner.type !== ESpriteType.Monster || !owner.isFb)
      AppFacade.it.eventAll(NotifyName.MapActorDead, owner.getID());
  }
}

export function bury(body: IDisplay) {
  if (body.destroyed) return;
  body.clear();
  body.destroy({ children: true });
}
