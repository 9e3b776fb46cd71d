import type { Button } from '#engine/controls/Button';
import type { Node } from '#engine/Node';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { Lang } from '#frame/texts/Lang';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui/early';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import type { NoticeEntry, NoticeVO } from '#player/notice/NoticeVO';
import { fitWindow } from '../common/fitWindow';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    NoticeMediator: NoticeVO;
  }
}

/** What editors put into texts where no line may break. */
const invisible = /\u200b/g;
/** Room for a short text. */
const lowest = 120;

/** The notice that is its argument, a tab for each entry. */
export class NoticeMediator extends BaseMediator<mui.ui.notice.NoticeViewUI, NoticeVO> {
  static readonly NAME = 'NoticeMediator';

  private tallest = 0;
  /** How a text looks that says nothing of it. */
  private look = { color: '', fontSize: 0, leading: 0 };

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.notice.NoticeViewUI();
  }

  private get notice(): NoticeVO {
    return this._args;
  }

  onInitUI() {
    const { list, cbNo, imgAlrRead, htmlNotice, panel } = this.view;
    this.tallest = panel.height;
    const { color, fontSize, leading } = htmlNotice;
    this.look = { color, fontSize, leading };
    imgAlrRead.on('click', () => this.destroy());
    cbNo.selected = NoticeProxy.re.notAutoOpen;
    cbNo.on('click', () => {
      NoticeProxy.re.notAutoOpen = cbNo.selected;
    });
    list.renderHandler = (cell: Node, index) => {
      const tab = cell.getNodeByName('btn') as Button;
      tab.label = list.getItem(index).title;
      tab.selected = index === list.selectedIndex;
    };
    list.selectHandler = () => this.showEntry();
    this.show();
  }

  override onReopen() {
    this.show();
  }

  private show() {
    const { list } = this.view;
    list.array = this.notice.getContents();
    this.fit();
    list.selectedIndex = 0;
    this.showEntry(); // the first one of the notice before may have been chosen already
    NoticeProxy.re.setOpenTime();
  }

  /** The dialog has one height for all entries: that of the longest, if it isn't too long. */
  private fit() {
    const { list, panel, htmlNotice } = this.view;
    let height = lowest;
    for (const entry of list.array as NoticeEntry[]) {
      if (typeof entry?.content !== 'string') continue;
      this.write(entry);
      height = Math.max(height, htmlNotice.contextHeight);
    }
    fitWindow(this.view, panel, Math.min(height, this.tallest));
  }

  private write({ color, size, lineHeight, content }: NoticeEntry) {
    const { htmlNotice } = this.view;
    htmlNotice.color = color || this.look.color;
    htmlNotice.fontSize = size || this.look.fontSize;
    htmlNotice.leading = lineHeight ?? this.look.leading;
    htmlNotice.innerHTML = content.replace(invisible, '');
  }

  private showEntry() {
    const { list, htmlNotice, panel } = this.view;
    list.renderItems();
    try {
      this.write(list.selectedItem);
    } catch (error) {
      SysLog.error(error);
      htmlNotice.text = Lang.a9;
    }
    panel.scrollTo();
  }

  override onClose() {
    if (!GameSetting.inLogout) this.sendNotification(NotifyName.NoticeClose, this.notice.type);
  }
}
