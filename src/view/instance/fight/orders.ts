import { ActorManager } from '#combat/ActorManager';
import type { Sprite } from '#combat/actor/Sprite';
import { ParamLockCamp } from '#combat/ai/params';
import { ESpriteType } from '#combat/enums';
import { heroesIn, isHero, isMonster, senderOf } from '#combat/fighters';
import { SkillRefMgr } from '#combat/skill/SkillRefMgr';
import { services } from '#frame/services';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { PushedBuff } from '#world/scene/bodies';
import type { Scene } from '#world/scene/Scene';
import { SceneProxy } from '#world/scene/SceneProxy';
import { walkTo } from '../../map/walkTo';

/** From now on the player's heroes in this scene go for that camp. */
export function lockCamp(scene: Scene, playerId: number, camp: number) {
  for (const hero of heroesIn(scene)) if (!hero.isDead()) hero.behaviorChange(playerId, new ParamLockCamp(camp));
}

/** The player has chosen whom to attack: a monster by its number in the scene, or another player by his own. */
export function attackOther(scene: Scene, id: number, type: ESpriteType) {
  const target =
    type === ESpriteType.Monster ? ActorManager.it.get(id) : heroesIn(scene).find(hero => hero.playerId === id);
  if (!target?.camp) return;
  const self = services.player.playerId();
  lockCamp(scene, self, target.camp);
  InsProxy.re.setIAtkTarget(id);
  void SceneProxy.re.sendBehaviorLockCamp(self, target.camp);
  if (MapFacade.it.inSafeArea) walkTo(target.pos); // from there nobody sets out by himself
}

/** Another player's hero has put a spell on somebody. */
export function addPushedBuff({ t, f, b, s, e, at }: PushedBuff) {
  const target = ActorManager.it.get(t);
  const from = ActorManager.it.get(f);
  const ref = SkillRefMgr.it.getBuffRef(b);
  if (target && from && ref) target.addBuff(ref, from, target, s, e, at);
}

/** Who has felled the last of the crew; "" for nobody who has a name. Players who fight for a boss know him by his own. */
export function nameOfKiller(sprite: Sprite, { isNeutrality, worldBossVO }: InsArg): string {
  const killer = senderOf(sprite) ?? sprite;
  if (isHero(killer)) return InsProxy.re.getPlayerDesc(killer.playerId)?.name ?? '';
  if (!isMonster(killer)) return '';
  return (isNeutrality && worldBossVO?.bossName) || (killer.ref?.name ?? '');
}
