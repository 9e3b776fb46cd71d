import type { FrameAnimation } from '#engine/animation/FrameAnimation';
import { Image } from '#engine/controls/Image';
import { AniMgr } from '#frame/animation/AniMgr';
import { EAni } from '#frame/enums/media';
import { ERPIconType } from '../ERPIconType';
import { iconName } from '../RPInfo';
import { RPIcon } from './RPIcon';

/** A shining frame round a function's cell, with a word at its corner. */
export class RPFnIcon extends RPIcon {
  override readonly type = ERPIconType.FnCell;
  private animation: FrameAnimation | null = null;
  private corner: Image | null = null;

  override init(): this {
    this.name = iconName;
    this.mouseEnabled = false;
    this.size(90, 90);
    Object.assign(this, { anchorX: 0.5, anchorY: 0.5 });
    this.position.set(45, 45);
    this.animation ??= AniMgr.it.addAni(EAni.FnOpen, this, 'RPFnIcon');
    this.animation.position.set(42, 46);
    this.corner = this.addChild(Object.assign(new Image(), { skin: 'ui/gg/gg_43.png', right: 0, y: 0 }));
    return this;
  }

  override onRecycle() {
    super.onRecycle();
    this.corner?.destroy();
    this.corner = null;
    if (this.animation) AniMgr.it.recycleUiAni(this.animation);
    this.animation = null;
  }
}
