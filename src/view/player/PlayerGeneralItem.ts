import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GeneralVO } from '#hero/general/GeneralVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { mui } from '#mui';

/** A hero of a line-up, or a place without one. One's own lead to the crew. */
export class PlayerGeneralItem extends mui.ui.player.PlayerGeneralItemUI {
  private general: GeneralVO | null = null;

  constructor() {
    super();
    this.uiItem.mouseEnabled = false;
    this.on('click', () => {
      if (this.general?.isSkip) AppFacade.it.sendJumpByFnId(EFnId.GeneralMain);
    });
  }

  update(general: GeneralVO) {
    const { uiItem, imgType } = this;
    const isFilled = general.generalId > 0;
    this.general = general;
    imgType.visible = isFilled;
    this.alpha = isFilled || general.isSkip ? 1 : 0.45; // nobody can fill another's places
    GoodsUtils.regVOCtrlScript(uiItem, isFilled ? general.getItemVO() : null);
    if (isFilled) imgType.skin = general.getTypeSkin();
    else {
      uiItem.setQualitySkin('ui/itemBox/djk_zhanwei.png');
      uiItem.showAdd(true, 'ui/gg/gg_06.png');
    }
  }
}

/** A line-up, filled up with free places. */
export const withFreePlaces = (generals: readonly GeneralVO[]): GeneralVO[] => {
  const free = Math.max(0, GeneralRefMgr.it.getAllFightNum() - generals.length);
  return [...generals, ...Array.from({ length: free }, () => new GeneralVO(0))];
};
