import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ItemFactory } from './ItemFactory';
import type { ItemVO } from './ItemVO';

/** What a tip on goods shows and offers. */
export interface GoodsTip {
  goods: ItemVO;
  /** Captions with what they do. */
  actions?: readonly { label: string; run: () => void }[];
  extra?: unknown;
  /** How many may be chosen. */
  choose?: { min: number; max: number };
}

const open = (fnId: EFnId, tip: GoodsTip) => AppFacade.it.sendJumpByFnId(fnId, { ...tip, goods: tip.goods.clone() });

export function showGoodsTip(goods: ItemVO | null, actions?: GoodsTip['actions'], extra?: unknown) {
  if (goods) open(EFnId.GoodsTip, { goods, actions, extra });
}

/** Lets the player choose how many he uses. */
export const showGoodsUseTip = (goods: ItemVO, extra?: unknown) =>
  open(EFnId.GoodsUseTip, { goods, extra, choose: { min: 1, max: goods.getBagCount() } });

/** For what the player lacks: where it can be bought or found. */
export function showObtainTip(goods: ItemVO | null, tip = true) {
  if (!goods) return;
  const price = ItemFactory.it.key2Item(goods.getCost());
  if (price) UIUtil.showGoodsBuyDialog({ price, goods, limit: 99_999 });
  else showGoodsTip(goods);
  if (tip) UIUtil.showTips(StrUtil.format(Lang.a13, goods.getName()));
}
