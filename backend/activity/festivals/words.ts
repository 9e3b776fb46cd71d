import type { CollectWordConfigRef, CollectWordRewardRef } from '#activity/collectWord/collectWordRefs';
import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { exchanges, festivals, receiveChipNum, wordChance } from '../../../content/balance/festivals';
import { type Fn, planOf } from '../../../content/balance/week';
import { bannerOf, letterItem, moreOften, ownWord, type Word, wordOf } from '../../../content/balance/words';
import { item } from '../../../content/tables/ids';
import { reward } from '../../../content/tables/values';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { captainsOf } from '../../captains/captains';
import { addressed, pick, soon } from '../../captains/company';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { readGoods } from '../../items/rewardKey';
import { profile } from '../../player/player';
import { write, writeTo, writtenBy } from '../../social/chat';
import { friendsOf, isBlocked, isFriend } from '../../social/friends';
import { alsoDrops } from '../../world/spoils';
import { activityOf, allRunning, planActivity, roundOf, tablesOf } from '../activities';
import { drawn } from '../drawn';
import { earnPoints } from '../passes';
import { partOf } from './festivalTables';

/** Letters that monsters drop: whole words are swapped for goods, and friends help out. */
export const wordsFeature = new Feature('words');

const { CollectWord } = net.CmdEnumActivityType;

// ---- what there is

function rowsOf({ letters, keepsake }: Word): CollectWordRewardRef[] {
  const items = letters.map(letterItem);
  const rows = exchanges.flatMap(({ set, same = 0, reward: gift, count }) => {
    const goods = reward(gift[0] === 'keepsake' ? keepsake : gift);
    if (set) return [{ cost: reward(...items.map(each => [each, set] as const)), reward: goods, count }];
    const each = Math.ceil(count / items.length);
    return items.map(letter => ({ cost: reward([letter, same]), reward: goods, count: each }));
  });
  return rows.map((row, index) => ({ refId: index + 1, ...row }));
}

const words = new Map<number, Word>();

function plan(fn: Fn, word: Word, days: ReturnType<typeof planOf>) {
  words.set(EFnId[fn], word);
  const config: CollectWordConfigRef = {
    fnId: EFnId[fn],
    banner: `single/offers/${bannerOf(word)}.jpg`,
    receiveChipNum,
    exchangeItem: word.letters.map(letter => item(letterItem(letter))).join('#'),
  };
  planActivity({
    id: fn,
    type: CollectWord,
    ...days,
    tables: { collectWordConfigRef: [config], collectWordRewardRef: rowsOf(word) },
  });
}

plan('CollectWord', ownWord, planOf('CollectWord'));
for (const festival of festivals)
  plan(partOf(festival, 'Collect'), wordOf(festival), { ...planOf(festival.fn), name: `${festival.name}集字` });

// ---- what each player has done

const newRound = () => ({
  exchanges: {} as Record<number, number>,
  day: 0,
  /** Today. */
  received: 0,
  sent: 0,
  /** Captains who have helped out today. */
  helpers: [] as number[],
});
const data = wordsFeature.data({
  rounds: {} as Record<string, ReturnType<typeof newRound>>,
  /** When friends have asked for one last, and how often on that day. */
  askedOn: 0,
  asked: 0,
});

function enter(context: Context, activityId: string) {
  const { info, rowsOf } = activityOf(context, activityId, CollectWord);
  const round = roundOf(data(context.player).rounds, info, newRound);
  const today = dayOf(context.now());
  if (round.day !== today) Object.assign(round, { day: today, received: 0, sent: 0, helpers: [] });
  const [config = context.fail(ErrorCode.ActivityOver)] = rowsOf('collectWordConfigRef');
  const letters = config.exchangeItem.split('#').map(Number);
  return { config, letters, rows: rowsOf('collectWordRewardRef'), round };
}

wordsFeature.handle(CmdCode.CollectWordInfo, (_, { activityId }, context) => {
  const { received, sent, exchanges } = enter(context, activityId).round;
  return {
    activityId,
    dailyReceiveTimes: received,
    dailySendTimes: sent,
    exchanges: Object.entries(exchanges).map(([refId, count]) => ({ refId: Number(refId), count })),
  };
});

wordsFeature.handle(CmdCode.CollectWordExchange, (_, { activityId, refId, count }, context) => {
  const { config, rows, round } = enter(context, activityId);
  const row = rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (!(Number.isInteger(count) && count > 0)) return context.fail(ErrorCode.BadRequest);
  const done = (round.exchanges[refId] ?? 0) + count;
  if (done > row.count) return context.fail(ErrorCode.SoldOut);
  const times = (goods: string) => readGoods(goods).map(each => ({ ...each, count: each.count * count }));
  context.pay(times(row.cost));
  round.exchanges[refId] = done;
  const festival = festivals.find(each => EFnId[partOf(each, 'Collect')] === config.fnId);
  if (festival) earnPoints(context, festival, 'exchange', count);
  return { exchange: { refId, count: done }, reward: context.give(times(row.reward)) };
});

// ---- from hand to hand

/** Rows of `GameServerMsgRef`. The client shows both with the letter that they name. */
const given = 40;
const gift = (activityId: string, letter: number) => ({
  refId: given,
  content: '',
  params: [`${letter}#${activityId}`],
});
const question = (activityId: string, letter: number, whom: string) => ({
  refId: 41,
  content: '',
  params: [whom, `${letter}#${activityId}`],
});

wordsFeature.handle(CmdCode.CollectWordSendChip, (_, { activityId, targetId, itemId }, context) => {
  const { letters, round } = enter(context, activityId);
  if (!letters.includes(itemId)) return context.fail(ErrorCode.NotFound);
  const other = context.world.player(targetId);
  if (other && isBlocked(other, context.player.id)) return context.refuse('对方现在不收字，先自己留着吧');
  context.pay([{ refId: itemId, count: 1 }]);
  round.sent++;
  const isCaptain = writeTo(context, targetId, gift(activityId, itemId));
  if (isCaptain) reply(context, targetId, thanks);
  return { dailySendTimes: round.sent };
});

wordsFeature.handle(CmdCode.CollectWordAsk, (_, { activityId, targetId, itemId }, context) => {
  const { letters, round } = enter(context, activityId);
  if (!letters.includes(itemId)) return context.fail(ErrorCode.NotFound);
  const whom = captainsOf(context.world).byId(targetId);
  const other = context.world.player(targetId);
  const name = whom?.nickname ?? (other && profile(other).nickname) ?? context.fail(ErrorCode.NotFound);
  writeTo(context, targetId, question(activityId, itemId, name));
  if (!whom) return;
  if (!isFriend(context.player, targetId)) reply(context, targetId, toStrangers);
  else if (round.helpers.includes(targetId)) reply(context, targetId, noMore);
  else {
    round.helpers.push(targetId);
    context.later(soon(context, 8, 40), later => write(later, targetId, gift(activityId, itemId)));
  }
});

wordsFeature.handle(CmdCode.CollectWordReceiveChip, (player, { activityId, uuid, targetId }, context) => {
  const { letters, config, round } = enter(context, activityId);
  const { i18nMsg } = writtenBy(player, targetId, uuid) ?? context.fail(ErrorCode.NotFound);
  const [name] = i18nMsg.params;
  if (i18nMsg.refId !== given) return context.fail(ErrorCode.NotFound);
  if (!name.includes('#')) return context.fail(ErrorCode.AlreadyTaken);
  const letter = letters.find(each => name === `${each}#${activityId}`) ?? context.fail(ErrorCode.NotFound);
  if (round.received >= config.receiveChipNum) return context.refuse('今天收不下更多字了，明天再来领吧');
  i18nMsg.params = [String(letter)]; // the message stays, and tells where the letter belongs no more
  round.received++;
  return { dailyReceiveTimes: round.received, reward: context.give([{ refId: letter, count: 1 }]) };
});

// ---- what monsters drop

interface Hunt {
  activityId: string;
  letters: readonly number[];
  word?: Word;
}

/** Looked up seldom: monsters fall by the second. */
const memory = wordsFeature.memory(() => ({ until: 0, hunts: [] as readonly Hunt[], visit: 0 }));
const pause = 20_000;

function huntsOf(context: Context): readonly Hunt[] {
  const kept = memory(context.player);
  const now = context.now();
  if (now < kept.until && now > kept.until - 2 * pause) return kept.hunts;
  kept.until = now + pause;
  kept.hunts = allRunning(context, CollectWord).flatMap(info => {
    const [config] = tablesOf(info)('collectWordConfigRef');
    if (!config) return [];
    const letters = config.exchangeItem.split('#').map(Number);
    return [{ activityId: info.activityId, letters, word: words.get(config.fnId) }];
  });
  return kept.hunts;
}

/** The last letter of a word falls half as often as the others. */
const drawLetter = (context: Context, letters: readonly number[]) =>
  drawn(context, letters, letter => (letter === letters.at(-1) ? 1 : 2));

alsoDrops((context, monsterId) =>
  huntsOf(context).flatMap(({ letters, word }) => {
    const lives = context.world.tables.RefreshMonsterRef?.find(each => each.monsterId === monsterId)?.sceneId ?? 0;
    const chance = wordChance * (word?.islands.includes(lives) ? moreOften : 1);
    return context.random() < chance ? [{ refId: drawLetter(context, letters), count: 1 }] : [];
  }),
);

// ---- captains

const thanks = ['太好了，就差这个字！', '你真是救了我的急！', '收到！下次我有多的也给你留着。'];
const noMore = ['今天只有那一个，明天再帮你留意。', '我翻遍了船舱，没有第二个了。'];
const toStrangers = ['我们还不熟呢，先加个好友吧！', '我的字只给好友留着哦。'];

function reply(context: Context, captainId: number, lines: readonly string[]) {
  const line = addressed(pick(context, lines), context);
  context.later(soon(context, 3, 8), later => write(later, captainId, line));
}

/** So often do friends ask on a day. */
const questions = 2;

function askForOne(context: Context): boolean {
  const kept = data(context.player);
  const today = dayOf(context.now());
  if (kept.askedOn !== today) Object.assign(kept, { askedOn: today, asked: 0 });
  const friends = friendsOf(context.player).filter(id => captainsOf(context.world).byId(id));
  const [hunt] = huntsOf(context);
  if (!hunt || !friends.length || kept.asked >= questions) return false;
  kept.asked++;
  const { nickname } = profile(context.player);
  write(context, pick(context, friends), question(hunt.activityId, drawLetter(context, hunt.letters), nickname));
  return true;
}

wordsFeature.on('entered', (player, context) => {
  const kept = memory(player);
  const visit = ++kept.visit;
  const wait = (each: Context) =>
    each.later(soon(each, 180, 600), later => {
      if (!player.isOnline || kept.visit !== visit) return;
      askForOne(later);
      wait(later);
    });
  wait(context);
});

// ---- for testers

/** So many of each letter that can be collected now. */
wordsFeature.command('letters', (_, argument, context) => {
  const count = Number(argument) || 3;
  context.give(huntsOf(context).flatMap(({ letters }) => letters.map(refId => ({ refId, count }))));
});

/** A friend asks for a letter. */
wordsFeature.command('askLetter', (player, _argument, context) => {
  data(player).asked = 0;
  if (!askForOne(context)) context.fail(ErrorCode.NotFound);
});
