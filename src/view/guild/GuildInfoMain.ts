import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { GuildInfoSub } from './GuildInfoSub';
import { GuildListSub } from './GuildListSub';
import { GuildLogSub } from './GuildLogSub';
import { GuildMemberSub } from './GuildMemberSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildInfoMain: undefined;
  }
}

/** The great cabin: the guild itself, its members, what has happened, and who else lies in the harbour. */
export class GuildInfoMain extends TabMediator<mui.ui.guild.GuildInfoMainUI> {
  static readonly NAME = 'GuildInfoMain';
  static readonly fnId = EFnId.GuildInfo;

  init() {
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/guild.atlas'];
    this.viewComponent = new mui.ui.guild.GuildInfoMainUI();
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return [GuildInfoSub, GuildMemberSub, GuildLogSub, GuildListSub];
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }

  protected override setTabRedPoint(on: boolean) {
    const path = RPPathMgr.p2(this.preRPPath(), 0);
    const { items } = this.tab;
    if (on) RPMgr.setNode(items[0], path);
    else RPMgr.removeNode(path, false);
    for (const item of items) UIUtil.regScript(item, ClickEffectScript);
  }
}
