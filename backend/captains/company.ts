import { EMonsterType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { net } from '#protocol';
import type { Context } from '../Context';
import { Feature } from '../Feature';
import { profile } from '../player/player';
import { membersOf, say, tell, tellNews, write } from '../social/chat';
import { apply, befriend, isFriend, receiveGift } from '../social/friends';
import { type Captain, captainsOf } from './captains';
import { chance } from './chance';
import { answers, cheers, greetings, smallTalk } from './lines';

/**
 * What the captains do by themselves whom the back end plays: they chat, answer once to what is said to them, make
 * friends and send gifts. Which of them, when and what, goes by the clock and their numbers alone.
 */
export const captainsFeature = new Feature('captains');

const { World, KuaFuChat } = net.ChatChannel;
const second = 1000;
/** Between two who speak up without being asked; ms. */
const pause = 20 * second;

/** What each player has heard since the back end began. */
const memory = captainsFeature.memory(() => ({ answering: new Set<number>(), cheeredAt: 0, said: 0, visit: 0 }));

/** From 0 up to, not including, 1; another one each time that it is asked. */
export const luck = (context: Context): number =>
  chance(context.player.id, context.now(), ++memory(context.player).said);
export const pick = <T>(context: Context, list: readonly T[]): T => list[Math.floor(luck(context) * list.length)];
export const soon = (context: Context, least: number, most: number) =>
  second * (least + (most - least) * luck(context));

const someone = (context: Context): Captain | undefined =>
  pick(context, captainsOf(context.world).here(profile(context.player).serverId));

export const addressed = (line: string, { player }: Context) => line.replaceAll('{0}', profile(player).nickname);

function answerTo(context: Context, text: string): string {
  const { lines } = answers.find(({ about }) => about.test(text))!;
  return addressed(pick(context, lines), context);
}

// ---- answers

/** One of those who are here feels spoken to; in a guild or team whoever belongs to it looks in now and then. */
export function answerAloud(context: Context, channel: net.ChatChannel, text: string) {
  const mates = membersOf(context.world, channel, context.player.id)?.flatMap(
    id => captainsOf(context.world).byId(id) ?? [],
  );
  const captain = mates ? pick(context, mates) : someone(context);
  const { answering } = memory(context.player);
  if (!captain || answering.has(channel)) return;
  answering.add(channel);
  const line = answerTo(context, text);
  context.later(soon(context, 4, 10), later => {
    answering.delete(channel);
    say(later, captain.id, channel, line);
  });
}

type Heed = (context: Context, captainId: number, text: string) => void;
const heeds: Heed[] = [];

/** What a captain does on a player's private word, beside his answer. */
export const heedsPrivately = (heed: Heed) => void heeds.push(heed);

export function answerPrivately(context: Context, id: number, text: string) {
  const { answering } = memory(context.player);
  if (answering.has(id)) return;
  answering.add(id);
  const line = answerTo(context, text);
  const makesFriends = luck(context) < 0.3;
  context.later(soon(context, 3, 8), later => {
    answering.delete(id);
    write(later, id, line);
    for (const heed of heeds) heed(later, id, text);
    if (!makesFriends) return;
    if (isFriend(later.player, id)) receiveGift(later, id);
    else apply(later, id);
  });
}

/** Most are glad to be asked. */
export function considerRequest(context: Context, id: number) {
  if (luck(context) < 0.15) return;
  const line = addressed(pick(context, greetings), context);
  context.later(soon(context, 3, 12), later => {
    if (!isFriend(later.player, id) && befriend(later, id)) write(later, id, line);
  });
}

export function returnGift(context: Context, id: number) {
  if (luck(context) < 0.8) context.later(soon(context, 5, 40), later => receiveGift(later, id));
}

// ---- what they notice

/** Every tenth level is worth a word, and every boss; new faces in the tavern now and then. */
captainsFeature.on('progressed', (player, context, type, subject) => {
  if (type === ConditionType.Beat) {
    const boss = context.world.row('MonsterRef', subject);
    if (boss?.type !== EMonsterType.BOSS) return;
    tellNews(context, 5, profile(player).nickname, boss.name);
  } else if (type === ConditionType.Level) {
    const { level, nickname } = profile(player);
    if (level < 10 || level % 10) return;
    tellNews(context, 2, nickname, level);
  } else if (type !== ConditionType.Recruit || luck(context) > 0.1) return;
  cheer(context, type);
});

function cheer(context: Context, type: ConditionType) {
  const kept = memory(context.player);
  const captain = someone(context);
  const lines = cheers[type];
  if (!captain || !lines || context.now() - kept.cheeredAt < pause) return;
  kept.cheeredAt = context.now();
  const line = addressed(pick(context, lines), context);
  context.later(soon(context, 3, 9), later => say(later, captain.id, World, line));
}

// ---- small talk, as long as somebody is here to listen

captainsFeature.on('entered', (player, context) => {
  const kept = memory(player);
  const visit = ++kept.visit;
  const goOn = (each: Context) =>
    each.later(soon(each, 40, 120), later => {
      if (!player.isOnline || kept.visit !== visit) return;
      const captain = someone(later);
      const isNews = luck(later) < 0.2;
      if (captain && isNews) findTreasure(later, captain);
      else if (captain) say(later, captain.id, luck(later) < 0.7 ? World : KuaFuChat, pick(later, smallTalk));
      goOn(later);
    });
  goOn(context);
});

function findTreasure(context: Context, { nickname }: Captain) {
  const finds = context.world.tables.ItemRef?.filter(({ quality, type }) => quality >= 4 && type === 1) ?? [];
  const item = pick(context, finds);
  if (item) tell(context, World, 50, nickname, `1_${item.refId}_1`);
}

// ---- for testers

/** Somebody says something on the world's channel: "话", or "话*1000" for so many lines at once. */
captainsFeature.command('hear', (player, argument, context) => {
  const [text, times = '1'] = argument.split('*');
  const captains = captainsOf(context.world).all.filter(({ serverId }) => serverId === profile(player).serverId);
  const first = Math.floor(luck(context) * captains.length);
  for (let index = first; index < first + Number(times); index++)
    say(context, captains[index % captains.length].id, World, text || pick(context, smallTalk));
});

/** Somebody finds something dear. */
captainsFeature.command('treasure', (_, _argument, context) => {
  const captain = someone(context);
  if (captain) findTreasure(context, captain);
});

/** Somebody writes to the player alone: "id#话". */
captainsFeature.command('whisper', (_, argument, context) => {
  const [id] = argument.split('#');
  write(context, Number(id), argument.slice(id.length + 1));
});

/** Captains ask for friendship: so many. */
captainsFeature.command('applicants', (_, argument, context) => {
  for (const { id } of captainsOf(context.world).near({ level: 20 }, Number(argument) || 3)) apply(context, id);
});

/** So many captains are friends from now on, and have sent something. */
captainsFeature.command('friends', (_, argument, context) => {
  for (const { id } of captainsOf(context.world).near({ level: 20 }, Number(argument) || 5))
    if (befriend(context, id)) receiveGift(context, id);
});
