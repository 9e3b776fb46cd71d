import { expect, test } from 'vitest';
import { firstCrew } from '../portraits/sitters';
import { readScenes } from '../scenes/readScenes';
import { atlases } from './pictures';

test('the login screen and the main screen wait for no picture that is seen much later', async () => {
  const scenes = await readScenes();
  const screens = [
    [
      ['login/LoginMain', 'login/LoginSdk', 'login/AgreementDialog', 'tips/TextTip'],
      ['ui/first', 'ui/login'],
    ],
    [
      [
        ...['main/MainView', 'map/MapHeroList'],
        ...['Task', 'FnPreview', 'QuickOpen', 'LevelLimitTips'].map(name => `main/widgets/Main${name}`),
        'main/widgets/LimitTimeGift',
      ],
      ['ui/first', 'ui/main', 'ui/jgg'],
    ],
  ];
  for (const [names, early] of screens) {
    const shown = names.map(name => scenes[`ui/${name}`]);
    const paths = new Set(JSON.stringify(shown).match(/(ui|icon)\/[^"]+(?=\.png)/g));
    const there = Object.assign({}, ...early.map(atlas => atlases[atlas]));
    for (const name of firstCrew) there[`icon/generalIcon/${name}`] = true;
    expect(paths.size).toBeGreaterThan(10);
    expect([...paths].filter(path => !there[path])).toEqual([]);
  }
});
