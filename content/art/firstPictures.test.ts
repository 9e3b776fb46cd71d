import { expect, test } from 'vitest';
import { readScenes } from '../scenes/readScenes';
import { atlases } from './pictures';

test('the login screen waits for no picture that is seen much later', async () => {
  const scenes = await readScenes();
  const shown = ['login/LoginMain', 'login/LoginSdk', 'login/AgreementDialog', 'tips/TextTip'].map(
    name => scenes[`ui/${name}`],
  );
  const paths = new Set(JSON.stringify(shown).match(/ui\/[^"]+(?=\.png)/g));
  const first = { ...atlases['ui/first'], ...atlases['ui/login'] };
  expect(paths.size).toBeGreaterThan(10);
  expect([...paths].filter(path => !first[path])).toEqual([]);
});
