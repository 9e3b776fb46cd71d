import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { type CampMode as Mode, type CampModeName as ModeName, campModes as modes } from '#pvp/camps/campModes';
import { campBattle } from '../../../content/balance/sharedBosses';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { battleOf, isGone, leaveFight } from '../../combat/fights';
import type { Crew } from '../../combat/shared/Crew';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { teamOf } from '../../hero/crew';
import { listed } from '../../items/ledger';
import { isServerOpen, serverIds } from '../../login/servers';
import type { Player } from '../../Player';
import { openFunctions } from '../../player/functions';
import { progress } from '../../progress';
import { wordsOf } from '../../social/chat';
import { sendLetter } from '../../social/letters';
import type { World } from '../../World';
import { CampBattle } from './CampBattle';
import { gather } from './gather';
import { eveningOf, isOpen, openExtra } from './hours';

/** Both battles of camps: who looks for one, who comes, and what it has brought. */
export const campsFeature = new Feature('camps');

type Report = net.CmdVarazizazuReport & { mode: ModeName };

const newBook = () => ({ fightList: [] as number[], joinCount: 0, winCount: 0, enteredOn: 0, enterCount: 0 });
const data = campsFeature.data({ varazizazu: newBook(), vuzOzozuz: newBook(), reports: [] as Report[] });

/** Enough have been found; they say whether they come. */
interface Call {
  id: number;
  mode: Mode;
  players: Map<Player, boolean>;
  /** Until then the other captains make up their minds. */
  readyAt: number;
}

const memory = campsFeature.memory(() => ({
  searches: new Map<Player, Mode>(),
  calls: new Set<Call>(),
  battles: new Set<CampBattle>(),
  /** Of the players who have left one for good. */
  deserters: new WeakMap<CampBattle, Set<number>>(),
  lastCall: 0,
  /** A tester wants to see a captain who does not come. */
  willDecline: false,
}));

const second = 1000;
/** The first captains are always found; then one waits for players. */
const shortestSearch = 8 * second;
const confirmTime = 15 * second;
/** The client accepts when the time is up, and its word takes a while. */
const grace = 3 * second;
/** One call in so many is declined by a captain. */
const decliners = 25;
const mostReports = 20;

const nameOf = ({ name }: Mode): ModeName => (name === 'Varazizazu' ? 'varazizazu' : 'vuzOzozuz');
const bookOf = (player: Player, mode: Mode) => data(player)[nameOf(mode)];
const groupOf = ({ functionId }: Mode) => 100 * functionId + 1;
const enteredToday = (context: Context, mode: Mode): number => {
  const { enteredOn, enterCount } = bookOf(context.player, mode);
  return enteredOn === dayOf(context.now()) ? enterCount : 0;
};

/** The battle that goes on without him, or with him; none that he has left for good. */
function battleFor(world: World, player: Player, mode?: Mode): CampBattle | undefined {
  const { battles, deserters } = memory(world);
  return [...battles].find(
    battle =>
      (!mode || battle.mode === mode) &&
      battle.members.some(member => member.player === player) &&
      !deserters.get(battle)?.has(player.id),
  );
}

const isInside = (battle: CampBattle, player: Player) => !!battle.fight.crews.get(player.id)?.isInside;

// ---- when it is open

/** Whoever is here hears when it opens and closes. */
function watch(context: Context, mode: Mode) {
  const { from, to } = eveningOf(context.world, mode);
  const now = context.now();
  const next = now < from ? from : to;
  if (next <= now) return;
  context.later(next - now, later => {
    if (!later.player.isOnline) return;
    announce(later, mode);
    watch(later, mode);
  });
}

const announce = (context: Context, mode: Mode) =>
  context.push(mode.codes.Bc, { status: Number(isOpen(context.world, mode)), matchGroupId: groupOf(mode) });

const watched = campsFeature.memory(() => ({ isWatched: false }));

campsFeature.on('entered', (player, context) => {
  // He has come back by a new page: the battle that he was in can only be joined anew.
  const battle = battleFor(context.world, player);
  if (battle && isInside(battle, player) && battleOf(player)) leaveFight(context);
  endSearch(context);
  const own = watched(player);
  if (own.isWatched) return;
  own.isWatched = true;
  for (const mode of Object.values(modes)) watch(context, mode);
});

campsFeature.on('left', player => {
  watched(player).isWatched = false;
});

// ---- looking for others

function endSearch(context: Context) {
  const { searches } = memory(context.world);
  searches.delete(context.player);
  for (const call of memory(context.world).calls) if (call.players.has(context.player)) fail(context, call);
}

/** Nobody sails. */
function fail(context: Context, call: Call) {
  if (!memory(context.world).calls.delete(call)) return;
  for (const player of call.players.keys()) turnDown(context.for(player), call.mode);
}

const turnDown = (context: Context, mode: Mode) => context.push(CmdCode.MatchCancelBc, { matchGroupId: groupOf(mode) });

/** Whoever looks for the same battle is called with him. */
function call(context: Context, mode: Mode) {
  const { world, player } = context;
  const own = memory(world);
  if (own.searches.get(player) !== mode) return;
  const players = [...own.searches]
    .filter(([each, wanted]) => wanted === mode && each.isOnline)
    .slice(0, 2 * campBattle.players)
    .map(([each]) => each);
  for (const each of [player, ...players]) own.searches.delete(each);
  if (!isOpen(world, mode)) return turnDown(context, mode);
  if (!players.includes(player)) turnDown(context, mode); // his line is away: he hears of it when it is back
  if (!players.length) return;
  const startTime = context.now();
  const isKnown = bookOf(player, mode).joinCount > 0; // nobody is turned down at his first try
  const isDeclined = own.willDecline || (isKnown && world.random() * decliners < 1);
  own.willDecline = false;
  const mood = second * (2 + 3 * world.random());
  const made: Call = {
    id: ++own.lastCall,
    mode,
    players: new Map(players.map(each => [each, false])),
    readyAt: startTime + mood,
  };
  own.calls.add(made);
  const { matchType: type, functionId } = mode;
  const news = { confirmId: made.id, type, functionId, startTime, confirmTimeout: confirmTime };
  for (const each of players) context.for(each).push(CmdCode.MatchConfirmBc, news);
  if (isDeclined) context.later(mood, later => fail(later, made));
  context.later(confirmTime + grace, later => fail(later, made));
}

campsFeature.handle(CmdCode.MatchCancel, (player, _request, context) => {
  const { searches } = memory(context.world);
  searches.delete(player);
  endSearch(context);
});

campsFeature.handle(CmdCode.MatchConfirm, (player, { confirmId, confirm }, context) => {
  const found = [...memory(context.world).calls].find(({ id, players }) => id === confirmId && players.has(player));
  if (!found) return; // somebody else was faster
  if (!confirm) return fail(context, found);
  found.players.set(player, true);
  if ([...found.players.values()].every(Boolean))
    context.later(Math.max(0, found.readyAt - context.now()) + second / 2, later => begin(later, found));
});

// ---- the battle

function begin(context: Context, { mode, players, ...found }: Call) {
  const { world } = context;
  const own = memory(world);
  const entry = [...own.calls].find(({ id }) => id === found.id);
  if (!entry) return;
  own.calls.delete(entry);
  const here = [...players.keys()].filter(player => player.isOnline);
  for (const player of players.keys()) if (!here.includes(player)) turnDown(context.for(player), mode);
  if (!here.length) return;
  const camps = world.tables[`${mode.name}CampRef`]!.map(({ campId }) => campId);
  const members = gather(context, here, player => bookOf(player, mode).fightList).map(({ side, ...member }) => ({
    ...member,
    camp: camps[side],
  }));
  const battle = new CampBattle(context, mode, members, settle);
  own.battles.add(battle);
  for (const player of here) {
    const each = context.for(player);
    const book = bookOf(player, mode);
    Object.assign(book, { enterCount: enteredToday(each, mode) + 1, enteredOn: dayOf(context.now()) });
    book.joinCount++;
    battle.fight.join(each);
  }
  for (const player of here) context.for(player).push(mode.codes.EnterBc, enter(battle, player));
  const isFirst = bookOf(context.player, mode).joinCount === 1;
  context.later(campBattle.insStart * second, later => battle.chat.propose(later, isFirst));
}

const enter = (battle: CampBattle, player: Player) => ({
  data: battle.fight.describe(),
  type: battle.mode.recordType,
  settlementData: battle.record(battle.fight.crews.get(player.id)!.camp),
});

/** Once for each player who has taken part. Whoever is not there finds his part in a letter; who has run away has none. */
function settle(context: Context, battle: CampBattle, crew: Crew) {
  const { player, world } = context;
  const { mode } = battle;
  const own = memory(world);
  const hasRun = own.deserters.get(battle)?.has(player.id);
  own.battles.delete(battle);
  const { status, rewards, rank, rankReward } = battle.prizeOf(context, crew);
  const { campScore, playerInfos, leader: winCampId } = battle;
  const report = { campId: crew.camp, status, winCampId, settlementTime: context.now(), campScore, playerInfos };
  const book = data(player);
  book.reports = [{ ...report, mode: nameOf(mode) }, ...book.reports].slice(0, 2 * mostReports);
  if (hasRun) return;
  if (status === 1) bookOf(player, mode).winCount++;
  progress(context, ConditionType.CampBattle, mode.fnId);
  const isHere = crew.isInside && !isGone(player, world);
  if (!isHere) {
    const attachment = [rewards, rankReward].filter(Boolean).join('#');
    sendLetter(context, { refId: 47, text: [world.row('FnRef', mode.fnId)?.name ?? '', rank], attachment });
  }
  if (!crew.isInside) return;
  leaveFight(context);
  const [won, ranked] = [rewards, rankReward].map(goods => (isHere ? context.earn(goods) : listed(goods)));
  context.push(mode.codes.SettlementBc, { status, rank, rewards: won, rankReward: ranked });
}

// ---- what clients of each battle ask

for (const mode of Object.values(modes)) {
  const { codes } = mode;

  campsFeature.handle(codes.Info, (player, _request, context) => {
    const { world } = context;
    const { from: startTime, to: endTime } = eveningOf(world, mode);
    const { joinCount, winCount, fightList } = bookOf(player, mode);
    const battle = battleFor(world, player, mode);
    return {
      status: Number(isOpen(world, mode)),
      matchGroupId: groupOf(mode),
      serverList: serverIds.filter(isServerOpen),
      fightList,
      reconnect: !!battle && !isInside(battle, player),
      ...{ joinCount, winCount, enterCount: enteredToday(context, mode), startTime, endTime },
    };
  });

  campsFeature.handle(codes.Match, (player, _request, context) => {
    const { world } = context;
    const { searches, calls, battles } = memory(world);
    if (!openFunctions(player).includes(mode.fnId)) return context.fail(ErrorCode.NotAllowed);
    if (!isOpen(world, mode)) return context.refuse('活动未开启');
    if (enteredToday(context, mode) >= campBattle.dailyCount) return context.refuse('今日次数已用完');
    const isFighting = [...battles].some(({ members }) => members.some(member => member.player === player));
    if (isFighting) return context.refuse('上一场战斗还没有结束');
    const isCalled = [...calls].some(({ players }) => players.has(player));
    if (isCalled || (searches.get(player) ?? mode) !== mode) return context.refuse('已经在匹配另一场战斗');
    const startTime = context.now();
    if (!searches.has(player)) {
      searches.set(player, mode);
      const wait = shortestSearch + world.random() * (campBattle.patience * second - shortestSearch);
      context.later(wait, later => call(later, mode));
    }
    return { matchGroupId: groupOf(mode), startTime, functionId: mode.functionId };
  });

  campsFeature.handle(codes.SetFight, (player, { fightList = [] }, context) => {
    if (memory(context.world).searches.has(player)) return context.refuse('匹配状态下不能调整阵容');
    const book = bookOf(player, mode);
    book.fightList = teamOf(context, fightList);
    return { fightList: book.fightList };
  });

  /** He gives up: there is no way back into this one. */
  const desert = (context: Context) => {
    const { player, world } = context;
    const battle = battleFor(world, player, mode);
    if (!battle) return;
    if (isInside(battle, player)) leaveFight(context);
    const { deserters } = memory(world);
    deserters.set(battle, new Set([...(deserters.get(battle) ?? []), player.id]));
  };

  campsFeature.handle(codes.Leave, (_player, _request, context) => {
    desert(context);
    return {};
  });

  campsFeature.handle(codes.Reconnect, (player, { reconnect }, context) => {
    const nothing = { type: mode.recordType, settlementData: new Uint8Array() };
    const battle = battleFor(context.world, player, mode);
    if (!reconnect) desert(context);
    if (!reconnect || !battle || battle.fight.isOver) return nothing;
    battle.fight.join(context);
    return enter(battle, player);
  });

  campsFeature.handle(codes.History, player => ({
    report: data(player)
      .reports.filter(report => report.mode === nameOf(mode))
      .map(({ mode: _mode, ...report }) => report),
  }));

  campsFeature.handle(codes.ChatInfo, (player, { type }, context) => ({
    chats: battleFor(context.world, player, mode)?.chat.linesFor(player, type) ?? [],
  }));

  campsFeature.handle(codes.SendChat, (player, { chat, type }, context) => {
    const text = wordsOf(context, chat.i18nMsg?.content ?? '');
    const battle = battleFor(context.world, player, mode);
    if (!battle || !isInside(battle, player)) return context.fail(ErrorCode.NotAllowed);
    battle.chat.speak(context, type, text);
    return {};
  });
}

// ---- for testers

/** `open`: all battles, for half an hour. `found`: enough others, at once. `decline`: the next call fails. `end`: it is over. */
campsFeature.command('camps', (player, argument, context) => {
  const { world } = context;
  const own = memory(world);
  const wanted = own.searches.get(player);
  if (argument === 'decline') own.willDecline = true;
  else if (argument === 'found') wanted && call(context, wanted);
  else if (argument === 'end') battleFor(world, player)?.fight.end(context, true);
  else {
    openExtra(world, 1800 * second);
    for (const each of world.online()) for (const mode of Object.values(modes)) announce(context.for(each), mode);
  }
});
