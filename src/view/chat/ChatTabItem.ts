import { ChatTypeName } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { mui } from '#mui';
import type { net } from '#protocol';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { ChatNotReadScript } from './ChatNotReadScript';

/** A channel among the window's tabs, and how much of it has not been read. */
export class ChatTabItem extends mui.ui.chat.item.ChatTabItemUI {
  constructor() {
    super();
    UIUtil.regScript(this, ClickEffectScript);
  }

  init(index: number, channel: net.ChatChannel) {
    this.name = `item${index}`;
    this.btn.label = ChatTypeName[channel];
    const badge = UIUtil.regScript(this.notRead, ChatNotReadScript)!;
    badge.channel = channel;
    badge.flush();
  }

  get selected(): boolean {
    return this.btn.selected;
  }

  set selected(value: boolean) {
    this.btn.selected = value;
  }
}
