import { TweenUtil } from '#frame/animation/TweenUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { PetProxy } from '#hero/pet/PetProxy';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import type { PetSkillStageRef } from '#hero/pet/petRefs';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { PetSkillIconItem } from './PetSkillIconItem';
import { PetSkillItem } from './PetSkillItem';

/** The places for skills, and the skills of all pets. */
export class PetSkillMainView extends SubMediator<mui.ui.pet.skill.PetSkillMainViewUI> {
  static readonly NAME = 'PetSkillMainView';

  init() {
    this.viewComponent = new mui.ui.pet.skill.PetSkillMainViewUI();
  }

  protected override reactions(): Reactions {
    const show = () => {
      this.view.listSkillDesc.refresh();
      this.updateListSkill();
    };
    return {
      [CmdCode.PetSkillUp]: show,
      [CmdCode.PetSkillDown]: show,
      [CmdCode.PetBookGroupActive]: show,
      [CmdCode.PetBookStageUp]: show,
    };
  }

  onInitUI() {
    const { listSkillDesc, listSkill } = this.view;
    listSkillDesc.itemRender = PetSkillItem;
    listSkillDesc.renderHandler = (row: PetSkillItem, index) => row.setData(listSkillDesc.getItem(index));
    listSkillDesc.array = PetRefMgr.it.getPetSkillIndexRefs();
    listSkill.itemRender = PetSkillIconItem;
    listSkill.renderHandler = (icon: PetSkillIconItem, index) => icon.setData3(listSkill.getItem(index));
    listSkill.mouseHandler = ({ type }, index) => type === 'click' && this.onSkill(listSkill.getItem(index));
    this.updateListSkill();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listSkillDesc);
  }

  /** Those in use come first, then those that have come farthest. */
  private updateListSkill() {
    const info = PetProxy.re.getPetInfoVO();
    const rows = PetRefMgr.it.getPetSkillStageRefss().filter(row => row !== undefined);
    for (const row of rows) row.clientSort = (info.getPetSkillIdVo(row.refId) ? 100 : 10) + row.order;
    this.view.listSkill.array = rows.sort((one, other) => other.clientSort! - one.clientSort!);
  }

  private onSkill(row: PetSkillStageRef) {
    const pet = PetRefMgr.it.getStagePetRef(row.refId);
    if (pet && PetProxy.re.getPetInfoVO().getPetVO(pet.refId)) openWindow('PetSkillDescDialog', row);
  }
}
