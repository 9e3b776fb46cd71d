// What the heroes do in fights. Each has three skills: the blow that he always has, and two that open with his level.
import { EConditionType } from '#combat/enums';
import { skillRate } from '../../balance/balance';
import { crew, type Hero } from '../heroes/crew';
import { buff, shot, skill } from '../ids';
import { type Effect, type SkillSource, skills } from './skills';

type Kit = readonly [Omit<SkillSource, 'name'>, Omit<SkillSource, 'name'>, Omit<SkillSource, 'name'>];

/** In ten-thousandths of the hero's attack. */
const rate = (kind: Parameters<typeof skillRate>[0]) => Math.round(10_000 * skillRate(kind, 1));
const [strong, wide, cure] = [rate('strong'), rate('area'), rate('heal')];
const full = 10_000;
const everybody = 8;
const { BuffId, HpLow, TriggerBuff, TriggerSkill } = EConditionType;

/** When the weapon is through; ms. */
const [lands, flies] = [250, 250];
const [near, far] = [125, 300];

const hit = (with_ = full, more: Partial<Effect> = {}): Effect => ({ does: 'Atk', with: with_, after: lands, ...more });
const sends = (name: string, aside = 0, after = flies): Effect => ({ does: 'Traj', with: [shot(name), aside], after });
const brings = (name: string, more: Partial<Effect> = {}): Effect => ({
  does: 'AddBuff',
  with: buff(name),
  after: 400,
  ...more,
});
const takes = (name: string, more: Partial<Effect> = {}): Effect => ({
  does: 'AddBuffSelf',
  with: buff(name),
  for: 'Self',
  after: 300,
  ...more,
});
const toAll = { for: 'AllSelf', within: everybody } as const;
const around = (radius: number) => ({ for: 'InRange', within: [radius, -1] }) as const;

const blow = (effects: readonly Effect[], more: Partial<SkillSource> = {}) => ({ reach: near, effects, ...more });
const shoot = (name: string, more: Partial<SkillSource> = {}) =>
  ({ reach: far, sound: 'shot', effects: [sends(name)], ...more }) as const;
const second = (effects: readonly Effect[], more: Partial<SkillSource> = {}) =>
  ({ reach: near, pause: 8, act: 'skill1', effects, ...more }) as const;
const third = (effects: readonly Effect[], more: Partial<SkillSource> = {}) =>
  ({ reach: far, pause: 15, act: 'skill2', busy: 1000, effects, ...more }) as const;

const kits: Readonly<Record<keyof typeof crew, Kit>> = {
  beilu: [
    blow([hit()], { shows: 'swing' }),
    second([{ does: 'AOE', with: [150, wide], after: 350, shows: 'quake', shakes: true }, brings('stun', around(160))]),
    third([brings('courage', { ...toAll, shows: 'cheer' })]),
  ],
  luosha: [
    blow([hit(3400, { after: 160 }), hit(3300, { after: 270 }), hit(3300, { after: 380 })], { shows: 'thrust' }),
    second([{ ...hit(strong), for: 'HpLowTarget', within: 1, shows: 'thrust' }], { reach: 220 }),
    third([takes('sharp')]),
  ],
  tiemao: [
    blow([{ does: 'AOESector', with: [160, 2, wide], after: 300 }], { shows: 'great-swing' }),
    second([brings('weak', around(230))], { shows: 'cheer' }),
    third([takes('steady')]),
  ],
  xiaojin: [
    shoot('coin'),
    second([{ ...hit(wide), for: 'RandomList', within: 3, shows: 'tracer' }], { reach: far }),
    third([takes('nimble'), brings('slow', around(180))]),
  ],
  laohai: [
    blow([hit()], { shows: 'thrust', reach: 145 }),
    second([sends('harpoon')], { reach: far, sound: 'shot' }),
    // Only when he has lost half of his life does he remember how strong he was.
    third([takes('courage', { if: `${HpLow}_5000` }), hit(strong, { after: 500 })], { reach: near }),
  ],
  amu: [
    blow([hit()], { sound: 'hitHeavy' }),
    second([brings('shield', { for: 'HpLowSelf' })], { reach: far, sound: 'shield' }),
    third([takes('guard')]),
  ],
  guoguo: [
    blow([hit()], { sound: 'hitHeavy' }),
    second([{ does: 'RecHpAtk', with: cure, ...toAll, after: 400, shows: 'mend' }], { reach: far }),
    third([brings('burning', { for: 'RandomList', within: 4 })]),
  ],
  feiyu: [
    shoot('arrow', { sound: 'arrow' }),
    second(
      [
        // Takes aim, then the arrow goes that way, whoever is there.
        {
          does: 'DirTraj',
          with: shot('piercing-arrow'),
          for: 'Rectangle',
          within: [380, 60, -1],
          aims: true,
          after: 350,
        },
      ],
      { reach: far, sound: 'arrow' },
    ),
    third([takes('aimed')]),
  ],
  xingzhi: [
    shoot('spell', { sound: 'magic' }),
    second(
      [
        { does: 'TargetPosTraj', with: shot('explosion'), for: 'Circle', within: [150, -1], aims: true, after: 450 },
        { does: 'AOE', with: [150, wide], after: 500, element: 5 },
      ],
      { reach: far },
    ),
    third([brings('blind', { for: 'InRange', within: [320, 4] })]),
  ],
  honglong: [
    shoot('ball'),
    second(
      [0, 1, 2].map(
        (index): Effect => ({
          does: 'AOECrit',
          with: [110, Math.round(strong / 3)],
          for: 'RandomList',
          within: 1,
          after: 300 + 180 * index,
          shows: 'blast',
          sureIf: `${BuffId}_${buff('marked')}`,
        }),
      ),
      { reach: far, busy: 1000 },
    ),
    third([takes('deaf'), sends('iron-ball', 0, 500)]),
  ],
  xiaodouzi: [
    shoot('bomb'),
    second([{ does: 'TargetTraj', with: shot('fire-pool'), after: 350 }], { reach: far }),
    third([takes('nimble')]),
  ],
  langhua: [
    shoot('wave', { sound: 'magic' }),
    second([{ does: 'AOESectorHit', with: [300, 1, wide], after: 400, shows: 'water' }, brings('slow', around(300))], {
      reach: 260,
    }),
    third([takes('regrowth')]),
  ],
  jinzhanggui: [
    shoot('coin', { sound: 'coin' }),
    second([brings('shield', toAll)], { reach: far, shows: 'coins' }),
    third([brings('weak', { for: 'InRange', within: [300, 5] })], { shows: 'coins' }),
  ],
  qinge: [
    shoot('note', { sound: 'magic' }),
    second([brings('shanty', { ...toAll, shows: 'cheer' })], { reach: far }),
    third([brings('sleep', { for: 'HpMaxTarget', within: 2 }), takes('lullaby')]),
  ],
  hupo: [
    shoot('spell', { sound: 'magic' }),
    second([brings('marked', { for: 'HpMaxTarget', within: 1 })], { reach: far }),
    third([brings('nimble', toAll)]),
  ],
  yeya: [
    // Whoever is poisoned does not see him coming.
    blow([{ ...hit(), does: 'AtkCrit', sureIf: `${BuffId}_${buff('poisoned')}` }], { shows: 'thrust' }),
    second([takes('nimble', { after: 0 }), { ...hit(strong), does: 'AtkHit', shows: 'thrust', after: 450 }]),
    third([brings('poisoned', { for: 'InRange', within: [200, 3] })]),
  ],
  pangda: [
    blow([hit()], { shows: 'swing' }),
    second([{ does: 'AOEHit', with: [170, wide], for: 'Nearest', after: 450, shows: 'quake', shakes: true }], {
      busy: 1000,
    }),
    third([{ does: 'RecHpAtk', with: cure, for: 'Self', after: 400, shows: 'mend' }]),
  ],
  xueli: [
    shoot('ice-bullet'),
    second(
      [
        { does: 'AOE', with: [140, wide], after: 400, shows: 'freeze', element: 2 },
        brings('frozen', { for: 'InRange', within: [300, 4], after: 450 }),
      ],
      { reach: far },
    ),
    third([{ does: 'BuffBeneficial', with: 2, for: 'Self', after: 300 }, takes('warm')]),
  ],
  shenshu: [
    blow([hit()], { shows: 'thrust', reach: 145 }),
    second([{ does: 'Leech', with: [wide, 2000], after: 350, shows: 'water' }]),
    third([takes('diver')]),
  ],
  yindun: [
    blow([hit()], { sound: 'shield' }),
    second(
      [
        brings('shield', toAll),
        { does: 'Rebirth', with: 3000, for: 'SelfDeadX', within: 1, chance: 0.3, after: 400, shows: 'stand' },
      ],
      { reach: far, shows: 'cheer' },
    ),
    third([takes('invincible'), brings('guard', { for: 'AllNoSelf', within: everybody }), brings('weak', around(220))]),
  ],
};

/** Only his first skill calls it: what is sent off hits many, and would send off more for ever. */
const byBlow = (name: string) => `${TriggerSkill}_${skill(`${name}/1`)}`;

/** Some answer what happens to them; it comes with the third skill. None is certain to call itself again. */
const natures: Readonly<Record<string, readonly Effect[]>> = {
  yindun: [{ does: 'Atk', with: 5000, on: 'Block', shows: 'thrust' }],
  amu: [{ does: 'AddBuffSelf', with: buff('steady'), on: 'BeCure', chance: 0.3 }],
  shenshu: [{ does: 'RecHpAtk', with: 1500, on: 'OnHit', if: `${HpLow}_3000`, chance: 0.3, shows: 'mend' }],
  guoguo: [{ does: 'AddBuff', with: buff('regrowth'), on: 'OnCure', chance: 0.25 }],
  // A good blow, and he has never been there.
  yeya: [
    { does: 'AddBuff', with: buff('poisoned'), on: 'Crit' },
    { does: 'CDReset', with: skill('yeya/2'), on: 'Crit', chance: 0.15 },
  ],
  feiyu: [{ does: 'Traj', with: [shot('piercing-arrow'), 0], on: 'Crit', if: byBlow('feiyu'), chance: 0.3 }],
  hupo: [{ does: 'TargetTraj', with: shot('whirlwind'), on: 'OnHit', if: byBlow('hupo'), chance: 0.08 }],
  // His pockets are full of bombs.
  xiaodouzi: [{ does: 'AOECrit', with: [120, 5000], on: 'BeCrit', chance: 0.3, shows: 'blast' }],
  langhua: [{ does: 'AddBuffSelf', with: buff('regrowth'), on: 'BeCrit' }],
  // Whoever he sings to sleep shows where it hurts.
  qinge: [{ does: 'AddBuff', with: buff('marked'), on: 'AddBuff', if: `${TriggerBuff}_${buff('sleep')}` }],
  xueli: [{ does: 'BuffBeneficial', with: 1, on: 'BeAddBuff', if: `${TriggerBuff}_${buff('burning')}` }],
};

const skillsOf = (name: string, hero: Hero) =>
  kits[name].map((source, index) => {
    const own = index === 2 ? (natures[name] ?? []) : [];
    return [`${name}/${index + 1}`, { ...source, name: hero.skills[index][0], effects: [...source.effects, ...own] }];
  });

const heroes = Object.entries(crew);
skills(Object.fromEntries(heroes.flatMap(([name, hero]) => skillsOf(name, hero))));

/** Later stages of a skill make its blows harder. */
const stages = [2, 3];
const stage = (name: string, index: number, number: number): SkillSource => ({
  name: crew[name].skills[index][0],
  reach: 0,
  effects: [
    {
      does: 'DmgModify',
      with: Math.round((10_000 * skillRate('blow', number)) / skillRate('blow', number - 1)),
      on: 'OnCalc',
      if: `${EConditionType.TriggerSkill}_${skill(`${name}/${index + 1}`)}`,
    },
  ],
});

skills(
  Object.fromEntries(
    heroes.flatMap(([name]) =>
      [0, 1, 2].flatMap(index =>
        stages.map(number => [`${name}/${index + 1}/${number}`, stage(name, index, number)] as const),
      ),
    ),
  ),
);
