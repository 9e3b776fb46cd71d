import { tween } from '#engine/tween/Tween';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui/early';
import { MsgUtil } from '#player/notice/MsgUtil';
import { NoticeProxy } from '#player/notice/NoticeProxy';

/** Where a text comes in, and the pixels that it moves in a millisecond. */
const start = 660;
const speed = 0.12;
/** Below the task on the main screen, and below the title of a window, whose goods it must not hide. */
const [belowTask, belowTitle] = [211, 94];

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
    this.y = hasWindow() ? belowTitle : belowTask;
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

/** Over the main screen, and not a fight. */
const hasWindow = () => ViewMgr.it.names.length > 1 && !ViewMgr.it.has('InsMainView');
