import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { SettingProxy } from '#frame/sound/SettingProxy';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { BeMgr } from '#login/behaviour/BeMgr';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { fitText } from '../common/fitText';
import { PlayerGeneralItem, withFreePlaces } from './PlayerGeneralItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    PlayerMain: undefined;
  }
}

const [userAgreement, privacyPolicy] = [1003, 1004];
const nameRoom = 284;
const looksPath = RPPathMgr.fnId2(EFnId.Player, EFnId.Personality);

/** The player's own card, and all that belongs to his account and his device. */
export class PlayerMain extends BaseMediator<mui.ui.player.PlayerMainUI> {
  static readonly NAME = 'PlayerMain';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.player.PlayerMainUI();
  }

  protected override reactions(): Reactions {
    const { view } = this;
    const showCrew = () => this.showCrew();
    return {
      [CmdCode.PersonalityUse]: () => view.uiHead.setThisData(),
      [CmdCode.PlayerChangeName]: () => fitText(view.labName, C_Player.nickname, nameRoom),
      [CmdCode.PlayerUseCdKey]: () => void (view.textDH.text = ''),
      [CmdCode.GeneralFight]: showCrew,
      [CmdCode.GeneralDown]: showCrew,
    };
  }

  onInitUI() {
    const { view } = this;
    view.list.itemRender = PlayerGeneralItem;
    view.list.renderHandler = (cell: PlayerGeneralItem, index) => cell.update(view.list.getItem(index));
    this.showCard();
    this.showCrew();
    this.bindCard();
    this.bindSound();
    this.bindAccount();
    RPMgr.setNode(view.btnPersonality, looksPath);
  }

  private showCard() {
    const { view } = this;
    const { prgStr, prgVal } = PlayerProxy.re.levelInfo;
    view.uiHead.setThisData();
    fitText(view.labName, C_Player.nickname, nameRoom);
    view.labAccount.text = C_Player.playerId;
    view.labServer.text = ServersVO.curServer?.getName() ?? '';
    view.labLevel.text = C_Player.level;
    view.labSchedule.text = prgStr;
    view.proLevel.value = prgVal;
  }

  private showCrew() {
    this.view.list.array = withFreePlaces(GeneralProxy.re.getGenerals());
  }

  private bindCard() {
    const { btnUpdate, btnServer, btnCopy, btnPersonality } = this.view;
    btnUpdate.on('click', () => openWindow('PlayerChangeName'));
    btnCopy.on('click', () => void StrUtil.toClipboard(String(C_Player.playerId)));
    btnPersonality.on('click', () => AppFacade.it.sendJumpByFnId(EFnId.Personality));
    btnServer.on('click', () => {
      services.events.setOpenFlag(3);
      this.sendNotification(NotifyName.GameSwitchServer);
    });
  }

  private bindSound() {
    const { btnMusic, proMusic, btnSound, proSound } = this.view;
    const { re } = SettingProxy;
    btnMusic.selected = !re.musicMuted;
    btnSound.selected = !re.soundMuted;
    proMusic.value = re.musicVolume * 100;
    proSound.value = re.soundVolume * 100;
    btnMusic.on('click', () => {
      re.musicMuted = !btnMusic.selected;
      proMusic.disabled = re.musicMuted;
      if (btnMusic.selected) SoundMgr.it.playMainMusic();
    });
    btnSound.on('click', () => {
      re.soundMuted = !btnSound.selected;
      proSound.disabled = re.soundMuted;
    });
    proMusic.changeHandler = value => void (re.musicVolume = value / 100);
    proSound.changeHandler = value => void (re.soundVolume = value / 100);
  }

  private bindAccount() {
    const { lblQQ, boxUser, btnDelete, btnNotice, btnExit, btnExchange, lblUser, lblPrivacy } = this.view;
    const channel = LoginProxy.re.extConfig ?? {};
    lblQQ.visible = !!channel.customerServiceQQ;
    lblQQ.text = StrUtil.format('客服QQ: {0}', String(channel.customerServiceQQ ?? ''));
    boxUser.visible = !!channel.customerServiceUser;
    btnDelete.visible = channel.deleteAccount === '1';
    btnDelete.on('click', () =>
      UIUtil.showGameTips({
        content: '是否确认删除该角色，删除后角色将无法恢复，请慎重操作。',
        confirmCb: () => void spend(btnDelete, () => this.deleteRole()),
      }),
    );
    btnNotice.on('click', () => {
      const { re } = NoticeProxy;
      re.openNotice(re.getNoticeVO(ENOTICE_TYPE.GAME) ? ENOTICE_TYPE.GAME : ENOTICE_TYPE.LOGIN);
    });
    btnExit.on('click', () => openWindow('PlayerExitDialog'));
    btnExchange.on('click', () => this.redeem());
    lblUser.on('click', () => UIUtil.showPreRule(Number(channel.userAgreementRefId || userAgreement)));
    lblPrivacy.on('click', () => UIUtil.showPreRule(Number(channel.privacyPolicyRefId || privacyPolicy)));
  }

  private async deleteRole() {
    const { btnDelete } = this.view;
    BeMgr.it.bindCode(btnDelete, CmdCode.PlayerWriteOff);
    await PlayerProxy.re.sendPlayerWriteOff();
    services.events.setOpenFlag(2);
    BeMgr.it.onClickStage(btnDelete);
    this.sendNotification(NotifyName.GameLogout);
  }

  private redeem() {
    const { textDH, btnExchange } = this.view;
    if (textDH.text) void spend(btnExchange, () => PlayerProxy.re.sendPlayerUseCdKey(textDH.text));
    else UIUtil.showTips('请输入兑换码');
  }

  override onClose() {
    RPMgr.removeNode(looksPath, false, this.view.btnPersonality);
  }
}
