import { displays } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { DisplayPet } from './DisplayPet';
import { DisplayPlayer } from './DisplayPlayer';
import { DisplayTrajectory } from './DisplayTrajectory';
import { HurtNumManager } from './HurtNumManager';
import { playEffectAni } from './playEffectAni';
import { showNameTag } from './showNameTag';
import { showWarning } from './showWarning';

const kinds: Partial<Record<ESpriteType, new () => DisplayActor>> = {
  [ESpriteType.Actor]: DisplayPlayer,
  [ESpriteType.Monster]: DisplayMonster,
  [ESpriteType.Pet]: DisplayPet,
  [ESpriteType.Trajectory]: DisplayTrajectory,
};

/** From now on fights can be seen and heard. */
export function showFights() {
  Object.assign(displays, {
    create: type => new (kinds[type] ?? DisplayActor)(),
    hurtNum: ({ hurtPosX, hurtPosY }, value, crit, text) =>
      HurtNumManager.it.showDamageNum(value, hurtPosX, hurtPosY, crit, text),
    effect: playEffectAni,
    nameTag: showNameTag,
    warn: showWarning,
    sound: name => void SoundMgr.it.playSound(name),
  } satisfies Partial<typeof displays>);
}
