import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { RefLoader } from '#frame/tables/RefLoader';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import type { net } from '#protocol';
import { ShieldWordRefMgr } from '../shield/ShieldWordRefMgr';
import { ChatProxy } from './ChatProxy';

/** After entering the game there is more urgent work. */
const wordsDelay = 5_000;

declare module '#frame/JumpData' {
  interface JumpData {
    /** The channel that is wanted, and all that are offered. */
    [EFnId.Chat]: [channel?: net.ChatChannel, list?: readonly net.ChatChannel[]] | undefined;
  }
}

/** Opens the chat, on a channel that somebody names; and brings the blocked words. */
export class ChatCmd extends SimpleCommand {
  static readonly hears: Reactions = {
    [getOpenName(EFnId.Chat)]({ data }) {
      const [wanted, list] = data ?? [];
      const channels = list ?? ChatProxy.re.channels;
      const { curPrivate: partner } = ChatProxy.re; // the window that closes forgets him
      ViewMgr.it.popByName('ChatMain');
      openWindow('ChatMain', { tabIndex: Math.max(0, channels.indexOf(wanted!)), data: channels, partner });
    },
    [NotifyName.LoadShieldWord]: () => clock.once(wordsDelay, ChatCmd, loadWords),
  };
}

async function loadWords() {
  await RefLoader.it.loadSingleRef('ShieldWordRef');
  ShieldWordRefMgr.it.loadShieldWord();
}
