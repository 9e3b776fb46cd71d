import type { Feature } from '#frame/Feature';
import { AuctionProxy } from './AuctionProxy';

export const auctionFeature: Feature = { proxies: [AuctionProxy] };
