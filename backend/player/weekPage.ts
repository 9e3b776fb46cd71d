import { EFnId } from '#frame/enums/EFnId';
import { dayOf as dayOfEvent, evenings, events, type PlannedEvent } from '../../content/balance/week';
import { dayOf } from '../calendar';
import type { Player } from '../Player';
import type { World } from '../World';
import { openFunctions } from './functions';
import { heading, type NoticePage, name, page, strong } from './noticePages';
import { profile } from './player';

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];
const weekdayOf = (day: number) => (day + 3) % 7; // 1970 began with a Thursday
const festivities = events.filter(({ voice }) => voice === 'loud');

const isDaily = (evening: (typeof evenings)[number]) => evening.weekdays.length === weekdays.length;
const fightsOn = (day: number) =>
  evenings.filter(evening => !isDaily(evening) && evening.weekdays.includes(weekdayOf(day) + 1));

const timeOf = (minutes: number) => `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

/**
 * What comes today and in the next six days, by the calendar that opens it. Festivities have days of the captain's own: who
 * has no captain yet reads of the fights alone.
 */
export function weekPage(world: World, captain?: Player): NoticePage {
  const today = dayOf(world.now());
  const dayIn = (event: PlannedEvent, day: number) =>
    captain ? dayOfEvent(event, day - dayOf(profile(captain).createTime) + 1) : 0;
  const tell = ({ fn, name, from, to }: (typeof evenings)[number]) =>
    `${timeOf(from)}—${timeOf(to)} ${strong(name)}${levelOf(world, fn, captain)}`;

  const running = festivities
    .map(event => ({ event, left: event.days - dayIn(event, today) }))
    .filter(({ event, left }) => left < event.days)
    .map(({ event, left }) => `${name(event.name)}：${left ? `还有${left}天` : '今天最后一天'}`);
  const now = [...running, ...fightsOn(today).map(tell)];
  const next = [1, 2, 3, 4, 5, 6].flatMap(later => {
    const day = today + later;
    const begins = festivities.filter(event => dayIn(event, day) === 1).map(event => `${name(event.name)}开始`);
    const fights = fightsOn(day).map(fight => `${timeOf(fight.from)} ${fight.name}`);
    const news = [...begins, ...fights].join('，');
    return news ? `${weekdays[weekdayOf(day)]}：${news}` : [];
  });
  return page(
    '本周活动',
    heading(`今天，${weekdays[weekdayOf(today)]}`),
    ...(now.length ? now : ['什么也不做。看海。']),
    ...evenings.filter(isDaily).map(tell),
    '',
    heading('接下来'),
    ...next,
  );
}

/** From which level on one may come, for whoever isn't there yet. */
function levelOf({ tables }: World, fn: keyof typeof EFnId, captain?: Player): string {
  if (captain && openFunctions(captain).includes(EFnId[fn])) return '';
  const condition = tables.FnRef?.find(({ refId }) => refId === EFnId[fn])?.finishCondition ?? '';
  const [, level] = /^1_(\d+)$/.exec(condition) ?? [];
  return level ? `（${level}级）` : '';
}
