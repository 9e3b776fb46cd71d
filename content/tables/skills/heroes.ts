// What the heroes do in fights.
import { crew, type Hero } from '../heroes/crew';
import { shot } from '../ids';
import { type SkillSource, skills } from './skills';

const far: Partial<Record<Hero['role'], string>> = { archer: 'bullet', mage: 'spell', support: 'spell' };

/** Blow, skill and great skill of a hero, by his role. */
function skillsOf(hero: Hero): SkillSource[] {
  const missile = far[hero.role];
  const [first, second, third] = hero.skills.map(([name]) => name);
  const reach = missile ? 300 : 95;
  return [
    missile
      ? { name: first, reach, effects: [{ does: 'Traj', with: [shot(missile), 0], after: 250 }] }
      : { name: first, reach, effects: [{ does: 'Atk', with: 10_000, after: 250, shows: 'strike' }] },
    {
      name: second,
      reach,
      pause: 8,
      act: 'skill1',
      effects: [{ does: 'AOE', with: [150, 11_000], after: 350, shows: 'blast' }],
    },
    {
      name: third,
      reach: 300,
      pause: 15,
      act: 'skill2',
      busy: 1000,
      effects: [{ does: 'RecHpAtk', with: 5000, for: 'AllSelf', within: 8, after: 400, shows: 'mend' }],
    },
  ];
}

skills(
  Object.fromEntries(
    Object.entries(crew).flatMap(([name, hero]) =>
      skillsOf(hero).map((source, index) => [`${name}/${index + 1}`, source] as const),
    ),
  ),
);
