import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';

/** The captain's level that a row of leaves asks for. */
export class TalentLevelItem extends mui.ui.talent.item.TalentLevelItemUI {
  constructor(level: number) {
    super();
    this.lbLevel.text = StrUtil.format(Lang.w127, level);
  }
}
