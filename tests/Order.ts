import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Each of them keeps a worker busy for a minute or more, so they don't begin last. The longest come first. */
const longest = [
  ...['windows', 'gallery', 'loginOutages', 'items', 'chat', 'island', 'world', 'tower', 'crew', 'collections'],
  ...['hour/reach', 'hour/hour', 'hour/'],
];
function rankOf({ moduleId }: TestSpecification): number {
  const rank = longest.findIndex(name => moduleId.includes(`/${name}`));
  return rank < 0 ? longest.length : rank;
}

/** When all tests take place, unless DATE says so: on a day like any other, or at the edge of a day, week or month. */
const dates = ['2026-01-01T08:00+08:00', '2026-01-03T23:59+08:00', '2026-01-05T00:01+08:00', '2026-01-31T22:30+08:00'];

/**
 * The order of the files. Those of the unit tests share their modules, so they come in another order each time, and on
 * another day: whatever one leaves behind is found. All others begin with the longest.
 */
export class Order extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const units = sorted.filter(({ project }) => project.name === 'unit');
    const others = sorted.filter(({ project }) => project.name !== 'unit');
    const { seed = units.length > 1 ? Date.now() % 1e6 : 0 } = this.ctx.config.sequence;
    process.env.DATE ??= dates[seed % dates.length];
    if (units.length > 1) console.log(`Unit tests with --sequence.seed=${seed}, on ${process.env.DATE}`);
    return [...others.sort((one, other) => rankOf(one) - rankOf(other)), ...shuffled(units, seed)];
  }
}

/** The same seed gives the same order, whatever the times of the last run were. */
function shuffled(files: TestSpecification[], seed: number): TestSpecification[] {
  const keyOf = ({ moduleId }: TestSpecification) => {
    let key = seed | 0;
    for (const letter of moduleId.slice(process.cwd().length)) key = Math.imul(key ^ letter.charCodeAt(0), 0x9e3779b1);
    return key ^ (key >>> 15);
  };
  return files
    .map(file => ({ file, key: keyOf(file) }))
    .sort((one, other) => one.key - other.key)
    .map(({ file }) => file);
}
