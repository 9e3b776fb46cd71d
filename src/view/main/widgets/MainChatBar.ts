import { callSeldom } from '#engine/callSeldom';
import { clock } from '#engine/clock';
import { sineInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '#frame/AppFacade';
import { AssetsMgr } from '#frame/assets/AssetsMgr';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { ChatTypeName } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ChatMsgUtil } from '#social/chat/ChatMsgUtil';
import { ChatProxy } from '#social/chat/ChatProxy';
import type { ChatVO } from '#social/chat/ChatVO';
import { ChatNotReadScript } from '../../chat/ChatNotReadScript';

const { ChatChannel } = net;
type Channels = readonly net.ChatChannel[];

const faces = 'res/atlas/ui/chatFace.atlas';
const faceScale = 0.4;
/** Between two lines: faster ones nobody can read. */
const newsPause = 200;
/** Of a long line each part stands so long, and the next one comes up within so long; ms. */
const [partTime, rollTime] = [2800, 250];
/** Between two requests: entering the game is busy enough. */
const pause = 1000;

const firstChannels = (): Channels => [
  ChatChannel.System,
  ...(ChatProxy.re.isKFChat ? [ChatChannel.KuaFuChat] : []),
  ...[ChatChannel.World, ChatChannel.Guild, ChatChannel.Team],
];

/** The newest line of the chat. A tap opens the chat, which stands in its place until it closes. */
export class MainChatBar extends SMediator<mui.ui.main.MainChatBarUI> {
  static override readonly NAME = '#MainChatBar';

  private _channels: Channels | null = null;
  private _privateChat = true;
  /** The message that is shown, and whether it has been withdrawn. */
  private shown = '';
  private top = 0;

  protected override reactions(): Reactions {
    const refresh = () => this.refresh();
    return {
      [CmdCode.GetChat]: refresh,
      [CmdCode.ChatBc]: () => callSeldom(newsPause, this, this.refresh), // many may come at once
      [CmdCode.GetPrivateChatTab]: refresh,
      [CmdCode.ChatRevocationBc]: refresh,
      [NotifyName.ChatViewClose]: () => void (this.view.visible = true),
      [NotifyName.MapMainResLoad]: () => this.fetchFaces(),
    };
  }

  override onRegister() {
    const { view } = this;
    view.on('click', this.open, this);
    clock.once(3 * pause, this, this.fetchFaces);
    UIUtil.regScript(view.notRead, ChatNotReadScript)?.flush();
    this.ask([...(this._channels ?? firstChannels())]);
    if (!this._channels) clock.once(pause, this, this.followAll);
    this.refresh();
  }

  override onRemove() {
    clock.clearAll(this);
    stopTweens(this.view.html);
    AssetsMgr.it.remove(this.mediatorName);
    this.view.off('click', this.open, this);
  }

  /** Follows these channels alone. */
  flush(channels: Channels, privateChat = false) {
    this._channels = channels;
    this._privateChat = privateChat;
    this.refresh();
  }

  /** Until the island can be seen, it needs the line for itself. */
  private fetchFaces() {
    if (GameSetting.mainViewLoadEnd) AssetsMgr.it.add([faces], this.mediatorName);
  }

  private followAll() {
    this._channels ??= ChatProxy.re.channels;
  }

  // ---- the first messages, one channel after the other

  private ask([channel, ...others]: Channels) {
    if (channel !== undefined) {
      void ChatProxy.re.sendGetChat(channel);
      clock.once(pause, this, this.ask, others);
    } else if (this._privateChat) void ChatProxy.re.sendGetPrivateChatTab();
  }

  // ---- the newest

  private refresh() {
    const chat = ChatProxy.re.getLastChat();
    if (!chat) this.view.html.innerHTML = '';
    if (!chat || (this._channels && !this._channels.includes(chat.channel))) return;
    const state = `${chat.uuid} ${chat.revocation}`;
    if (state === this.shown) return;
    this.shown = state;
    const { html } = this.view;
    html.innerHTML = lineOf(chat);
    stopTweens(html);
    html.y = this.top = /<img/.test(html.innerHTML) ? 0 : 3;
    clock.once(partTime, this, this.roll, 1);
  }

  /** What does not fit follows, part by part; then it rests at its beginning. */
  private roll(part: number) {
    const { html } = this.view;
    const { lineTops } = html;
    if (lineTops.length < 2) return;
    const next = part % lineTops.length;
    tween(html, { y: this.top - lineTops[next] }, rollTime, { ease: sineInOut, replace: true });
    if (next) clock.once(partTime, this, this.roll, next + 1);
  }

  private open() {
    const channel = ChatProxy.re.getLastChat()?.channel;
    AppFacade.it.sendJumpByFnId(EFnId.Chat, [channel, this._channels ?? undefined]);
    this.view.visible = false;
  }
}

/** Names are written by players: they are shown letter by letter. */
function lineOf(chat: ChatVO): string {
  const { sender, channel } = chat;
  const name = channel === ChatChannel.System ? '' : sender?.playerName;
  const caption = StrUtil.format(Lang.w122, ChatTypeName[channel]);
  return `${caption}${name ? `${HtmlUtil.escape(name)}:` : ''}${ChatMsgUtil.getHtml(chat, faceScale)}`;
}
