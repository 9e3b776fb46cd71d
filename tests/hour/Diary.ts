import type { PlayedGame } from './PlayedGame';

/** What tells how a fight has ended: a window, or words on the island. */
const [victory, defeat] = ['BattleResultWin', 'BattleResultFail'];
const defeats = /船员们都倒下了/;

/** Something new, and how far he was when he saw it. */
export interface Entry {
  minute: number;
  level: number;
  power: number;
  news: string;
}

/** How a fight has ended, and what he was after. */
export interface Fight {
  minute: number;
  won: boolean;
  goal: string;
}

/** All that is known of a played hour when it is over. */
export interface Hour {
  entries: readonly Entry[];
  fights: readonly Fight[];
  /** Minutes without anything new. */
  longest: number;
  errors: readonly string[];
}

/** What a player would tell of his hour: new goals, places, windows and levels, and how his fights ended. */
export class Diary {
  readonly entries: Entry[] = [];
  readonly fights: Fight[] = [];
  /** As the main screen told them last; other windows cover them. */
  level = 1;
  power = 0;
  /** What he has been told to do last. */
  goal = '';
  private readonly known = new Set<string>();
  private isDown = false;
  private isUp = false;

  constructor(private readonly game: PlayedGame) {}

  /** Minutes without anything new, at the longest. */
  get longest(): number {
    const times = [...this.entries.map(({ minute }) => minute), this.game.minute];
    return Math.max(...times.map((time, index) => time - (times[index - 1] ?? 0)));
  }

  /** Counts only when it is seen for the first time. */
  tell(news: string) {
    if (!news || this.known.has(news)) return;
    this.known.add(news);
    this.entries.push({ minute: this.game.minute, level: this.level, power: this.power, news });
  }

  /** Looks at the screen once more. */
  look() {
    const [texts, windows] = [this.game.texts(), this.game.windows()];
    const window = windows.at(-1) ?? '';
    if (windows.length === 1) {
      this.level = this.numberOf('lblLv') || this.level;
      this.power = this.numberOf('lblPower') || this.power;
    }
    this.tell(`opens ${window}`);
    for (const text of texts) if (text.startsWith('进入 ')) this.tell(text);
    const [isUp, isDown] = [window === victory, window === defeat || texts.some(text => defeats.test(text))];
    const [hasWon, hasLost] = [isUp && !this.isUp, isDown && !this.isDown];
    if (hasWon || hasLost) this.fights.push({ minute: this.game.minute, won: hasWon, goal: this.goal });
    Object.assign(this, { isUp, isDown });
  }

  get defeats(): number {
    return this.fights.filter(({ won }) => !won).length;
  }

  private numberOf(name: string): number {
    const [number, unit] = this.game.find(name)?.text.match(/\d[\d.]*|万/g) ?? [];
    return Math.round(Number(number ?? 0) * (unit ? 10_000 : 1));
  }

  get hour(): Hour {
    const { entries, fights, longest } = this;
    return { entries, fights, longest, errors: this.game.errors.map(String) };
  }
}
