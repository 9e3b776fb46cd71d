import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import type { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { CollectExcItem, type LetterAct } from './CollectExcItem';
import { requestLetter } from './letterRequest';

type Args = [partner: Pick<net.CmdChatPlayer, 'playerId' | 'serverId'>, type: LetterAct];

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    CollectChatExcDialog: Args;
  }
}

/** Which letter the partner of a private talk is asked for, or given. */
export class CollectChatExcDialog extends BaseMediator<mui.ui.collect.CollectChatExcDialogUI, Args> {
  static readonly NAME = 'CollectChatExcDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.collect.CollectChatExcDialogUI();
  }

  protected override reactions(): Reactions {
    return { [NotifyName.ItemsUpdate]: () => this.view.list.renderItems() };
  }

  onInitUI() {
    const record = CollectWordProxy.re.getOpenVO();
    if (!record) {
      clock.callLater(this, this.destroy);
      return;
    }
    const { list } = this.view;
    const [partner, type] = this._args;
    const { playerId } = partner;
    const serverId = partner.serverId || (ChatProxy.re.getPrivateChatTabVO(playerId)?.serverId ?? 0);
    list.itemRender = CollectExcItem;
    list.renderHandler = (cell: CollectExcItem, index) => {
      const letter = list.getItem(index);
      cell.dataSource = letter;
      cell.setUiType(type);
      cell.onAct = () => requestLetter(cell, type, record.activityId, letter, { playerId, serverId });
    };
    list.array = record.exchangeItems;
  }
}
