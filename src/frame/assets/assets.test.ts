import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { sheets } from '#engine/load/pictures';
import { freshStage } from '#engine/testing';
import { fonts } from '#engine/text/fonts';
import { resetInstances } from '#mvc/instances';
import { FontMgr } from '../fonts/FontMgr';
import { DeviceMgr } from '../screen/DeviceMgr';
import { readHost } from '../settings/ClientConst';
import { GameSetting } from '../settings/GameSetting';
import { AssetsMgr } from './AssetsMgr';
import { type LocalFileHost, WxLocalFile } from './WxLocalFile';

beforeEach(() => {
  freshStage();
  resetInstances();
});
afterEach(() => {
  host.miniGame = '';
  readHost();
  GameSetting.miniGameAdpter = null;
});

test('an atlas stays as long as one open window owns it', () => {
  const atlas = 'res/atlas/ui/mount.atlas';
  const used = () => sheets.inUse().some(({ path }) => path === atlas);
  AssetsMgr.it.add([atlas, atlas], 'MountMain');
  AssetsMgr.it.set(atlas, 'PetMain');
  expect(AssetsMgr.it.ownersOf(atlas)).toEqual(['MountMain', 'PetMain']);
  AssetsMgr.it.remove('MountMain');
  AssetsMgr.it.remove('nobody');
  expect([AssetsMgr.it.ownersOf(atlas), used()]).toEqual([['PetMain'], true]);
  AssetsMgr.it.remove('PetMain');
  expect([AssetsMgr.it.ownersOf(atlas), used()]).toEqual([[], false]);
});

test('mini-game hosts download a font once, and a failure stops nobody', async () => {
  const asked: string[] = [];
  const localFiles: LocalFileHost = {
    files: new Map(),
    exists: path => path !== 'gone',
    saveList: () => {},
    download: async address => {
      asked.push(address);
      if (address.includes('Broken')) throw new Error('no network');
      localFiles.files.set(address, { path: `local/${address}`, times: 0 });
      return `local/${address}`;
    },
    loadFont: async path => path.replace('local/res/ttf/', 'family '),
  };
  host.miniGame = 'wc';
  readHost();
  GameSetting.miniGameAdpter = { localFiles };
  fonts.chain('A'); // a text was drawn before
  await WxLocalFile.loadTTF('A', 'A');
  expect(fonts.chain('A')).toContain('"family A.ttf"');
  await WxLocalFile.loadTTF('A', 'A');
  await WxLocalFile.loadTTF('B', 'Broken');
  expect(asked).toEqual(['res/ttf/A.ttf', 'res/ttf/Broken.ttf']);
  expect([fonts.miniGameFamilies.get('A'), fonts.miniGameFamilies.has('B')]).toEqual(['family A.ttf', false]);
});

test("one host's developer tools load fonts as a page does", async () => {
  host.miniGame = 'tt';
  readHost();
  GameSetting.miniGameAdpter = { localFiles: {} };
  const [byHost, asPage] = [vi.spyOn(WxLocalFile, 'loadTTF').mockResolvedValue(), vi.spyOn(fonts, 'load')];
  asPage.mockResolvedValue(true);
  const calls = () => [byHost, asPage].map(({ mock }) => mock.calls.length > 0);
  await FontMgr.preloadTTF();
  expect(calls()).toEqual([true, false]);
  byHost.mockClear();
  DeviceMgr.dev.platform = 'devtools';
  await FontMgr.preloadTTF();
  expect(calls()).toEqual([false, true]);
  DeviceMgr.dev.platform = 'unknown';
  vi.restoreAllMocks();
});
