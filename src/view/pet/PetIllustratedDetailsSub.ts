import { QualityColor1 } from '#frame/settings/colors';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { PetProxy } from '#hero/pet/PetProxy';
import type { PetBookGroupRef } from '#hero/pet/petRefs';
import { mui } from '#mui';
import { PetIllustratedDetailsItem } from './PetIllustratedDetailsItem';

const perRow = 4;
const rowHeight = 226;
const headHeight = 267;

/** Pets that belong together, and what that brings. Its height follows from their number. */
export class PetIllustratedDetailsSub extends mui.ui.pet.illustrated.sub.PetIllustratedDetailsSubUI {
  constructor() {
    super();
    this.listItem.itemRender = PetIllustratedDetailsItem;
    this.listItem.renderHandler = (card: PetIllustratedDetailsItem, index) =>
      card.setData(this.listItem.getItem(index));
  }

  setData({ desc, petRefIds, quality }: PetBookGroupRef) {
    const { lbSkillDesc, lbNum, imgBg, listItem } = this;
    const ids = petRefIds.split('#').map(Number);
    const owned = ids.filter(id => PetProxy.re.getPetInfoVO().getPetVO(id)).length;
    lbSkillDesc.text = desc;
    lbNum.text = StrUtil.format(Lang.x89, owned, ids.length);
    lbSkillDesc.strokeColor = lbNum.strokeColor = QualityColor1[quality - 1];
    imgBg.skin = `single/pet/cw_03_0${quality + 1}.png`;
    listItem.height = rowHeight * Math.ceil(ids.length / perRow) + 10;
    listItem.array = ids;
    this.height = headHeight + listItem.height;
  }
}
