import '#engine/headless';

import { expect, test } from 'vitest';
import { addresses } from '#engine/load/addresses';
import { loader } from '#engine/load/Loader';
import { freshStage } from '#engine/testing';
import { askForVersions, loadVersions } from './loadContent';

test.each([
  ['', ['']],
  ['https://files.example/', ['', 'https://files.example/']],
])('the table of versions comes from where the content lies: "%s"', async (base, asked) => {
  freshStage();
  const heard: string[] = [];
  loader.source = async address => {
    heard.push(address.replace(/version\.json\?v=[\d.]+$/, ''));
    return JSON.stringify({ 'preui.json': `preui.${heard.length}.json` });
  };
  askForVersions();
  addresses.base = base; // as the configuration says
  await loadVersions();
  expect(heard).toEqual(asked);
  expect(addresses.addressOf('preui.json')).toBe(`${base}preui.${asked.length}.json`);
});
