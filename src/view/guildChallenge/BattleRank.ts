import type { Node } from '#engine/Node';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { ofGuilds, ofMembers, ownRank, placeText, ranksOf } from './ranks';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    BattleRank: undefined;
  }
}

/** By tab. */
const pages = [
  { type: ofGuilds, title: '船团排行', who: '参与船团', own: '我的船团排名' },
  { type: ofMembers, title: '团内排行', who: '参与成员', own: '我的团内排名' },
];

type Row = Node & Record<'img' | 'lblRank' | 'lblName' | 'lblScore', Node & { skin: string; text: string | number }>;

/** Who has done most today: guilds, and those in the player's own. */
export class BattleRank extends BaseMediator<mui.ui.guildChallenge.BattleRankUI> {
  static readonly NAME = 'BattleRank';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guildChallenge.BattleRankUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.GuildChallengeRankInfoBc]: () => this.show(this.view.tab.selectedIndex),
      [CmdCode.GuildExit]: () => this.destroy(),
    };
  }

  onInitUI() {
    const { tab, list } = this.view;
    list.renderHandler = (cell: Node, index) => {
      const { img, lblRank, lblName, lblScore } = cell as Row;
      const { name, playerScore }: net.CmdCenterRankDataVO = list.getItem(index);
      img.skin = `ui/jgg/jgg_1${index % 2}.png`;
      lblRank.text = index + 1;
      lblName.text = name;
      lblScore.text = StrUtil.brief(playerScore);
    };
    tab.selectHandler = index => this.show(index);
    tab.selectedIndex = 0;
  }

  private show(index: number) {
    const page = pages[index];
    if (!page) return;
    const { lblTips, lblTips1, list, lblMyRank, lblMyScore } = this.view;
    lblTips.text = page.who;
    lblTips1.text = page.own;
    this.setTitle(page.title);
    list.array = [...ranksOf(page.type)];
    lblMyRank.text = placeText(page.type);
    lblMyScore.text = StrUtil.brief(ownRank(page.type)?.myScore ?? 0);
  }
}
