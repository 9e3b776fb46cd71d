import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { ShieldWordUtil } from '#social/shield/ShieldWordUtil';
import { showCost } from '../common/showCost';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildChangeName: undefined;
  }
}

const longest = 6;

/** Another name for the guild, for a price. */
export class GuildChangeName extends BaseMediator<mui.ui.guild.GuildChangeNameUI> {
  static readonly NAME = 'GuildChangeName';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildChangeNameUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }

  onInitUI() {
    const { uiCost, inputName, btnConfirm } = this.view;
    showCost(uiCost, GuildRefMgr.it.getGuildConfigRef().changeNameCost);
    inputName.text = GuildProxy.re.getMyGuildName() ?? '';
    btnConfirm.on('click', () => void spend(btnConfirm, () => this.rename(inputName.text)));
  }

  private async rename(name: string) {
    if (!name) return UIUtil.showTips('名称不能为空');
    if (name.length > longest) return UIUtil.showTips('长度超过限制');
    if (name === GuildProxy.re.getMyGuildName()) return UIUtil.showTips('与旧名称相同');
    if (await ShieldWordUtil.isHaveShieldWordAndTips(name)) return;
    void GuildProxy.re.sendGuildChangeBaseInfo(EModifyType.Name, name);
    this.destroy();
  }
}
