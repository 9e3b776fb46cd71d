import { type MonsterRef, MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { ESpriteType } from '../enums';
import { SpineSpriteVO } from './SpineSpriteVO';

export class MonsterSpriteVO extends SpineSpriteVO<MonsterRef> {
  readonly type = ESpriteType.Monster;

  getRef() {
    return MonsterRefMgr.it.getMonsterRef(this.refId);
  }

  protected override styleId() {
    return this.getRef()?.model ?? 0;
  }
}
