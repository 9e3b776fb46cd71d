import { stage } from '#engine/Stage';
import { TweenUtil } from '#frame/animation/TweenUtil';
import type { SkillTip } from '#hero/mount/bodies';
import { mui } from '#mui';

/** Tells what a skill does, over everything. The first tap lets it go. */
export class MountSkillTips extends mui.ui.mount.MountSkillTipsUI {
  constructor() {
    super();
    this.on('click', () => this.destroy());
  }

  update([name, desc, lock, x, y]: SkillTip) {
    const { img, lblName, lblDesc, lblLock } = this;
    lblName.text = name;
    lblDesc.text = desc;
    lblLock.text = lock;
    img.height = lblDesc.y + lblDesc.height + 20;
    img.position.set(Math.max(0, Math.min(x, stage.width - img.width)) + 45, y - 30);
    TweenUtil.showTweenScalex(img);
  }
}
