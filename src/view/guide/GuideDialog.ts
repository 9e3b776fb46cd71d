import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';
import { GuideTalkScript } from './GuideTalkScript';

/** The captain and what he says. Pooled. */
export class GuideDialog extends mui.ui.guide.GuideDialogUI {
  isTalking = false;
  isDelay = false;

  static createFromObjPool(): GuideDialog {
    return ObjPool.it.getUIObj(GuideDialog);
  }

  private get script(): GuideTalkScript {
    return UIUtil.regScript(this, GuideTalkScript)!;
  }

  talk(text: string) {
    this.dataSource = text;
    void this.script.talk(text, false);
  }

  onRecycle() {
    this.script.clearTalk();
    this.dataSource = null;
    ResetUIUtil.reset(this);
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }
}
