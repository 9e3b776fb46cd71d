import { net } from '#protocol';

const { ChatChannel } = net;

/** The channels of the two camp battles: the whole battle's and the own camp's. */
export const PvpChannel: readonly net.ChatChannel[] = [
  ChatChannel.Varazizazu,
  ChatChannel.VarazizazuCamp,
  ChatChannel.VuzOzozuz,
  ChatChannel.VuzOzozuzCamp,
];

type Speak = (text: string, channel: net.ChatChannel) => Promise<void>;

/** How one speaks in the battles: each puts itself in, for it keeps its own channels. */
export const speakers = new Map<net.ChatChannel, Speak>();
