import type { CollectWordVO } from '#activity/collectWord/CollectWordVO';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { CollectExcItem } from './CollectExcItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    CollectExcDialog: CollectWordVO;
  }
}

/** All letters of an activity: what one lacks, and what one has to give. */
export class CollectExcDialog extends BaseMediator<mui.ui.collect.CollectExcDialogUI, CollectWordVO | null> {
  static readonly NAME = 'CollectExcDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.collect.CollectExcDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.ItemsUpdate]: () => this.view.list.renderItems(),
      [CmdCode.CollectWordReceiveChip]: () => this.showCount(),
    };
  }

  onInitUI() {
    const { list, imgBanner } = this.view;
    const record = this._args;
    if (record?.refMgr.config?.banner) imgBanner.skin = record.refMgr.config.banner;
    list.itemRender = CollectExcItem;
    list.renderHandler = (cell: CollectExcItem, index) => {
      cell.dataSource = list.getItem(index);
      cell.collectWordVO = record;
      cell.setUiType();
    };
    list.array = record?.exchangeItems ?? [];
    this.showCount();
    TweenUtil.listFadeIn(this, list);
  }

  private showCount() {
    this.view.lblCount.text = this._args?.receiveTimes ?? '';
  }
}
