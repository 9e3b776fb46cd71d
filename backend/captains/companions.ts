import { topLevel, worldLevel } from '../../content/balance/balance';
import { chance } from './chance';

// Fifty captains who set sail on one server on one day. Races and festivals are run among them, so that a newcomer
// meets his equals, whatever the server's age. Their numbers tell server and day.

const firstId = 10_000_000;
export const companionCount = 50;
const mostServers = 10;

export interface Berth {
  /** Among the fifty: the first are the most diligent. */
  place: number;
  serverId: number;
  /** As `dayOf` counts it. */
  day: number;
}

export const companionId = ({ place, serverId, day }: Berth): number =>
  firstId + (day * mostServers + serverId) * companionCount + place;

export function berthOf(id: number): Berth | null {
  if (id < firstId) return null;
  const crew = Math.floor((id - firstId) / companionCount);
  return {
    place: (id - firstId) % companionCount,
    serverId: crew % mostServers,
    day: Math.floor(crew / mostServers),
  };
}

/** The level at night, from the first day on, of whoever plays 25 minutes a day or two hours. */
const short = [17, 29, 34, 37, 40, 43, 45];
const long = [30, 35, 40, 43, 46, 49, 51];

/** Minutes a day: three play more than two hours, ten more than 25 minutes, the others less. */
export function minutesOf({ place, serverId, day }: Berth): number {
  const own = 0.9 + 0.2 * chance(serverId, day, place);
  if (place < 3) return own * (200 - 25 * place);
  if (place < 10) return own * (110 - 10 * (place - 3));
  return own * Math.max(3, 22 - 0.5 * (place - 10));
}

/** After so many days on board, which need not be whole. */
export function levelOf(berth: Berth, days: number): number {
  const effort = Math.log(minutesOf(berth) / 25) / Math.log(120 / 25);
  const nights = Math.max(0, days);
  const whole = Math.min(long.length, Math.floor(nights));
  const at = (night: number, line: readonly number[]) => (night ? line[night - 1] : 1);
  const part = Math.min(1, nights - whole);
  const level = (line: readonly number[]) =>
    at(whole, line) + (at(Math.min(line.length, whole + 1), line) - at(whole, line)) * part;
  const later = Math.max(0, worldLevel(days) - worldLevel(long.length));
  return Math.round(
    Math.min(topLevel, Math.max(1, level(short) + effort * (level(long) - level(short)) + later * (1 + effort / 4))),
  );
}

const beginnings = ['三月', '五更', '雨后', '周一', '冬天', '半夜'];
const doings = ['出海的人', '爱吃鱼', '晒渔网', '先开船', '来掌舵', '听鼓声', '钓大虾', '补船帆', '数星星'];

/** Each of them once, and nobody else has them. */
export const companionNames: readonly string[] = doings
  .flatMap((doing, row) => beginnings.map((_, index) => `${beginnings[(index + row) % beginnings.length]}${doing}`))
  .slice(0, companionCount);
