import { CmdCode } from '#net/CmdCode';
import { dayLength } from '../calendar';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { World } from '../World';
import { channelPages, gamePages, loginPages, type NoticePage, page, thisWeek } from './noticePages';
import { weekPage } from './weekPage';

/** What the operators tell: dialogs at login and in the game, and lines that roll over the screen. */
export const noticesFeature = new Feature('notices');

export enum NoticeType {
  Game = 1,
  Login = 2,
  Roll = 3,
  Channel = 4,
  Group = 6,
}

interface Notice {
  type: NoticeType;
  title: string;
  texts: NoticePage[];
  /** Server time in ms. */
  from: number;
  until: number;
  rollTimes: number;
}

/** What has been published, in place of the first ones of its type. Without pages there is none. */
const data = noticesFeature.worldData({ published: [] as Notice[] });
const languages = ['zh_CN', 'zh_HK'];
const rollLength = 600_000;

const firstNotices = [
  { type: NoticeType.Login, title: '欢迎登船', texts: loginPages },
  { type: NoticeType.Game, title: '航海日志', texts: gamePages },
  { type: NoticeType.Channel, title: '港口来信', texts: channelPages },
];

function noticesIn(world: World): Notice[] {
  const { published } = data(world);
  const until = world.now() + 3650 * dayLength;
  const first = firstNotices.filter(({ type }) => !published.some(notice => notice.type === type));
  return [
    ...first.map(notice => ({ ...notice, from: 0, until, rollTimes: 1 })), // also while a tester's clock is ahead
    ...published.filter(({ texts }) => texts.length),
  ];
}

const isThisWeek = ({ title, content }: NoticePage) => title === thisWeek.title && !content;

/** In the form that clients read; of each type the latest one. Each captain has a week of his own. */
export const noticesOf = (world: World, types: readonly number[], captain?: Player) =>
  noticesIn(world)
    .filter(({ type, until }) => types.includes(type) && until > world.now())
    .map(({ type, title, texts, from, until, rollTimes }, index) => ({
      id: index + 1,
      type,
      title,
      content: JSON.stringify({ list: texts.map(text => (isThisWeek(text) ? weekPage(world, captain) : text)) }),
      startTime: String(Math.floor(from / 1000)),
      endTime: String(Math.floor(until / 1000)),
      intervalSecond: 20,
      rollTimes,
      effectList: [],
      updateTime: Math.floor(from / 1000),
    }));

noticesFeature.serve('/notice', ({ form }, world) => ({ noticeList: noticesOf(world, [Number(form.type)]) }));

interface News {
  type: NoticeType;
  title?: string;
  content: string;
  /** In ms. */
  length?: number;
  rollTimes?: number;
}

/** Puts a notice in place of the one of its type. Without a content there is none of that type any more. */
function publish(world: World, { type, title = '', content, length = 3650 * dayLength, rollTimes = 1 }: News) {
  const others = data(world).published.filter(other => other.type !== type);
  const from = world.now();
  const texts = content ? [page(title, content)] : [];
  data(world).published = [...others, { type, title, texts, from, until: from + length, rollTimes }];
}

/** Rolls twice over everybody's screen, and now and then for ten minutes. */
function roll(world: World, content: string) {
  publish(world, { type: NoticeType.Roll, content, length: rollLength, rollTimes: 2 });
  for (const player of world.online())
    world.act(player, context => {
      for (const languageCode of languages) context.push(CmdCode.PlayerNoticeNewBc, { languageCode });
    });
}

noticesFeature.command('sendRollNotice', (_, content, { world }) => roll(world, content));
noticesFeature.control('roll', roll);

noticesFeature.control('notice', (world, news: News) => publish(world, news));
