import { NotifyName } from '#frame/names/NotifyName';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { PetAtrVO } from '#hero/pet/PetAtrVO';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetBookStageRef } from '#hero/pet/petRefs';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { pay } from '../common/pay';
import { PetShowAtrItem } from './PetShowAtrItem';

/** The handbook of pets, whose stages make the crew stronger and open places for skills. */
export class PetIllustratedMainView extends SubMediator<mui.ui.pet.illustrated.PetIllustratedMainViewUI> {
  static readonly NAME = 'PetIllustratedMainView';

  init() {
    this.viewComponent = new mui.ui.pet.illustrated.PetIllustratedMainViewUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PetBookStageUp]: () => this.updateData(), [NotifyName.ItemsUpdate]: () => this.showCost() };
  }

  onInitUI() {
    const { listAtr, btnLevel, btnIllustrated } = this.view;
    listAtr.itemRender = PetShowAtrItem;
    listAtr.renderHandler = (row: PetShowAtrItem, index) => row.setData(listAtr.getItem(index));
    // At the highest stage nobody is sent to get more for the next one: the server says that there is none.
    btnLevel.on('click', () => pay(btnLevel, this.next?.cost, () => PetProxy.re.sendPetBookStageUp()));
    btnIllustrated.on('click', () => openWindow('PetIllustratedDetailsDialog'));
    this.updateData();
  }

  private get stage(): number {
    return PetProxy.re.getPetInfoVO().getBookStage();
  }

  private get next(): PetBookStageRef | null {
    return PetRefMgr.it.getPetBookStageRef(this.stage + 1);
  }

  /** The next stage, or the last one. */
  private get row(): PetBookStageRef | null {
    return this.next ?? PetRefMgr.it.getPetBookStageRef(this.stage);
  }

  private updateData() {
    const { view, stage, row } = this;
    const isTop = row?.refId === stage;
    view.lbStage.text = String(stage);
    view.listAtr.array = PetAtrVO.listOf(PetRefMgr.it.getPetBookStageRef(stage)?.attrs, row?.attrs, isTop);
    this.showCost();
  }

  private showCost() {
    const { imgLevel, lbLevel, btnLevel } = this.view;
    const cost = ItemFactory.it.key2Item(this.row?.cost);
    const isEnough = !!cost && cost.getBagCount() >= cost.count;
    imgLevel.skin = cost?.getIcon() ?? '';
    lbLevel.text = cost ? `${cost.getBagCount()}/${cost.count}` : '';
    lbLevel.color = isEnough ? '#1c9908' : '#d23030';
    RPMgr.setIcon(!!this.next && isEnough, btnLevel);
  }
}
