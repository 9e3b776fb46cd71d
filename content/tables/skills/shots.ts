import '#combat/skill/skillRefs';
import { EAtkType } from '#combat/enums';
import { asset, buff, type NameOf, play, shot } from '../ids';
import type buffNames from '../ids/BuffRef.json';
import type plays from '../ids/SkillEffectPlayRef.json';
import { table } from '../table';

interface Source {
  /** File in `spine/trajectory`, or a whole path. */
  file: string;
  /** Pixels a frame; 0 stands where it is. */
  speed: number;
  follows?: boolean;
  /** It hits who is as near; pixels. */
  near?: number;
  /** Of its sender's attack; 0 does no harm. */
  rate: number;
  /** Whom it may hit until it is gone; 0: all. */
  hits?: number;
  /** The same one again after so many ms. */
  again?: number;
  lasts?: number;
  waits?: number;
  brings?: NameOf<typeof buffNames>;
  shows?: NameOf<typeof plays>;
  scale?: number;
  element?: number;
  /** Turns into its direction, faces left or right, or stays as it is. */
  turns?: 'all' | 'side' | 'never';
  below?: boolean;
}

/** Of its sender's attack. */
const full = 10_000;
const bullet = { speed: 15, follows: true, rate: full } as const;
/** Stands where it lands and only shows something. */
const picture = { speed: 0, rate: 0, lasts: 850, turns: 'never', below: true } as const;

const shots: Readonly<Record<string, Source>> = {
  // ---- after their target
  bullet: { ...bullet, file: 'zidan' },
  arrow: { ...bullet, file: 'jian' },
  spell: { ...bullet, file: 'mofadan', speed: 11 },
  ball: { ...bullet, file: 'paodan', speed: 10 },
  coin: { ...bullet, file: 'jinbi', speed: 12 },
  note: { ...bullet, file: 'yinfu', speed: 10 },
  wave: { ...bullet, file: 'shuipao', speed: 11 },
  'ice-bullet': { ...bullet, file: 'zidan', element: EAtkType.ice },
  ink: { ...bullet, file: 'moye', speed: 9, brings: 'blind' },
  bomb: { ...bullet, file: 'zhadan', speed: 9, shows: 'blast', scale: 0.8 },
  web: { ...bullet, file: 'mofadan', speed: 10, rate: 5000, brings: 'web' },

  // ---- straight on, through all whom they meet
  'piercing-arrow': { file: 'jian', speed: 18, rate: 11_000, hits: 0, near: 46, lasts: 900, scale: 1.5 },
  boomerang: { file: 'huixuanbiao', speed: 9, rate: full, hits: 3, near: 36, lasts: 900 },
  harpoon: { file: 'maotou', speed: 16, rate: full, hits: 1, near: 44, lasts: 700, brings: 'hooked', scale: 0.8 },
  'iron-ball': { file: 'tiepao', speed: 13, rate: 11_000, hits: 0, near: 52, lasts: 1100, scale: 1.3 },
  comet: { file: 'huoliuxing', speed: 16, rate: 11_000, hits: 0, near: 60, lasts: 800, element: EAtkType.fire },

  // ---- where they stand it hurts
  'fire-pool': {
    file: 'huohai',
    speed: 0,
    rate: 4500,
    hits: 0,
    near: 85,
    again: 800,
    lasts: 3500,
    turns: 'never',
    below: true,
    element: EAtkType.fire,
  },
  'poison-pool': {
    file: 'dutan',
    speed: 0,
    rate: 2500,
    hits: 0,
    near: 85,
    again: 900,
    lasts: 4000,
    turns: 'never',
    below: true,
    brings: 'poisoned',
  },
  whirlwind: { file: 'xuanfeng', speed: 0, rate: 4000, hits: 0, near: 80, again: 700, lasts: 2200, turns: 'never' },
  swords: {
    file: 'jianzhen',
    speed: 0,
    rate: 4000,
    hits: 0,
    near: 95,
    again: 700,
    lasts: 2200,
    waits: 200,
    turns: 'side',
    below: true,
  },

  // ---- after a warning
  crack: { ...picture, file: 'spine/effect/quake.sk', scale: 1.5 },
  explosion: { ...picture, file: 'spine/effect/blast.sk', lasts: 650, below: false, scale: 1.2 },
  splash: { ...picture, file: 'spine/effect/water.sk', lasts: 750, below: false, scale: 1.5 },
};

const turns = { all: 0, never: 1, side: 2 };

table(
  'TrajectoryRef',
  Object.entries(shots).map(([name, source]) => ({
    refId: shot(name),
    type: source.follows ? 2 : 1,
    speed: source.speed,
    atkDis: source.near ?? 24,
    birthTime: source.waits ?? 0,
    aliveTime: source.lasts ?? 3000,
    atkType: source.element ?? 0,
    attackRate: source.rate,
    attackSpeed: source.again ?? 10_000,
    attackCount: source.hits ?? 1,
    attachBuff: source.brings ? buff(source.brings) : 0,
    hitEffects: source.shows ? play(source.shows) : 0,
    bulletEffect: asset(source.file.includes('/') ? source.file : `spine/trajectory/${source.file}.sk`),
    layer: source.below ? 1 : 2,
    moveType: turns[source.turns ?? 'all'],
    scaleSkill: source.scale ?? 1,
    collisionSize: '-10#-10#20#20',
    initSkill: '',
  })),
);
