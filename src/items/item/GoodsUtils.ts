import type { Node } from '#engine/Node';
import { EBagOperate } from '#frame/enums/client';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { JudgeColorGood } from '#frame/settings/colors';
import { EGameTipType, GameTipArgs } from '#frame/ui/GameTipArgs';
import { UIUtil } from '#frame/ui/UIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { StrUtil } from '#frame/util/StrUtil';
import type { AnyNotification } from '#mvc/Notification';
import { type GoodsCtrl, goodsHostClass } from './goodsScripts';
import { goodsObtainTip, showGoodsUseTip } from './goodsTips';
import { ItemFactory } from './ItemFactory';
import { ItemProxy } from './ItemProxy';
import type { ItemSource, ItemVO } from './ItemVO';

/** A lacking ticket, and the token that makes new ones. */
const tokens: Partial<Record<number, EItemRefId>> = {
  [EItemRefId.HJCTicket]: EItemRefId.HJCToken,
  [EItemRefId.KCTicket]: EItemRefId.KCToken,
  [EItemRefId.YSTicket]: EItemRefId.YSToken,
  [EItemRefId.EXPTicket]: EItemRefId.EXPToken,
  [EItemRefId.TowerNum]: EItemRefId.TowerToken,
  [EItemRefId.ArenaNum]: EItemRefId.ArenaToken,
  [EItemRefId.WorldBossNum]: EItemRefId.WorldBossToken,
};

type TipBuilder = (args: GameTipArgs, format: string, item: ItemVO, extra: ItemVO | null) => GameTipArgs | null;

/**
 * Asked before every request that costs something: is there enough, and if not, where can it be had? The server still
 * decides. Records handed over to be recycled are not the caller's any more.
 */
export class GoodsUtils {
  /** True when the bag holds enough; else the player is told what to do about it. */
  static goodsCheck(item: ItemVO | null, recycle = false): boolean {
    if (!item) return false;
    if (ItemProxy.re.isEnough(item)) {
      if (recycle) item.recycleSelf();
      return true;
    }
    const token = tokens[item.refId] && ItemFactory.it.refId2Item(tokens[item.refId]!);
    if (token && token.getBagCount() > 0) showGoodsUseTip(token);
    else goodsObtainTip(item);
    return false;
  }

  static goodesCheck(items: ItemVO[] | null, any = false, recycleAfter = false, showObtain = true): boolean {
    const enough = ItemProxy.re.isMultiEnough(items, any, false, showObtain ? goodsObtainTip : undefined);
    if (recycleAfter && items) ObjPool.recycleObj(items);
    return enough;
  }

  static payCheckEasy(item: ItemVO, action: () => void) {
    if (item.isEnough()) action();
    else goodsObtainTip(item);
  }

  /** Asks before it pays. Here the twin does not count. */
  static payCheck(
    item: ItemVO,
    format: string,
    confirmCb: () => void,
    cancelCb: () => void = () => {},
    build: TipBuilder = GoodsUtils.payCheckTip,
  ) {
    if (item.count - item.getBagCount() > 0) {
      goodsObtainTip(item);
      cancelCb();
      return;
    }
    const args = build(GameTipArgs.create({ type: EGameTipType.Goods, confirmCb, cancelCb }), format, item, null);
    if (args) UIUtil.showGameTipsByArgs(args);
    else confirmCb();
  }

  static payCheckTip(args: GameTipArgs, format: string, item: ItemVO, extra: ItemVO | null): GameTipArgs {
    const held = item.getBagCount();
    const parts: [ItemVO, number][] = extra
      ? [
          [item, held],
          [extra, extra.count],
        ]
      : [[item, item.count]];
    const shown = parts.filter(([each]) => !extra || each === extra || held > 0);
    args.content = StrUtil.format(format, shown.map(([each, count]) => `${each.getName()}*${count}`).join('、'));
    args.goodsList = shown.map(([each]) => each);
    return args;
  }

  /** Tells held and needed amount, short and whole, with the colour that says whether it is enough. */
  static setCountConsume(
    item: ItemVO | null,
    show: (held: string, need: string, color: string, enough: boolean, heldCount: number, needCount: number) => void,
    caller: unknown = null,
  ) {
    if (!item) return;
    const [held, need] = [item.getBagCount(), item.count];
    const enough = held >= need;
    show.call(caller, StrUtil.brief(held), StrUtil.brief(need), JudgeColorGood(enough)!, enough, held, need);
  }

  /** Whether a change of the bag brought more of that kind of item. */
  static isUpdateByItemAdd({ body, type }: AnyNotification, itemType: number): boolean {
    const grown = type === EBagOperate[EBagOperate.Add] || type === EBagOperate[EBagOperate.UpdatePlus];
    return grown && (body as ItemVO).isType(itemType);
  }

  static getRewardDesc(items: readonly ItemSource[]): string {
    return ItemFactory.it
      .data2Items(items)
      .map(item => `${item.getName()}*${item.count} `)
      .join('');
  }

  /**
   * Draws a goods cell by its record. With `click` a tap tells about the goods; `consume` shows held and needed amount,
   * false the plain amount, also when it is 0.
   */
  static regCtrlScript(cell: Node, click?: boolean, consume?: boolean): GoodsCtrl | null {
    const script = UIUtil.regScriptFlush(cell, goodsHostClass())?.getCurScript() ?? null;
    if (script) GoodsUtils.dealGoodsScript(script, click, consume);
    return script;
  }

  static regVOCtrlScript(cell: Node, item: ItemVO | null, click?: boolean, consume?: boolean): GoodsCtrl | null {
    cell.dataSource = item;
    return GoodsUtils.regCtrlScript(cell, click, consume);
  }

  static dealGoodsScript(script: GoodsCtrl, click?: boolean, consume?: boolean) {
    if (click) script.setDefaultEvent();
    if (consume === false) script.setCountReward();
    else if (consume) script.setCountConsume();
  }

  /** Types, then qualities, the highest first; then by id. */
  static sortFn(one: ItemVO, other: ItemVO): number {
    return other.type - one.type || other.getQuality() - one.getQuality() || one.refId - other.refId;
  }

  /** Adds up what is of one kind; new kinds come to the end as they are. */
  static addItem(target: ItemVO[], source: readonly ItemVO[]) {
    for (const item of source) {
      const same = target.find(each => each.refId === item.refId);
      if (same) same.count += item.count;
      else target.push(item);
    }
  }
}
