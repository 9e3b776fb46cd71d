import type { CollectWordVO } from '#activity/collectWord/CollectWordVO';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { FriendProxy } from '#social/friend/FriendProxy';
import { LetterAct } from './CollectExcItem';
import { CollectPlayerExcItem } from './CollectPlayerExcItem';
import { requestLetter } from './letterRequest';

type Args = [record: CollectWordVO, letter: number, type: LetterAct, title: string];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    CollectPlayerExcDialog: Args;
  }
}

/** Which friend is asked for a letter, or gets it. */
export class CollectPlayerExcDialog extends BaseMediator<mui.ui.collect.CollectPlayerExcDialogUI, Args> {
  static readonly NAME = 'CollectPlayerExcDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.collect.CollectPlayerExcDialogUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.ItemsUpdate]: () => this.view.list.renderItems() };
  }

  onInitUI() {
    const { list, lblTitle, uiItem } = this.view;
    const [record, letter, type, title] = this._args;
    const item = ItemFactory.it.refId2Item(letter);
    lblTitle.text = title;
    GoodsUtils.regVOCtrlScript(uiItem, item, true);
    list.itemRender = CollectPlayerExcItem;
    list.renderHandler = (cell: CollectPlayerExcItem, index) => {
      const { baseInfo } = list.getItem(index);
      cell.setData(baseInfo, title, type === LetterAct.Give && !item.getBagCount());
      cell.onAct = () => requestLetter(cell, type, record.activityId, letter, baseInfo);
    };
    list.array = [...FriendProxy.re.getFriendList()];
    TweenUtil.listFadeIn(this, list);
  }
}
