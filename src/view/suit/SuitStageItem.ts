import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import type { SuitNumRef } from '#hero/suit/SuitRefMgr';
import { mui } from '#mui';
import { heightWith, showPairs } from './showPairs';

const head = 37;
const [active, waiting, plain] = ['#1f8711', '#d62121', '#4f5661'];

export const bonusHeight = ({ attrs }: SuitNumRef): number => heightWith(AttrUtil.getPropByStr(attrs), head);

/** What so many parts of one stage give, and how many there are. */
export class SuitStageItem extends mui.ui.suit.SuitStageItemUI {
  update(bonus: SuitNumRef, count: number) {
    const { num, attrs } = bonus;
    const isActive = count >= num;
    this.height = bonusHeight(bonus);
    this.lblName.text = StrUtil.format(Lang.w124, num);
    const state = isActive ? Lang.w125 : `${count}/${num}`;
    Object.assign(this.lblState, { text: `(${state})`, color: isActive ? active : waiting });
    showPairs(this.listAttr, AttrUtil.getPropByStr(attrs), isActive ? active : plain);
  }
}
