import '#combat/skill/skillRefs';
import { EAtkType, EBuffType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import { asset, buff, play } from '../ids';
import { table } from '../table';

/** What somebody is under, by the codes of `BuffRef.state`. */
const states = {
  asleep: 1,
  frozen: 2,
  dizzy: 3,
  invincible: 4,
  bleeding: 5,
  poisoned: 6,
  blind: 7,
  nimble: 8,
  tough: 9,
  burning: 10,
  shielded: 12,
  healing: 13,
  marked: 14,
  slow: 15,
  stronger: 16,
  weaker: 17,
  neverAsleep: 101,
  neverFrozen: 102,
  neverDizzy: 103,
  neverBleeding: 104,
  neverPoisoned: 105,
  neverBlind: 106,
};

interface Source {
  does: keyof typeof EBuffType;
  with?: readonly number[];
  /** In seconds. */
  every?: number;
  lasts: number;
  state?: keyof typeof states;
  /** File in `spine/buff`, where he carries it, and the size of the figure that it is drawn for. */
  looks?: string;
  at?: 'head' | 'feet' | 'body';
  for?: readonly [width: number, height: number];
  /** Layers that it can have; without them a new one replaces the old one. */
  layers?: number;
  /** A new one replaces all of its group. */
  group?: number;
  bad?: true;
}

const places = { head: 1, body: 2, feet: 3 };
const { attack, deDmgPer, secDodge, secHit, secCrit, speedRate, injury, block } = EAttrType;
const { fire, poison } = EAtkType;

/** Songs, of which one hears one at a time. */
const songs = 1;

/** Shares are ten-thousandths. */
const buffs: Readonly<Record<string, Source>> = {
  // ---- he cannot act
  stun: { does: 'Attr', with: [attack, 0, 0], lasts: 1, state: 'dizzy', looks: 'xuanyun', at: 'head', bad: true },
  sleep: { does: 'Attr', with: [attack, 0, 0], lasts: 2, state: 'asleep', looks: 'shuimian', at: 'head', bad: true },
  frozen: {
    does: 'Attr',
    with: [attack, 0, 0],
    lasts: 1,
    state: 'frozen',
    looks: 'bingkuai',
    for: [110, 150],
    bad: true,
  },
  web: { does: 'Attr', with: [attack, 0, 0], lasts: 1.2, state: 'asleep', looks: 'jiansu', at: 'feet', bad: true },
  hooked: { does: 'Attr', with: [attack, 0, 0], lasts: 2, state: 'asleep', looks: 'jiansu', at: 'feet', bad: true },

  // ---- it hurts for a while
  burning: { does: 'Dot', with: [fire, 2500], every: 1, lasts: 4, state: 'burning', looks: 'zhuoshao', bad: true },
  poisoned: {
    does: 'Dot',
    with: [poison, 1500],
    every: 1,
    lasts: 5,
    state: 'poisoned',
    looks: 'zhongdu',
    layers: 3,
    bad: true,
  },
  bleeding: { does: 'Dot', with: [0, 2000], every: 1, lasts: 4, state: 'bleeding', bad: true },
  'fire-ring': {
    does: 'AoeDot',
    with: [170, fire, 3000, play('fire')],
    every: 1,
    lasts: 4,
    looks: 'zhuoshao',
    state: 'tough',
  },

  // ---- weaker
  weak: { does: 'Attr', with: [attack, -2000, 0], lasts: 3, state: 'weaker', looks: 'chaofeng', at: 'head', bad: true },
  blind: { does: 'Attr', with: [secHit, 0, -3500], lasts: 3, state: 'blind', looks: 'chenmo', at: 'head', bad: true },
  marked: {
    does: 'Attr',
    with: [deDmgPer, 0, -2500],
    lasts: 6,
    state: 'marked',
    looks: 'chaofeng',
    at: 'head',
    bad: true,
  },
  slow: { does: 'Attr', with: [speedRate, 0, -3000], lasts: 3, state: 'slow', looks: 'jiansu', at: 'feet', bad: true },
  /** Cures help him less. */
  'open-wound': { does: 'Attr', with: [injury, 0, 4000], lasts: 5, state: 'bleeding', bad: true },
  /** He sees himself as a crab, and so does everybody else. */
  crabbed: { does: 'ChangeModel', with: [play('crab')], lasts: 3, bad: true },

  // ---- stronger
  courage: { does: 'Attr', with: [attack, 2000, 0], lasts: 6, state: 'stronger', looks: 'gongjitisheng', at: 'head' },
  sharp: { does: 'Attr', with: [secCrit, 0, 3000], lasts: 8, state: 'stronger', looks: 'gongjitisheng', at: 'head' },
  aimed: { does: 'Attr', with: [secHit, 0, 3000], lasts: 8, state: 'stronger', looks: 'gongjitisheng', at: 'head' },
  steady: { does: 'Attr', with: [deDmgPer, 0, 3500], lasts: 6, state: 'tough', looks: 'hudun' },
  guard: { does: 'Attr', with: [block, 0, 3500], lasts: 8, state: 'tough', looks: 'hudun' },
  nimble: { does: 'Attr', with: [secDodge, 0, 2500], lasts: 5, state: 'nimble', looks: 'jiasu', at: 'feet' },
  shanty: { does: 'Attr', with: [attack, 1500, 0], lasts: 6, looks: 'gongjitisheng', at: 'head', group: songs },
  invincible: { does: 'Attr', with: [attack, 0, 0], lasts: 2, state: 'invincible', looks: 'wudi' },
  /** Of his life. */
  shield: { does: 'Shield', with: [800, 0], lasts: 8, state: 'shielded', looks: 'jinzhao', for: [150, 190] },

  // ---- he recovers
  regrowth: { does: 'Rec', with: [300, 0], every: 3, lasts: 12, state: 'healing', looks: 'huixue', at: 'feet' },
  lullaby: { does: 'AoeRec', with: [320, 150], every: 2, lasts: 6, looks: 'huixue', at: 'feet', group: songs },

  // ---- something cannot happen to him
  awake: { does: 'Attr', with: [attack, 0, 0], lasts: 6, state: 'neverAsleep' },
  warm: { does: 'Attr', with: [attack, 0, 0], lasts: 6, state: 'neverFrozen' },
  deaf: { does: 'Attr', with: [attack, 0, 0], lasts: 6, state: 'neverDizzy' },
  bandaged: { does: 'Attr', with: [attack, 0, 0], lasts: 6, state: 'neverBleeding' },
  diver: { does: 'Attr', with: [attack, 1000, 0], lasts: 8, state: 'neverPoisoned', looks: 'hudun' },
  'clear-eyed': { does: 'Attr', with: [attack, 0, 0], lasts: 6, state: 'neverBlind' },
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
    state: source.state ? states[source.state] : 0,
    stateEffect: source.looks ? asset(`spine/buff/${source.looks}.sk`) : 0,
    place: places[source.at ?? 'body'],
    wh: (source.for ?? [90, 180]).join('#'),
  })),
  { key: ['buffId'] },
);
