import { TweenUtil } from '#frame/animation/TweenUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { GuildChallengeRefMgr } from '#pvp/guildChallenge/GuildChallengeRefMgr';
import type { GuildChallengeRankRewardRef } from '#pvp/guildChallenge/guildChallengeRefs';
import { showRewards } from '../common/showRewards';
import { ofGuilds, onSteps, ownEntry, ownRank, ranksOf, rankText, showRow, showStep } from './ranks';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ChallengeRank: undefined;
  }
}

/** A guild from the fourth on. */
export class ChallengeRankSubItem extends mui.ui.guildChallenge.ChallengeRankSubItemUI {
  update(entry: net.CmdCenterRankDataVO | undefined, index: number) {
    this.visible = !!entry;
    if (entry) showRow(this, String(index + onSteps + 1), entry, StrUtil.brief(entry.playerScore));
  }
}

/** Who leads, and where the player's guild stands. */
export class ChallengeRankSub extends SubMediator<mui.ui.guildChallenge.ChallengeRankSubUI> {
  static readonly NAME = 'ChallengeRankSub';

  init() {
    this.viewComponent = new mui.ui.guildChallenge.ChallengeRankSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.GuildChallengeRankInfo]: show, [CmdCode.GuildChallengeRankInfoBc]: show };
  }

  onInitUI() {
    const { listRank } = this.view;
    listRank.itemRender = ChallengeRankSubItem;
    listRank.renderHandler = (cell: ChallengeRankSubItem, index) => cell.update(listRank.getItem(index), index);
    this.show();
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.listRank);
  }

  private show() {
    const { uiTop1, uiTop2, uiTop3, listRank, imgMy, imgNotSb } = this.view;
    const guilds = ranksOf(ofGuilds);
    for (const [index, step] of [uiTop1, uiTop2, uiTop3].entries()) showStep(step, index, guilds[index]);
    listRank.array = guilds.slice(onSteps);
    const own = ownEntry();
    imgMy.visible = !!own;
    imgNotSb.visible = !own;
    if (own) showRow(imgMy, own.place, own, StrUtil.brief(own.playerScore));
  }
}

const rangeText = ({ minRank, maxRank }: GuildChallengeRankRewardRef): string => {
  if (minRank === maxRank) return String(minRank);
  return maxRank === -1 ? `${minRank}+` : `${minRank}-${maxRank}`;
};

/** What a range of places brings. */
class ChallengeRankRewardItem extends mui.ui.guildChallenge.ChallengeRankRewardItemUI {
  update(row: GuildChallengeRankRewardRef) {
    this.lbDesc.text = StrUtil.format('船团伤害排行榜第{0}名', rangeText(row));
    showRewards(this.listItem, row.showReward);
  }
}

export const rewardOf = (place: number): GuildChallengeRankRewardRef | undefined =>
  GuildChallengeRefMgr.it
    .getRankRewardRefs()
    .find(({ minRank, maxRank }) => minRank <= place && (place <= maxRank || maxRank === -1));

/** What places bring. */
export class ChallengeRankReward extends SubMediator<mui.ui.guildChallenge.ChallengeRankRewardUI> {
  static readonly NAME = 'ChallengeRankReward';

  init() {
    this.viewComponent = new mui.ui.guildChallenge.ChallengeRankRewardUI();
  }

  onInitUI() {
    const { list, imgThis, imgNotSb, lbDesc, listItem } = this.view;
    list.itemRender = ChallengeRankRewardItem;
    list.renderHandler = (cell: ChallengeRankRewardItem, index) => cell.update(list.getItem(index));
    list.array = GuildChallengeRefMgr.it.getRankRewardRefs();
    const own = ownRank(ofGuilds);
    imgThis.visible = !!own;
    imgNotSb.visible = !own;
    if (!own) return;
    lbDesc.text = StrUtil.format('我的船团排名:{0}', rankText(own.myRank));
    showRewards(listItem, rewardOf(own.myRank)?.showReward ?? '');
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }
}

/** The challenge's ranks, and what they are worth. */
export class ChallengeRank extends TabMediator<mui.ui.guildChallenge.ChallengeRankUI> {
  static readonly NAME = 'ChallengeRank';

  init() {
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/tower.atlas'];
    this.viewComponent = new mui.ui.guildChallenge.ChallengeRankUI();
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return [ChallengeRankSub, ChallengeRankReward];
  }

  protected override setSubTitle(index: number) {
    this.setTitle(this.tab.items[index].label);
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }
}
