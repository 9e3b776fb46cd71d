import { EEquipDecType } from '#frame/enums/client';
import { QualityColor } from '#frame/settings/colors';
import { EquipArea, EquipGeneralType, EquipQualityColorName } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { BagProxy } from '#items/bag/BagProxy';
import { mui } from '#mui';
import { partIcon } from '../equip/partIcon';

const captions: Record<EEquipDecType, (value: number) => string> = {
  [EEquipDecType.Steps]: value => StrUtil.format(Lang.x18, value),
  [EEquipDecType.Order]: value => EquipQualityColorName[value],
  [EEquipDecType.GeneralType]: value => EquipGeneralType[value - 1],
  [EEquipDecType.Area]: value => EquipArea[value - 1],
};

const pictures: Partial<Record<EEquipDecType, (value: number) => string>> = {
  [EEquipDecType.Order]: value => `ui/equipWorkshop/dzgf_07_0${value}.png`,
  [EEquipDecType.GeneralType]: value => `ui/gg/gg_05_0${value}.png`,
  [EEquipDecType.Area]: partIcon,
};

/** One value of a filter: a tap chooses it, another one lets it go. */
export class EquipBtnItem extends mui.ui.bag.EquipBtnItemUI {
  private kind = EEquipDecType.Steps;
  private value = 0;

  constructor() {
    super();
    this.on('click', () => {
      this.toggle();
      this.showChoice();
    });
  }

  protected toggle() {
    BagProxy.re.getEquipDecVO()?.toggle(this.kind, this.value);
  }

  protected get isChosen(): boolean {
    return !!BagProxy.re.getEquipDecVO()?.has(this.kind, this.value);
  }

  setData(kind: EEquipDecType, value: number) {
    this.kind = kind;
    this.value = value;
    this.lblName.text = captions[kind](value) ?? '';
    if (kind === EEquipDecType.Order) this.lblName.color = QualityColor[value];
    this.showPicture(pictures[kind]?.(value));
    this.showChoice();
  }

  /** Kinds without one have more room for their name. */
  protected showPicture(skin = '') {
    this.imgIcon.visible = !!skin;
    this.imgIcon.skin = skin;
  }

  protected showChoice() {
    this.imgSelect.visible = this.isChosen;
  }
}
