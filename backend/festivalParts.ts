import { type Festival, festivals } from '../content/balance/festivals';
import { type Fn, planOf } from '../content/balance/week';

/** What the functions within each festival are called, and its pictures. */
const names: Readonly<Record<Festival['fn'], { pass: Fn; words: Fn; look: string }>> = {
  ModuleActivity: { pass: 'ModuleZhanLing', words: 'ModuleCollect', look: 'beach' },
  XCQD: { pass: 'XCQDZhanLing', words: 'XCQDCollect', look: 'flowers' },
  HSHD: { pass: 'HSHDZhanLing', words: 'HSHDCollect', look: 'surf' },
};

/** Each festival with its days, for whatever runs as long as it does. */
export const festivalParts = festivals.map(festival => ({
  festival,
  ...names[festival.fn],
  plan: planOf(festival.fn),
}));
