import { EItemRefId } from '#frame/enums/EItemRefId';
import { Color } from '#frame/settings/colors';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { tran } from '#frame/texts/translate';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildSkillRef } from '#guild/guild/guildRefs';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showAmount } from '../common/showAmount';

/** A skill that the guild teaches, as far as its level allows. */
export class GuildSkillItem extends mui.ui.guild.GuildSkillItemUI {
  private ref: GuildSkillRef | null = null;
  private canPay = false;

  constructor() {
    super();
    this.btnUpgrade.on('click', () => this.learn());
  }

  teaches(refId: number): boolean {
    return this.ref?.refId === refId;
  }

  updateItem(ref: GuildSkillRef) {
    this.ref = ref;
    this.imgSkill.skin = getAsset(ref.icon);
    this.updateBtn();
  }

  updateBtn() {
    const { ref } = this;
    const info = GuildProxy.re.getGuildInfoVO();
    if (!ref || !info) return;
    const { it } = GuildRefMgr;
    const { refId, maxLevel, name } = ref;
    const level = GuildProxy.re.getGuildSkillLevel(refId);
    const row = it.getGuildSkillLevelRef(refId, level);
    const next = it.getGuildSkillLevelRef(refId, level + 1);
    const isFull = level === maxLevel;
    const isCapped = level >= (it.getGuildSkillLevelLimitRef(refId, info.level)?.maxLevel ?? 0);
    const price = ItemFactory.it.key2Item(row?.cost);
    this.canPay = !!price && ItemProxy.re.getCount(EItemRefId.GuildContribute) >= price.count;

    this.imgCost.visible = this.lblCost.visible = !isCapped && !isFull;
    showAmount(this.imgCost, this.lblCost, price);
    this.lblCost.color = this.canPay ? Color.Brown1 : Color.Red;
    this.lblName.text = name;
    const more = next ? `<br/>${HtmlUtil.color(StrUtil.format('下级+{0}', amountOf(next.value)), '#2a8e1c')}` : '';
    this.htmlDesc.innerHTML = tran(row?.desc ?? '') + more;
    this.lblLevel.text = `${level}/${maxLevel}`;
    this.btnUpgrade.label = isFull ? '已满级' : '升级';
    this.btnUpgrade.disabled = isFull || isCapped;
    this.btnUpgrade.gray = !this.canPay;
    this.lblLock.visible = isCapped && !isFull;
    this.lblLock.text = StrUtil.format('船团{0}级解锁上限', it.getGuildNextSkillLevelLimit(refId, info.level));
    RPMgr.setIcon(!isFull && !isCapped && this.canPay, this.btnUpgrade);
  }

  private learn() {
    if (this.canPay) return void spend(this.btnUpgrade, () => GuildProxy.re.sendGuildSkillLevelUp(this.ref!.refId));
    UIUtil.showTips('船团贡献不足');
    showGoodsTip(ItemFactory.it.refId2Item(EItemRefId.GuildContribute));
  }
}

/** "5", or what follows the attribute in "3_200". */
const amountOf = (value: string): string => {
  const [first, second] = String(value).split('_');
  return second ?? first;
};
