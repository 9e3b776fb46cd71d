import { UIUtil } from '#frame/ui/UIUtil';
import { textWidth } from '#frame/util/textWidth';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { EGuildIconType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import type { GuildBadgeRef } from '#guild/guild/guildRefs';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { ShieldWordUtil } from '#social/shield/ShieldWordUtil';
import { pay } from '../common/pay';
import { showCost } from '../common/showCost';
import { coolingDown } from './coolingDown';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    GuildFoundDialog: undefined;
  }
}

const widest = { name: 12, declaration: 120 };

/** A new guild: its flag, its name, its words, and whether all may come aboard. */
export class GuildFoundDialog extends BaseMediator<mui.ui.guild.GuildFoundDialogUI> {
  static readonly NAME = 'GuildFoundDialog';

  private badgeRef!: GuildBadgeRef;
  private baseMapRef!: GuildBadgeRef;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildFoundDialogUI();
  }

  protected override reactions(): Reactions {
    return {
      GuildChangeIcon: ({ badgeRef, baseMapRef }) => {
        this.choose(badgeRef, baseMapRef);
        this.view.guildIcon.hoist();
      },
      [CmdCode.GuildJoinBc]: () => this.destroy(), // somebody has let him in meanwhile
    };
  }

  onInitUI() {
    const { uiCost, inputDesc, guildIcon, btnFound } = this.view;
    const { createCost, defaultDeclaration } = GuildRefMgr.it.getGuildConfigRef();
    showCost(uiCost, createCost);
    inputDesc.text = defaultDeclaration;
    const [badge] = GuildRefMgr.it.getGuildBadgeRefs(EGuildIconType.Badge);
    const [baseMap] = GuildRefMgr.it.getGuildBadgeRefs(EGuildIconType.BaseMap);
    this.choose(badge, baseMap);
    guildIcon.on('click', () => openWindow('GuildChangeIcon'));
    btnFound.on('click', () => this.found());
  }

  private choose(badgeRef: GuildBadgeRef, baseMapRef: GuildBadgeRef) {
    Object.assign(this, { badgeRef, baseMapRef });
    this.view.guildIcon.show({ badgeRefId: badgeRef.refId, baseMapRefId: baseMapRef.refId });
  }

  private found() {
    const { btnFound, inputName, inputDesc, check } = this.view;
    const [name, declaration] = [inputName.text, inputDesc.text];
    if (coolingDown()) return;
    if (!name) return UIUtil.showTips('名称不能为空');
    if (textWidth(name) > widest.name || textWidth(declaration) > widest.declaration)
      return UIUtil.showTips('长度超过限制');
    pay(btnFound, GuildRefMgr.it.getGuildConfigRef().createCost, async () => {
      if (await ShieldWordUtil.isHaveShieldWordAndTips(name)) return;
      const { badgeRef, baseMapRef } = this;
      await GuildProxy.re.sendGuildCreate(name, declaration, check.selected, badgeRef.refId, baseMapRef.refId);
      this.destroy();
    });
  }
}
