import { expect, test } from 'vitest';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { openViews } from '#view/testing';
import type { Scene } from '#world/scene/Scene';
import playerViews from '../player/views';
import { WorldBossInsCtrl } from './WorldBossInsCtrl';

const rival = 9;

async function open(isNeutrality: boolean) {
  await openViews(InsProxy, WorldBossProxy);
  addViews(playerViews);
  const who = {
    playerId: rival,
    name: '独眼阿宽',
    campId: rival,
    personality: { avatarRefId: 0, avatarFrameRefId: 0 },
  };
  InsProxy.re.insData = { uid: 1, players: [who], sprites: [], rewards: [], refId: 1, lv: 1, startTime: 0 } as never;
  Object.assign(WorldBossProxy.re, { holder: who });
  const heard: string[] = [];
  for (const name of [NotifyName.MapWorldBossNearest, NotifyName.MapWorldBossAtkOther])
    AppFacade.dsp.on(name, null, () => void heard.push(name));
  const ctrl = new WorldBossInsCtrl();
  ctrl.initCtrl({ isNeutrality, subActivityId: 'x', insTimeLimit: -1 } as InsArg);
  const scene = { context: {}, findBossSprite: () => null } as unknown as Scene;
  const top = stage.addChild(ctrl.getExtUI(scene)) as mui.ui.worldBoss.wbBattleTopUI;
  await pass(600);
  return { top, heard };
}

test('where all hunt together one sees who has done most; where they fight for the boss, who holds him', async () => {
  const hunt = await open(false);
  expect([hunt.top.wbBoard.visible, hunt.top.wbAtk.visible, hunt.heard]).toEqual([true, false, []]);
  hunt.top.destroy();

  const { top, heard } = await open(true);
  expect([top.wbBoard.visible, top.wbAtk.visible, top.wbAtk.lblName.text]).toEqual([false, true, '独眼阿宽']);
  tap(top.wbAtk.btnAtk);
  expect(heard).toEqual([NotifyName.MapWorldBossNearest, NotifyName.MapWorldBossAtkOther]);
  InsProxy.re.setIAtkTarget(rival);
  expect([top.wbAtk.btnAtk.visible, top.wbAtk.lblTips2.visible]).toEqual([false, true]);
  top.destroy();
});
