import type { net } from '#protocol';
import { type PirateReportLevelRef, type PirateReportRef, PirateReportRefMgr } from './PirateReportRefMgr';

/** A poster that hangs. */
export class PirateReportVO {
  private constructor(
    readonly refId: number,
    readonly level: number,
  ) {}

  static create({ refId, level }: net.CmdPirateReportVO): PirateReportVO {
    return new PirateReportVO(refId, level);
  }

  getPirateReporRef(): PirateReportRef | null {
    return PirateReportRefMgr.it.getPirateReportRef(this.refId);
  }

  getPirateReportLevelRef(): PirateReportLevelRef | null {
    return PirateReportRefMgr.it.getPirateReportLevelRef(this.refId, this.level);
  }

  getNextPirateReportLevelRef(): PirateReportLevelRef | null {
    return PirateReportRefMgr.it.getPirateReportLevelRef(this.refId, this.level + 1);
  }

  isMaxLevel(): boolean {
    return !this.getNextPirateReportLevelRef();
  }
}
