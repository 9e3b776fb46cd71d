import type { Context } from './Context';
import { hourOf } from './calendar';

/** Lets features do what new hours and days bring to a player, also for the time that he was away. */
export function refresh(context: Context) {
  const told = context.player.part('refresh', { hour: 0, day: 0 });
  const hour = hourOf(context.now());
  const last = told.hour || hour;
  const day = Math.floor(hour / 24);
  const lastDay = told.day || Math.floor(last / 24);
  const days = day - lastDay;
  told.hour = hour;
  told.day = days === -1 ? lastDay : day; // a clock that was put back brings the same midnight twice
  const { registry } = context.world;
  if (hour > last) registry.tell('hourly', context, hour - last);
  if (days > 0) registry.tell('daily', context, days);
}
