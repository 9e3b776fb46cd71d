import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import type { InsArg } from '#instance/ins/InsArg';
import type { mui } from '#mui';
import { FnMgr } from '#player/fn/FnMgr';
import { PrivilegeProxy } from '#shop/privilege/PrivilegeProxy';
import type { Scene } from '#world/scene/Scene';
import { TextJumpScript } from '../../common/TextJumpScript';
import { SceneAutoScript } from '../panels/SceneAutoScript';

/** The switch that lets the squad look for its enemies itself. Privilege cards offer it for some kinds of fights. */
export class AutoBattle {
  private scene: Scene | null = null;

  constructor(
    private readonly view: mui.ui.ins.InsMainViewUI,
    private readonly launch: InsArg,
  ) {
    const { btnAuto, lblAuto, btnMask } = view;
    btnAuto.visible = lblAuto.visible = btnMask.visible = false;
    btnAuto.on('click', this.toggle, this);
  }

  private get privilege() {
    return PrivilegeProxy.re.getPrivilegeByFbFnId(this.launch.fbFnId);
  }

  /** Shows and does what the player has chosen. */
  flush(scene = this.scene, isStart = false) {
    const { view, launch } = this;
    this.scene = scene;
    if (!scene) return;
    const { refId, auto, open } = this.privilege;
    view.btnAuto.visible = refId !== 0 && (open || FnMgr.it.isShow(EFnId.Privilege));
    view.btnAuto.selected = auto;
    view.btnMask.visible = view.lblAuto.visible = auto;
    view.lblAuto.getScript(TextJumpScript)?.flush(auto);
    if (auto || !isStart) UIUtil.regScript(view, SceneAutoScript)?.flush(auto, scene, launch.tipsType);
  }

  stop() {
    this.view.getScript(SceneAutoScript)?.flush(false);
  }

  private toggle() {
    const { refId, open } = this.privilege;
    if (!refId) return;
    if (open) {
      void PrivilegeProxy.re.sendPrivilegeAutoChange(refId);
      return;
    }
    UIUtil.showTips('请开通特权卡');
    AppFacade.it.sendJumpByFnId(EFnId.Privilege);
  }
}
