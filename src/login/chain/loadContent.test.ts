import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { addresses } from '#engine/load/addresses';
import { loader } from '#engine/load/Loader';
import { freshStage, pass } from '#engine/testing';
import { askForVersions, loadVersions, reloadIfRenewed, reloadOnceRenewed } from './loadContent';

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

test('a page begins anew when its server has other files by now, and only then', async () => {
  freshStage();
  const reload = vi.spyOn(host, 'reload').mockImplementation(() => {});
  let table: string | null = '{"preui.json":"preui.1.json"}';
  loader.source = async () => {
    if (!table) throw new Error('503');
    return table;
  };
  await loadVersions();
  await reloadIfRenewed();
  table = null;
  const isDone = reloadOnceRenewed();
  await pass(5000);
  expect(reload).not.toHaveBeenCalled();
  table = '{"preui.json":"preui.2.json"}';
  await Promise.all([isDone, pass(5000)]);
  expect(reload).toHaveBeenCalledOnce();
});
