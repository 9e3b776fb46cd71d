import type { FeatureViews } from '#frame/Feature';
import { AuctionBiddingConfirmDialog } from './AuctionBiddingConfirmDialog';
import { AuctionBiddingDialog } from './AuctionBiddingDialog';
import { AuctionMain } from './AuctionMain';
import { AuctionRecordDialog } from './AuctionRecordDialog';

export default {
  windows: [AuctionMain, AuctionBiddingConfirmDialog, AuctionBiddingDialog, AuctionRecordDialog],
} satisfies FeatureViews;
