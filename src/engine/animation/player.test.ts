import '../headless';
import { expect, onTestFinished, test } from 'vitest';
import { clock } from '../clock';
import { startPlaying, stopAllPlaying } from './player';

test('in a crowd each moves in every other frame, and nobody loses time, also when others leave', () => {
  onTestFinished(stopAllPlaying);
  const crowd = Array.from({ length: 120 }, (_, index) => ({ passed: 0, steps: 0, leaves: index % 3 === 0 }));
  for (const one of crowd)
    startPlaying({
      advance(ms) {
        one.passed += ms;
        one.steps++;
        return !one.leaves || one.passed < 100;
      },
    });
  for (let frame = 0; frame < 20; frame++) clock.step(16);
  for (const { passed, steps, leaves } of crowd) {
    if (leaves) continue;
    expect(passed).toBeGreaterThan(18 * 16);
    expect(steps).toBeLessThan(20);
  }
});
