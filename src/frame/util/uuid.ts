import { v4 } from 'uuid';

/** A new, unique text. */
export const newUuid = (): string => v4();
