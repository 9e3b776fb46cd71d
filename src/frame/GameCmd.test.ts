import '#engine/headless';
import { beforeEach, expect, test } from 'vitest';
import { onError } from '#engine/errors';
import { freshStage } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { interestsOf } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { AppFacade } from './AppFacade';
import { BaseProxy } from './BaseProxy';
import { GameCmd } from './GameCmd';

const log: string[] = [];

class Feature extends BaseProxy {
  override dealClock() {
    log.push(`${this.proxyName} hour`);
    if (this.proxyName === 'bad') throw new Error('bad');
  }
  override dealOClock() {
    log.push(`${this.proxyName} day`);
  }
  clear() {}
}

beforeEach(() => {
  freshStage();
  resetInstances();
  for (const name of interestsOf(GameCmd.hears)) AppFacade.it.registerCommand(name, GameCmd);
});

test('every hour each proxy does its work, and at midnight that of the day, whatever fails in one', () => {
  const restore = onError(() => log.push('error'));
  for (const name of ['bad', 'good']) AppFacade.it.registerProxy(new Feature(name));
  AppFacade.it.sendNotification(CmdCode.HourRefreshBc, 5);
  expect(log.splice(0)).toEqual(['bad hour', 'error', 'good hour']);
  AppFacade.it.sendNotification(CmdCode.HourRefreshBc, 0);
  expect(log).toEqual(['bad hour', 'error', 'bad day', 'good hour', 'good day']);
  restore();
});
