import { NotifyName } from '#frame/names/NotifyName';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { GuildProxy } from '#guild/guild/GuildProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';

/** Calls to the guild's hunt while there is one: on the main screen, and in the guild's hall. */
export class MainGuildBossTips extends SMediator<mui.ui.main.widgets.MainGuildBossTipsUI> {
  static override readonly NAME = '#MainGuildBossTips';

  protected override reactions(): Reactions {
    const flush = () => this.flush();
    return { [CmdCode.GuildBossStatusBc]: flush, [CmdCode.GuildExit]: flush };
  }

  override onRegister() {
    const { btn, btnClose } = this.view;
    btn.on('click', () => this.fight());
    btnClose.on('click', () => this.close());
    this.flush();
  }

  flush() {
    const { view } = this;
    const boss = GuildProxy.re.getGuildBossVO();
    view.visible = !!boss?.canBattleStatus();
    if (!boss || !view.visible) return this.close();
    view.lblName.text = Lang.w196;
    view.imgHead.skin = boss.bossHead;
    view.lblTips.text = StrUtil.format('难度{0}', boss.getRef()?.difficulty ?? 0);
    view.btn.label = Lang.wg7;
  }

  private fight() {
    const { re } = GuildProxy;
    const boss = re.getGuildBossVO();
    if (!re.isHaveGuild()) UIUtil.showTips(Lang.wg9);
    else if (!boss?.canBattleStatus()) UIUtil.showTips(Lang.wg8);
    else re.enterGuildBoss(boss.groupId);
    this.close();
  }

  private close() {
    this.view.visible = false;
    this.sendNotification(NotifyName.MainViewDestroyDynamicUI, 'mainGuildBossTips');
  }
}
