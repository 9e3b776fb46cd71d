import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { WorldBossProxy } from '#pvp/worldBoss/WorldBossProxy';
import { fitList } from '../common/fitWindow';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The boss's `subActivityId`. */
    WbPrizeLog: string;
  }
}

const least = 350;

/** Who has struck the last blows at a boss. */
export class WbPrizeLog extends BaseMediator<mui.ui.worldBoss.WbPrizeLogUI, string> {
  static readonly NAME = 'WbPrizeLog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.worldBoss.WbPrizeLogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.WorldBossRecord]: records => this.fill(records) };
  }

  onInitUI() {
    const { list, lblNone } = this.view;
    lblNone.visible = false;
    list.renderHandler = (row: Node, index) => {
      const { time, name, damage }: net.CmdBossRecordVO = list.getItem(index);
      const write = (part: string, text: string) => {
        (row.getNodeByName(part) as Label).text = text;
      };
      write('lblDay', TimeUtil.format(time, 'YYYY/MM/DD'));
      write('lblTime', TimeUtil.format(time, 'HH:mm:ss'));
      write('lblName', name);
      write('lblValue', StrUtil.brief(damage));
    };
    list.array = [];
    WorldBossProxy.re.sendWorldBossRecord(this._args).catch(() => this.fill([]));
  }

  private fill(records: readonly net.CmdBossRecordVO[]) {
    const { list, lblNone } = this.view;
    list.array = [...records];
    lblNone.visible = !records.length;
    fitList(this.view, list, least);
    TweenUtil.listFadeIn(this, list);
  }
}
