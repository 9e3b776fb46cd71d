import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { GuildConstructionBoxRef } from '#guild/guild/guildRefs';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { goodsOf } from '../common/goodsOf';

type State = 'ready' | 'far' | 'opened';

/** One of the day's chests, over its place on the bar. */
export class GuildBuildBoxItem extends mui.ui.guild.GuildBuildBoxItemUI {
  private state: State | null = null;

  constructor(private readonly ref: GuildConstructionBoxRef) {
    super();
    this.lblActive.text = ref.targetDailyGuildExp;
    this.on('click', this.onTap, this);
  }

  updateItem(daily: number, opened: readonly number[]) {
    const { refId, targetDailyGuildExp } = this.ref;
    const isOpened = opened.includes(refId);
    this.state = isOpened ? 'opened' : daily >= targetDailyGuildExp ? 'ready' : 'far';
    this.imgBox.gray = this.imgGet.visible = isOpened;
    this.imgLight.visible = this.state === 'ready';
    RPMgr.setIcon(this.state === 'ready', this);
  }

  private onTap() {
    const { refId, reward } = this.ref;
    if (this.state === 'ready') void spend(this, () => GuildProxy.re.sendGuildConstructBoxReward(refId));
    else if (this.state) UIUtil.showRewardBoxTip(goodsOf(reward), tran('宝箱'));
  }
}
