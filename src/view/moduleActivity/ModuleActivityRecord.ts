import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import type { Label } from '#engine/text/Label';
import { QualityColor } from '#frame/settings/colors';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** Which festival's. */
    ModuleActivityRecord: string;
  }
}

const most = 50;

/** What the player's wishes have brought so far. */
export class ModuleActivityRecord extends BaseMediator<mui.ui.moduleActivity.ModuleActivityRecordUI, string> {
  static readonly NAME = 'ModuleActivityRecord';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.moduleActivity.ModuleActivityRecordUI();
  }

  onInitUI() {
    const { list } = this.view;
    const rows = ModuleConsumeRankProxy.re.getInfo(this._args)?.selfRecord.slice(0, most) ?? [];
    list.renderHandler = (cell, index) => {
      const { time, reward } = rows[index];
      const [item] = ItemFactory.it.data2Items(reward);
      const name = cell.getNodeByName('lblItem') as Label;
      (cell.getNodeByName('lblTime') as Label).text = StrUtil.format('{0}获得', TimeUtil.format(time));
      name.text = item ? `${item.getName()}x${item.count}` : '';
      name.color = QualityColor[item?.getQuality() ?? 0];
    };
    list.array = rows;
  }
}
