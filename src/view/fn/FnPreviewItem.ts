import type { Label } from '#engine/text/Label';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { FnMgr } from '#player/fn/FnMgr';
import { FnProxy } from '#player/fn/FnProxy';
import type { FnPreviewRef } from '#player/fn/FnRef';
import { RPMgr } from '#player/redpoint/RPMgr';
import { openConditions } from './openConditions';

const reached = '#228500';
const missing = '#e41717';

/** One function that is to come: what it takes, and its reward, which a tap claims when the function is open. */
export class FnPreviewItem extends mui.ui.fn.FnPreviewItemUI {
  private isClaimable = false;

  constructor() {
    super();
    this.uiItem.on('click', this.onReward, this);
  }

  private get ref(): FnPreviewRef | null {
    return (this.dataSource as FnPreviewRef | undefined) ?? null;
  }

  update() {
    const { ref, uiItem } = this;
    if (!ref) return;
    const isOpen = FnMgr.it.isOpen(ref.refId);
    const isClaimed = FnProxy.re.isFnReward(ref.refId);
    this.isClaimable = isOpen && !isClaimed;
    this.lblName.text = ref.name;
    this.lblDesc.text = ref.desc;
    this.uiFn.imgIcon.skin = getAsset(ref.bg);
    this.showConditions(ref.refId, isOpen);
    GoodsUtils.regVOCtrlScript(uiItem, ItemFactory.it.key2Items(ref.reward)[0] ?? null, false, false);
    uiItem.showMask(isClaimed);
    uiItem.setSKReward(this.isClaimable);
    RPMgr.setIcon(this.isClaimable, uiItem);
    this.imgReward.visible = isClaimed;
  }

  private showConditions(fnId: number, isOpen: boolean) {
    const conditions = openConditions(fnId, isOpen);
    const labels = this as unknown as Record<string, Label>;
    for (let index = 0; index < 3; index++) {
      const { text = '', progress = '', isReached = false } = conditions[index] ?? {};
      labels[`lblCondition${index + 1}`].text = text;
      const label = labels[`lblProg${index + 1}`];
      label.text = progress && `(${progress})`;
      label.color = isReached ? reached : missing;
    }
  }

  private onReward() {
    const { ref, uiItem } = this;
    if (!ref) return;
    if (this.isClaimable) void spend(uiItem, () => FnProxy.re.sendFuncPreview(ref.refId));
    else showGoodsTip(uiItem.dataSource);
  }
}
