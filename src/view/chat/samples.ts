import type { WindowSamples } from '#gallery/windows';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';

const { Guild, Team } = net.ChatChannel;

/** In guild and team others speak when they like. */
const channels = () => ChatProxy.re.channels.filter(channel => channel !== Guild && channel !== Team);

export const samples: WindowSamples = {
  ChatMain: () => ({ tabIndex: 2, data: channels() }),
};
