import { QualityColor } from '#frame/settings/colors';
import { SubMediator } from '#frame/window/SubMediator';
import { type AttrDesc, AttrUtil } from '#hero/attr/AttrUtil';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { mui } from '#mui';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** A pet's id. */
    PetIllustratedSeeDialog: number;
  }
}

/** An attribute and its value. */
class PetIllustratedAtrItem extends mui.ui.pet.illustrated.item.PetIllustratedAtrItemUI {
  setData([name, value]: AttrDesc) {
    this.lbAtr.text = name + value;
  }
}

/** A pet, as the handbook tells of it. */
export class PetIllustratedSeeDialog extends SubMediator<mui.ui.pet.illustrated.PetIllustratedSeeDialogUI, number> {
  static readonly NAME = 'PetIllustratedSeeDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pet.illustrated.PetIllustratedSeeDialogUI();
  }

  onInitUI() {
    const { uiPlayer, lbName, lbGet, listAtr, lbDesc } = this.view;
    const petId = this._args;
    const ref = PetRefMgr.it.getPetRef(petId);
    if (!ref) return;
    uiPlayer.setData1(petId);
    uiPlayer.mouseEnabled = false; // it would open this very window
    lbName.text = ref.name;
    lbName.color = QualityColor[ref.quality];
    lbGet.visible = !PetProxy.re.getPetInfoVO().getPetVO(petId);
    listAtr.itemRender = PetIllustratedAtrItem;
    listAtr.renderHandler = (row: PetIllustratedAtrItem, index) => row.setData(listAtr.getItem(index));
    listAtr.array = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(ref.attrs));
    lbDesc.text = ref.desc;
  }
}
