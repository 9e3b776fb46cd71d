// What pets do for the heroes whom they follow.
import { pets } from '../companions/pets';
import { type SkillSource, skills } from './skills';

const cheers: SkillSource = {
  name: '鼓劲',
  reach: 0,
  effects: [{ does: 'RecHp', with: [100, 0], on: 'Crit', chance: 0.2, shows: 'mend' }],
};

skills(Object.fromEntries(Object.keys(pets).map(name => [`pet/${name}`, cheers])));
