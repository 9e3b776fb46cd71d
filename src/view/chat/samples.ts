import type { WindowSamples } from '#gallery/windows';
import { ChatProxy } from '#social/chat/ChatProxy';

export const samples: WindowSamples = {
  ChatMain: () => ({ tabIndex: 2, data: ChatProxy.re.channels }),
};
