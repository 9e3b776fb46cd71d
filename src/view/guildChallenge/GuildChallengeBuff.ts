import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { GuildChallengeRefMgr } from '#pvp/guildChallenge/GuildChallengeRefMgr';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildChallengeBuff: undefined;
  }
}

/** How much stronger the guild is when so many have blown the horn. */
export const buffText = (members: number): string =>
  `${(GuildChallengeRefMgr.it.getBuffRef().addRate * members) / 100}%`;

/** A horn for the whole guild: who has blown it, and what it adds up to. */
export class GuildChallengeBuff extends BaseMediator<mui.ui.guildChallenge.GuildChallengeBuffUI> {
  static readonly NAME = 'GuildChallengeBuff';
  private hasAsked = false;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guildChallenge.GuildChallengeBuffUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GuildChallengeBuffInfoBc]: show,
      [CmdCode.GuildChallengeInfo]: show,
      [CmdCode.GuildChallengeAddBuff]: show, // or a slow push would let him pay twice
      [CmdCode.GuildExit]: () => this.destroy(),
    };
  }

  onInitUI() {
    const { btn, btnDetails, imgDetails, list, lblRate } = this.view;
    lblRate.text = buffText(1);
    list.renderHandler = (cell: Node, index) => {
      const { name, buy }: net.CmdGuildChallengeMemberBuffInfo = list.getItem(index);
      const [lblName, lblState] = ['lblName', 'lblState'].map(part => cell.findNode(part) as Label);
      lblName.text = name;
      lblState.text = buy ? '已激活' : '未激活';
      lblState.color = buy ? '#3eff18' : '#ffffff';
    };
    btnDetails.on('click', () => {
      imgDetails.visible = !imgDetails.visible;
    });
    btn.on('click', () => pay(btn, this.cost, () => GuildChallengeProxy.re.sendGuildChallengeAddBuff()));
    this.show();
  }

  private get cost(): string {
    const { re } = GuildChallengeProxy;
    return GuildChallengeRefMgr.it.getConfigRef(re.curRefId)?.challengeBuffCost ?? '';
  }

  private show() {
    const { re } = GuildChallengeProxy;
    const { uiCost, btn, list, lblNum, lblEff } = this.view;
    const own = re.getPlayerInfo();
    if (!own) {
      if (!this.hasAsked) void re.sendGuildChallengeInfo();
      this.hasAsked = true;
      return;
    }
    const isBought = own.addBuffTimes > 0;
    showCost(uiCost, isBought ? '' : this.cost);
    btn.disabled = isBought;
    btn.label = isBought ? '已激活' : '激活';
    const members = re
      .getBuffInfos()
      .sort((one, other) => Number(other.buy) - Number(one.buy) || one.playerId - other.playerId);
    const count = members.filter(({ buy }) => buy).length;
    list.array = members;
    lblNum.text = count;
    lblEff.text = buffText(count);
  }
}
