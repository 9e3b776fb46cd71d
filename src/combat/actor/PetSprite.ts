import { attributesOf, readAttributes } from '#hero/attr/attributes';
import type { PetRef } from '#hero/pet/petRefs';
import type { net } from '#protocol';
import { ScenePos } from '#world/scene/ScenePos';
import { rejoin } from '../ai/rejoin';
import { EActorState, ESpriteType } from '../enums';
import { SpriteContext } from './SpriteContext';
import { SquadSprite } from './SquadSprite';

/** The pet that walks with the squad. It neither fights nor dies. */
export class PetSprite extends SquadSprite {
  override readonly type = ESpriteType.Pet;

  override get pursue(): number {
    return 0;
  }

  override get atkDis(): number {
    return 0;
  }

  override get atkSpeed(): number {
    return 0;
  }

  override get keepDis(): number {
    return 0;
  }

  override get rebirthInterval(): number {
    return 0;
  }

  override get mountId(): number {
    return 0;
  }

  initPet(ref: PetRef, birthPos: ScenePos | null, record?: net.SpriteVO) {
    this.id = ref.refId;
    this.context = new SpriteContext();
    if (record) {
      const { pos, hp } = record.labile;
      this.birthPos = new ScenePos(pos?.x, pos?.y);
      this.initAttr(attributesOf(record.attrs));
      this.initHp(hp?.max, hp?.cur);
    } else {
      this.birthPos = birthPos;
      this.initAttr(readAttributes(ref.attrs));
      this.initHp();
    }
    this.changeState(EActorState.Birth);
    this.listenToJoystick();
  }

  override isDead(): boolean {
    return false;
  }

  /** Left behind under the joystick, it waits until the squad stands. */
  override tick(now: number) {
    if (this.isHideAndStop()) return;
    this.lookForSquad();
    if (!this.rocking || this.fellBehind) {
      this.buffComponent.tick(now);
      this.skillComponent.tick(now);
      if (!this.rocking) rejoin(this, now);
      this.spritePathComponent.tick(now);
    }
    this.sceneAoiComponent.tick(now);
    this.stateMachine.tick(now);
  }
}
