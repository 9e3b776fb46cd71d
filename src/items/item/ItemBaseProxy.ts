import { BaseProxy } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EBagOperate } from '#frame/enums/client';
import { ObjPool } from '#frame/util/ObjPool';
import type { ItemVO } from './ItemVO';

/** Keeps item records by their key, and tells what a new one means for the old one. */
export abstract class ItemBaseProxy extends BaseProxy {
  protected readonly items = new Dictionary<ItemVO>();

  hasItem(key: string | number): boolean {
    return this.items.has(key);
  }

  getItem(key: string | number): ItemVO | null {
    return this.items.get(key);
  }

  setItem(item: ItemVO) {
    this.items.set(item.getId(), item);
  }

  delItem(item: ItemVO) {
    this.items.remove(item.getId());
  }

  /** Ends when the visitor returns false. */
  eachItems(visit: (item: ItemVO) => unknown) {
    this.items.each(visit);
  }

  protected operationOf(old: ItemVO | null, item: ItemVO): EBagOperate {
    if (!old) return item.count > 0 || item.noRemove() ? EBagOperate.Add : EBagOperate.None;
    if (item.count > old.count) return EBagOperate.UpdatePlus;
    if (item.count === old.count) return EBagOperate.UpdateEqual;
    return item.count === 0 && !item.noRemove() ? EBagOperate.Remove : EBagOperate.UpdateReduce;
  }

  protected apply(old: ItemVO | null, item: ItemVO, operation: EBagOperate) {
    if (operation === EBagOperate.Add) this.setItem(item);
    else if (operation === EBagOperate.Remove) this.delItem(item);
    else if (old) {
      old.init(); // whoever holds the record goes on with it
      old.copy(item);
    }
  }

  /** With `recycle`, the record is the bag's from here on. */
  isEnough(item: ItemVO, recycle = false, withTwin = true): boolean {
    const enough = item.isEnough(withTwin);
    if (recycle) item.recycleSelf();
    return enough;
  }

  /** Whether all are there, or with `any` one of them. `failed` hears of the first that lacks. */
  isMultiEnough(items: ItemVO[] | null, any = false, recycle = false, failed?: (item: ItemVO) => void): boolean {
    if (!items?.length) return false;
    const lacking = items.find(item => !item.isEnough());
    const enough = any ? items.some(item => item.isEnough()) : !lacking;
    if (!enough) failed?.(any ? items[0] : lacking!);
    if (recycle) ObjPool.recycleObj(items);
    return enough;
  }

  clear() {
    for (const item of this.items.values) item.recycleSelf();
    this.items.clear();
  }
}
