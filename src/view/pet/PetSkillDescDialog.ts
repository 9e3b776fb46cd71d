import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { PetProxy } from '#hero/pet/PetProxy';
import type { PetSkillStageRef } from '#hero/pet/petRefs';
import { mui } from '#mui';
import { spend } from '#net/spend';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PetSkillDescDialog: PetSkillStageRef;
  }
}

/** A skill: puts it into the first free place, or takes it out of its own. */
export class PetSkillDescDialog extends SubMediator<mui.ui.pet.skill.PetSkillDescDialogUI, PetSkillStageRef> {
  static readonly NAME = 'PetSkillDescDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pet.skill.PetSkillDescDialogUI();
  }

  onInitUI() {
    const { view, _args: row } = this;
    const { uiSkill, lbName, lbLevel, html, btnXq, btnXx } = view;
    uiSkill.setData(row);
    lbName.text = row.name;
    lbLevel.text = String(row.level);
    Object.assign(html, { width: 330, color: '#504a47', fontSize: 22, leading: 10, innerHTML: row.skillDesc });
    btnXx.visible = !!PetProxy.re.getPetInfoVO().getPetSkillIdVo(row.refId);
    btnXq.visible = !btnXx.visible;
    btnXq.on('click', () => spend(btnXq, () => this.putOn()));
    btnXx.on('click', () => spend(btnXx, () => this.takeOff()));
  }

  private async putOn() {
    const [place] = PetProxy.re.getPetInfoVO().getGoIntoBattleSkillIndex();
    if (!place) return UIUtil.showTips(Lang.x90);
    await PetProxy.re.sendPetSkillUp(place, this._args.refId);
    this.end(Lang.x91);
  }

  private async takeOff() {
    const place = PetProxy.re.getPetInfoVO().getPetSkillIdVo(this._args.refId);
    if (!place) return;
    await PetProxy.re.sendPetSkillDown(place.index);
    this.end(Lang.x92);
  }

  private end(tip: string) {
    UIUtil.showTips(tip);
    this.destroy();
  }
}
