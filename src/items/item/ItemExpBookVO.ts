/*
 * Describes the experience book in effect and those queued behind it. `setDate` replaces all three
 * fields at once, and `isShow` and `getDesc` read them against the server's clock, so their
 * answers change with time alone.
 */
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { Lang } from '#frame/texts/Lang';
import { tran } from '#frame/texts/translate';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { TimeUtil } from '#frame/util/TimeUtil';

interface ExpBookInfo {
  curId: number;
  endTime: number;
  list: readonly { itemId: number }[];
}

/**
 * An id without a table row gives an empty name.
 */
const nameOf = (id: number) => tran(ItemRefMgr.it.getItemRef(id)?.name ?? '');

/** The book of experience in effect, and those that wait for their turn. */
export class ItemExpBookVO {
  curId = 0;
  endTime = 0;
  list: readonly { itemId: number }[] = [];

  setDate({ curId, endTime, list }: ExpBookInfo) {
    Object.assign(this, { curId, endTime, list });
  }

  isShow(): boolean {
    return this.curId > 0 && this.endTime > TimeUtil.serverTime;
  }

  /** A line each, as markup. */
  getDesc(): string {
    // Never below zero, also when the end has passed.
    const left = HtmlUtil.color(TimeUtil.leftTime(Math.max(0, this.endTime - TimeUtil.serverTime)), '#fdff34');
    // With `curId` 0 both lines of the present book fall away, while the waiting ones are still
    // listed.
    const present = this.curId > 0 ? [nameOf(this.curId) + tran(Lang.w166), tran(Lang.x7) + left] : [];
    const waiting = this.list.map(({ itemId }) => nameOf(itemId) + tran(Lang.w167));
    return [...present, ...waiting].map(line => HtmlUtil.br(line)).join('');
  }
}
