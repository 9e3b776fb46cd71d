import { SysLog } from '#frame/log/loggers';
import { single } from '#mvc/instances';
import { ActorManager } from '../ActorManager';
import type { Sprite } from '../actor/Sprite';
import { EFindType } from '../enums';
import { heroesIn, isHero, isMonster, monstersIn } from '../fighters';
import { calcAngle, calcDistance, type Point } from '../rules/geometry';
import { integersOf } from '../rules/parameters';
import { playWarning } from '../rules/strokes';
import {
  findRectangleTargets,
  findSectorTargets,
  getAoiFightSprites,
  getFightSprites,
  getNearestFightSprite,
  getRandomFightSprites,
} from '../rules/targets';
import type { Skill } from './Skill';
import type { SkillEffectRef } from './skillRefs';

type Finder = (caster: Sprite, skill: Skill, parameters: readonly number[]) => readonly Sprite[];

/** Of these -1 takes all; the others know no such count. */
const first = (count: number, sprites: readonly Sprite[]) => (count === -1 ? sprites : sprites.slice(0, count));
const atMost = (count: number, sprites: readonly Sprite[]) => sprites.slice(0, Math.max(0, count));

const aimOf = (caster: Sprite) => caster.spriteAiComponent.target ?? getNearestFightSprite(caster.pos, caster);

/** Where the cast has aimed, or else the nearest one now. */
const placeOf = (caster: Sprite, skill: Skill): Point | null =>
  skill.tmpSpritePos?.[0] ?? getNearestFightSprite(caster.pos, caster)?.pos ?? null;

const hpRate = ({ hpInfo }: Sprite) => hpInfo?.getHpRate() ?? 0;

/** All of his kind and his side, wherever they are. */
function ownSide(caster: Sprite): Sprite[] {
  const { scene, camp } = caster;
  if (!scene) return [];
  const kind: readonly Sprite[] = isHero(caster) ? heroesIn(scene) : monstersIn(scene);
  return kind.filter(sprite => sprite.camp === camp);
}

const nearOwnSide = (caster: Sprite) =>
  getAoiFightSprites(caster.scene, caster.pos).filter(({ camp }) => camp === caster.camp);

/** Those with the most or the least of their life. */
function byLife(caster: Sprite, skill: Skill, count: number, sign: 1 | -1): readonly Sprite[] {
  const near = getFightSprites(caster.pos, caster, skill.ref.atkDis);
  if (near.length <= count) return near;
  return atMost(
    count,
    near.sort((one, other) => sign * (hpRate(one) - hpRate(other))),
  );
}

/** By kind (`EFindType`). */
export const finders: Readonly<Record<EFindType, Finder>> = {
  [EFindType.Nearest](caster) {
    const target = aimOf(caster);
    return target ? [target] : [];
  },
  [EFindType.RandomList]: (caster, skill, [count]) =>
    getRandomFightSprites(caster.pos, caster, count, skill.ref.atkDis),
  [EFindType.InRange]: (caster, _, [radius, count]) => first(count, getFightSprites(caster.pos, caster, radius)),
  [EFindType.Self]: caster => [caster],
  [EFindType.Rectangle](caster, skill, [length, width, count]) {
    const aim = placeOf(caster, skill);
    return aim ? first(count, findRectangleTargets(caster, caster.pos, aim, length, width / 2)) : [];
  },
  [EFindType.Circle]: (caster, skill, [radius, count]) =>
    first(count, getFightSprites(placeOf(caster, skill) ?? caster.pos, caster, radius)),
  [EFindType.Sector](caster, skill, [radius, angle, count]) {
    const aim = placeOf(caster, skill);
    return aim ? first(count, findSectorTargets(caster, caster.pos, aim, radius, angle)) : [];
  },
  [EFindType.AllSelf]: (caster, _, [count]) => atMost(count, ownSide(caster)),
  [EFindType.AllNoSelf]: (caster, _, [count]) =>
    atMost(
      count,
      ownSide(caster).filter(sprite => sprite !== caster),
    ),
  [EFindType.HpMaxTarget]: (caster, skill, [count]) => byLife(caster, skill, count, -1),
  [EFindType.HpLowTarget]: (caster, skill, [count]) => byLife(caster, skill, count, 1),
  [EFindType.HpLowSelf](caster) {
    const friends = isHero(caster) ? ownSide(caster) : isMonster(caster) ? nearOwnSide(caster) : [];
    const least = Math.min(...friends.map(hpRate));
    return friends.filter(friend => hpRate(friend) === least).slice(0, 1);
  },
  [EFindType.SelfAll]: (caster, _, [radius, count]) =>
    first(
      count,
      nearOwnSide(caster).filter(friend => calcDistance(caster, friend) <= radius),
    ),
  [EFindType.SelfDeadX](caster, _, [count]) {
    if (!isHero(caster)) return [];
    const dead = ActorManager.it.getCurPlayerSprites().filter(hero => hero.isDead() && hero.camp === caster.camp);
    return first(count, dead);
  },
};

const areaFinders: readonly number[] = [EFindType.InRange, EFindType.Circle, EFindType.Rectangle, EFindType.Sector];
export const isAreaFinder = (type: number) => areaFinders.includes(type);

/** Finds whom an effect is for. Most are asked when it works, areas also take aim when it is cast. */
export class FindMgr {
  static get it(): FindMgr {
    return single(FindMgr);
  }

  find(caster: Sprite, skill: Skill, row: SkillEffectRef, isPrePlay = false): readonly Sprite[] | null {
    const find = finders[row.findType as EFindType];
    const complain = (fault: string, ...more: unknown[]) => {
      SysLog.error(`技能[${skill.ref.name}]寻找目标类型${row.findType}${fault}`, ...more);
      return null;
    };
    if (!find) return complain('没找到具体实现');
    try {
      if (isPrePlay && isAreaFinder(row.findType)) return this.takeAim(caster, skill, row);
      return find(caster, skill, integersOf(row.findParam));
    } catch (error) {
      return complain('执行失败', error);
    }
  }

  /** The place counts from now on, whoever stands there when it hurts. */
  private takeAim(caster: Sprite, skill: Skill, row: SkillEffectRef): readonly Sprite[] {
    const aim = aimOf(caster);
    if (!aim) throw new Error('nobody to aim at');
    skill.tmpSpritePos = [aim.pos.copy()];
    skill.tmpDir = calcAngle(caster, aim);
    caster.sw = playWarning(caster.pos, aim.pos, row);
    return [];
  }
}
