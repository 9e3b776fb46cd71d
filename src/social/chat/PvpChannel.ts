import { net } from '#protocol';

const { ChatChannel } = net;

/** The channels of the two camp battles: the whole battle's and the own camp's. */
export const PvpChannel: readonly net.ChatChannel[] = [
  ChatChannel.Varazizazu,
  ChatChannel.VarazizazuCamp,
  ChatChannel.VuzOzozuz,
  ChatChannel.VuzOzozuzCamp,
];
