import { EFnId } from '#frame/enums/EFnId';
import type { Feature } from '#frame/Feature';
import { net } from '#protocol';
import { AuctionCmd } from './AuctionCmd';
import { AuctionProxy } from './AuctionProxy';

export const auctionFeature: Feature = {
  proxies: [AuctionProxy],
  commands: [AuctionCmd],
  activities: { [net.CmdEnumActivityType.Auction]: EFnId.Auction },
  views: async () => (await import('#view/auction/views')).default,
};
