import { beforeEach, expect, test } from 'vitest';
import { Panel } from '#engine/controls/Panel';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { sounds } from '#engine/sound/Sounds';
import { drag, freshStage, pass, tap } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { NotifyName } from '../names/NotifyName';
import { services } from '../services';
import { PathUtil } from '../tables/PathUtil';
import { UIUtil } from '../ui/UIUtil';
import { SettingProxy } from './SettingProxy';
import { SoundMgr } from './SoundMgr';

beforeEach(() => {
  freshStage();
  resetInstances();
  AppFacade.it.registerProxy(new SettingProxy(SettingProxy.NAME));
  Object.assign(SettingProxy.re, { musicMuted: false, soundMuted: false, musicVolume: 0.8, soundVolume: 1 });
});

test('the main music goes on where it stopped, also when it was asked for in vain meanwhile', async () => {
  const music = SoundMgr.it;
  music.playMainMusic();
  await pass(300);
  music.stopCurMusic();
  const stopped = 300;
  SettingProxy.re.musicMuted = true;
  music.playMainMusic();
  expect(music.getCurMusicName()).toBe('');
  SettingProxy.re.musicMuted = false;
  music.playMainMusic();
  expect(music.getCurChannel()?.position).toBeCloseTo(stopped, -2);
});

test('the music steps back for a sound, and only for one that is heard', async () => {
  SoundMgr.it.playSoundBGM('Click');
  expect(sounds.musicVolume).toBe(0.1);
  await pass(1100);
  expect(sounds.musicVolume).toBe(0.8);
  SettingProxy.re.musicVolume = 0.05;
  SoundMgr.it.playSoundBGM('Click');
  expect(sounds.musicVolume).toBe(0.05); // it never gets louder
  await pass(1100);
  SettingProxy.re.musicVolume = 0.8;
  SettingProxy.re.soundMuted = true;
  SoundMgr.it.playSoundBGM('Click');
  expect(sounds.musicVolume).toBe(0.8);
});

test('what answers a tap is heard, also when a picture on it was hit', () => {
  SoundMgr.it;
  const clicksFor = (target: Node | null) => {
    sounds.stopAll();
    AppFacade.it.sendCustomEvent(NotifyName.GlobalClick, target);
    return sounds.channels.length;
  };
  const window = stage.addChild(new Node());
  const button = window.addChild(new Node());
  const picture = button.addChild(new Node());
  stage.on('click', () => {});
  expect([picture, button, stage, null].map(clicksFor)).toEqual([0, 0, 0, 0]);
  button.on('click', () => {});
  expect([picture, button, window].map(clicksFor)).toEqual([1, 1, 0]);
});

test('a finger that has dragged something ends in no click', async () => {
  SoundMgr.it;
  const panel = stage.addChild(new Panel().size(300, 300));
  panel.vScrollBarSkin = '';
  const button = panel.addChild(new Node().size(300, 900)).on('click', () => {});
  stage.input.afterRelease = target => AppFacade.it.sendCustomEvent(NotifyName.GlobalClick, target);
  await pass(20);
  await drag(panel, 0, -60);
  expect(sounds.channels).toEqual([]);
  await pass(2000);
  tap(button);
  expect(sounds.channels).toHaveLength(1);
});

test('a refused tap is told so once, and by no click; ten of one sound at once are one', async () => {
  SoundMgr.it;
  services.tips.showTextTips = () => {};
  const button = stage.addChild(new Node().size(200, 80)).on('click', () => UIUtil.showTips('已售罄'));
  stage.input.afterRelease = target => AppFacade.it.sendCustomEvent(NotifyName.GlobalClick, target);
  tap(button);
  expect(sounds.channels.map(({ url }) => url)).toEqual([PathUtil.getSoundPath('refuse')]);
  const places = new Set<number>();
  for (let frame = 0; frame < 30; frame++) {
    await pass();
    places.add(button.x);
  }
  expect([places.size > 5, button.x]).toEqual([true, 0]);
  const leaver = stage.addChild(new Node().size(200, 80)).on('click', () => {
    leaver.destroy();
    UIUtil.showTips('已售罄');
  });
  tap(leaver);
  await pass(1000);
  UIUtil.showTips('领取成功'); // news from the server
  expect(sounds.channels).toEqual([]);
  for (let count = 0; count < 10; count++) SoundMgr.it.playSound('coin');
  expect(sounds.channels).toHaveLength(1);
});
