import { getAsset } from '#frame/tables/AssetsRefMgr';
import type { GeneralFightRef } from '#frame/tables/GeneralRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';

/** A place in the line-up that opens with achievement points. */
export class AchieveCard extends mui.ui.daily.AchieveCardUI {
  private isReady = false;

  constructor() {
    super();
    this.on('click', this.onClick, this);
  }

  override get dataSource(): GeneralFightRef | null {
    return (super.dataSource as GeneralFightRef | undefined) ?? null;
  }

  override set dataSource(ref: GeneralFightRef | null) {
    super.dataSource = ref;
    if (!ref) return;
    const need = ItemFactory.it.key2Item(ref.need);
    const isOpen = GeneralProxy.re.isUnlockFight(ref.refId);
    this.isReady = !isOpen && (need?.isEnough() ?? true);
    this.lblNum.text = need?.count ?? 0;
    this.lblDesc.text = ref.name;
    this.imgIcon.skin = getAsset(ref.icon);
    this.imgUnlock.visible = isOpen;
    RPMgr.setIcon(this.isReady, this);
  }

  private onClick() {
    const { dataSource } = this;
    if (this.isReady && dataSource) void spend(this, () => GeneralProxy.re.sendGeneralActiveFight(dataSource.refId));
  }
}
