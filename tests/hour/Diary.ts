import type { PlayedGame } from './PlayedGame';

/** Words that tell how a fight has ended. */
const defeats = /船员们都倒下了|这次没能打赢/;

/** What a player would tell of his hour: new goals, places, windows and levels, and how his fights ended. */
export class Diary {
  readonly lines: string[] = [];
  won = 0;
  lost = 0;
  private readonly known = new Set<string>();
  private last = 0;
  private gap = 0;
  private isDown = false;
  private isUp = false;

  constructor(private readonly game: PlayedGame) {}

  /** Minutes without anything new, at the longest. */
  get longest(): number {
    return Math.max(this.gap, this.game.minute - this.last);
  }

  get level(): number {
    return this.numberOf('lblLv');
  }

  /** As the screen last told it. */
  get power(): number {
    return this.numberOf('lblPower');
  }

  /** Counts only when it is seen for the first time. */
  tell(news: string) {
    if (!news || this.known.has(news)) return;
    this.known.add(news);
    const { minute } = this.game;
    this.gap = this.longest;
    this.last = minute;
    const time = `${Math.floor(minute)}:${String(Math.floor((minute % 1) * 60)).padStart(2, '0')}`;
    this.lines.push(`${time.padStart(5)}  ${String(this.level).padStart(2)}  ${this.power}  ${news}`);
  }

  /** Looks at the screen once more. */
  look() {
    const [texts, windows] = [this.game.texts(), this.game.windows()];
    const window = windows.at(-1) ?? '';
    this.tell(`opens ${window}`);
    const isWon = window === 'BattleResultWin';
    if (isWon && !this.isUp) this.won++;
    this.isUp = isWon;
    for (const text of texts) if (text.startsWith('进入 ')) this.tell(text);
    const isDown = texts.some(text => defeats.test(text));
    if (isDown && !this.isDown) this.lost++;
    this.isDown = isDown;
  }

  private numberOf(name: string): number {
    return Number(this.game.find(name)?.text.replace(/\D/g, '') ?? 0);
  }
}
