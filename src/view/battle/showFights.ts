import { displays } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { guarded } from '#engine/errors';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { DisplayPet } from './DisplayPet';
import { DisplayPlayer } from './DisplayPlayer';
import { DisplayTrajectory } from './DisplayTrajectory';
import { playBattleSound } from './playBattleSound';
import { playEffectAni } from './playEffectAni';
import { shakeWorld } from './shakeWorld';
import { showBlow } from './showBlow';
import { showCast } from './showCast';
import { showDeath } from './showDeath';
import { showHurt } from './showHurt';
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
