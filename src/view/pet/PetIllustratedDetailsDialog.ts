import { TweenUtil } from '#frame/animation/TweenUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { PetRefMgr } from '#hero/pet/PetRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { PetIllustratedDetailsSub } from './PetIllustratedDetailsSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PetIllustratedDetailsDialog: undefined;
  }
}

/** All pets, in their groups. */
export class PetIllustratedDetailsDialog extends SubMediator<mui.ui.pet.illustrated.PetIllustratedDetailsDialogUI> {
  static readonly NAME = 'PetIllustratedDetailsDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.pet.illustrated.PetIllustratedDetailsDialogUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.PetBookGroupActive]: () => this.updateData() };
  }

  onInitUI() {
    this.updateData();
    TweenUtil.showTweenPanel(this.view.pal.content);
  }

  private updateData() {
    const { pal } = this.view;
    let y = 0;
    for (const group of PetRefMgr.it.getPetBookGroupRefs()) {
      const name = `PetIllustratedDetailsSub${group.refId}`;
      let block = pal.getNodeByName(name) as PetIllustratedDetailsSub | null;
      if (!block) block = pal.addChild(Object.assign(new PetIllustratedDetailsSub(), { name }));
      block.y = y;
      block.setData(group);
      y += block.height;
    }
  }
}
