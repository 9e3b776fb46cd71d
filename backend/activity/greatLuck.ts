import type { Context } from '../Context';
import { profile } from '../player/player';
import { tellNews } from '../social/chat';

const news = 61;
/** The wheel still turns when the server knows. */
const suspense = 7000;

/** Everybody on the server hears of a great prize, a little later than the winner sees it. */
export function tellOfLuck(context: Context, refId: number) {
  const { name } = context.row('ItemRef', refId);
  context.later(suspense, later => tellNews(later, news, profile(later.player).nickname, name));
}
