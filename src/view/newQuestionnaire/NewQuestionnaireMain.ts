import { NewQuestionnaireProxy } from '#activity/questionnaire/NewQuestionnaireProxy';
import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { EFnId } from '#frame/enums/EFnId';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { SdkUtil } from '#login/kit/SdkUtil';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    NewQuestionnaireMain: undefined;
  }
}

const { Achieved, Finished } = net.TaskState;
/** How often the server is asked whether the player has sent his answers; ms. Nothing is asked while the page is away. */
const pause = 3000;

/** A letter in a bottle: its questions stand on a page of their own, its reward waits here. */
export class NewQuestionnaireMain extends BaseMediator<mui.ui.newQuestionnaire.NewQuestionnaireMainUI> {
  static readonly NAME = 'NewQuestionnaireMain';
  static readonly fnId = EFnId.NewQuestionnaire;
  private activityId = '';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.newQuestionnaire.NewQuestionnaireMainUI();
  }

  protected override reactions(): Reactions {
    const showButton = () => this.showButton();
    return {
      [CmdCode.QuestionInfo]: showButton,
      [CmdCode.QuestionAchieve]: showButton,
      [CmdCode.QuestionFinish]: showButton,
    };
  }

  onInitUI() {
    const { re } = NewQuestionnaireProxy;
    const row = re.getRef();
    const activity = re.getActivityVO();
    if (!activity || !row) return;
    this.activityId = activity.activityId;
    const { lbTitle, html, list, btnGO } = this.view;
    lbTitle.text = row.title;
    html.innerHTML = row.count;
    showRewards(list, row.reward);
    UIUtil.listItemToCenter(list);
    list.centerX = 0;
    btnGO.on('click', this.onGo, this);
    this.showButton();
    this.ask();
    CommonProxy.re.saveSameDayFirst(CommonName.NewQuestionnaire);
  }

  private ask() {
    void NewQuestionnaireProxy.re.sendCmdQuestionInfoReqMsg(this.activityId); // what is shown stays
  }

  private showButton() {
    const { btnGO } = this.view;
    const state = NewQuestionnaireProxy.re.getTaskState();
    const isDone = state === Finished;
    btnGO.label = StrUtil.format(isDone ? '已领取' : state === Achieved ? '领取' : '前往');
    btnGO.gray = isDone;
    RPMgr.setIcon(state === Achieved, btnGO);
    if (isDone || state === Achieved) clock.clear(this, this.ask);
  }

  private onGo() {
    const { re } = NewQuestionnaireProxy;
    const state = re.getTaskState();
    if (state === Finished) return UIUtil.showTips('已领取');
    if (state === Achieved) return void this.claim();
    const page = webPage(re.getRef()?.url);
    if (!state || !page) return UIUtil.showTips('请稍后再试');
    void re.sendCmdQuestionAchieveReqMsg(this.activityId);
    SdkUtil.it.openBrowser(page);
    clock.loop(pause, this, this.ask);
  }

  private async claim() {
    await spend(this.view.btnGO, async () => {
      await NewQuestionnaireProxy.re.sendCmdQuestionFinishReqMsg(this.activityId);
      this.destroy();
    });
  }
}

/** The whole address of what the web can open; nothing for all else. */
function webPage(url = ''): string {
  if (!url) return '';
  try {
    const { protocol, href } = new URL(url, host.address || undefined);
    return protocol === 'http:' || protocol === 'https:' ? href : '';
  } catch {
    return '';
  }
}
