import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { SceneProxy } from '#world/scene/SceneProxy';
import { fitList } from '../common/fitWindow';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    WbCrb: undefined;
  }
}

const least = 350;

/** Who has beaten the player in fights for bosses, and how often. */
export class WbCrb extends BaseMediator<mui.ui.worldBoss.WbCrbUI> {
  static readonly NAME = 'WbCrb';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.worldBoss.WbCrbUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.HatredInfo]: rivals => this.fill(rivals) };
  }

  onInitUI() {
    const { list } = this.view;
    list.renderHandler = (row: Node, index) => {
      const { player, beKillCount }: net.CmdHatredVO = list.getItem(index);
      (row.getNodeByName('lblName') as Label).text = player?.name ?? '';
      (row.getNodeByName('lblValue') as Label).text = beKillCount;
    };
    this.fill([]); // nothing comes when there is nobody
    void SceneProxy.re.sendHatredInfo();
  }

  private fill(rivals: readonly net.CmdHatredVO[]) {
    const { list, lblNone } = this.view;
    list.array = [...rivals].sort((one, other) => other.beKillCount - one.beKillCount);
    lblNone.visible = !rivals.length;
    fitList(this.view, list, least);
    if (rivals.length) TweenUtil.listFadeIn(this, list);
  }
}
