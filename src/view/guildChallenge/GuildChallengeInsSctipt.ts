import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { type BoardRow, showRank } from '../instance/boss/WbRankBoardScript';
import { buffText } from './GuildChallengeBuff';
import { ofGuilds, ofMembers, ownRank, placeText, ranksOf } from './ranks';

const types = [ofGuilds, ofMembers];
const captions = ['我的船团:', '我的排名:'];

/** During the challenge: who does most, and how strong the guild's horns have made it. */
export class GuildChallengeInsSctipt extends SMediator<mui.ui.guildChallenge.GuildChallengeInsExtUI> {
  static override readonly NAME = 'GuildChallengeInsSctipt';

  protected override reactions(): Reactions {
    const show = () => this.draw(this.view.tab.selectedIndex);
    const showBuff = () => this.showBuff();
    return {
      [CmdCode.GuildChallengeRankInfo]: show,
      [CmdCode.GuildChallengeRankInfoBc]: show,
      [CmdCode.GuildChallengeAddBuffInfo]: showBuff,
      [CmdCode.GuildChallengeBuffInfoBc]: showBuff,
    };
  }

  override onRegister() {
    const { btnBuff, btnRank, tab, list } = this.view;
    btnBuff.on('click', () => openWindow('GuildChallengeBuff'));
    btnRank.on('click', () => openWindow('BattleRank'));
    tab.selectHandler = index => this.draw(index);
    list.renderHandler = (row: BoardRow, index) => {
      const { name, playerScore }: net.CmdCenterRankDataVO = list.getItem(index);
      showRank(row, list.width, `${index + 1}.${name}`, StrUtil.brief(playerScore));
    };
    list.array = [];
    void GuildChallengeProxy.re.sendGuildChallengeAddBuffInfo();
  }

  flush() {
    const { tab } = this.view;
    if (tab.selectedIndex) tab.selectedIndex = 0;
    else this.draw(0);
  }

  private draw(index: number) {
    const type = types[index];
    if (!type) return;
    const { lblTips, list, lbMyRank, lbMyScore } = this.view;
    lblTips.text = captions[index];
    if (!GuildChallengeProxy.re.getVO()) return;
    list.array = [...ranksOf(type)];
    const own = ownRank(type);
    lbMyRank.text = placeText(type);
    lbMyScore.text = own ? StrUtil.brief(own.myScore) : '';
  }

  private showBuff() {
    const { lblBuff } = this.view;
    const count = GuildChallengeProxy.re.getBuffInfos().filter(({ buy }) => buy).length;
    lblBuff.text = count ? buffText(count) : '未激活';
    lblBuff.color = count ? '#55eb20' : '#f42c2c';
  }
}
