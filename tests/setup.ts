import { afterAll, vi } from 'vitest';
import { clock } from '#engine/clock';
import { makePristine } from './pristine';

// Another weekday or hour for all tests: `DATE=2026-01-03T23:59+08:00`.
if (process.env.DATE) clock.firstDate = Date.parse(process.env.DATE);
makePristine();

afterAll(() => {
  vi.resetAllMocks();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
