import { afterAll, vi } from 'vitest';
import { clock } from '#engine/clock';
import { makePristine } from './pristine';

// Not always the same weekday and hour.
if (process.env.DATE) clock.firstDate = Date.parse(process.env.DATE);
makePristine();

afterAll(() => {
  vi.resetAllMocks();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
