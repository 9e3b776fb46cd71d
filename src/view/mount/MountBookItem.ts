import { PathUtil } from '#frame/tables/PathUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { MountProxy } from '#hero/mount/MountProxy';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { MountModelScript } from './MountModelScript';

/** A mount of the book. A tap fetches what its owner gets for it, or else tells about it. */
export class MountBookItem extends mui.ui.mount.MountBookItemUI {
  constructor() {
    super();
    this.on('click', this.onClick, this);
  }

  private get refId(): number {
    return this.dataSource as number;
  }

  private get hasReward(): boolean {
    return !!MountProxy.re.getMountVO(this.refId) && !MountProxy.re.isReward(this.refId);
  }

  update() {
    const ref = MountRefMgr.it.getMountRef(this.refId);
    if (!ref) return;
    const isOwned = !!MountProxy.re.getMountVO(ref.refId);
    const reward = ItemFactory.it.key2Item(ref.activeReward);
    this.lblName.text = ref.name;
    this.imgQuality.skin = PathUtil.getGeneralQuality(ref.order);
    const model = UIUtil.regScript(this.imgIcon, MountModelScript)!;
    model.transform = 2;
    model.flush(ref.refId);
    this.imgIcon.gray = this.boxLock.visible = !isOwned;
    this.imgReward.visible = this.hasReward;
    this.imgCount.skin = reward?.getIcon() ?? '';
    this.lblCount.text = reward?.getBriefCount() ?? '';
    RPMgr.setIcon(this.hasReward, this);
  }

  private onClick() {
    const { refId } = this;
    if (this.hasReward) void spend(this, () => MountProxy.re.sendMountActiveReward(refId));
    else showGoodsTip(ItemFactory.it.refId2Item(refId));
  }
}
