import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import type { MountVO } from '#hero/mount/MountVO';
import { mui } from '#mui';

/** Something that a mount can do, from a star on. A tap explains it. */
export class MountSkillItem extends mui.ui.mount.MountSkillItemUI {
  private star = 0;

  constructor() {
    super();
    this.on('click', this.explain, this);
  }

  private get skill() {
    return MountRefMgr.it.getSkillRef(this.dataSource as number);
  }

  private get isLocked(): boolean {
    return (this.skill?.unlockStar ?? 0) > this.star;
  }

  update({ star }: MountVO) {
    this.star = star;
    this.imgIcon.skin = getAsset(this.skill?.icon);
    this.imgIcon.gray = this.imgLock.visible = this.isLocked;
  }

  private explain() {
    const { skill } = this;
    if (!skill) return;
    const lock = this.isLocked ? StrUtil.format('[{0}星解锁]', skill.unlockStar) : '';
    const { x, y } = this.img.toGlobal({ x: 0, y: 0 });
    AppFacade.it.sendNotification(NotifyName.MountSkillTips, [skill.name, skill.desc, lock, x, y]);
  }
}
