// What monsters do in fights. Each kind has a way of its own that one can learn to read.
import { EConditionType } from '#combat/enums';
import { buff, shot } from '../ids';
import type { bestiary } from '../monsters/bestiary';
import { type Effect, type SkillSource, skills } from './skills';

const full = 10_000;
const [near, far] = [105, 190];
const { BuffGroup, BuffId, AtkType, NoBuffId, HpLow, TargetHpLow, TargetHpHigh, TriggerSkillSelf, SelfBuffId } =
  EConditionType;

const hit = (with_ = full, more: Partial<Effect> = {}): Effect => ({ does: 'Atk', with: with_, after: 250, ...more });
const sends = (name: string, aside = 0): Effect => ({ does: 'Traj', with: [shot(name), aside], after: 250 });

const blow = (...more: Effect[]): SkillSource => ({ name: '攻击', reach: near, effects: [hit(), ...more] });
const shoot = (name: string, ...more: Effect[]): SkillSource => ({
  name: '射击',
  reach: far,
  effects: [sends(name), ...more],
});

/** The ground tells of it before it comes. */
const special = (name: string, pause: number, reach: number, effects: readonly Effect[]): SkillSource => ({
  name,
  reach,
  pause,
  act: 'attack',
  effects,
});

/** What somebody does at times to whom he strikes. */
const leaves = (name: string, chance: number, more: Partial<Effect> = {}): Effect => ({
  does: 'AddBuff',
  with: buff(name),
  on: 'OnHit',
  chance,
  ...more,
});

/** The first is what it always does. */
const ways: Readonly<Record<keyof typeof bestiary, readonly SkillSource[]>> = {
  xie: [blow(), special('夹住不放', 7, near, [hit(13_000, { after: 350 })])],
  houzi: [shoot('boomerang')],
  gui: [blow({ does: 'AddBuffSelf', with: buff('guard'), on: 'BeHit', chance: 0.08 })],
  she: [blow(leaves('poisoned', 0.3, { if: `${NoBuffId}_${buff('poisoned')}` }))],
  wamao: [
    shoot('arrow'),
    special('长矛突刺', 8, 150, [{ does: 'AOERectangle', with: [200, 60, full], after: 350, shows: 'thrust' }]),
  ],
  yezhu: [
    blow(leaves('stun', 0.15, { if: `${TargetHpHigh}_9000` }), {
      does: 'AOERectangle',
      with: [150, 80, 4000],
      on: 'BeHit',
      chance: 0.06,
    }),
    special('横冲直撞', 8, 150, [
      { ...hit(15_000), for: 'Rectangle', within: [230, 90, -1], after: 1100, warns: true, shows: 'quake' },
      { does: 'TargetPosTraj', with: shot('crack'), for: 'Self', after: 1100 },
    ]),
  ],
  zhangyu: [shoot('ink')],
  langfei: [
    blow(
      { does: 'AddBuffSelf', with: buff('courage'), on: 'BeHit', if: `${HpLow}_4000`, chance: 0.3 },
      leaves('bleeding', 0.5, { if: `${SelfBuffId}_${buff('courage')}` }),
    ),
    // Wolves go for who is weak.
    special('饿狼扑食', 10, 110, [
      { does: 'AOERectangleCrit', with: [150, 70, full], after: 350, shows: 'thrust', sureIf: `${TargetHpLow}_3000` },
    ]),
  ],
  nangua: [shoot('bomb')],
  fu: [{ name: '吸血', reach: near, effects: [{ does: 'Leech', with: [full, 4000], after: 250 }] }],
  xiezi: [
    blow(leaves('poisoned', 0.5)),
    special('甩尾', 9, near, [
      { does: 'AOESectorCrit', with: [135, 2, full], after: 350, sureIf: `${BuffId}_${buff('poisoned')}` },
    ]),
  ],
  shuimu: [
    {
      name: '放电',
      reach: far,
      effects: [
        { ...hit(), shows: 'bolt', element: 3 },
        leaves('web', 0.12, { if: `${TriggerSkillSelf}_0` }),
        // Who touches it feels it.
        { does: 'AOEHit', with: [130, 4000], on: 'BeHit', chance: 0.08, shows: 'bolt' },
      ],
    },
  ],
  sha: [
    blow({
      does: 'Atk',
      with: 5000,
      on: 'OnHit',
      if: `${TargetHpLow}_3000#${NoBuffId}_${buff('shield')}`,
      chance: 0.5,
    }),
    special('张大嘴', 9, 100, [
      { ...hit(14_000), for: 'Sector', within: [170, 2, -1], after: 1000, warns: true, shows: 'thrust' },
    ]),
  ],
  zhizhu: [blow(), special('结网', 9, far, [sends('web')])],
  shuibing: [
    shoot('bullet'),
    special('齐射', 9, far, [{ does: 'AOERectangleHit', with: [280, 60, full], after: 350, shows: 'tracer' }]),
  ],
  // Lobster that is cooked turns soft.
  longxia: [
    blow(
      { does: 'AddBuffSelf', with: buff('marked'), on: 'BeHit', if: `${AtkType}_1` },
      { does: 'AtkCrit', with: 4000, on: 'Block' },
    ),
  ],
  kulou: [
    blow(),
    special('加班', 12, near, [
      { does: 'RecHp', with: [1500, 0], for: 'HpLowSelf', after: 300, shows: 'mend' },
      { does: 'Rebirth', with: 500, on: 'OnCure', chance: 0.2 },
    ]),
  ],
  // Ghosts cannot stand songs.
  youling: [
    shoot('spell', { does: 'AtkHit', with: 4000, on: 'OnHit', if: `${BuffGroup}_1` }),
    special('变变变', 12, far, [{ does: 'AddBuff', with: buff('crabbed'), after: 350, shows: 'magic' }]),
  ],
  kuloupao: [
    shoot('ball'),
    special('瞄准……大概', 8, far, [
      { ...hit(14_000), for: 'Circle', within: [100, -1], after: 1200, warns: true, shows: 'blast' },
      { does: 'TargetPosTraj', with: shot('explosion'), for: 'Self', after: 1200 },
    ]),
  ],
};

/** Names of a monster's skills. */
export const skillsOfMonster = (name: string): string[] =>
  ways[name].map((_, index) => `monster/${name}${index ? `/${index + 1}` : ''}`);

skills(
  Object.fromEntries(
    Object.entries(ways).flatMap(([name, sources]) =>
      skillsOfMonster(name).map((key, index) => [key, sources[index]] as const),
    ),
  ),
);
