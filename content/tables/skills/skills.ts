// What skills are written in. A skill is a few measures and its effects in their order; ids follow from its name.
import '#combat/skill/skillRefs';
import { EFindType, ESkillEffectType, ESkillTriggerType } from '#combat/enums';
import { type NameOf, play, skill } from '../ids';
import type plays from '../ids/SkillEffectPlayRef.json';
import { table } from '../table';

type Play = NameOf<typeof plays>;
type Numbers = number | readonly number[];

export interface Effect {
  /** Without "Type_": `Atk`, `AOE`, `AddBuff`. Rates and shares are in ten-thousandths. */
  does: keyof typeof ESkillEffectType extends `Type_${infer N}` ? N : never;
  with?: Numbers;
  /** Whom it is for; the nearest one if nothing is said. */
  for?: keyof typeof EFindType;
  within?: Numbers;
  /** Only when this happens; else when the skill is cast. */
  on?: keyof typeof ESkillTriggerType;
  /** Of 1. */
  chance?: number;
  /** When it lands, in ms after the cast. */
  after?: number;
  /** It takes aim at the cast, and marks the ground until it lands. */
  warns?: boolean;
  /** It takes aim at the cast, and marks nothing. */
  aims?: boolean;
  shows?: Play;
  shakes?: boolean;
  /** `EAtkType` */
  element?: number;
  /** "type_value#…": `EConditionType`. */
  if?: string;
  /** For those the outcome is certain. */
  sureIf?: string;
}

export interface SkillSource {
  name: string;
  /** How far it reaches; pixels. */
  reach: number;
  /** Seconds until it can be used again. What has none is what one does when nothing else is ready. */
  pause?: number;
  /** What the figure plays, and for how long it is busy with one of the skills. */
  act?: 'none' | 'attack' | 'skill1' | 'skill2';
  busy?: number;
  /** At the caster. */
  shows?: Play;
  sound?: string;
  effects: readonly Effect[];
}

const acts = ['none', 'attack', 'skill1', 'skill2'];
const joined = (numbers: Numbers = '' as never): string => (Array.isArray(numbers) ? numbers.join('#') : `${numbers}`);

/** Effects of a skill have its number and one digit more. */
const effectId = (skillId: number, index: number) => skillId * 10 + index + 1;

export function skills(sources: Readonly<Record<string, SkillSource>>) {
  table(
    'SkillRef',
    Object.entries(sources).map(([key, source]) => {
      const skillId = skill(key);
      const { name, reach, pause = 0, act = 'attack', busy = 800, shows, sound = '', effects } = source;
      return {
        skillId,
        name,
        desc: '',
        base: Number(!pause),
        atkDis: reach,
        icon: 0,
        cd: pause * 1000,
        castingTime: act === 'attack' ? 0 : busy,
        effect: effects.map((_, index) => effectId(skillId, index)).join('#'),
        skillAct: effects.every(({ on }) => on) ? 0 : acts.indexOf(act),
        actType: Number(effects.some(({ on }) => !on)),
        playId: shows ? play(shows) : 0,
        skillSound: sound,
      };
    }),
    { key: ['skillId'] },
  );
  table(
    'SkillEffectRef',
    Object.entries(sources).flatMap(([key, { effects }]) =>
      effects.map((effect, index) => ({
        skillEffectId: effectId(skill(key), index),
        type: ESkillEffectType[`Type_${effect.does}`],
        param: joined(effect.with),
        findType: EFindType[effect.for ?? 'Nearest'],
        findParam: joined(effect.within),
        trigger: effect.on ? ESkillTriggerType[effect.on] : 0,
        probability: Math.round(10_000 * (effect.chance ?? 1)),
        delay: effect.after ?? 0,
        playNow: effect.warns || effect.aims ? (effect.after ?? 0) : 0,
        warning: Number(!!effect.warns),
        playId: effect.shows ? play(effect.shows) : 0,
        shock: Number(!!effect.shakes),
        atkType: effect.element ?? 0,
        condition: effect.if ?? '',
        innerCdt: effect.sureIf ?? '',
        sort: index + 1,
      })),
    ),
    { key: ['skillEffectId'] },
  );
}

/** Parts of which skills will be put together one day: none so far but the first. */
table('SkillEntryRef', [{ refId: 1 }]);
table('SkillEntryGroupRef', [{ refId: 1, init: 1, skillId: 0, entries: '1' }]);
