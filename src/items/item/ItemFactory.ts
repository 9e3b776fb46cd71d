import { SysLog } from '#frame/log/loggers';
import { ObjPool } from '#frame/util/ObjPool';
import { single } from '#mvc/instances';
import { type ItemSource, ItemVO } from './ItemVO';
import { rewardOf, rewardsOf } from './rewardKey';

/** Makes item records from reward keys, ids and server messages. Each is the caller's own. */
export class ItemFactory {
  static get it(): ItemFactory {
    return single(ItemFactory);
  }

  /** "1_102_20#1_103_50", every count times the factor. */
  key2Items(key: string | null | undefined, factor = 1): ItemVO[] {
    return rewardsOf(key, factor).map(reward => this.make(reward, true));
  }

  /** Of a single piece. */
  key2Item(piece: string | null | undefined, factor = 1): ItemVO | null {
    const reward = rewardOf(piece, factor);
    return reward && this.make(reward, true);
  }

  ref2Item(refId: number, count: number, isRandom = false): ItemVO {
    return this.make({ refId, count, isRandom }, true);
  }

  refId2Item(refId: number): ItemVO {
    return this.ref2Item(refId, 0);
  }

  data2Item(data: ItemSource): ItemVO {
    return this.make(data, false);
  }

  data2Items(list: readonly ItemSource[] | null | undefined): ItemVO[] {
    return (list ?? []).map(data => this.data2Item(data));
  }

  /** Ids joined by "#". Merged, each id comes once with its number as count; else the counts are 0. */
  preview2Items(ids: string, merge = false): ItemVO[] {
    const numbers = ids.split('#').filter(Boolean).map(Number);
    if (!merge) return numbers.map(id => this.refId2Item(id));
    return [...new Set(numbers)].map(id => this.ref2Item(id, numbers.filter(each => each === id).length));
  }

  calcItemCount(items: readonly ItemVO[] | null | undefined, refId: number): number {
    return (items ?? []).reduce((sum, item) => (item.refId === refId ? sum + item.count : sum), 0);
  }

  private make(source: ItemSource, fromKey: boolean): ItemVO {
    const item = ObjPool.it.getObj(ItemVO).copy(source);
    if (!item.ref) {
      item.usePlaceholder();
      SysLog.error('The item ref is null:', source.refId, 'from ref:', fromKey);
    }
    return item;
  }
}
