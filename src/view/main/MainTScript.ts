import type { PointerEvent } from '#engine/Pointer';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { WorldLvProxy } from '#hero/worldLv/WorldLvProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { fitText } from '../common/fitText';

/** What the plate holds beside the face, in pixels, and how small a name may become. */
const [plate, smallest] = [184, 15];
const headPath = RPPathMgr.fnId(EFnId.Player);

/** The top bar: who plays, how far he is, and what speeds him up. */
export class MainTScript extends SMediator<mui.ui.main.MainTUI> {
  static override readonly NAME = '#MainTScript';

  override onRegister() {
    const { uiHead, btnUP, imgVip } = this.view;
    uiHead.on('click', () => this.facade.sendJumpByFnId(EFnId.Player));
    imgVip.on('click', () => this.facade.sendJumpByFnId(EFnId.Vip));
    btnUP.on('click', ({ stageX, stageY }: PointerEvent) =>
      this.sendNotification(NotifyName.MainUPTips, [stageX, stageY]),
    );
    RPMgr.setNode(uiHead, headPath);
    this.flush();
  }

  override onRemove() {
    RPMgr.removeNode(headPath, true, this.view.uiHead);
  }

  flush() {
    const { lblName, lblLv, lblPower, lblVip, uiHead } = this.view;
    lblLv.text = `LV.${C_Player.level}`;
    fitText(lblName, C_Player.nickname, plate - lblLv.textWidth, smallest);
    lblPower.text = StrUtil.brief(C_Player.getPower());
    lblVip.text = `V${C_Player.vipLevel}`;
    uiHead.setThisData();
    this.showExperience();
    this.showUp();
  }

  private showExperience() {
    const { prgVal, prgStr } = PlayerProxy.re.levelInfo;
    this.view.prgExp.value = prgVal;
    this.view.lblExp.text = prgStr;
  }

  private showUp() {
    this.view.btnUP.visible = WorldLvProxy.re.isShow() || !!ItemProxy.re.getItemExpBookVO()?.isShow();
  }

  protected override reactions(): Reactions {
    const flush = () => this.flush();
    const showUp = () => this.showUp();
    return {
      [CmdCode.PlayerInfoBc]: flush,
      [CmdCode.PlayerAttrChangeBc]: flush,
      [CmdCode.PersonalityUse]: flush,
      [CmdCode.PlayerChangeName]: flush,
      [CmdCode.WorldLvBc]: showUp,
      [CmdCode.ItemExpBookBc]: showUp,
      [NotifyName.ItemRefresh]: ({ refId }) => refId === EItemRefId.Exp && this.showExperience(),
    };
  }
}
