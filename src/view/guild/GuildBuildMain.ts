import { EFnId } from '#frame/enums/EFnId';
import { type SubClass, TabMediator } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { GuildBuildSub } from './GuildBuildSub';
import { GuildSkillSub } from './GuildSkillSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildBuildMain: undefined;
  }
}

/** The yard, where members give something, and the workshop, where they learn something. */
export class GuildBuildMain extends TabMediator<mui.ui.guild.GuildBuildMainUI> {
  static readonly NAME = 'GuildBuildMain';
  static readonly fnId = EFnId.GuildConstruct;

  init() {
    this.toDialog();
    this._atlasNames = ['res/atlas/ui/guild.atlas'];
    this.viewComponent = new mui.ui.guild.GuildBuildMainUI();
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return [GuildBuildSub, GuildSkillSub];
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }

  protected override setTabRedPoint(on: boolean) {
    this.tab.items.forEach((item, index) => {
      const path = RPPathMgr.p2(this.preRPPath(), index);
      if (on) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path, false);
    });
  }
}
