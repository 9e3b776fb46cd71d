import { tween } from '#engine/tween/Tween';
import { mui } from '#mui/early';
import { MsgUtil } from '#player/notice/MsgUtil';
import { NoticeProxy } from '#player/notice/NoticeProxy';

/** Where a text comes in, and the pixels that it moves in a millisecond. */
const start = 660;
const speed = 0.12;
/** Below the task on the main screen. */
const top = 211;

/** Rolls the waiting notices over the top of the screen, one after the other, and goes with the last one. */
export class NoticeRoll extends mui.ui.notice.NoticeRollUI {
  constructor() {
    super();
    this.html.on('link', this.onHrefLinkEvent, this);
  }

  update() {
    const { html } = this;
    const [notice] = NoticeProxy.re.getRollNoticeList();
    if (!notice) return this.destroy();
    this.y = top;
    html.innerHTML = MsgUtil.parseKeyValue(notice.getRollContent());
    html.x = start;
    const done = () => {
      NoticeProxy.re.removeRollNotice(notice);
      this.update();
    };
    tween(html, { x: -html.contextWidth }, (html.contextWidth + start) / speed, { done });
  }

  onHrefLinkEvent(target: string) {
    MsgUtil.handleLinkEvent(target);
  }
}
