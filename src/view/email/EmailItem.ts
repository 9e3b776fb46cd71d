import { ELangServerType, LangMgr } from '#frame/lang/LangMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import { RPMgr } from '#player/redpoint/RPMgr';
import type { EmailVO } from '#social/email/EmailVO';

const pictureOf = (email: EmailVO, isDone: boolean) =>
  `ui/email/yj_0${isDone ? 3 : 2}_0${email.attachment ? 2 : 1}.png`;

/** A letter in the mailbox. One that needs nothing more steps back. */
export class EmailItem extends mui.ui.email.item.EmailItemUI {
  private email: EmailVO | null = null;

  constructor() {
    super();
    this.on('click', () => this.email && openWindow('EmailDetails', this.email));
  }

  update(email: EmailVO) {
    const isDone = !email.needRP();
    this.email = email;
    this.labTitle.text = LangMgr.it.tranServerMsg(email.i18n.title, ELangServerType.EmailTitle);
    this.lblTime.text = TimeUtil.format(email.sendTime);
    this.labTime.text = TimeUtil.countdownTime(email.expireTime);
    this.imgMask.visible = isDone;
    this.img.skin = pictureOf(email, isDone);
    this.img.alpha = isDone ? 0.75 : 1;
    RPMgr.setIcon(!isDone, this);
  }
}
