import { EFnId } from '#frame/enums/EFnId';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { UrlConfig } from '#login/account/UrlConfig';
import { mui } from '#mui';
import { ExclusiveServiceMgr } from '#player/exclusiveService/ExclusiveServiceMgr';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ExclusiveServiceDialog: undefined;
  }
}

/** Whom to write to, ready to be copied. */
export class ExclusiveServiceDialog extends BaseMediator<mui.ui.exclusiveService.ExclusiveServiceDialogUI> {
  static readonly NAME = 'ExclusiveServiceDialog';
  static readonly fnId = EFnId.ExclusiveService;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.exclusiveService.ExclusiveServiceDialogUI();
  }

  onInitUI() {
    const { btnCopy, lbWeChat, lblTips1, lblTips2 } = this.view;
    btnCopy.on('click', () => StrUtil.toClipboard(lbWeChat.text));
    const ref = ExclusiveServiceMgr.it.getExclusiveServiceConfigRef(1);
    if (UrlConfig.isHk) {
      lblTips1.visible = lblTips2.visible = false;
      lbWeChat.x = lblTips2.x;
      if (ref?.fbID) lbWeChat.text = ref.fbID;
    } else lbWeChat.text = ref?.weChatID ?? '';
  }
}
