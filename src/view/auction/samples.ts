import { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import type { WindowSamples } from '#gallery/windows';

const lot = () => Object.assign(new AuctionItemVO(), { refId: 1, curValue: 300 });

export const samples: WindowSamples = {
  AuctionBiddingConfirmDialog: () => ({ value: 310, handler() {} }),
  AuctionBiddingDialog: lot,
  AuctionRecordDialog: lot,
};
