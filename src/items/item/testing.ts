import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';

/** The server tells how many of an item the player has now. */
export const hold = (refId: number, count: number) =>
  NetMgr.it.event(CmdCode.ItemBc, { itemList: [{ refId, count, attrs: [] }] });
