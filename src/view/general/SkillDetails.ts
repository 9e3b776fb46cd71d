import { TweenUtil } from '#frame/animation/TweenUtil';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import type { GeneralSkillGroupRef } from '#frame/tables/GeneralRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { SkillRow } from './SkillItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SkillDetails: SkillRow;
  }
}

/** One stage of a skill. */
class SkillDetailsItem extends mui.ui.general.SkillDetailsItemUI {
  update({ order, desc, icon, lock }: GeneralSkillGroupRef, level: number) {
    const isLocked = lock > level;
    this.lblName.text = StrUtil.format('{0}阶', order);
    this.htmlDesc.innerHTML = desc;
    this.imgIcon.skin = getAsset(icon);
    this.imgIcon.gray = this.imgLock.visible = this.lblLock.visible = isLocked;
    this.imgGot.visible = !isLocked;
    this.lblLock.text = StrUtil.format('{0}级解锁', lock);
  }
}

/** All stages of a skill, and the levels that open them. */
export class SkillDetails extends BaseMediator<mui.ui.general.SkillDetailsUI, SkillRow> {
  static readonly NAME = 'SkillDetails';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.general.SkillDetailsUI();
  }

  onInitUI() {
    const { list, imgSkill, lblSkill } = this.view;
    const [{ generalId, name, icon }] = this._args;
    imgSkill.skin = getAsset(icon);
    lblSkill.text = name;
    const level = GeneralProxy.re.getGeneral(generalId)?.level ?? 0;
    list.itemRender = SkillDetailsItem;
    list.renderHandler = (item: SkillDetailsItem, index) => item.update(list.getItem(index), level);
    list.array = [...this._args];
    TweenUtil.listFadeIn(this, list);
  }
}
