import { ActorManager } from '#combat/ActorManager';
import type { Sprite } from '#combat/actor/Sprite';
import { EActorState, ESpriteType } from '#combat/enums';
import { createInsActor } from '#combat/insSprites';
import { SceneFactory } from '#combat/SceneFactory';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { net } from '#protocol';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';

/** What the server says of somebody who has just fallen may be older than his fall; ms. */
const fresh = 1000;

/** Others come, move, are hurt, fall or leave. Returns the numbers of those who are new. */
export function applyAoi(scene: Scene, { addSprites, updateLabile, remove }: net.CmdSceneAoiBC): number[] {
  const comers = addSprites.filter(({ uid }) => !ActorManager.it.get(uid));
  for (const record of comers) {
    if (record.type === ESpriteType.Monster) {
      const monster = SceneFactory.addInsMonster(scene, record);
      if (monster?.isBoss) scene.context.allBoss.set(record.uid, monster);
      continue;
    }
    const hero = createInsActor(record);
    hero?.changeState(EActorState.Idle);
    hero?.enterScene(scene);
  }
  for (const labile of updateLabile) {
    const sprite = ActorManager.it.get(labile.uid);
    if (sprite?.context) update(scene, sprite, labile);
  }
  for (const uid of remove) {
    const sprite = ActorManager.it.get(uid);
    sprite?.hpInfo?.setHp(0);
    sprite?.subHpEnd(null);
  }
  return comers.map(({ uid }) => uid);
}

function update(scene: Scene, sprite: Sprite, { pos, hp }: net.SpriteLabileVO) {
  if (sprite.isDead()) {
    if (TimeUtil.serverTime - sprite.context!.lastDeadTime <= fresh) return;
    rise(scene, sprite, pos);
  }
  if (!sprite.hpInfo) return;
  if (pos && MapFacade.it.inMapWindow(pos.x, pos.y)) sprite.spritePathComponent.findPathMoveTo(pos);
  else if (pos) put(sprite, pos);
  if (!hp) return;
  sprite.hpInfo.setHp(hp.cur);
  if (!hp.cur) sprite.subHpEnd(null);
}

/** He stands up, there if a place is named. */
export function rise(scene: Scene, sprite: Sprite, pos?: net.CmdPosVO | null) {
  sprite.onRebirth(scene);
  if (pos) put(sprite, pos);
}

function put(sprite: Sprite, { x, y }: net.CmdPosVO) {
  sprite.setPos(x, y);
  sprite.spritePathComponent.clearPath();
}
