import type { CampMode as Mode } from '#pvp/camps/campModes';
import { evenings } from '../../../content/balance/week';
import { dayLength, dayOf, midnightOf } from '../../calendar';
import type { World } from '../../World';

const minute = 60_000;

/** A tester has opened all battles until then. */
const extra = new WeakMap<World, { from: number; to: number }>();
export const openExtra = (world: World, ms: number) =>
  void extra.set(world, { from: world.now(), to: world.now() + ms });

export interface Evening {
  from: number;
  to: number;
}

/** In which one can be matched: the present one, or the next. */
export function eveningOf(world: World, { name }: Mode): Evening {
  const now = world.now();
  const more = extra.get(world);
  if (more && now >= more.from && now < more.to) return more;
  const plan = evenings.find(({ fn }) => fn === name)!;
  for (let day = dayOf(now); ; day++) {
    const weekday = ((day + 3) % 7) + 1; // 1970 began with a Thursday
    const midnight = midnightOf(day);
    const [from, to] = [plan.from, plan.to].map(time => midnight + time * minute);
    if (plan.weekdays.includes(weekday) && now < to) return { from, to };
    if (day > now / dayLength + 9) return { from: 0, to: 0 };
  }
}

export const isOpen = (world: World, mode: Mode): boolean => {
  const { from, to } = eveningOf(world, mode);
  return world.now() >= from && world.now() < to;
};
