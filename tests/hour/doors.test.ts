import { expect, test } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { getOpenName } from '#frame/names/openNames';
import { FnMgr } from '#player/fn/FnMgr';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { activityPages } from '#view/activity/activityPages';
import { carnivalPages } from '#view/carnival/carnivalPages';
import { PlayedGame } from './PlayedGame';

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
