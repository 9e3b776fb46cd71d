import { afterAll, vi } from 'vitest';
import { makePristine } from './pristine';

makePristine();

afterAll(() => {
  vi.resetAllMocks();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
