import '#combat/skill/skillRefs';
import { EBuffType } from '#combat/enums';
import { asset, buff } from '../ids';
import { table } from '../table';

interface Source {
  does: keyof typeof EBuffType;
  with?: readonly number[];
  /** In seconds. */
  every?: number;
  lasts: number;
  /** What he is under, by its code. */
  state?: number;
  /** File in `spine/buff`, and where he carries it. */
  looks?: string;
  at?: 'head' | 'feet' | 'body';
  /** Layers that it can have; without them a new one replaces the old one. */
  layers?: number;
  group?: number;
  bad?: true;
}

const places = { head: 1, body: 2, feet: 3 };

const buffs: Readonly<Record<string, Source>> = {
  stun: { does: 'Attr', with: [1, 0, 0], lasts: 1, state: 3, looks: 'xuanyun', at: 'head', bad: true },
};

table(
  'BuffRef',
  Object.entries(buffs).map(([name, source]) => ({
    buffId: buff(name),
    overlay: source.layers ? 3 : source.group ? 2 : 1,
    group: source.group ?? 0,
    tier: source.layers ?? 1,
    class: 0,
    effectType: EBuffType[source.does],
    effect: (source.with ?? []).join('#'),
    interval: (source.every ?? 0) * 1000,
    time: source.lasts * 1000,
    beneficial: source.bad ? 2 : 1,
    state: source.state ?? 0,
    stateEffect: source.looks ? asset(`spine/buff/${source.looks}.sk`) : 0,
    place: places[source.at ?? 'body'],
    wh: '90#180',
  })),
  { key: ['buffId'] },
);
