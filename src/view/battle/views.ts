import { displays } from '#combat/displays';
import { ESpriteType } from '#combat/enums';
import { joinCast } from '#combat/joinCast';
import type { FeatureViews } from '#frame/Feature';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { cast } from '#world/cast';
import { DisplayActor } from './DisplayActor';
import { DisplayMonster } from './DisplayMonster';
import { DisplayPet } from './DisplayPet';
import { DisplayPlayer } from './DisplayPlayer';
import { DisplayTrajectory } from './DisplayTrajectory';
import { HurtNumManager } from './HurtNumManager';
import { LayoutScript } from './LayoutScript';
import { playEffectAni } from './playEffectAni';
import { showWarning } from './showWarning';
import { TransAni } from './TransAni';

const kinds: Partial<Record<ESpriteType, new () => DisplayActor>> = {
  [ESpriteType.Actor]: DisplayPlayer,
  [ESpriteType.Monster]: DisplayMonster,
  [ESpriteType.Pet]: DisplayPet,
  [ESpriteType.Trajectory]: DisplayTrajectory,
};

/** Sprites come with the chunk that draws them: before it the world is empty. */
joinCast();
displays.create = type => new (kinds[type] ?? DisplayActor)();
displays.hurtNum = ({ hurtPosX, hurtPosY }, value, crit, text) =>
  HurtNumManager.it.showDamageNum(value, hurtPosX, hurtPosY, crit, text);
displays.effect = playEffectAni;
displays.warn = showWarning;
displays.sound = name => void SoundMgr.it.playSound(name);
cast.outAni = TransAni.outAni;
cast.enterAni = TransAni.enterAni;

export default { classes: { 'view/map/LayoutScript': LayoutScript } } satisfies FeatureViews;
