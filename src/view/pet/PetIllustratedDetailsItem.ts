import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';

const ground = 164;
/** The ribbon of one who waits lies above his head. */
const [whole, belowRibbon] = [1.75, 1.4];

/** A pet on a card of the handbook. A tap tells about it, or registers one that waits in the bag. */
export class PetIllustratedDetailsItem extends mui.ui.pet.illustrated.item.PetIllustratedDetailsItemUI {
  private petId = 0;
  private readonly skeleton = this.box.addChild(new Skeleton());

  constructor() {
    super();
    this.on('click', this.onClick, this);
  }

  private get isOwned(): boolean {
    return !!PetProxy.re.getPetInfoVO().getPetVO(this.petId);
  }

  private get isInBag(): boolean {
    return ItemFactory.it.refId2Item(this.petId).getBagCount() > 0;
  }

  setData(petId: number) {
    this.petId = petId;
    const isWaiting = !this.isOwned && this.isInBag;
    this.show(petId, isWaiting ? belowRibbon : whole);
    this.lbIsjh.visible = isWaiting;
    this.lbMark.text = PetProxy.re.getPetInfoVO().isInBook(petId) ? '已登记' : '可登记';
    this.imgMsk.visible = this.box.gray = !this.isOwned && !this.isInBag;
  }

  /** Without marks. */
  setData1(petId: number) {
    this.show(petId);
    this.lbIsjh.visible = this.imgMsk.visible = this.box.gray = false;
  }

  private show(petId: number, scale = whole) {
    this.petId = petId;
    this.box.scale.set(scale);
    const ref = PetRefMgr.it.getPetRef(petId);
    if (!ref) return;
    this.lbName.text = ref.name;
    this.imgBg.skin = `ui/itemBox/jsk_0${ref.quality + 1}.png`;
    const style = SpineStyleRefMgr.it.getRef(ref.spineId);
    if (!style) return;
    const [, , lift] = StrUtil.split2Float(style.transform4, '_');
    this.box.y = ground + lift * this.box.scaleY; // whoever flies stays on the card
    const { skeleton } = this;
    AniMgr.it.changeSpine(skeleton, getAsset(style.name), 'PetIllustratedDetailsItem', () => skeleton.play('idle'));
  }

  private onClick() {
    const { petId } = this;
    if (this.isOwned || !this.isInBag) openWindow('PetIllustratedSeeDialog', petId);
    else void spend(this, () => PetProxy.re.sendPetBookGroupActive(petId));
  }
}
