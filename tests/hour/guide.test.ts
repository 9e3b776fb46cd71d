import { expect, onTestFinished, test } from 'vitest';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { stage } from '#engine/Stage';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GuideProxy } from '#player/guide/GuideProxy';
import { GuideRefMgr } from '#player/guide/GuideRefMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { allTables } from '../../content/tables/all';
import { item } from '../../content/tables/ids';
import { seeds } from '../seeds';
import { type Control, controls } from './eyes';
import { PlayedGame } from './PlayedGame';

const some = (name: string, count: number) => `1_${item(name)}_${count}`;

const leaves = Array.from({ length: 9 }, (_, index) => `talenAttrItem${9 - index}`);

interface Station {
  /** Commands to the back end. */
  orders?: Record<string, string>;
  /** Who must be near, or the island where one must be. */
  person?: number;
  scene?: number;
  /** What leads to the hand when the tracker does not, and brings it back in the window where it points. */
  signs?: readonly string[];
}

/** What brings each group of the tutorial up. */
const stations: readonly Station[] = [
  {},
  { orders: { addItem: some('coconut', 2), mainTask: '100120' }, person: 102 },
  { orders: { mainTask: '100140' }, person: 101 },
  { orders: { mainTask: '100160' } },
  { orders: { level: '5', addItem: some('talent-leaf', 9), mainTask: '100190' }, signs: leaves },
  { orders: { addItem: some('achieve-active', 100), mainTask: '100240' } },
  { orders: { addItem: some('hero/xiaodouzi', 1), mainTask: '100240', task: '2' }, signs: ['可上阵', 'fn#200'] },
  { orders: { mainTask: '100360' }, scene: 3 },
];

const closers = ['btnCancel', 'btnBack', 'btnClose', 'btnReturn', 'boxClose', 'btnQuit'];
/** Beside every dialog. */
const edge = { x: 0, y: 1240, width: 720, height: 40 };

/** Taps whatever is there, while news comes and windows close; and at other times goes on like somebody sensible. */
class Monkey {
  constructor(private readonly game: PlayedGame) {}

  private order(name: string, argument: string) {
    this.game.back.backend.command(name, argument);
  }

  async play(deeds: number) {
    const ideas: [chance: number, () => void][] = [
      [50, () => this.tap({ x: randomInt(0, 719), y: randomInt(0, 1279), width: 0, height: 0 })],
      [20, () => this.tap(randomOf(controls()))],
      [10, () => this.drag()],
      [3, () => this.order('addItem', some('chest-wood', 1))],
      [3, () => this.order('openTipShow', randomOf(['2200', '300']))],
      [6, () => ViewMgr.it.names.slice(1).forEach(name => void ViewMgr.it.popByName(name))],
    ];
    const sum = ideas.reduce((total, [chance]) => total + chance, 0);
    for (let deed = 0; deed < deeds; deed++) {
      let chosen = random() * sum;
      ideas.find(([chance]) => (chosen -= chance) < 0)?.[1]();
      await this.game.pass(randomOf([30, 100, 400, 1500]));
    }
  }

  private tap(place: Pick<Control, 'x' | 'y' | 'width' | 'height'> | undefined) {
    const testers = this.game.find('btnGm');
    const [x, y] = place ? [place.x + place.width / 2, place.y + place.height / 2] : [0, 0];
    const isTheirs = !!testers && Math.hypot(x - testers.x - 22, y - testers.y - 22) < 32;
    if (place && !isTheirs) this.game.press(place);
  }

  private drag() {
    const [x, y] = [randomInt(100, 600), randomInt(300, 1000)];
    stage.input.down(x, y);
    stage.input.move(x + randomInt(-90, 90), y + randomInt(-90, 90));
    stage.input.up(x, y);
  }

  /** Where the hand points; else where a sign leads; else out of windows; else to the tracker. */
  async goOn(ways: readonly string[] = []) {
    if (this.game.windows()[0] === 'LoginMain') return this.game.comeBack('anne');
    const signs = ways.length ? [randomOf(ways)] : [];
    const hand = this.game.find('uiFocus');
    const seen = controls();
    const named = (...names: string[]) =>
      names.map(name => seen.find(each => each.name === name || each.text.includes(name))).find(Boolean);
    const beside = randomOf([{ ...edge, y: 0 }, edge]);
    if (hand) this.tap(hand);
    else if (this.game.windows().length > 1) this.tap(named(...signs, ...closers) ?? beside);
    else this.tap(named('uiMapGuide', '离开', ...signs, 'mainTask') ?? beside);
    await this.game.pass(1500);
  }
}

const isFree = (game: PlayedGame) =>
  !game.find('uiFocus') && game.windows().length === 1 && !GameSetting.isGameStop && !MapFacade.it.mapMoving;

/** Whatever went before, the group may come now. */
async function prepare(game: PlayedGame, { orders = {}, person, scene }: Station) {
  for (const [name, argument] of Object.entries(orders)) game.back.backend.command(name, argument);
  await game.pass(1000);
  const npc = allTables().NpcRef!.find(({ refId }) => refId === person);
  const [sceneId, place] = npc ? [npc.sceneId, `${npc.posX}_${npc.posY}`] : [scene];
  if (!sceneId) return;
  AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(sceneId, place));
  await game.pass(6000);
}

test.each(seeds(1))('whatever is tapped, no step of the tutorial holds the player up (%i)', async seed => {
  const game = await PlayedGame.start();
  seedRandom(seed);
  onTestFinished(() => seedRandom());
  await game.enter('anne');
  const monkey = new Monkey(game);
  for (const [index, station] of stations.entries()) {
    const group = index + 1;
    await prepare(game, station);
    await monkey.play(40);
    for (let turns = 0, last = 0; !GuideProxy.re.isFinish(group) || !isFree(game); turns++) {
      const told = `${game.windows()}: ${game.texts().join(' | ')}`;
      expect(turns, `group ${group} goes on: ${told}`).toBeLessThan(100);
      if (turns > last + 25 && isFree(game)) {
        await prepare(game, station);
        last = turns;
      }
      const isLost = turns % 20 < 10 && !GuideProxy.re.isFinish(group);
      await monkey.goOn(isLost ? station.signs : []);
    }
  }
  expect(GuideRefMgr.it.getOrderGroups()).toHaveLength(stations.length);
  expect(game.errors).toEqual([]);
});
