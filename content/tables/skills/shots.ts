import '#combat/skill/skillRefs';
import { asset, buff, type NameOf, play, shot } from '../ids';
import type buffNames from '../ids/BuffRef.json';
import type plays from '../ids/SkillEffectPlayRef.json';
import { table } from '../table';

interface Source {
  /** File in `spine/trajectory`. */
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

const shots: Readonly<Record<string, Source>> = {
  bullet: { file: 'zidan', speed: 14, follows: true, rate: 10_000, shows: 'strike' },
  arrow: { file: 'jian', speed: 13, follows: true, rate: 10_000, shows: 'strike' },
  spell: { file: 'mofadan', speed: 10, follows: true, rate: 10_000, shows: 'strike' },
  ball: { file: 'paodan', speed: 9, follows: true, rate: 10_000, shows: 'strike' },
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
    bulletEffect: asset(`spine/trajectory/${source.file}.sk`),
    layer: source.below ? 1 : 2,
    moveType: turns[source.turns ?? 'all'],
    scaleSkill: source.scale ?? 1,
    collisionSize: '-10#-10#20#20',
    initSkill: '',
  })),
);
