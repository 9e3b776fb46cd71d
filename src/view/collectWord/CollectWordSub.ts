import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { countDown } from '../common/countDown';
import { CollectWordItem } from './CollectWordItem';

type WordView = mui.ui.collect.CollectWordSubUI | mui.ui.moduleActivity.ModuleCollectWordUI;

const over = '活动已结束';

/** Letters, and what they can be swapped for. Its function says which activity it shows. */
export class CollectWordSub<A = unknown> extends SubMediator<WordView, A> {
  static readonly NAME: string = 'CollectWordSub';
  static readonly fnId: number = EFnId.CollectWord;

  init() {
    this.viewComponent = new mui.ui.collect.CollectWordSubUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.CollectWordExchange]: () => this.view.list.renderItems() };
  }

  private get record() {
    return CollectWordProxy.re.getVObyFnId(this.fnId ?? 0);
  }

  private get isUsable(): boolean {
    const { record } = this;
    return !!record && CollectWordProxy.re.isUsable(record);
  }

  onInitUI() {
    const { view, record } = this;
    const { list, btn, imgBanner, lblTime } = view;
    btn.on('click', this.openExchange, this);
    list.itemRender = CollectWordItem;
    if (!record || !this.isUsable) {
      list.array = [];
      UIUtil.showTips(over);
      return;
    }
    if (record.refMgr.config?.banner) imgBanner.skin = record.refMgr.config.banner;
    countDown(lblTime, CollectWordProxy.re.getActivityVO(record)?.endTime, { text: '倒计时: {0}', ended: over });
    list.renderHandler = (cell: CollectWordItem, index) => {
      cell.dataSource = list.getItem(index);
      cell.collectWordVO = record;
    };
    const rows = record.refMgr.costRewardRefs;
    list.array = [...rows];
    // What called him here may stand further down.
    list.scrollTo(
      Math.max(
        0,
        rows.findIndex(row => record.canExchange(row)),
      ),
    );
    TweenUtil.listFadeIn(this, list);
  }

  private openExchange() {
    const { record } = this;
    if (record && this.isUsable) openWindow('CollectExcDialog', record);
    else UIUtil.showTips(over);
  }
}
