// Which function shows each kind of activity, as its row in the table of functions says (`shows`).
import '#activity/delivery/activityRefs';
import { shownActivities } from '../player/functions';
import { table } from '../table';

/** Some are shown by functions that the game no longer has. */
const old: readonly { type: number; name: string; fnId: number }[] = [
  { type: 1, name: '奇货可居', fnId: 1300 },
  { type: 2, name: '嘉年华', fnId: 1200 },
  { type: 5, name: '云购狂欢', fnId: 1400 },
];

table(
  'ActivityTypeRef',
  [...old, ...shownActivities]
    .sort((one, other) => one.type - other.type)
    .map(({ type: refId, name, fnId: functionId }) => ({ refId, name, functionId, desc: '' })),
  { names: { functionId: undefined } },
);
