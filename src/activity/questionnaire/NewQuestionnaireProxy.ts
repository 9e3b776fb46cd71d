import { ActivityVO } from '#activity/delivery/ActivityVO';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { net } from '#protocol';
import type { QuestionRef } from './questionRef';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.QuestionInfo]: undefined;
    [CmdCode.QuestionAchieve]: undefined;
    [CmdCode.QuestionFinish]: undefined;
  }
}

const { Achieved, Finished } = net.TaskState;

/** The questionnaire, whose questions stand on a page outside of the game: how far the player has come with it. */
export class NewQuestionnaireProxy extends BaseProxy {
  static readonly NAME = 'NewQuestionnaireProxy';
  /** Nothing until the server has told it. */
  private state: net.TaskState | null = null;

  static get re(): NewQuestionnaireProxy {
    return proxyOf(this);
  }

  clear() {
    this.state = null;
  }

  // ---- questions

  getActivityVO(): DActivityVO | null {
    return DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.Question);
  }

  getRef(): QuestionRef | undefined {
    return this.getActivityVO()?.safeGetRef('question.json')?.[0];
  }

  getTaskState(): net.TaskState | null {
    return this.state;
  }

  isOpen(): boolean {
    return this.state !== Finished && !!this.getActivityVO()?.noClose;
  }

  /** The reward waits. */
  isRed(): boolean {
    return this.state === Achieved;
  }

  // ---- requests

  async sendCmdQuestionInfoReqMsg(activityId: string): Promise<void> {
    const { state } = await NetMgr.it.send(CmdCode.QuestionInfo, { activityId }, true);
    this.setState(state);
    this.sendNotification(CmdCode.QuestionInfo);
    this.addFnCountdown();
  }

  /** The player leaves for the page. */
  async sendCmdQuestionAchieveReqMsg(activityId: string): Promise<void> {
    const { state } = await NetMgr.it.send(CmdCode.QuestionAchieve, { activityId });
    this.setState(state);
    this.sendNotification(CmdCode.QuestionAchieve);
  }

  async sendCmdQuestionFinishReqMsg(activityId: string): Promise<void> {
    const { state, reward } = await NetMgr.it.send(CmdCode.QuestionFinish, { activityId });
    this.setState(state);
    showGains(reward);
    this.sendNotification(CmdCode.QuestionFinish);
  }

  /** Its sign on the main screen goes when all is done. */
  private setState(state: net.TaskState) {
    const wasOpen = this.isOpen();
    this.state = state;
    if (this.isOpen() !== wasOpen) this.sendNotification(NotifyName.FnCellRefresh);
  }

  /** Its sign tells how long it is still there. */
  addFnCountdown() {
    const activity = this.getActivityVO();
    if (!activity || !this.isOpen() || FnProxy.re.getActivity(EFnId.NewQuestionnaire)) return;
    FnProxy.re.addActivity(ActivityVO.create(EFnId.NewQuestionnaire, TimeUtil.serverTime, activity.endTime, 1));
  }
}
