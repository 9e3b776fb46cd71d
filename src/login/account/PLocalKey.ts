/** Names in the device's storage. */
export const PLocalKey = { LoginTime: 'LoginTime' } as const;
