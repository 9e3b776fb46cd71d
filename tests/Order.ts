import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Each of them keeps a worker busy for a minute, so they don't begin last. */
const longest = ['windows', 'gallery', 'tower', 'world', 'hour'];
const isLong = ({ moduleId }: TestSpecification) => longest.some(name => moduleId.includes(`/${name}`));

/**
 * The order of the files. Those of the unit tests share their modules, so they come in another order each time: whatever
 * one leaves behind is found. All others begin with the longest.
 */
export class Order extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const units = sorted.filter(({ project }) => project.name === 'unit');
    const others = sorted.filter(({ project }) => project.name !== 'unit');
    const { sequence } = this.ctx.config;
    sequence.seed ??= Date.now() % 1e6;
    if (units.length > 1) console.log(`Unit tests in the order of --sequence.seed=${sequence.seed}`);
    return [...others.filter(isLong), ...others.filter(file => !isLong(file)), ...shuffled(units, sequence.seed)];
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
