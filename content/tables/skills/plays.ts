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

const plays: Readonly<Record<string, Source>> = {
  strike: { file: 'strike', param: [1, 1, body] },
  slash: { file: 'slash', param: [1, 1, body] },
  blast: { file: 'blast', param: [1, 1, body] },
  quake: { file: 'quake', param: [1, 1, 0], below: true },
  mend: { file: 'mend', param: [1, 1, 0] },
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
