import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { VipRefMgr } from '#shop/vip/VipRefMgr';
import { fitList } from '../common/fitWindow';
import type { VipSettingItem } from './item/VipSettingItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The kind of instances. */
    VipSetting: number;
  }
}

/** Several tries at once, for as many times the reward. */
export class VipSetting extends BaseMediator<mui.ui.worldBoss.VipSettingUI, number> {
  static readonly NAME = 'VipSetting';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.worldBoss.VipSettingUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.VipMultiRewardSet]: () => {
        this.fill();
        UIUtil.showTips('设置成功');
      },
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.renderHandler = (cell: VipSettingItem, index) => cell.setData(list.getItem(index));
    this.fill();
    fitList(this.view, list);
  }

  /** The first row of a kind is the plain reward. */
  private fill() {
    this.view.list.array = VipRefMgr.it.getVipMultiRewardRefs(this._args).slice(1);
  }
}
