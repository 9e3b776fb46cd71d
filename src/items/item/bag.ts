/** What records ask of the bag, which is made of records itself. The bag's proxy answers. */
export const bag = {
  countOf: (_refId: number): number => 0,
  dailyUseOf: (_refId: number): number => 0,
};
