import '#combat/skill/skillRefs';
import { asset, play } from '../ids';
import { table } from '../table';

interface Source {
  /** File in `spine/effect`, or a whole path. */
  file: string;
  /** 1 at the aim, 2 a chain up to it, 3 at the caster, 4 beside the caster towards it. */
  type?: number;
  param?: readonly number[];
  sound?: string;
  below?: boolean;
}

/** On the body rather than at the feet. */
const body = -50;
/** In front of whoever swings his weapon. */
const swing = (size: number, away: number) => ({ type: 4, param: [size, size, away, 0] });

const plays: Readonly<Record<string, Source>> = {
  // Where a blow lands is shown with every blow; these tell how it is struck.
  swing: { file: 'swing', ...swing(0.55, 34), sound: 'slash' },
  'great-swing': { file: 'sweep', ...swing(0.8, 40), sound: 'slash' },
  thrust: { file: 'stab', ...swing(1, 50), sound: 'slash' },
  tracer: { file: 'spine/trajectory/zhanlipin.sk', type: 2, param: [90, 1, 1], sound: 'shot' },
  bolt: { file: 'thunder', param: [0.9, 0.9, body], sound: 'magic' },

  // ---- over an area
  blast: { file: 'blast', param: [0.75, 0.75, body], sound: 'boom' },
  freeze: { file: 'freeze', param: [1, 1, body], sound: 'freeze' },
  fire: { file: 'fire', param: [0.8, 0.8, body], sound: 'fire' },
  water: { file: 'water', param: [1, 1, body], sound: 'magic' },
  magic: { file: 'magic', param: [0.9, 0.9, body], sound: 'magic' },
  poison: { file: 'poison', param: [0.8, 0.8, body] },
  coins: { file: 'coins', param: [0.9, 0.9, body], sound: 'coin' },
  quake: { file: 'quake', param: [1, 1, 0], below: true, sound: 'boom' },

  // ---- on friends
  mend: { file: 'mend', param: [0.8, 0.8, -70], sound: 'heal' },
  cheer: { file: 'buff', param: [1, 1, -70], sound: 'shield' },
  stand: { file: 'rebirth', param: [1, 1, 0], sound: 'heal' },

  // ---- another body
  crab: { file: 'spine/monster/xie.sk' },
};

table(
  'SkillEffectPlayRef',
  Object.entries(plays).map(([name, { file, type = 1, param = [1, 1, 0], sound = '', below }]) => ({
    playId: play(name),
    type,
    hitEffect: asset(file.includes('/') ? file : `spine/effect/${file}.sk`),
    layer: below ? 1 : 2,
    param: param.join('#'),
    hitSound: sound,
  })),
  { key: ['playId'] },
);
