import { net } from '#protocol';
import { ticketChests } from '../../content/balance/luck';
import type { ItemName } from '../../content/tables/ids';
import { reward } from '../../content/tables/values';
import { runningOf } from './activities';
import { alsoInChests } from './tasks/tasks';

/** While an activity of that kind is on, some chests for the day's tasks hold a ticket for it. */
export const ticketsInChests = (activity: number, ticket: ItemName) =>
  alsoInChests((context, type, refId) =>
    type === net.CmdTaskType.Daily && ticketChests.includes(refId) && runningOf(context, activity)
      ? reward([ticket, 1])
      : '',
  );
