import { expect, test } from 'vitest';
import { clock } from '#engine/clock';
import { textsOf } from '#engine/inspect';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { pageOf } from '#frame/start/registry';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { FnMgr } from '#player/fn/FnMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TowerProxy } from '#pvp/tower/TowerProxy';
import { dayLength, dayStart, hourLength } from '../../backend/calendar';
import { fnRef, isLater } from '../../content/tables/player/functions';
import { controls } from './eyes';
import { invites } from './Pages';
import { PlayedGame } from './PlayedGame';
import { litPaths } from './PlayedWeek';

/** He begins on a Tuesday. */
const firstDate = Date.parse('2026-06-02T10:00+08:00');
/** For how many nights he stays online, one visit after the other. */
const stays = [3, 1, 3, 1, 3, 1, 4];
const purse = [EItemRefId.Diamond, EItemRefId.bDiamond, EItemRefId.Gold, EItemRefId.Token, EItemRefId.E102];

/** What others do after each midnight. */
const news: readonly (readonly [command: string, argument?: string])[] = [
  ['friends', '3'],
  ['applicants', '2'],
  ['addMail', `1_${EItemRefId.Gold}_5`],
  ['guildExp', '500'],
  ['guildGive', '3'],
  ['guildRole', '2'],
  ['guildApply', '2'],
  ['guildBoss', 'start'],
  ['teamJoin'],
  ['teamExp', '300'],
];

/** Places and talk change by themselves, and the tavern sets its stage anew for whoever comes in. */
const restless: readonly number[] = [EFnId.MainCity, EFnId.Chat, EFnId.Guild, EFnId.Hunt, EFnId.Recruit];
const functions = fnRef.filter(row => row.name && !isLater(row) && !restless.includes(row.refId));
const hasScreen = (fnId: number) => !!pageOf(fnId) || AppFacade.it.hasCommand(getOpenName(fnId));

/** The bag's stays out once he has looked into it, until he comes anew. */
const bag = RPPathMgr.fnId(EFnId.Bag);
const points = () =>
  litPaths()
    .filter(path => !path.startsWith(`${bag}.`))
    .sort();

class Stay {
  constructor(private readonly game: PlayedGame) {}

  order = (command: string, argument?: unknown) => this.game.back.backend.command(command, argument);

  get time(): number {
    return Number(this.order('clock', 0));
  }

  /** Opens the windows of all functions. The servers' clock stands still meanwhile, so that nothing changes by itself. */
  private async visit(look: (name: string) => unknown) {
    const { game, time } = this;
    for (const { refId, name } of functions) {
      if (!hasScreen(refId) || !FnMgr.it.isUse(refId)) continue;
      this.order('clock', new Date(time));
      AppFacade.it.sendJumpByFnId(refId);
      await game.pass(500);
      if (game.windows().length > 1) await look(`${refId} ${name}`);
      for (const window of game.windows().slice(1).reverse()) ViewMgr.it.popByName(window);
      await game.pass(100);
    }
    await game.closeAll();
    this.order('clock', new Date(time));
  }

  /** What can be read in each. */
  async read(): Promise<Record<string, string[]>> {
    const texts: Record<string, string[]> = {};
    await this.visit(name => {
      const window = ViewMgr.it.getMediator(this.game.windows()[1]) as BaseMediator;
      texts[name] = textsOf(window.viewComponent as Node);
    });
    return texts;
  }

  /** Takes and pays what calls him, so that the next day brings it again. */
  async spendEvening() {
    const { game } = this;
    await this.visit(async () => {
      for (let count = 0; count < 3; count++) {
        const next = controls().find(control => control.calls || control.isGolden || invites(control));
        if (next) game.press(next);
        await game.pass(200);
      }
    });
    const { rankReward } = TowerProxy.re.getTowerVO();
    if (!rankReward) await game.during(TowerProxy.re.sendTowerRankReward());
  }

  async sleep(nights: number) {
    const midnight = dayStart(this.time);
    for (let night = 1; night <= nights; night++) {
      this.order('clock', new Date(midnight + night * dayLength - 500));
      await this.game.pass(4000);
      for (const [command, argument] of news) this.order(command, argument);
      await this.game.pass(4000);
    }
    await this.game.closeAll();
  }

  async comeAnew() {
    const { game, time } = this;
    AppFacade.it.sendNotification(NotifyName.GameLogout);
    await game.comeBack('anne');
    await game.pass(5000);
    await game.closeAll();
    this.order('clock', new Date(time));
  }
}

test('whoever stays online over nights and events sees the same as who comes anew', async () => {
  clock.firstDate = firstDate;
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  await game.enter('anne');
  const stay = new Stay(game);
  stay.order('level', '60');
  stay.order('addItem', [...purse, EItemRefId.VipExp].map(refId => `1_${refId}_100000`).join('#'));
  for (const command of ['crew', 'openAllFunc', 'guildGather']) stay.order(command);
  stay.order('tower', '9');
  await game.pass(3000);
  await game.closeAll();
  let day = 1;
  for (const nights of stays) {
    await stay.spendEvening();
    await stay.sleep(nights);
    day += nights;
    if (nights === 1) {
      const texts = await stay.read();
      await stay.comeAnew();
      expect.soft(texts, `windows on day ${day}`).toEqual(await stay.read());
    } else {
      stay.order('clock', 13 * hourLength);
      await game.pass(4000);
      const lit = points();
      await stay.comeAnew();
      expect.soft(lit, `red points on day ${day}`).toEqual(points());
    }
  }
  expect(game.errors).toEqual([]);
});
