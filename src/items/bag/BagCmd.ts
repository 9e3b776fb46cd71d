import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemEffect, EItemUse } from '#frame/enums/shared';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { BtnText } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SimpleCommand } from '#mvc/Command';
import type { AnyNotification } from '#mvc/Notification';
import { type GoodsTip, showGoodsCompoundTip, showGoodsTip, showGoodsUseTip } from '../item/goodsTips';
import { ItemProxy } from '../item/ItemProxy';
import type { ItemVO } from '../item/ItemVO';

/** Rows of `ItemRewardRef` that are choices. */
const choices = 3;

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Uses an item, as its kind asks for. */
    ItemUse: { goods: ItemVO };
    BagItemClickEvent: ItemVO;
  }
}

/** Opens the bag, and knows what a tap on something in it does. */
export class BagCmd extends SimpleCommand {
  static readonly NAME = 'BagCmd';

  execute({ name, body }: AnyNotification) {
    if (name === getOpenName(EFnId.Bag)) openWindow('BagMainView', (body as JumpFnVO).data);
    else if (name === NotifyName.ItemUse) use((body as { goods: ItemVO }).goods);
    else if (name === NotifyName.BagItemClickEvent) tapped(body as ItemVO);
  }
}

function use(item: ItemVO) {
  const isChoice = ItemRefMgr.it.getRewardIdsByType(choices).includes(String(item.refId));
  const ways: Partial<Record<EItemUse, () => void>> = {
    [EItemUse.One]: () => void ItemProxy.re.sendItemUse(item.refId, 1),
    [EItemUse.Multi]: () => (item.getBagCount() > 1 || isChoice ? showGoodsUseTip(item) : ways[EItemUse.One]!()),
    [EItemUse.Jump]: () =>
      item.getEventId() > 0 ? AppFacade.it.sendJumpByFnId(item.getEventId()) : SysLog.error(Lang.p101),
  };
  const way = ways[item.getUseType()];
  if (way) way();
  else UIUtil.showTips(Lang.a96);
}

function tapped(item: ItemVO) {
  const tip = (): GoodsTip => ({ goods: item.clone(), choose: { min: 1, max: item.getBagCount() } });
  const effect = item.getEffectType();
  if (effect === EItemEffect.Gift) openWindow('GoodsUseTip', tip());
  else if (effect === EItemEffect.OptionalGift) openWindow('GoodsUseTip1', tip());
  else if (effect === EItemEffect.Compound) showGoodsCompoundTip(item);
  else {
    const { refId } = item;
    const run = () => {
      const goods = ItemProxy.re.getItem(refId);
      if (goods) AppFacade.it.sendNotification(NotifyName.ItemUse, { goods });
    };
    item.isBag = true;
    showGoodsTip(item, item.isCanUse() ? [{ label: BtnText.Use, run }] : []);
  }
}
