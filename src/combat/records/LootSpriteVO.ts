import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import type { SceneLootRef } from '#world/scene/sceneRefs';
import { ESpriteType } from '../enums';
import { SpineSpriteVO } from './SpineSpriteVO';

/** It is drawn by a thing of the map. */
export class LootSpriteVO extends SpineSpriteVO<SceneLootRef> {
  readonly type = ESpriteType.Loot;

  getRef() {
    return SceneRefMgr.it.getLootRef(this.refId);
  }
}
