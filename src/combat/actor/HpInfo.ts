import type { net } from '#protocol';

/** Hit points, not always whole, and the shields that take damage before them: by buff, the oldest first. */
export class HpInfo {
  private readonly shields = new Map<string, number>();

  constructor(
    private max: number,
    private current = max,
  ) {}

  getHp(): number {
    return this.current;
  }

  /** As the server tells it, even beyond the maximum. */
  setHp(value: number) {
    this.current = value;
  }

  getMaxHp(): number {
    return this.max;
  }

  /** He has grown; what he has lost stays the same share. */
  growTo(max: number) {
    this.current = this.max ? this.getHpRate() * max : max;
    this.max = max;
  }

  getHpRate(): number {
    return this.max ? this.current / this.max : 0;
  }

  isDead(): boolean {
    return this.current <= 0;
  }

  isFull(): boolean {
    return this.current === this.max;
  }

  fixHp() {
    this.current = Math.min(this.max, Math.max(0, this.current));
  }

  /** Damage is negative. */
  changeHp(amount: number) {
    let left = amount;
    for (const [buffId, shield] of this.shields) {
      if (left >= 0) break;
      const taken = Math.min(shield, -left);
      this.shields.set(buffId, shield - taken);
      left += taken;
    }
    this.current += left;
    this.fixHp();
  }

  // ---- shields; a broken one stays until its buff is removed

  addBuffHp(buffId: string, amount: number) {
    this.shields.set(buffId, amount);
  }

  removeBuffHp(buffId: string) {
    this.shields.delete(buffId);
  }

  getShieldHp(): number {
    let sum = 0;
    for (const shield of this.shields.values()) sum += shield;
    return sum;
  }

  getShieldBreak(): string[] {
    return [...this.shields].filter(([, shield]) => shield === 0).map(([buffId]) => buffId);
  }

  toCmd(): net.CmdHpInfo {
    return { max: this.max, cur: this.current, shield: this.getShieldHp() };
  }
}
