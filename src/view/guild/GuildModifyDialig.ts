import { tran } from '#frame/texts/translate';
import { BaseMediator } from '#frame/window/BaseMediator';
import type { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** What is written. */
    GuildModifyDialig: EModifyType.Declaration;
  }
}

/** What the guild says of itself. */
export class GuildModifyDialig extends BaseMediator<mui.ui.guild.GuildModifyDialigUI, EModifyType.Declaration> {
  static readonly NAME = 'GuildModifyDialig';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.guild.GuildModifyDialigUI();
  }

  protected override reactions(): Reactions {
    return { [CmdCode.GuildExit]: () => this.destroy() };
  }

  onInitUI() {
    const { inputDesc, btnPreserve } = this.view;
    const { re } = GuildProxy;
    this.setTitle(tran('船团宣言'));
    inputDesc.text = re.getGuildInfoVO()?.declaration ?? '';
    inputDesc.on('input', this.cut, this).on('change', this.cut, this);
    btnPreserve.visible = re.isAdmin();
    btnPreserve.on('click', () => {
      void re.sendGuildChangeBaseInfo(this._args, inputDesc.text);
      this.destroy();
    });
  }

  private cut() {
    const { inputDesc } = this.view;
    const longest = GuildRefMgr.it.getGuildConfigRef().declarationMaxLen;
    if (inputDesc.text.length > longest) inputDesc.text = inputDesc.text.slice(0, longest);
  }
}
