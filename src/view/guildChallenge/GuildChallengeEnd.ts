import { GameSetting } from '#frame/settings/GameSetting';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { net } from '#protocol';
import type { BattleResult } from '../instance/FightMode';
import { ofGuilds, onSteps, ownEntry, ranksOf, showRow, showStep } from './ranks';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildChallengeEnd: BattleResult;
  }
}

const total = (score: number) => StrUtil.format('总伤害:{0}', StrUtil.brief(score));

/** A guild from the fourth on, when all is over. */
class GuildChallengeEndItem extends mui.ui.guildChallenge.GuildChallengeEndItemUI {
  update(entry: net.CmdCenterRankDataVO, index: number) {
    showRow(this, String(index + onSteps + 1), entry, total(entry.playerScore));
  }
}

/** How the day's challenge has ended, for those who were there. */
export class GuildChallengeEnd extends BaseMediator<mui.ui.guildChallenge.GuildChallengeEndUI, BattleResult> {
  static readonly NAME = 'GuildChallengeEnd';

  init() {
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/tower.atlas'];
    this.viewComponent = new mui.ui.guildChallenge.GuildChallengeEndUI();
  }

  onInitUI() {
    const { uiTop1, uiTop2, uiTop3, listRank, uiRank, imgArrow } = this.view;
    const guilds = ranksOf(ofGuilds);
    for (const [index, step] of [uiTop1, uiTop2, uiTop3].entries()) showStep(step, index, guilds[index]);
    listRank.itemRender = GuildChallengeEndItem;
    listRank.renderHandler = (cell: GuildChallengeEndItem, index) => cell.update(listRank.getItem(index), index);
    listRank.array = guilds.slice(onSteps);
    UIUtil.addListArrow(listRank, undefined, imgArrow);
    const own = ownEntry();
    uiRank.visible = !!own;
    if (own) showRow(uiRank, own.place, own, total(own.playerScore));
  }

  override onClose() {
    if (GameSetting.isEnterGame) this._args.cb?.();
  }
}
