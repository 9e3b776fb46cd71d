import { EEmailState } from '#frame/enums/shared';
import { ELangServerType, LangMgr } from '#frame/lang/LangMgr';
import { NotifyName } from '#frame/names/NotifyName';
import { LangRefMgr } from '#frame/tables/LangRefMgr';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { spend } from '#net/spend';
import { EmailProxy } from '#social/email/EmailProxy';
import type { EmailVO } from '#social/email/EmailVO';
import { fitText } from '../common/fitText';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EmailDetails: EmailVO;
  }
}

/** Between the rows of the window. */
const gap = 14;
const titleRoom = 290;

/** One letter with what came along. To open it is to read it. */
export class EmailDetails extends BaseMediator<mui.ui.email.EmailDetailsUI, EmailVO> {
  static readonly NAME = 'EmailDetails';
  private isTold = false;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.email.EmailDetailsUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.EmailListUpdate]: () => this.fill() };
  }

  onInitUI() {
    const { lblTitle, lbName, lbShum, lbTime, html, pal, btnReward, listGoods } = this.view;
    const { i18n, sendTime, emailId, attachment } = this._args;
    const { title, content } = i18n;
    const ref = LangRefMgr.it.getMailRef(title.refId ?? 0);
    fitText(lblTitle, LangMgr.it.tranServerMsg(title, ELangServerType.EmailTitle), titleRoom);
    lbName.text = ref?.mailHead ?? '系统邮件';
    lbShum.text = ref?.signature ?? '';
    lbTime.text = TimeUtil.format(sendTime);
    // Names of players come as values: they stay names, whatever is in them.
    const values = content.params?.map(HtmlUtil.escape);
    html.innerHTML = LangMgr.it.tranServerMsg({ ...content, params: values }, ELangServerType.EmailMsg);
    html.height = html.contextHeight;
    if (!attachment) this.growPaper();
    pal.scrollTo();
    UIUtil.addListArrowH(listGoods);
    btnReward.on('click', () => spend(btnReward, () => EmailProxy.re.sendEmailReceive(emailId)));
    this.fill();
  }

  /** Over the place for goods. */
  private growPaper() {
    const { imgPaper, pal, boxGoods, listGoods } = this.view;
    const room = boxGoods.height + listGoods.height + 2 * gap;
    imgPaper.height += room;
    pal.height += room;
  }

  private fill() {
    const { btnReward, imgIsReceive, boxGoods, listGoods } = this.view;
    const { attachment, state, emailId } = this._args;
    const isTaken = state === EEmailState.Received;
    boxGoods.visible = listGoods.visible = !!attachment;
    btnReward.visible = !!attachment && !isTaken;
    imgIsReceive.visible = !!attachment && isTaken;
    showRewards(listGoods, attachment, isTaken ? 'taken' : 'plain');
    if (state !== EEmailState.Unread || this.isTold) return;
    this.isTold = true;
    void EmailProxy.re.sendEmailRead(emailId);
  }
}
