import { expect, test } from 'vitest';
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
      ['main/MainView', 'main/widgets/MainTask', 'main/widgets/MainFnPreview', 'map/MapHeroList'],
      ['ui/first', 'ui/main', 'ui/jgg'],
    ],
  ];
  for (const [names, early] of screens) {
    const shown = names.map(name => scenes[`ui/${name}`]);
    const paths = new Set(JSON.stringify(shown).match(/(ui|icon\/(item|head))\/[^"]+(?=\.png)/g));
    const there = Object.assign({}, ...early.map(atlas => atlases[atlas]));
    expect(paths.size).toBeGreaterThan(10);
    expect([...paths].filter(path => !there[path])).toEqual([]);
  }
});
