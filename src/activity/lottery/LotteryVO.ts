import { Dictionary } from '#frame/containers/Dictionary';
import { type GeneralRef, GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import type { GeneralVO } from '#hero/general/GeneralVO';
import type { net } from '#protocol';

/** A hero on the stage: his place there, from 1, and how many of his shards a draw brings. */
export class LotteryGeneralVO {
  index = 0;
  general = 0;
  num = 0;

  static create(source: net.CmdLotteryGeneral): LotteryGeneralVO {
    return Object.assign(new LotteryGeneralVO(), source);
  }

  getGeneralRef(): GeneralRef | null {
    return GeneralRefMgr.it.getGeneralRef(this.general);
  }

  /** A blank one if he does not belong to the crew yet. */
  getGeneral(): GeneralVO {
    return GeneralProxy.re.getGeneral(this.general, true)!;
  }
}

/** Three heroes on the stage, and how far the player is with them. */
export class LotteryVO {
  generals: readonly net.CmdLotteryGeneral[] = [];
  /** Places that have been drawn. */
  index: readonly number[] = [];
  /** The multiple of the next draw. */
  times = 1;
  lastRefreshTime = 0;
  totalCount = 0;
  luckyRound = 0;
  lucky = 0;
  manualRefreshCount = 0;
  private readonly entries = new Dictionary<LotteryGeneralVO>();

  static create(source: net.CmdLotteryInfo): LotteryVO {
    const deal = Object.assign(new LotteryVO(), source);
    for (const each of source.generals ?? []) deal.entries.set(each.index, LotteryGeneralVO.create(each));
    deal.index = source.index ?? [];
    return deal;
  }

  getLotteryGeneralVOs(): LotteryGeneralVO[] {
    return this.entries.values;
  }

  /** The number of the next draw of this deal, from 1. */
  get nextDraw(): number {
    return this.index.length + 1;
  }
}

/** The last draw, with the deal as it was before it. */
export class LotteryPastVO {
  /** The place that was drawn. */
  lotteryIndex = 0;
  /** He did not belong to the crew before. */
  isNew = false;
  lotteryGeneralVOs: readonly LotteryGeneralVO[] = [];
  index: readonly number[] = [];
  oldNum = 0;
  newNum = 0;

  getLotteryGeneralVO(): LotteryGeneralVO | undefined {
    return this.lotteryGeneralVOs.find(({ index }) => index === this.lotteryIndex);
  }
}
