import type { Node } from '#engine/Node';
import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { TaskRun } from '../popup/TaskRun';
import { ENOTICE_TYPE } from './ENOTICE_TYPE';
import { bannerName, NoticeProxy } from './NoticeProxy';
import type { NoticeVO } from './NoticeVO';

const dialog = 'NoticeMediator';

/** Shows notices where they belong: on top at once, among the waiting dialogs, or rolling over the screen. */
export class NoticeCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [NotifyName.NoticeOpen]: open,
    [NotifyName.NoticeRoll]: roll,
    [NotifyName.NoticeClose]: askNext,
    [NotifyName.NoticeNull]: askNext,
  };
}

/** After the game's own notice, or without one, comes that of the channel. */
function askNext(type: ENOTICE_TYPE) {
  if (type === ENOTICE_TYPE.GAME) NoticeProxy.re.sendHttpNotice(ENOTICE_TYPE.CHANNEL);
}

function open(notice: NoticeVO) {
  if (LoginProxy.re.gameConfig?.audit) return;
  const { GAME, CHANNEL, ROLL_SYSTEM } = ENOTICE_TYPE;
  if (notice.type === ROLL_SYSTEM) NoticeProxy.re.addRollNotice(notice);
  else if (!GameSetting.enableNotice) return;
  else if (notice.type === GAME || notice.type === CHANNEL)
    TaskRun.getInstance().addObject(dialog, notice, !ViewMgr.it.has('PlayerMain')); // there one asks for it
  else openWindow(dialog, notice);
}

type Banner = Node & { update(): void };

/** The banner goes by itself when there is nothing left to tell. */
function roll() {
  const type = registeredClass('view/notice/NoticeRoll') as NodeClass<Banner>;
  const banner = makeNode(type);
  banner.name = bannerName;
  banner.update();
  if (!banner.destroyed) LayerMgr.it.topLayer.addChild(banner);
}
