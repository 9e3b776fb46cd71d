import { StrUtil } from '#frame/util/StrUtil';

/** How a product is sold. Channels add fields of their own. */
export interface PayConfig {
  /** By which features and orders know the product. */
  rechargeId: number;
  price: number;
  /** Stands before the price. */
  currency: string;
  moneyType?: string;
  name?: string;
  originalDiamond?: number;
  /** More diamonds with the first purchase. */
  firstPayGiftDiamond?: number;
  vipExp?: number;
  channelRechargeId?: string;
  appProductId?: string;
  productType?: string | number;
  [field: string]: unknown;
}

/** As the list of products tells it; `payConfig` is JSON there. */
export interface PayRecord {
  payType: number;
  id: number;
  name: string;
  remark: string;
  unit: string;
  order: number | string;
  payConfig: string;
}

/** Something that is sold for money. */
export class PayVO {
  declare readonly payType: number;
  /** Of the channel. */
  declare readonly id: number;
  declare readonly name: string;
  declare readonly remark: string;
  declare readonly unit: string;
  declare readonly order: number | string;
  declare readonly payConfig: PayConfig;
  /** How often the player has bought it. */
  payTimes = 0;

  /** Fails when the settings are no JSON. */
  static create(record: PayRecord): PayVO {
    const payConfig = StrUtil.decodePayJsonStr(record.payConfig);
    return Object.assign(new PayVO(), record, { payConfig, payTimes: 0 });
  }
}
