import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { NewQuestionnaireProxy } from './NewQuestionnaireProxy';

/** Calls until the player has looked in, each day, and when the reward waits. */
export class RPNewQuestionnaireCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPNewQuestionnaireCtrl';
  static readonly checks: Checks<RPNewQuestionnaireCtrl> = {
    throttle: {
      news: [
        NotifyName.DActivityUpdate,
        CmdCode.QuestionInfo,
        CmdCode.QuestionAchieve,
        CmdCode.QuestionFinish,
        CmdCode.HourRefreshBc,
      ],
      keys: [CommonName.NewQuestionnaire],
    },
  };

  readonly fnRP = new RPCheckFn(this, EFnId.NewQuestionnaire, check => {
    check.toggle(NewQuestionnaireProxy.re.isRed(), RPPathMgr.p2(check.prePath, 'btnGO'));
    const isNew = CommonProxy.re.isSameDayFirst(CommonName.NewQuestionnaire);
    check.toggle(isNew, RPPathMgr.p2(check.prePath, RPPathMgr.Other));
  });

  /** The state is asked for here first; its answer is looked at. */
  override init() {
    const activity = NewQuestionnaireProxy.re.getActivityVO();
    if (activity) void NewQuestionnaireProxy.re.sendCmdQuestionInfoReqMsg(activity.activityId);
  }
}
