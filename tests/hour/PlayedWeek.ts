import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { RPNode } from '#player/redpoint/RPNode';
import { dayLength, hourLength, wallOf } from '../../backend/calendar';
import type { Entry } from './Diary';
import { controls } from './eyes';
import { closers } from './Pages';
import type { PlayedGame } from './PlayedGame';
import { Sailor } from './Sailor';

/** What he would tell of one visit. */
export interface Visit {
  day: number;
  time: string;
  level: number;
  power: number;
  /** What opened by itself after the login, before he touched anything. */
  greetings: readonly string[];
  news: readonly Entry[];
  /** His task, and what still calls him when he leaves. */
  task: string;
  marks: readonly string[];
  faults: string[];
}

/** How long nothing opens by itself before he begins, and the longest greeting; seconds. */
const [calm, longestGreeting] = [8, 60];

/** On a morning that brings a new level: that, the harvest, the day's gift, a festival, and an offer or a battle. */
const mostGreetings = 5;
/** Nobody taps what has only just come; ms. */
const glance = 500;
/** So often he goes round everything that calls, and after so many minutes he comes back. */
const [rounds, pause] = [15, 5];
/** Their doors are in the harbour, and seldom on the screen. */
const houses = [EFnId.Recruit, EFnId.Talent, EFnId.Ins, EFnId.Tower, EFnId.Arena, EFnId.Suit, EFnId.Pet, EFnId.Mount];
const stays = ' stays when it should close';

/** A Tuesday. */
const firstDay = Date.parse('2026-06-02T00:00+08:00');

/** Most taps that close a window land beside it. */
const blank = { x: 0, y: 1270, width: 720, height: 8 };

const timeOf = (time: number) => wallOf(time).toISOString().slice(11, 16);

/** The red points that are lit, without those that only lead to them. */
export function litPaths(): string[] {
  const paths = [...(RPMgr as unknown as { tree: Map<string, RPNode> }).tree]
    .filter(([, node]) => node.isShown)
    .map(([path]) => path);
  return paths.filter(path => !paths.some(other => other !== path && other.startsWith(path)));
}

/** What players call the function whose red point it is. */
function functionOf(path: string): string {
  const fnIds = [...path.matchAll(/RP_(\d+)/g)].map(([, fnId]) => Number(fnId)).reverse();
  return fnIds.map(fnId => FnRefMgr.it.getFn(fnId)?.getName()).find(name => name) ?? EFnId[fnIds[0]] ?? path;
}

/** Somebody who comes twice a day, from a Tuesday on. In between he is logged out, and the clock jumps. */
export class PlayedWeek {
  readonly visits: Visit[] = [];
  readonly sailor: Sailor;

  constructor(
    private readonly game: PlayedGame,
    private isNew = true,
  ) {
    this.sailor = new Sailor(game);
  }

  /** Days begin with 1. */
  async visit(day: number, hour: number, minutes: number): Promise<Visit> {
    const { game, sailor } = this;
    const { diary } = sailor;
    const begin = game.minute;
    await this.enter(day, hour);
    const known = diary.entries.length;
    const time = timeOf(TimeUtil.serverTime);
    const greetings = await this.greet();
    await sailor.play(begin + minutes);
    await this.home();
    const marks = [...new Set(litPaths().map(functionOf))];
    const { level, power, goal } = diary;
    const errors = game.errors.splice(0).map(error => String((error as Error).stack ?? error));
    const isLoud = greetings.length > mostGreetings && `${greetings.length} things open by themselves`;
    const faults = [...errors, ...greetings.filter(name => name.endsWith(stays)), ...(isLoud ? [isLoud] : [])];
    const news = diary.entries.slice(known);
    const visit = { day, time, level, power, greetings, news, task: goal, marks, faults };
    this.visits.push(visit);
    await this.leave();
    return visit;
  }

  /** Red points that are there for nothing: he has all the time he wants, and neither a tap nor the next login clears them. */
  async stubborn(day: number, hour: number): Promise<string[]> {
    const { game, sailor } = this;
    await this.enter(day, hour);
    await this.greet();
    const begin = game.minute;
    let left = litPaths();
    for (let round = 0; round < rounds && left.length; round++) {
      await sailor.tidy(left.flatMap(path => houses.filter(fnId => path.startsWith(`RP_${fnId}.`))));
      await this.home();
      left = litPaths();
    }
    await this.leave();
    await this.enter(day, hour + (game.minute - begin + pause) / 60);
    await this.greet();
    const stay = litPaths().filter(path => left.includes(path));
    await this.leave();
    return stay;
  }

  private async enter(day: number, hour: number) {
    const { game } = this;
    game.back.backend.command('clock', new Date(firstDay + (day - 1) * dayLength + hour * hourLength));
    await game.enter('anne', this.isNew);
    this.isNew = false;
  }

  private async leave() {
    AppFacade.it.sendNotification(NotifyName.GameLogout);
    await this.game.pass(2000);
  }

  /** Closes what opens by itself, each by one tap, until he is left in peace. */
  private async greet(): Promise<string[]> {
    const { game } = this;
    const seen: string[] = [];
    for (let quiet = 0, all = 0; quiet < calm && all < longestGreeting; quiet++, all++) {
      await game.pass(1000);
      const top = game.windows().at(-1)!;
      if (game.windows().length === 1) continue;
      quiet = 0;
      seen.push(top);
      this.sailor.diary.look();
      await game.pass(glance);
      game.press(controls().find(({ name }) => closers.includes(name)) ?? blank);
      await game.pass(1000);
      if (game.windows().at(-1) === top) seen.push(top + stays);
    }
    return seen;
  }

  /** Out of whatever he is in. */
  private async home() {
    const { game } = this;
    for (let tries = 0; game.windows().length > 1 && tries < 60; tries++) {
      game.press(controls().find(({ name }) => closers.includes(name)) ?? blank);
      await game.pass(1000);
    }
  }
}
