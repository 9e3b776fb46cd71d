import { EReceiveState } from '#frame/enums/client';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { GuildConstructionBoxRef } from '#guild/guild/guildRefs';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { goodsOf } from '../common/goodsOf';

const { canReceive, unReceive, alrReceive } = EReceiveState;

/** One of the day's chests, over its place on the bar. */
export class GuildBuildBoxItem extends mui.ui.guild.GuildBuildBoxItemUI {
  private state: EReceiveState | null = null;

  constructor(private readonly ref: GuildConstructionBoxRef) {
    super();
    this.lblActive.text = ref.targetDailyGuildExp;
    this.on('click', this.onTap, this);
  }

  updateItem(daily: number, opened: readonly number[]) {
    const { refId, targetDailyGuildExp } = this.ref;
    const isOpened = opened.includes(refId);
    this.state = isOpened ? alrReceive : daily >= targetDailyGuildExp ? canReceive : unReceive;
    this.imgBox.gray = this.imgGet.visible = isOpened;
    this.imgLight.visible = this.state === canReceive;
    RPMgr.setIcon(this.state === canReceive, this);
  }

  private onTap() {
    const { refId, reward } = this.ref;
    if (this.state === canReceive) void spend(this, () => GuildProxy.re.sendGuildConstructBoxReward(refId));
    else if (this.state !== null) UIUtil.showRewardBoxTip(goodsOf(reward), tran('宝箱'));
  }
}
