import { AppFacade } from '#frame/AppFacade';
import { EBagOperate } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { EItemEffect, EItemUse, ESaleType } from '#frame/enums/shared';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { BtnText } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import {
  type GoodsAction,
  type GoodsTip,
  showGoodsCompoundTip,
  showGoodsTip,
  showGoodsUseTip,
} from '../item/goodsTips';
import { ItemProxy } from '../item/ItemProxy';
import type { ItemVO } from '../item/ItemVO';
import { QuickUseMgr } from '../item/QuickUseMgr';

/** Rows of `ItemRewardRef` that are choices. */
const choices = 3;

declare module '#frame/JumpData' {
  interface JumpData {
    /** The place of the tab. */
    [EFnId.Bag]: number[] | undefined;
  }
}

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Uses an item, as its kind asks for. */
    ItemUse: { goods: ItemVO };
    BagItemClickEvent: ItemVO;
  }
}

/** Opens the bag, and knows what a tap on something in it does. */
export class BagCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Bag)]: ({ data }) => openWindow('BagMainView', data),
    [NotifyName.ItemUse]: ({ goods }) => use(goods),
    [NotifyName.BagItemClickEvent]: tapped,
    [NotifyName.ItemRefresh]: offer,
  };
}

/** What is new and can be used offers itself on the main screen. */
function offer(item: ItemVO, operation?: string) {
  const isNew = operation === EBagOperate[EBagOperate.Add] || operation === EBagOperate[EBagOperate.UpdatePlus];
  if (isNew && GameSetting.mainViewLoadEnd && UIUtil.itemBaseType.includes(item.type) && item.useRp())
    QuickUseMgr.it.addItem(item.refId);
}

function use(item: ItemVO) {
  const isChoice = ItemRefMgr.it.getRewardIdsByType(choices).includes(String(item.refId));
  const ways: Partial<Record<EItemUse, () => void>> = {
    [EItemUse.One]: () => void ItemProxy.re.sendItemUse(item.refId, 1),
    [EItemUse.Multi]() {
      if (isChoice)
        openWindow('GoodsUseTip1', tipOf(item)); // nothing comes out before he has said what
      else if (item.getBagCount() > 1) showGoodsUseTip(item);
      else ways[EItemUse.One]!();
    },
    [EItemUse.Jump]: () =>
      item.getEventId() > 0 ? AppFacade.it.sendJumpByFnId(item.getEventId()) : SysLog.error(Lang.p101),
  };
  const way = ways[item.getUseType()];
  if (way) way();
  else UIUtil.showTips(Lang.a96);
}

function tapped(item: ItemVO) {
  const effect = item.getEffectType();
  if (effect === EItemEffect.Gift) openWindow('GoodsUseTip', tipOf(item));
  else if (effect === EItemEffect.OptionalGift) openWindow('GoodsUseTip1', tipOf(item));
  else if (effect === EItemEffect.Compound) showGoodsCompoundTip(item);
  else {
    item.isBag = true;
    showGoodsTip(item, actionsOf(item));
  }
}

const tipOf = (item: ItemVO): GoodsTip => ({ goods: item.clone(), choose: { min: 1, max: item.getBagCount() } });

/** What its owner can do with it: there is one way at most to be rid of it. */
function actionsOf(item: ItemVO): GoodsAction[] {
  const { refId } = item;
  /** By the time of the tap the bag may have changed. */
  const action = (label: string, act: (goods: ItemVO) => void): GoodsAction => ({
    label,
    isBlue: label !== BtnText.Use,
    run() {
      const goods = ItemProxy.re.getItem(refId);
      if (goods) act(goods);
    },
  });
  const sell = (goods: ItemVO) => openWindow('GoodsSaleTip', tipOf(goods));
  const actions: GoodsAction[] = [];
  if (item.isCanSale()) actions.push(action(BtnText.Sale, sell));
  if (item.isCanUse())
    actions.push(action(BtnText.Use, goods => AppFacade.it.sendNotification(NotifyName.ItemUse, { goods })));
  if (item.getSaleType() === ESaleType.Decompose) actions.push(action(Lang.b110, sell));
  return actions;
}
