import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import type { net } from '#protocol';
import { RareBagItem } from './RareBagItem';

/** All shards of one kind, whether the player has any or not. */
export abstract class RareBag extends SubMediator<mui.ui.rare.RareBagUI> {
  protected abstract readonly itemType: net.CmdItemType;

  init() {
    this.viewComponent = new mui.ui.rare.RareBagUI();
  }

  protected override reactions(): Reactions {
    return {
      [NotifyName.ItemRefresh]: item => {
        if (item.isType(this.itemType)) this.show();
      },
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = RareBagItem;
    list.renderHandler = (cell: RareBagItem) => cell.update();
    this.show();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private show() {
    const rows = [...ItemRefMgr.it.getItemRefs(this.itemType)];
    this.view.list.array = rows.sort((one, other) => other.quality - one.quality || one.refId - other.refId);
  }
}
