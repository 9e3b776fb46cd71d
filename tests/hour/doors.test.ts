import { expect, test } from 'vitest';
import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { openWindow } from '#frame/window/openWindow';
import { FnMgr } from '#player/fn/FnMgr';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { activityPages } from '#view/activity/activityPages';
import { carnivalPages } from '#view/carnival/carnivalPages';
import { PlayedGame } from './PlayedGame';

test('a new title shows itself until one taps beside it', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  game.back.backend.command('doVoyage');
  await game.pass(1000);
  for (const { refId } of VoyageProxy.re.getTasks()) await game.during(VoyageProxy.re.sendVoyageTaskReward(refId));
  await game.during(VoyageProxy.re.sendVoyageLevelUp());
  openWindow('VoyageSuccess');
  await game.settle();
  expect(game.windows().at(-1)).toBe('VoyageSuccess');
  await game.pass(1000);
  game.press({ x: 0, y: 1240, width: 720, height: 20 });
  await game.pass(1000);
  expect(game.windows()).not.toContain('VoyageSuccess');
}, 300_000);

test('whatever opens leads somewhere', async () => {
  const game = await PlayedGame.start();
  await game.enter('anne');
  game.back.backend.command('openAllFunc');
  await game.pass(1000);
  const { tables } = game.back.backend.world;
  const isParted = (fnId: number) => fnId === EFnId.ActivityMain || fnId === EFnId.CarnivalMain;
  const leads = ({ refId, parentId }: { refId: number; parentId: number }): boolean =>
    isParted(parentId)
      ? refId in { ...activityPages, ...carnivalPages }
      : AppFacade.it.hasCommand(getOpenName(refId)) ||
        (!!parentId && parentId !== EFnId.More && leads(FnRefMgr.it.getFnRef(parentId)!));
  const open = tables.FnRef!.filter(({ refId, name }) => name && FnMgr.it.isOpen(refId));
  expect(open.length).toBeGreaterThan(50);
  expect(open.filter(row => !leads(row)).map(({ name, refId }) => `${refId} ${name}`)).toEqual([]);
}, 300_000);
