import { expect, test } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { EInsType } from '#combat/enums';
import { rulesOf } from '#combat/FightRules';
import { heroesIn, monstersIn, ownHeroes } from '#combat/fighters';
import { calcDistance } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import { random, randomInt, randomOf } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { fightRules } from '#frame/start/registry';
import { TimeUtil } from '#frame/util/TimeUtil';
import { TeamProxy } from '#guild/team/TeamProxy';
import { InsArg } from '#instance/ins/InsArg';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { dayLength, hourLength, mondayOf, weekOf } from '../../backend/calendar';
import { crewSize, topLevel } from '../../content/balance/balance';
import { allTables } from '../../content/tables/all';
import { seeds } from '../seeds';
import { controls } from './eyes';
import { Legs } from './Legs';
import { Onlooker } from './Onlooker';
import { PlayedGame } from './PlayedGame';

// A player comes to every kind of fight that features name, and to every island, with a crew that grows meanwhile.

const second = 1000;
/**
 * Seconds for which a fight is watched. Then the clock goes on by so many, after which most are over; the longest of the
 * others, the teams' tower, counts only what is really fought.
 */
const [watched, later, longest] = [40, 1800, 300];

const { FnRef = [], InsRef = [], InsLvRef = [], MonsterRef = [], NpcRef = [], RefreshMonsterRef = [] } = allTables();
const levelOf = (monsterId: number) => MonsterRef.find(({ refId }) => refId === monsterId)?.level ?? 0;

/** What a tester commands, or the player asks for. */
type Order = readonly [command: string, argument?: unknown] | (() => Promise<unknown>);
const nextWeek = () => mondayOf(weekOf(TimeUtil.serverTime) + 1) + second;
/** For testers they are open at other times than the client has heard of. */
const camps = (): readonly Order[] => [
  ['clock', new Date(nextWeek())],
  ['camps', 'open'],
  () => VarazizazuProxy.re.askInfo(),
  () => VuzOzozuzProxy.re.askInfo(),
];

/** What testers do so that there is somebody to fight: by the function whose fight it is. */
const occasions: Readonly<Record<number, (floor: number) => Iterable<Order>>> = {
  [EFnId.Tower]: floor => [['tower', `${floor - 1}`]],
  [EFnId.GuildBoss]: () => [['guildBoss'], ['guildBoss', 'start']],
  [EFnId.GuildChallenge]: () => [['siege', 'open']],
  *[EFnId.TeamArena]() {
    yield ['clock', new Date(nextWeek())];
    yield () => TeamProxy.re.sendTeamArenaReport();
    yield ['teamRegister'];
    yield ['teamRound'];
    yield () => TeamProxy.re.sendTeamArenaInfo();
    // The strongest may have nobody to meet before the next round.
    while (TeamProxy.re.teamArena?.bye) {
      for (let moment = 0; moment < 3; moment++) yield ['teamRound'];
      yield () => TeamProxy.re.sendTeamArenaInfo();
    }
    yield ['teamRound'];
  },
  [EFnId.Arena1]: () => [['clock', new Date(nextWeek())]],
  [EFnId.Arena2]: () => [
    ['clock', new Date(nextWeek())],
    ['arena', '99999'],
    ['clock', 5 * dayLength + 20.5 * hourLength - 10 * second], // on Saturday evening
  ],
  [EFnId.Varazizazu]: camps,
  [EFnId.VuzOzozuz]: camps,
};

/** What leads into a fight where nothing is golden, and out of it. */
const [entrances, exits] = [
  ['btnMatch', 'btnJoin', 'btnEnter', 'btnConfirm'],
  ['btnLeave', 'btnWaive'],
];
const blank = { x: 0, y: 1545, width: 720, height: 8 };

/** From the middle of a place to fight in; pixels. */
const farOut = 500;

interface Fight {
  name: string;
  /** From which on one comes there. */
  level: number;
  enter(level: number): Promise<void>;
}

class Career {
  readonly onlooker = new Onlooker();
  private readonly legs: Legs;

  constructor(private readonly game: PlayedGame) {
    this.legs = new Legs(game);
  }

  async play() {
    await this.order([
      ['addItem', '1_101_9999#1_111_9999'],
      ['guildGather'],
      ['guildRole', '1'],
      ['teamJoin'],
      ['teamLead'],
    ]);
    const fights = [...this.kinds(), ...this.islands()].map(fight => ({
      ...fight,
      level: Math.min(topLevel, fight.level + randomInt(0, 30)),
    }));
    for (const { name, level, enter } of fights.sort((one, other) => one.level - other.level)) {
      await this.order([
        ['level', `${level}`],
        ['openAllFunc'],
        ['crew', `${crewSize(level)}`],
        ['generalMax', `${level}`],
      ]);
      this.onlooker.begin(name);
      await enter(level);
    }
  }

  private async order(orders: Iterable<Order>) {
    for (const order of orders)
      await (typeof order === 'function' ? this.game.during(order()) : this.game.command(...order));
    await this.game.closeAll();
  }

  /** By each of their doors. */
  private kinds(): Fight[] {
    const kinds = Object.values(EInsType).filter(kind => typeof kind === 'number' && !!fightRules(kind)) as EInsType[];
    return kinds.flatMap(kind => {
      const rows = InsRef.filter(({ type }) => type === kind);
      return [...new Set(rows.map(({ fnId }) => fnId))].map(fnId => {
        const row = rows.find(each => each.fnId === fnId)!;
        const condition = FnRef.find(({ refId }) => refId === fnId)?.finishCondition;
        return {
          name: `${EInsType[kind]} ${row.name}`,
          level: Number(condition?.match(/^1_(\d+)/)?.[1] ?? 1),
          enter: level => (rulesOf(kind).isOnIslands ? this.meetGuard(row.time) : this.fight(row, level)),
        };
      });
    });
  }

  private islands(): Fight[] {
    return [...new Set(RefreshMonsterRef.map(({ sceneId }) => sceneId))].map(sceneId => {
      const herds = RefreshMonsterRef.filter(each => each.sceneId === sceneId);
      const enter = async () => {
        await this.sail(randomOf(herds));
        for (const end = clock.now + watched * second; clock.now < end; ) await this.legs.hunt();
      };
      return { name: `island ${sceneId}`, level: Math.min(...herds.map(({ monsterId }) => levelOf(monsterId))), enter };
    });
  }

  private async sail({ sceneId, posX, posY }: { sceneId: number; posX: number; posY: number }) {
    const place = SceneTransferArg.argSceneId(sceneId, `${posX}_${posY}`);
    AppFacade.it.sendNotification(NotifyName.MapTransfer, place);
    await this.game.pass(6 * second);
    // In the middle of a herd or beside somebody may lie a stone, on which no crew lands.
    for (const hero of ownHeroes()) {
      const ground = MapGroupData.it.freePlaceAt(hero);
      if (ground) hero.setPos(ground.x, ground.y);
    }
    return place.toPoint;
  }

  private async meetGuard(time: number) {
    const { game } = this;
    const isIn = () => !!SceneMgr.it.curSceneObj?.context.isFb;
    const guarded = randomOf(NpcRef.filter(({ bossId }) => bossId));
    const { x, y } = await this.sail(guarded);
    AppFacade.it.eventAll(NotifyName.MapNpcBossDialog, [guarded, x, y]);
    await this.tapOn(isIn);
    await this.watch(time, () => !isIn());
    await game.closeAll();
  }

  /** By its number where the foes are laid out beforehand, else through its door. */
  private async fight({ refId, fnId, time }: (typeof InsRef)[number], level: number) {
    const { game, onlooker } = this;
    const isIn = () => game.windows().includes('InsMainView');
    const rows = InsLvRef.filter(({ insId }) => insId === refId);
    const row = rows.findLast(each => levelOf(Number.parseInt(each.refreshConfig, 10)) <= level) ?? rows[0];
    const [player] = game.back.backend.world.everybody();
    player.part('instances', { won: {} as Record<number, number> }).won[refId] = row.lv - 1;
    await this.order(occasions[fnId]?.(row.lv) ?? []);
    if (row.refreshConfig) AppFacade.it.sendNotification(NotifyName.MapInsOpen, InsArg.argInsIdLv(refId, row.lv)!);
    else AppFacade.it.sendJumpByFnId(fnId);
    await this.tapOn(isIn);
    await this.watch(time, () => !isIn() || !!SceneMgr.it.curSceneObj?.context.endTime || this.legs.isPeaceful);
    for (let taps = 0; taps < 30 && isIn(); taps++) {
      const isFree = ['InsMainView', 'InsLeaveDialog'].includes(game.windows().at(-1)!);
      game.press((isFree && controls().find(({ name }) => exits.includes(name))) || blank);
      await game.pass(second);
    }
    if (isIn()) onlooker.note('there is no way out', game.texts());
  }

  /** Whatever is golden leads on. */
  private async tapOn(isIn: () => boolean) {
    const { game, onlooker } = this;
    await game.pass(second);
    for (let taps = 0; taps < 60 && !isIn(); taps++) {
      const seen = controls().filter(({ text }) => !text.startsWith('取消'));
      const way = seen.find(({ isGolden }) => isGolden) ?? seen.find(({ name }) => entrances.includes(name));
      if (way) game.press(way);
      await game.pass(second);
    }
    if (!isIn()) onlooker.note('there is no way in', `${game.windows()} ${game.texts()}`);
  }

  private async watch(time: number, isOver: () => boolean) {
    const wait = async (seconds: number) => {
      for (const end = clock.now + seconds * second; clock.now < end && !isOver(); ) await this.lead();
    };
    await this.stroll();
    await wait(watched);
    if (isOver()) return;
    await this.game.command('clock', Math.max(time, later) * second);
    await wait(longest);
    if (!isOver()) this.onlooker.note('it has no end', this.game.texts());
  }

  /** To some shore: a crew has its fights there, too, where walls leave it little room. */
  private async stroll() {
    const { x, y } = MapFacade.it.actorPoint;
    const angle = random() * 2 * Math.PI;
    const shore = { x: x + Math.cos(angle) * farOut, y: y + Math.sin(angle) * farOut };
    for (let taps = 0; taps < 4; taps++) await this.legs.goTo(shore);
  }

  /** To somebody whom the crew can fight, when it has nobody. */
  private async lead() {
    const scene = SceneMgr.it.curSceneObj;
    const crew = ownHeroes().filter(each => each.scene === scene && !each.isDead());
    const isBusy = !scene || !crew.length || crew.some(({ spriteAiComponent: ai }) => ai.target);
    const foes = isBusy ? [] : [...monstersIn(scene), ...heroesIn(scene)].filter(each => isFoe(crew[0], each));
    const far = (foe: Sprite) => calcDistance(MapFacade.it.actorPoint, foe);
    const [foe] = foes.sort((one, other) => far(one) - far(other));
    if (foe) await this.legs.goTo(foe);
    else await this.game.pass(second);
  }
}

const isFoe = (hero: Sprite, other: Sprite) => other.camp !== hero.camp && !other.isDead() && !other.isHideAndStop();

// One long game, the same each time: nobody's first run of the tests shall hang on luck. `SEED` plays others.
test.each(seeds(1, 2))(
  `everybody fights, in fights of all kinds: SEED=%i DATE=${process.env.DATE}`,
  async seed => {
    const game = await PlayedGame.start(seed, { width: 390, height: 844 });
    GameSetting.enableGuide = false;
    await game.enter('anne');
    const career = new Career(game);
    await career.play();
    expect([...career.onlooker.faults]).toEqual([]);
    expect(game.errors).toEqual([]);
  },
  600_000,
);
