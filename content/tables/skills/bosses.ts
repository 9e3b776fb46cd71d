// What bosses do in fights: a blow, and great ones that the ground foretells. Who reads them walks out of them.
import { EConditionType } from '#combat/enums';
import { skillRate } from '../../balance/balance';
import { buff, shot, skill } from '../ids';
import type { bosses, seaBeasts } from '../monsters/bestiary';
import { type Effect, type SkillSource, skills } from './skills';

const full = 10_000;
const wide = Math.round(full * skillRate('area', 1));
/** Whoever stays feels it. */
const great = Math.round(1.25 * wide);

/** From the warning to the blow; ms. */
const warning = 1600;
const most = 5;

/** It marks the ground, then lands there with a picture, a sound and a shake. */
const foretold = (
  area: 'Circle' | 'InRange' | 'Rectangle' | 'Sector',
  within: readonly number[],
  picture: string,
  more: Partial<Effect> = {},
): Effect[] => [
  {
    does: 'Atk',
    with: great,
    for: area,
    within: [...within, most],
    after: warning,
    warns: true,
    shows: 'quake',
    shakes: true,
    ...more,
  },
  { does: area === 'InRange' ? 'TargetTraj' : 'TargetPosTraj', with: shot(picture), for: 'Self', after: warning },
];

const blow = (more: Partial<SkillSource> = {}, ...effects: Effect[]): SkillSource => ({
  name: '重击',
  reach: 150,
  effects: [{ does: 'Atk', with: full, after: 300 }, ...effects],
  ...more,
});
const greatBlow = (name: string, pause: number, effects: readonly Effect[], reach = 240): SkillSource => ({
  name,
  reach,
  pause,
  act: 'skill1',
  busy: warning + 300,
  effects,
});

const { HpHigh, TriggerBuff, TriggerSkillEffect } = EConditionType;

/** A boss shakes off what would hold it for ever. */
const proud = (name: string, against: string): Effect => ({
  does: 'AddBuffSelf',
  with: buff(name),
  on: 'BeAddBuff',
  if: `${TriggerBuff}_${buff(against)}`,
  chance: 0.5,
});

const ways: Readonly<
  Record<keyof typeof bosses | keyof typeof seaBeasts, readonly [SkillSource, SkillSource, SkillSource]>
> = {
  xiewang: [
    blow({ shows: 'great-swing' }, proud('awake', 'sleep')),
    greatBlow('王者之钳', 9, foretold('Sector', [300, 2], 'crack')),
    greatBlow('砸沙坑', 16, foretold('Circle', [150], 'crack')),
  ],
  yuanwang: [
    blow({}, proud('deaf', 'stun')),
    greatBlow('捶胸顿足', 9, foretold('InRange', [230], 'crack')),
    greatBlow('椰子雨', 14, [
      ...foretold('Circle', [140], 'explosion'),
      { does: 'AddBuffSelf', with: buff('courage'), for: 'Self', after: 200 },
    ]),
  ],
  wuzei: [
    {
      ...blow({ reach: 260 }),
      effects: [{ does: 'Traj', with: [shot('ink'), 0], after: 250 }, proud('clear-eyed', 'blind')],
    },
    greatBlow('长腕横扫', 9, foretold('Rectangle', [420, 130], 'splash'), 300),
    greatBlow(
      '墨汁满地',
      13,
      [
        { does: 'TargetTraj', with: shot('poison-pool'), for: 'RandomList', within: 3, after: 500 },
        { does: 'AddBuff', with: buff('blind'), for: 'InRange', within: [320, 5], after: 500 },
      ],
      320,
    ),
  ],
  kulouwang: [
    blow(
      { shows: 'great-swing' },
      { does: 'Leech', with: [3000, 10_000], on: 'OnHit', chance: 0.08 },
      proud('bandaged', 'bleeding'),
    ),
    greatBlow('全体开炮', 10, foretold('Circle', [160], 'explosion', { shows: 'blast' }), 320),
    greatBlow(
      '幽灵刀阵',
      15,
      [
        { does: 'TargetTraj', with: shot('swords'), for: 'RandomList', within: 2, after: 600 },
        { does: 'AddBuff', with: buff('open-wound'), for: 'HpMaxTarget', within: 1, after: 600 },
        { does: 'RecHp', with: [300, 0], for: 'SelfAll', within: [400, -1], after: 700, shows: 'mend' },
      ],
      320,
    ),
  ],
  canglong: [
    {
      ...blow({ reach: 260 }),
      effects: [{ does: 'Traj', with: [shot('wave'), 0], after: 250 }, proud('warm', 'frozen')],
    },
    greatBlow(
      '熔岩吐息',
      9,
      [
        ...foretold('Rectangle', [520, 170], 'fire-pool', { shows: 'fire' }),
        // Whoever it has burnt goes on burning.
        {
          does: 'AddBuff',
          with: buff('burning'),
          on: 'OnHit',
          if: `${TriggerSkillEffect}_${skill('boss/canglong/great')}1`,
        },
      ],
      400,
    ),
    greatBlow(
      '翻身',
      17,
      [
        ...foretold('InRange', [270], 'crack'),
        { does: 'DirTraj', with: shot('comet'), for: 'Self', after: warning + 200 },
        // Only while it is sure of itself.
        { does: 'AddBuffSelf', with: buff('fire-ring'), for: 'Self', if: `${HpHigh}_5000`, after: warning },
        { does: 'CDReset', with: skill('boss/canglong/great'), for: 'Self', chance: 0.3, after: warning },
      ],
      280,
    ),
  ],
  citun: [
    blow({ shows: 'great-swing' }, proud('awake', 'sleep')),
    greatBlow('鼓成一颗球', 10, foretold('InRange', [280], 'splash')),
    greatBlow('滚过来了', 15, foretold('Rectangle', [460, 150], 'splash'), 320),
  ],
  longxiashuai: [
    blow({ shows: 'great-swing' }, proud('awake', 'sleep')),
    greatBlow('开饭的钳子', 9, foretold('Sector', [340, 2], 'crack')),
    greatBlow('元帅点名', 14, foretold('Circle', [170], 'explosion'), 360),
  ],
  tunchuan: [
    {
      ...blow({ reach: 260 }),
      effects: [{ does: 'Traj', with: [shot('wave'), 0], after: 250 }, proud('warm', 'frozen')],
    },
    greatBlow('张嘴', 10, foretold('Sector', [380, 2], 'splash'), 300),
    greatBlow('甩尾巴', 16, foretold('InRange', [300], 'splash'), 300),
  ],
};

const names = (name: string) => [`boss/${name}`, `boss/${name}/great`, `boss/${name}/third`];
export const skillsOfBoss = names;

/** Whom many crews fight stays where he lies: with his blow he reaches whoever can strike him. */
const longReach = 210;
const longBlow = (name: string) => `boss/${name}/long`;
export const skillsOfBesieged = (name: string) => [longBlow(name), ...names(name).slice(1)];

skills(
  Object.fromEntries(
    Object.entries(ways).flatMap(([name, sources]) => [
      ...names(name).map((key, index) => [key, sources[index]] as const),
      [longBlow(name), { ...sources[0], reach: Math.max(longReach, sources[0].reach) }] as const,
    ]),
  ),
);
