import { clock } from '#engine/clock';
import { NotifyName } from '#frame/names/NotifyName';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import type { ChatVO } from '#social/chat/ChatVO';
import type { PrivateChatTabVO } from '#social/chat/PrivateChatTabVO';
import { ChatWorld } from './ChatWorld';
import { PrivateItem } from './PrivateItem';

/** Below each message: what the partner can be asked for, or given, stands there. */
const foot = 70;

/** Private talks: above, with whom; below, what was said with the one who is chosen. */
export class ChatPrivate extends ChatWorld<mui.ui.chat.ChatPrivateUI> {
  static override readonly NAME = 'ChatPrivate';

  protected override readonly channel = net.ChatChannel.Private;

  override init() {
    this.viewComponent = new mui.ui.chat.ChatPrivateUI();
  }

  protected override reactions(): Reactions {
    const fill = () => this.fillPartners();
    return { ...super.reactions(), [CmdCode.GetPrivateChatTab]: fill, [CmdCode.ClearPrivateChat]: fill };
  }

  override onInitUI() {
    const { listPrivate } = this.view;
    listPrivate.itemRender = PrivateItem;
    listPrivate.selectEnable = true;
    listPrivate.renderHandler = (cell: PrivateItem, index) =>
      cell.update(listPrivate.getItem(index), index === listPrivate.selectedIndex);
    listPrivate.selectHandler = () => this.choose();
    super.onInitUI();
  }

  /** While another channel was shown nobody was talked with. */
  override byTabChanged() {
    this.fillPartners();
  }

  private fillPartners() {
    const { listPrivate, lblNone, imgPartners } = this.view;
    const partners = ChatProxy.re.getPrivateChatTabVOs();
    const { curPrivate } = ChatProxy.re;
    listPrivate.selectedIndex = -1;
    listPrivate.visible = false;
    listPrivate.array = partners;
    lblNone.visible = !partners.length;
    imgPartners.visible = !!partners.length;
    clock.frameOnce(3, this, this.showPartners);
    const current = partners.findIndex(({ playerId }) => playerId === curPrivate?.playerId);
    listPrivate.selectedIndex = partners.length ? Math.max(0, current) : -1;
    listPrivate.scrollTo(Math.max(0, current - 1)); // he is in sight, and who stands before him
    if (partners.length) return;
    ChatProxy.re.curPrivate = null;
    this.update();
  }

  /** The line stands above, while there is nobody to talk with. */
  protected override showSilence() {}

  private showPartners() {
    this.view.listPrivate.visible = true;
  }

  private get partner(): PrivateChatTabVO | null {
    return this.view.listPrivate.selectedItem;
  }

  private choose() {
    const { partner } = this;
    this.view.listPrivate.renderItems();
    if (!partner) return;
    const { playerId, serverId } = partner;
    ChatProxy.re.curPrivate = partner;
    this.follow();
    this.update();
    this.sendNotification(NotifyName.ChatPrivateSelect, [playerId, serverId]);
    ChatProxy.re.sendReadPrivateChat([playerId]);
    if (!ChatProxy.re.isPrivateFetched(playerId)) void this.fetch(playerId, serverId);
  }

  private async fetch(playerId: number, serverId: number) {
    await ChatProxy.re.sendGetPrivateChatInfo(playerId, serverId);
    if (this.partner?.playerId !== playerId || this.view.destroyed) return;
    this.follow();
    this.update();
  }

  protected override heightOf(chat: ChatVO): number {
    return super.heightOf(chat) + foot;
  }

  protected override get chats(): readonly ChatVO[] {
    return this.partner?.getVOs() ?? [];
  }
}
