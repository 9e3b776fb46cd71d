import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { EmailProxy } from '#social/email/EmailProxy';
import { EEmailType } from '#social/email/EmailVO';
import { lettersOf } from '#social/email/RPEmailCtrl';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { fitWindow } from '../common/fitWindow';
import { EmailItem } from './EmailItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    EmailMain: undefined;
  }
}

const kinds = [EEmailType.none, EEmailType.special];
/** The window has room for so many letters. */
const rows = { least: 3, most: 5 };
const rowHeight = 134;

/** The mailbox: letters from people, and from the game itself. */
export class EmailMain extends BaseMediator<mui.ui.email.EmailMainUI> {
  static readonly NAME = 'EmailMain';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.email.EmailMainUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.EmailListUpdate]: () => this.fill() };
  }

  onInitUI() {
    const { tab, listEmail, btnReward, btnDel } = this.view;
    listEmail.itemRender = EmailItem;
    listEmail.renderHandler = (item: EmailItem, index) => item.update(listEmail.getItem(index));
    kinds.forEach((kind, index) => {
      const item = tab.items[index];
      UIUtil.regScript(item, ClickEffectScript);
      RPMgr.setNode(item, lettersOf(kind));
    });
    btnReward.on('click', () => spend(btnReward, () => EmailProxy.re.sendEmailReceive()));
    btnDel.on('click', () =>
      UIUtil.showGameTips({
        content: '确定要将所有无附件的邮件删除',
        confirmCb: () => void spend(btnDel, () => EmailProxy.re.sendEmailDelete()),
      }),
    );
    tab.selectHandler = index => {
      if (index < 0) return;
      this.fill();
      listEmail.scrollTo(0);
      TweenUtil.listFadeIn(this, listEmail);
    };
    tab.selectedIndex = Math.max(
      0,
      kinds.findIndex(kind => RPMgr.isShow(lettersOf(kind))),
    );
  }

  private fill() {
    const { tab, listEmail, lblNone, btnReward, boxLetters } = this.view;
    const emails = EmailProxy.re.getEmails(kinds[tab.selectedIndex]);
    // Both pages are as high as the fuller one needs.
    const most = Math.max(...kinds.map(kind => EmailProxy.re.getEmails(kind).length));
    fitWindow(this.view, boxLetters, rowHeight * Math.min(rows.most, Math.max(rows.least, most)));
    listEmail.array = emails;
    lblNone.visible = !emails.length;
    const hasGift = (kind: EEmailType) => EmailProxy.re.getEmails(kind).some(email => email.needReward());
    btnReward.gray = !kinds.some(hasGift); // it takes what lies on the other page, too
    RPMgr.setIcon(hasGift(kinds[tab.selectedIndex]), btnReward);
  }

  override onClose() {
    for (const kind of kinds) RPMgr.removeNode(lettersOf(kind));
  }
}
