import { tween } from '#engine/tween/Tween';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { SuitPropUtils } from '#hero/suit/SuitPropUtils';
import { SuitRefMgr } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { SuitPoint } from './SuitPoint';

/** One suit on the figure that wears it. */
export class SuitSub extends SubMediator<mui.ui.suit.SuitSubUI, number> {
  static readonly NAME = 'SuitSub';

  init() {
    this.viewComponent = new mui.ui.suit.SuitSubUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.SuitStageUp]: () => this.updatePoint(), [CmdCode.SuitReset]: () => this.updatePoint() };
  }

  onInitUI() {
    this.view.imgOverview.on('click', () => openWindow('SuitOverview'));
  }

  override byTabChanged() {
    const { view } = this;
    const ref = SuitRefMgr.it.getTypeRef(this._args)!;
    const [ground, figure] = [getAsset(ref.bg), getAsset(ref.character)];
    for (const url of [ground, figure]) this.collectAsset(url);
    view.lblName.text = ref.desc;
    view.imgBg.skin = ground;
    view.img.skin = figure;
    this.updatePoint();
    for (const point of this.points) {
      point.scale.set(0);
      tween(point, { scaleX: 1, scaleY: 1 }, 200, { replace: true });
    }
  }

  private get points(): SuitPoint[] {
    const { point1, point2, point3, point4, point5, point6 } = this.view;
    return [point1, point2, point3, point4, point5, point6];
  }

  private updatePoint() {
    const { boxPoint, lblPower } = this.view;
    const keys = SuitRefMgr.it.getStageRefsKeys(this._args);
    this.points.forEach((point, index) => {
      const key = keys[index];
      point.visible = !!key;
      if (!key) return;
      const anchor = boxPoint.getNodeByName(`point${key}`);
      if (anchor) point.position.set(anchor.x, anchor.y);
      const [type, part] = key.split('_').map(Number);
      point.update(type, part);
    });
    lblPower.text = String(Math.round(AttrUtil.getPropPower(SuitPropUtils.getSuitTypeAttrs(this._args))));
  }
}
