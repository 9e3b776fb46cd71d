import { label, picture, sign, text } from '../../../kit';

/** A gift that waits, and how long. */
export default () =>
  sign('limitTimeGift', '限时礼包', { calls: true }).put(
    picture('pill', 104, 28).put(label('01:42:09', text.count, { size: 19, strokeWidth: 3 }).as('lblTime'), { top: 4 }),
    { bottom: -52 },
  );
