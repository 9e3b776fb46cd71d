import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { ItemFactory } from './ItemFactory';
import type { ItemVO } from './ItemVO';

export interface GoodsAction {
  label: string;
  /** The other choice, not what we hope for. */
  isBlue?: boolean;
  /** The tip closes afterwards. */
  run: () => void;
}

/** What a tip on goods shows and offers. */
export interface GoodsTip {
  /** The tip's own; it goes back to its pool when the tip closes. */
  goods: ItemVO;
  actions?: readonly GoodsAction[];
  /** Sent along when the goods are used. */
  extra?: unknown;
  /** How many may be chosen. */
  choose?: { min: number; max: number };
}

/** What the buying dialog is opened with. */
export interface GoodsOffer {
  /** Of one piece; null when it is free. */
  price: ItemVO | null;
  goods: ItemVO;
  /** From 99999 on there is none. */
  limit: number;
  /** Stands before the limit. */
  limitTips?: string;
  /** Who sells it, if it is not the item's own price (see `sellBy`): a function, the row, and the shop or activity. */
  fnId?: number;
  itemId?: number;
  ext?: unknown;
}

declare module '#frame/JumpData' {
  interface JumpData {
    [EFnId.GoodsTip]: GoodsTip;
    [EFnId.GoodsCompound]: GoodsTip;
    [EFnId.GoodsUseTip]: GoodsTip;
    [EFnId.GoodsBuy]: GoodsOffer;
    [EFnId.RewardGet]: { reward: ItemVO[] };
    [EFnId.RewardBox]: { goods: ItemVO[]; title?: string };
  }
}

/** Opens a window of its own for goods that it knows; false for all others. */
type OwnTip = (tip: GoodsTip) => boolean;

const ownTips = new Set<OwnTip>();

/** A feature whose goods have more to tell than others says so when it is installed. */
export const tellGoodsBy = (own: OwnTip) => void ownTips.add(own);

export function openGoodsTip(tip: GoodsTip) {
  if (![...ownTips].some(own => own(tip))) openWindow('GoodsTipMediator', tip);
}

type TipOnGoods = EFnId.GoodsTip | EFnId.GoodsCompound | EFnId.GoodsUseTip;

const open = (fnId: TipOnGoods, tip: GoodsTip) =>
  AppFacade.it.sendJumpByFnId(fnId, { ...tip, goods: tip.goods.clone() });

export function showGoodsTip(goods: ItemVO | null, actions?: GoodsTip['actions'], extra?: unknown) {
  if (goods) open(EFnId.GoodsTip, { goods, actions, extra });
}

/** Lets the player choose how many he uses. */
export const showGoodsUseTip = (goods: ItemVO, extra?: unknown) =>
  open(EFnId.GoodsUseTip, { goods, extra, choose: { min: 1, max: goods.getBagCount() } });

/** Lets him choose how many wholes he makes of pieces. */
export const showGoodsCompoundTip = (goods: ItemVO, extra?: unknown) =>
  open(EFnId.GoodsCompound, { goods, extra, choose: { min: 1, max: compoundsOf(goods) } });

function compoundsOf(goods: ItemVO): number {
  const need = ItemFactory.it.key2Item(ItemRefMgr.it.getItemCompoundRef(goods.getEffectNum())?.reqGoods);
  return need ? Math.floor(need.getBagCount() / need.count) : 0;
}

/** For what the player lacks: where it can be bought or found. */
export function goodsObtainTip(goods: ItemVO | null, tip = true) {
  if (!goods) return;
  const price = ItemFactory.it.key2Item(goods.getCost());
  if (price) UIUtil.showGoodsBuyDialog({ price, goods: goods.clone(), limit: 99_999 });
  else showGoodsTip(goods);
  if (tip) UIUtil.showTips(StrUtil.format(Lang.a13, goods.getName()), false);
  SoundMgr.it.playSound('refuse');
}
