/** What is left of a boss, as the server tells it. */
export abstract class BossLife {
  /** Of 10,000. */
  hpRate = 0;

  get hpRateSafe(): number {
    return this.hpRate || 0;
  }

  get hpRateDecimal(): number {
    return Math.min(1, Math.max(0, this.hpRateSafe / 10_000));
  }

  get showHpRate(): string {
    return `${Math.ceil(this.hpRateSafe) / 100}%`;
  }
}
