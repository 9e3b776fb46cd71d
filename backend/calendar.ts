/** The zone whose midnight begins a day on all servers; it knows no summer time. */
export const timeZone = 'Asia/Shanghai';
const offset = 8;

export const hourLength = 3_600_000;
export const dayLength = 24 * hourLength;

/** Hours since 1970, by the servers' clocks on the wall. */
export const hourOf = (time: number): number => Math.floor(time / hourLength) + offset;
export const dayOf = (time: number): number => Math.floor(hourOf(time) / 24);
/** A week begins with its Monday. */
export const weekOf = (time: number): number => Math.floor((dayOf(time) + 3) / 7);
/** Its UTC fields are what the servers' clocks and calendars show. */
export const wallOf = (time: number): Date => new Date(time + offset * hourLength);
export function monthOf(time: number): number {
  const wall = wallOf(time);
  return wall.getUTCFullYear() * 12 + wall.getUTCMonth();
}
/** When a day, as `dayOf` counts them, begins. */
export const midnightOf = (day: number): number => (day * 24 - offset) * hourLength;
/** The same of a week, as `weekOf` counts them. */
export const mondayOf = (week: number): number => midnightOf(week * 7 - 3);
export const dayStart = (time: number): number => midnightOf(dayOf(time));
