import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { HeroSub } from './HeroSub';
import { fruitRow, SkillItem, type SkillRow } from './SkillItem';

/** What a hero can do, and the fruit that he wears. */
export class SkillSub extends HeroSub<mui.ui.general.SkillSubUI> {
  static readonly NAME = 'SkillSub';
  /** Where the red point of the fruit's button hangs. */
  private fruitPath = '';

  init() {
    this.viewComponent = new mui.ui.general.SkillSubUI();
  }

  protected override reactions(): Reactions {
    const refresh = () => this.view.list.refresh();
    return {
      [NotifyName.GeneralSwitch]: () => this.show(),
      [CmdCode.GeneralDevilFruitDress]: refresh,
      [CmdCode.GeneralDevilFruitUndress]: refresh,
      [CmdCode.GeneralUpgradeLevel]: refresh,
      [CmdCode.GeneralUpdateBc]: () => this.showValues(),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = SkillItem;
    list.renderHandler = (item: SkillItem, index) => {
      item.update(list.getItem(index), this.hero);
      if (list.getItem(index) === fruitRow) this.markFruit(item);
    };
    this.show();
  }

  private show() {
    const { hero, view } = this;
    const ref = hero.getRef();
    if (!ref) return;
    this.letFruitGo();
    this.showValues();
    const skills: SkillRow[] = [...GeneralRefMgr.it.getGeneralSkillGroupRefs(hero.generalId)];
    view.list.array = ref.devilFruit === 1 ? [...skills, fruitRow] : skills;
  }

  private markFruit(item: SkillItem) {
    this.letFruitGo();
    const own = RPPathMgr.fnId(EFnId.Skill);
    this.fruitPath = RPPathMgr.p4(RPPathMgr.prePath(EFnId.General), this.hero.generalId, own, 'DevilFruit');
    RPMgr.setNode(item.btn, this.fruitPath);
  }

  private letFruitGo() {
    if (this.fruitPath) RPMgr.removeNode(this.fruitPath);
    this.fruitPath = '';
  }

  override onClose() {
    this.letFruitGo();
  }
}
