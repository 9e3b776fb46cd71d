/** What further attempts are bought for. */
export enum EPriceType {
  JinShu = 1,
  ShiLIan = 2,
}
