import { random } from '#engine/random';
import { EAttrType } from '#frame/enums/EAttrType';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import type { net } from '#protocol';
import type { Sprite } from '../actor/Sprite';
import { EAtkType, ESkillTriggerType } from '../enums';
import { isHero, isLoot, senderOf } from '../fighters';

export interface DamageResult {
  damage: number;
  /** What the attacker gets back. */
  leech: number;
  miss: boolean;
  crit: boolean;
  block: boolean;
  /** The attack before everything that multiplies it, and the product of that. */
  baseAtk: number;
  allRate: number;
}

/** An outcome that is certain. */
export interface Forced {
  hit?: boolean;
  crit?: boolean;
}

/** Passive effects of both sides multiply it while a blow is reckoned. */
export interface DamageModifier {
  modify4: number;
}

const none: DamageResult = { damage: 0, leech: 0, miss: false, crit: false, block: false, baseAtk: 0, allRate: 0 };

const resistances: Readonly<Record<number, EAttrType>> = {
  [EAtkType.fire]: EAttrType.fireSub,
  [EAtkType.ice]: EAttrType.iceSub,
  [EAtkType.thunder]: EAttrType.thunderSub,
  [EAtkType.soil]: EAttrType.soilSub,
  [EAtkType.light]: EAttrType.lightSub,
  [EAtkType.dark]: EAttrType.darkSub,
  [EAtkType.poison]: EAttrType.poisonSub,
};

const atLeast0 = (value: number) => Math.max(0, value);
const chance = (value: number) => random() < Math.min(1, atLeast0(value));
/** Nobody has a share of nothing. */
const ratio = (part: number, whole: number) => (whole ? part / whole : 0);

export function getSubByType(atkType: number, target: Sprite): number {
  const attribute = resistances[atkType];
  return attribute ? target.getAttrs(attribute) : 0;
}

/** What a blow does; nobody loses anything yet. Chance is asked in a fixed order, and only where it counts. */
export function calcDamage(
  attacker: Sprite,
  target: Sprite,
  rate: number,
  atkType: number,
  skillId: number,
  skillEffectId: number,
  forced: Forced = {},
): DamageResult {
  if (isLoot(target)) return { ...none, damage: 1 };
  const [gainWeight, lossWeight, , critWeight, missWeight, leechBase, critBase, blockBase] =
    GlobalRefMgr.it.getDmgCalcConfig();
  const own = (id: EAttrType) => attacker.getAttrs(id);
  const his = (id: EAttrType) => target.getAttrs(id);
  /** Of attributes that are shares. */
  const beyond = (mine: EAttrType, his_: EAttrType) => (own(mine) - his(his_)) / 10_000;

  const [attack, life] = [own(EAttrType.attack), his(EAttrType.hp)];
  const aim = own(EAttrType.hit) - his(EAttrType.dodge);
  const sharpness = own(EAttrType.crit) - his(EAttrType.antCrit);

  const missChance = ratio(atLeast0(-aim), life) * missWeight - beyond(EAttrType.secHit, EAttrType.secDodge);
  if (!forced.hit && chance(missChance)) return { ...none, miss: true };
  const block = chance(-beyond(EAttrType.antBlock, EAttrType.block));
  const critChance = ratio(atLeast0(sharpness), attack) * critWeight + beyond(EAttrType.secCrit, EAttrType.secAntCrit);
  const crit = forced.crit || chance(critChance);

  const gain = ratio(atLeast0(sharpness) + atLeast0(aim), attack) * gainWeight;
  const loss = ratio(atLeast0(-sharpness) + atLeast0(-aim), life) * lossWeight;
  const baseAtk = atLeast0(attack * (1 + gain) * atLeast0(1 - loss) - getSubByType(atkType, target));

  const luck = 0.8 + 0.4 * random();
  const isPvp = isHero(attacker) && isHero(target);
  const more = own(EAttrType.extDmgPer) + (isPvp ? own(EAttrType.extPvpDmgPer) : 0);
  const less = his(EAttrType.deDmgPer) + (isPvp ? his(EAttrType.dePvpDmgPer) : 0);
  const share =
    (atLeast0(10_000 + more) / Math.max(1, 10_000 + less)) *
    atLeast0(1 + beyond(EAttrType.secDmgAdd, EAttrType.secDmgSub));
  const critFactor = crit ? Math.max(beyond(EAttrType.critRate, EAttrType.antCritRate) + critBase, 1.2) : 1;
  const blockFactor = block ? Math.max(blockBase - beyond(EAttrType.antBlockRate, EAttrType.blockRate), 1.2) : 1;

  const modifier: DamageModifier = { modify4: 1 };
  const data = [null, skillId, skillEffectId, atkType, modifier] as const;
  attacker.skillComponent.triggerSkill(ESkillTriggerType.OnCalc, target, data);
  target.skillComponent.triggerSkill(ESkillTriggerType.OnCalc, target, data);

  const allRate = ((share * critFactor) / blockFactor) * modifier.modify4 * rate * luck;
  const damage = atLeast0(baseAtk * allRate);
  const leechShare = Math.max(beyond(EAttrType.leechRate, EAttrType.antLeechRate) + leechBase, 0.1);
  const leech = chance(beyond(EAttrType.leech, EAttrType.antLeech)) ? damage * leechShare : 0;
  return { damage, leech, miss: false, crit, block, baseAtk, allRate };
}

/** A hit for the server to judge. */
export function toDamageVO(hitter: Sprite, target: Sprite, result: DamageResult): net.CmdDmgVO {
  const attacker = senderOf(hitter) ?? hitter;
  const { damage, leech, miss, crit, block, baseAtk } = result;
  return {
    atkSpriteId: attacker.getID(),
    tarSpriteId: target.getID(),
    damage,
    leech,
    miss,
    crit,
    block,
    baseAtk,
    atk: attacker.getAttrs(EAttrType.attack),
  };
}
