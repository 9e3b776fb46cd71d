import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { dayLength, dayStart } from '../calendar';
import { Feature } from '../Feature';
import type { World } from '../World';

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
  texts: { title: string; content: string }[];
  /** Server time in ms. */
  from: number;
  until: number;
  rollTimes: number;
}

const data = noticesFeature.worldData({ notices: null as Notice[] | null });
const languages = ['zh_CN', 'zh_HK'];
const rollLength = 600_000;

const firstNotices = [
  {
    type: NoticeType.Login,
    title: '欢迎登船',
    texts: [
      { title: '橘帆起航', content: '海风正好，橘色的船帆已经升起。选一片海域，召集伙伴，出发吧！' },
      { title: '船长须知', content: '这里是本地的海。点错了也不要紧，浪会把它抹平。' },
    ],
  },
  {
    type: NoticeType.Game,
    title: '航海日志',
    texts: [{ title: '今日天气', content: '晴，西南风三级。宜出海，宜寻宝，忌空腹喝朗姆酒。' }],
  },
];

const noticesIn = (world: World): Notice[] =>
  (data(world).notices ??= firstNotices.map(notice => ({
    ...notice,
    from: dayStart(world.now()),
    until: dayStart(world.now()) + 3650 * dayLength,
    rollTimes: 1,
  })));

/** In the form that clients read; of each type the latest one. */
export const noticesOf = (world: World, types: readonly number[]) =>
  noticesIn(world)
    .filter(({ type, until }) => types.includes(type) && until > world.now())
    .map(({ type, title, texts, from, until, rollTimes }, index) => ({
      id: index + 1,
      type,
      title,
      content: JSON.stringify({ list: texts }),
      startTime: String(Math.floor(from / 1000)),
      endTime: String(Math.floor(until / 1000)),
      intervalSecond: 20,
      rollTimes,
      effectList: [],
      updateTime: Math.floor(from / 1000),
    }));

noticesFeature.serve('/notice', ({ form }, world) => ({ noticeList: noticesOf(world, [Number(form.type)]) }));

/** Puts a notice in place of the one of its type. */
function publish(world: World, type: NoticeType, title: string, content: string, length = 3650 * dayLength) {
  const now = world.now();
  const notice = { type, title, texts: [{ title, content }], from: now, until: now + length, rollTimes: 1 };
  data(world).notices = [...noticesIn(world).filter(other => other.type !== type), notice];
}

function tellAll(context: Context) {
  for (const player of context.world.online())
    for (const languageCode of languages) context.for(player).push(CmdCode.PlayerNoticeNewBc, { languageCode });
}

noticesFeature.command('sendRollNotice', (_, text, context) => {
  publish(context.world, NoticeType.Roll, '', text, rollLength);
  tellAll(context);
});

/** `{ type, title, content }`; without a content there is none of that type any more. */
noticesFeature.control('notice', (world, { type, title = '', content = '' }) => {
  if (content) publish(world, type, title, content);
  else data(world).notices = noticesIn(world).filter(other => other.type !== type);
});
