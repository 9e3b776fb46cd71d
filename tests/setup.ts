import { afterAll, vi } from 'vitest';
import { makePristine } from './pristine';

makePristine();

afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});
