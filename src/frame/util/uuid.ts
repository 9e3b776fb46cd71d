import { v4 } from 'uuid';

/** A new, unique text. */
export const newUuid = (): string => v4();

/** The same without dashes, as order numbers are written. */
export const newOrderId = (): string => v4().replaceAll('-', '');
