import type { WindowSamples } from '#gallery/windows';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';

/** In the guild others speak when they like. */
const channels = () => ChatProxy.re.channels.filter(channel => channel !== net.ChatChannel.Guild);

export const samples: WindowSamples = {
  ChatMain: () => ({ tabIndex: 2, data: channels() }),
};
