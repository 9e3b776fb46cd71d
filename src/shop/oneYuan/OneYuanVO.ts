import type { net } from '#protocol';

/** How many of a small pack the player has had. */
export class OneYuanVO {
  refId = 0;
  count = 0;

  static create({ refId, count }: net.CmdOneYuanGiftVO): OneYuanVO {
    return Object.assign(new OneYuanVO(), { refId, count });
  }
}
