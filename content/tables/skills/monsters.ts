// What monsters and bosses do in fights.
import { shot } from '../ids';
import { bosses } from '../monsters/bestiary';
import { type SkillSource, skills } from './skills';

const blow: SkillSource = {
  name: '攻击',
  reach: 80,
  effects: [{ does: 'Atk', with: 10_000, after: 250, shows: 'strike' }],
};

skills({
  'monster/blow': blow,
  'monster/shot': { name: '射击', reach: 260, effects: [{ does: 'Traj', with: [shot('ball'), 0], after: 250 }] },
});

skills(
  Object.fromEntries(
    Object.entries(bosses).flatMap(([name, { far }]) => [
      [`boss/${name}`, { ...blow, reach: far ? 260 : 130 }],
      [
        `boss/${name}/great`,
        {
          name: '重击',
          reach: 260,
          pause: 10,
          act: 'skill1',
          busy: 1600,
          effects: [
            {
              does: 'AOE',
              with: [170, 11_000],
              for: 'Circle',
              within: [170, 1],
              after: 1400,
              warns: true,
              shows: 'quake',
              shakes: true,
            },
          ],
        },
      ],
    ]),
  ),
);
