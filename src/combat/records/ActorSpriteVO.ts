import { type GeneralRef, GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { ESpriteType } from '../enums';
import { SpineSpriteVO } from './SpineSpriteVO';

export class ActorSpriteVO extends SpineSpriteVO<GeneralRef> {
  readonly type = ESpriteType.Actor;

  getRef() {
    return GeneralRefMgr.it.getGeneralRef(this.refId);
  }

  protected override styleId() {
    return this.getRef()?.ani ?? 0;
  }
}
