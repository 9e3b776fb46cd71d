/** What can be decided about automatic draws, in the order of `LotteryAutoData`. */
export enum ELotteryAutoType {
  Order = 0,
  Multiple = 1,
  UseMasonry = 2,
  UseMasonryOrder = 3,
  UseMasonryType = 4,
}
