import { QualityColor } from '#frame/settings/colors';
import { StrUtil } from '#frame/util/StrUtil';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { MountProxy } from '#hero/mount/MountProxy';
import type { MountVO } from '#hero/mount/MountVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';

/** One of the crew beside a mount: he rides it, rides another, or is on foot. */
export class MountSelectGeneralItem extends mui.ui.mount.MountSelectGeneralItemUI {
  private mount: MountVO | null = null;

  constructor() {
    super();
    this.btnDown.on('click', () => this.ask(mount => MountProxy.re.sendMountDown(mount.generalId)));
    for (const button of [this.btnRide, this.btnReplace])
      button.on('click', () => this.ask(mount => MountProxy.re.sendMountUp(this.hero.generalId, mount.refId)));
  }

  private get hero(): GeneralVO {
    return this.dataSource as GeneralVO;
  }

  private ask(request: (mount: MountVO) => Promise<void>) {
    const { mount } = this;
    if (mount) void spend('rider', () => request(mount));
  }

  update(mount: MountVO) {
    const { hero } = this;
    const ref = hero.getRef();
    this.mount = mount;
    GoodsUtils.regVOCtrlScript(this.uiItem, ItemFactory.it.refId2Item(hero.generalId));
    this.uiItem.mouseEnabled = false;
    this.lblName.text = ref?.generalName ?? '';
    this.lblName.color = QualityColor[ref?.color ?? 0];
    this.lblPower.text = StrUtil.brief(hero.getPower());
    const other = MountProxy.re.getGeneralMount(hero.generalId);
    const isRider = mount.generalId === hero.generalId;
    this.btnDown.visible = isRider;
    this.box.visible = !isRider && !!other;
    this.btnRide.visible = !isRider && !other;
    if (!other) return;
    this.lblMount.text = other.getRef()?.name ?? '';
    this.lblMount.color = QualityColor[other.getRef()?.order ?? 0];
  }
}
