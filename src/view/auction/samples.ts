import { AuctionItemVO } from '#activity/auction/AuctionItemVO';
import type { WindowSamples } from '#gallery/windows';

const bids = ['海风船长', '小满', '阿礁', '小满'].map((playerName, index) => ({
  ...{ playerName, serverId: 1, bidTime: Date.UTC(2026, 0, 7, 4, index), bidValue: 150 + index * 50 },
  outbid: index === 3,
}));
const lot = () => Object.assign(new AuctionItemVO(), { refId: 1, curValue: 300, records: bids });

export const samples: WindowSamples = {
  AuctionBiddingConfirmDialog: () => ({ value: 310, handler() {} }),
  AuctionBiddingDialog: lot,
  AuctionRecordDialog: lot,
};
