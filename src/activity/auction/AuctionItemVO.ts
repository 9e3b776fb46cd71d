import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { type AuctionRef, EAuctionState } from './auctionRefs';

const minute = 60_000;
const leftFormat = 'HH小时mm分ss秒';

/** A lot of the auction, as the server knows it. */
export class AuctionItemVO implements Readonly<net.CmdAuctionItemVO> {
  refId = 0;
  /** The highest bid; 0 before the first. */
  curValue = 0;
  playerId = 0;
  name = '';
  /** What the player has staked and can have back. */
  myBiding = 0;
  records: net.CmdAuctionRecordVO[] = [];
  state = EAuctionState.NotStarted;
  delayTimes = 0;

  get activity(): DActivityVO | null {
    return DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.Auction);
  }

  get refs(): AuctionRef[] {
    return this.activity?.safeGetRef(DActivityRef.auction) ?? [];
  }

  get ref(): AuctionRef | undefined {
    return this.refs.find(({ refId }) => refId === this.refId);
  }

  get index(): number {
    return this.refs.findIndex(({ refId }) => refId === this.refId);
  }

  get goods(): ItemVO | null {
    return ItemFactory.it.key2Item(this.ref?.reward ?? '');
  }

  /** The small raise, and the large one. */
  get add1(): number {
    return this.curValue ? this.curValue + this.step : (this.ref?.upsetPrice ?? 0);
  }

  get add2(): number {
    return this.add1 + this.step;
  }

  private get step(): number {
    return this.ref?.markUp ?? 0;
  }

  get startTime(): number {
    return (this.activity?.startTime ?? 0) + (this.ref?.startTime ?? 0) * minute;
  }

  get endTime(): number {
    return (this.activity?.startTime ?? 0) + ((this.ref?.endTime ?? 0) + this.delayTimes) * minute;
  }

  get remainTimeStr(): string {
    return leftUntil(this.endTime);
  }

  get countdownTimeStr(): string {
    return leftUntil(this.startTime);
  }

  get isOn(): boolean {
    return this.startTime <= TimeUtil.serverTime && !this.isOver;
  }

  get isOver(): boolean {
    return TimeUtil.serverTime >= this.endTime;
  }

  /** The next one to begin. */
  get isWaiting(): boolean {
    const begin = this.activity?.startTime ?? 0;
    const hasBegun = ({ startTime }: AuctionRef) => begin + startTime * minute <= TimeUtil.serverTime;
    return this.startTime > TimeUtil.serverTime && this.refs.slice(0, Math.max(0, this.index)).every(hasBegun);
  }

  get isSelfBidding(): boolean {
    return !!this.playerId && this.playerId === C_Player.playerId;
  }
}

const leftUntil = (time: number) => TimeUtil.leftTime(Math.max(0, time - TimeUtil.serverTime), leftFormat);
