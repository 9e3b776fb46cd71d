import type { Reporter, TestModule } from 'vitest/node';

/** How a run of the tests ended. A file that could not be loaded, and an error outside of any test, count as failed. */
export interface Counts {
  passed: number;
  failed: number;
}

/** Tells the process that started the tests how many there were. */
export default class Totals implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], errors: readonly unknown[]) {
    const tests = modules.flatMap(module => [...module.children.allTests()]);
    const count = (state: string) => tests.filter(test => test.result().state === state).length;
    const brokenFiles = modules.filter(module => module.errors().length).length;
    const counts: Counts = { passed: count('passed'), failed: count('failed') + brokenFiles + errors.length };
    process.send?.(counts);
  }
}
