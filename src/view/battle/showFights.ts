import type { Sprite } from '#combat/actor/Sprite';
import { displays } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { isHero } from '#combat/fighters';
import { guarded } from '#engine/errors';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { MapFacade } from '#world/facade/MapFacade';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { DisplayPet } from './DisplayPet';
import { DisplayPlayer } from './DisplayPlayer';
import { DisplayTrajectory } from './DisplayTrajectory';
import { HurtNumManager } from './HurtNumManager';
import { playBattleSound } from './playBattleSound';
import { playEffectAni } from './playEffectAni';
import { shakeWorld } from './shakeWorld';
import { showBlow } from './showBlow';
import { showCast } from './showCast';
import { showDeath } from './showDeath';
import { showNameTag } from './showNameTag';
import { showWarning } from './showWarning';

const kinds: Partial<Record<ESpriteType, new () => DisplayActor>> = {
  [ESpriteType.Actor]: DisplayPlayer,
  [ESpriteType.Monster]: DisplayMonster,
  [ESpriteType.Pet]: DisplayPet,
  [ESpriteType.Trajectory]: DisplayTrajectory,
};

/** A picture that fails must not change how the fight ends. */
const safely =
  <A extends unknown[]>(show: (...what: A) => void) =>
  (...what: A) =>
    guarded(() => show(...what));

/** From now on fights can be seen and heard. */
export function showFights() {
  Object.assign(displays, {
    create: type => new (kinds[type] ?? DisplayActor)(),
    hurtNum: safely(showHurt),
    cast: safely(showCast),
    blow: safely(showBlow),
    die: safely(showDeath),
    effect: safely(playEffectAni),
    nameTag: safely(showNameTag),
    warn: showWarning,
    sound: safely(playBattleSound),
  } satisfies Partial<typeof displays>);
  AppFacade.dsp.on(NotifyName.BattleShock, greatBlow, greatBlow.shake);
}

const greatBlow = { shake: () => shakeWorld(8, 200) };

/** Names and bars can be read below the numbers; pixels. */
const overName = 26;

/** What the own heroes lose is red, what others lose is cream, and drifts away from the blow. */
function showHurt(who: Sprite, value: number, crit?: boolean, text?: string, from?: Sprite | null) {
  const { hurtPosX: x, hurtPosY: y } = who;
  if (!MapFacade.it.inMapWindow(x, y)) return;
  const isDealt = !(isHero(who) && who.selfActor);
  const way = value < 0 && from ? (who.x < from.x ? -1 : 1) : 0;
  HurtNumManager.it.showDamageNum(value, x, y - overName, crit, text, undefined, true, false, { isDealt, way });
}
