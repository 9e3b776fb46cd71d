import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { RefLoader } from '#frame/tables/RefLoader';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { openViews } from '../testing';
import { PlayerHead } from './PlayerHead';
import { PlayerTitle } from './PlayerTitle';

beforeEach(async () => {
  await openViews();
  RefLoader.it.put({
    AssetsGroupRef: [{ refId: 0, group: '' }],
    AssetsTypeRef: [{ refId: 0, type: '' }],
    AssetsRef: ['test.png', 'face.png', 'wood.png', 'fire.sk'].map((name, index) => ({
      refId: index + 1,
      name,
      group: 0,
      type: 0,
    })),
    PlayerLevelRef: [],
    CreateRoleRef: [],
    PersonalityRef: [
      { refId: 1, icon: 2 },
      { refId: 2, icon: 3 },
      { refId: 3, icon: 3, spine: 4 },
    ],
  });
});

test('an animated frame gives way to a plain one, and a used head shows nothing of its former player', () => {
  const head = stage.addChild(PlayerHead.createFromObjPool());
  head.setPersonality({ avatarRefId: 1, avatarFrameRefId: 3 });
  const [fire] = head.imgFrame.nodes;
  expect([head.imgHead.skin, head.imgFrame.skin, fire.visible]).toEqual(['face.png', '', true]);
  head.setFrame(2);
  expect([head.imgFrame.skin, fire.visible]).toEqual(['wood.png', false]);
  head.setIconById(99);
  head.setFrame(99);
  expect([head.imgHead.skin, head.imgFrame.skin]).toEqual(['face.png', '']);
  RPMgr.setNode(head, 'RP_6');
  RPMgr.show('RP_6');
  expect(RPMgr.isShowByNode(head)).toBe(true);
  head.imgHead.gray = head.imgFrame.gray = true;
  head.destroy();
  const again = PlayerHead.createFromObjPool();
  expect(again).toBe(head);
  expect([again.imgHead.gray, again.imgFrame.gray]).toEqual([false, false]);
  expect([again.imgHead.skin, again.imgFrame.nodes, RPMgr.isShowByNode(again), again.parent]).toEqual([
    '',
    [],
    false,
    null,
  ]);
});

test('a tap on somebody else opens the menu where it was made', () => {
  const send = vi.spyOn(AppFacade.it, 'sendNotification');
  C_Player.playerId = 7;
  const head = stage.addChild(PlayerHead.createFromObjPool());
  head.position.set(100, 100);
  head.addClickEvent(7, 1);
  tap(head);
  expect(send).not.toHaveBeenCalled();
  head.addClickEvent(8, 1, 2);
  tap(head);
  expect(send.mock.calls).toEqual([['PlayerBtns', [8, 1, 164, 164, 2]]]);
  C_Player.clear();
});

test('titles: a picture or an animation, and taps only where they are wanted', () => {
  const title = stage.addChild(PlayerTitle.createFromObjPool());
  title.setTitleId(3, 'test');
  expect([title.imgTitle.skin, title.boxTitle.nodes[0].visible]).toEqual(['', true]);
  title.setTitleId(2, 'test', false);
  expect([title.imgTitle.skin, title.boxTitle.nodes[0].visible]).toEqual(['wood.png', false]);
  expect(stage.input.nodeAt(20, 20)).not.toBe(title.imgTitle);
  title.setTitleId(99, 'test');
  expect([title.imgTitle.skin, title.mouseEnabled]).toEqual(['', true]);
});
