import { MiscUtil, type TypedEntry } from '#frame/util/MiscUtil';

/** What one piece has of its own. */
export class ItemAttr {
  static readonly NAME = 'attrs';
  /** Server times in ms; 0 for none. */
  expireTime = 0;
  /** When the amount grows again: such an item stays in the bag with nothing left of it. */
  restoreTime = 0;
  /** Of a unique piece. */
  uuid = '';
  lock = false;

  init() {
    Object.assign(this, { expireTime: 0, restoreTime: 0, uuid: '', lock: false });
  }

  /** Takes another block's fields, or the server's list of typed entries. */
  copy(source: ItemAttr | readonly TypedEntry[]) {
    if (source instanceof ItemAttr) Object.assign(this, source);
    else MiscUtil.format(this, source);
  }
}
