import { EAttrType } from '#frame/enums/EAttrType';
import type { EAttrShowType } from '#frame/enums/shared';
import { table } from '../table';

/** 1 for values in ten-thousandths; the attribute that it raises; power of one unit; where it is shown. */
type Attribute = readonly [name: string, percent: number, raises: number, rate: number, show: EAttrShowType | 0];

const attributes: Readonly<Record<keyof typeof EAttrType, Attribute>> = {
  attack: ['攻击', 0, 0, 10, 1],
  hp: ['生命', 0, 0, 1, 1],
  crit: ['暴击', 0, 0, 25, 2],
  antCrit: ['抗暴', 0, 0, 25, 2],
  hit: ['命中', 0, 0, 25, 2],
  dodge: ['闪避', 0, 0, 25, 2],
  attackPer: ['攻击加成', 1, 1, 0, 2],
  hpPer: ['生命加成', 1, 2, 0, 2],
  critPer: ['暴击加成', 1, 3, 0, 2],
  antCritPer: ['抗暴加成', 1, 4, 0, 2],
  hitPer: ['命中加成', 1, 5, 0, 2],
  dodgePer: ['闪避加成', 1, 6, 0, 2],
  leech: ['吸血', 1, 0, 10, 3],
  antLeech: ['抗吸血', 1, 0, 10, 3],
  block: ['格挡', 1, 0, 5, 3],
  antBlock: ['抗格挡', 1, 0, 5, 3],
  extDmgPer: ['伤害加深', 1, 0, 10, 3],
  deDmgPer: ['伤害减免', 1, 0, 10, 3],
  fireSub: ['火抗', 0, 0, 2, 3],
  iceSub: ['冰抗', 0, 0, 2, 3],
  thunderSub: ['电抗', 0, 0, 2, 3],
  soilSub: ['土抗', 0, 0, 2, 3],
  lightSub: ['光抗', 0, 0, 2, 3],
  darkSub: ['暗抗', 0, 0, 2, 3],
  poisonSub: ['毒抗', 0, 0, 2, 3],
  secCrit: ['二阶暴击率', 1, 0, 0, 0],
  secAntCrit: ['二阶抗暴率', 1, 0, 0, 0],
  secHit: ['二阶命中率', 1, 0, 0, 0],
  secDodge: ['二阶闪避率', 1, 0, 0, 0],
  leechRate: ['吸血加成', 1, 0, 0, 0],
  antLeechRate: ['抗吸加成', 1, 0, 0, 0],
  critRate: ['暴击加成', 1, 0, 0, 0],
  antCritRate: ['抗暴加成', 1, 0, 0, 0],
  secDmgAdd: ['二阶伤害加深', 1, 0, 0, 0],
  secDmgSub: ['二阶伤害减免', 1, 0, 0, 0],
  blockRate: ['格挡加成', 1, 0, 0, 0],
  antBlockRate: ['抗格挡加成', 1, 0, 0, 0],
  speed: ['移动速度', 0, 0, 0, 0],
  speedRate: ['移动速度', 1, 0, 0, 0],
  extPvpDmgPer: ['PVP伤害加深', 1, 0, 10, 3],
  dePvpDmgPer: ['PVP伤害减免', 1, 0, 10, 3],
  injury: ['重伤率', 1, 0, 0, 3],
  power: ['战力', 0, 0, 0, 0],
  additionPower: ['虚假战力', 0, 0, 1, 0],
};

table(
  'AttrRef',
  Object.entries(attributes).map(([attr, [name, percent, useAttribute, rate, show]]) => {
    const refId = EAttrType[attr as keyof typeof EAttrType];
    return { refId, type: 1, name, attr, percent, useAttribute, rate, order: refId, show };
  }),
);
