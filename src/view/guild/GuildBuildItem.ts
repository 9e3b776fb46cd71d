import { Color } from '#frame/settings/colors';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { GuildConstructionRef } from '#guild/guild/guildRefs';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { GoodsGrid } from '../goods/GoodsGrid';

const outlines = ['#1f651f', '#662c85', '#714501'];
/** Of a price: red can't be read in a dark line. */
const [affordable, dear] = [
  { color: '#ffffff', strokeColor: '#2a1208' },
  { color: '#e81717', strokeColor: '#fff6df' },
];
/** The kind that may cost nothing. */
const helpingHand = 1;

/** One of the ways to give. */
export class GuildBuildItem extends mui.ui.guild.GuildBuildItemUI {
  private readonly price;

  constructor(readonly ref: GuildConstructionRef) {
    super();
    this.price = ItemFactory.it.key2Item(ref.costItem)!;
    this.btnBuild.on('click', () => {
      if (GoodsUtils.goodsCheck(this.price))
        void spend(this.btnBuild, () => GuildProxy.re.sendGuildConstruct(ref.refId));
    });
  }

  updateItem() {
    const { refId, name, guildExp, reward } = this.ref;
    this.lblName.text = name;
    this.lblName.strokeColor = outlines[refId - 1] ?? outlines[0];
    this.lblDesc.text = StrUtil.format('船团经验+{0}', guildExp);
    this.imgBg.skin = `ui/guild/dct_05_0${refId}.png`;
    const { list } = this;
    list.itemRender ??= GoodsGrid;
    list.renderHandler = cell => void GoodsUtils.regCtrlScript(cell, true);
    list.array = ItemFactory.it.key2Items(reward);
    UIUtil.listItemToCenter(list, 2);
    list.x = (this.width - list.width) / 2;
    this.imgReward.skin = this.price.getIcon();
    this.updateBtn();
  }

  updateBtn() {
    const { refId, count } = this.ref;
    const done = GuildProxy.re.getConstructCount(refId);
    const isLeft = done < count;
    const isFree = refId === helpingHand && !this.price.count;
    this.lblReward.text = isFree ? tran('免费') : StrUtil.brief(this.price.count, 0);
    Object.assign(this.lblReward, this.price.isEnough() ? affordable : dear);
    this.lblCount.text = count - done;
    this.lblLimit.text = `/${count}`;
    this.lblCount.color = this.lblLimit.color = isLeft ? Color.Green : Color.Red;
    this.btnBuild.visible = isLeft;
    this.btnBuild.gray = !isFree && !this.price.isEnough();
    this.imgFinish.visible = !isLeft;
    RPMgr.setIcon(isFree && isLeft, this.btnBuild);
  }
}
