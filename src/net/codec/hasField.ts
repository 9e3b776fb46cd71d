/** Whether a decoded message brought this field: an absent one reads as its class default, just like one sent as 0. */
export function hasField<T extends object>(message: T, name: keyof T): boolean {
  return Object.hasOwn(message, name);
}
