import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { SMediator } from '#frame/window/SMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { countDown } from '../common/countDown';

/** Calls to the guild's challenge while it can be fought. */
export class MainGuildChallengeTips extends SMediator<mui.ui.main.widgets.MainGuildBossTipsUI> {
  static override readonly NAME = 'MainGuildChallengeTips';

  override onRegister() {
    const { btn, btnClose } = this.view;
    btn.on('click', () => this.fight());
    btnClose.on('click', () => this.close());
  }

  flush() {
    const { view } = this;
    const challenge = GuildChallengeProxy.re.getVO();
    view.visible = !!challenge?.canBattleStatus();
    if (!challenge || !view.visible) return this.close();
    view.lblName.text = Lang.w196;
    view.btn.label = Lang.wg7;
    view.imgHead.skin = challenge.bossHead;
    countDown(view.lblTips, challenge.endTime, { text: `{0}${Lang.w185}` });
  }

  private fight() {
    const challenge = GuildChallengeProxy.re.getVO();
    if (!GuildProxy.re.isHaveGuild()) UIUtil.showTips(Lang.wg9);
    else if (!challenge?.canBattleStatus()) UIUtil.showTips(Lang.wg8);
    else if (challenge.ref) GuildChallengeProxy.re.enterGuildBoss(challenge.ref);
    this.close();
  }

  private close() {
    this.view.visible = false;
    countDown(this.view.lblTips, null);
    this.sendNotification(NotifyName.MainViewDestroyDynamicUI, 'mainGuildBossTips');
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildChallengeStatusBc]: () => this.flush() };
  }
}
