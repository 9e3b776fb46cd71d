/**
 * What raises the number of boxes that a player may open in a day, beside his level. Those who know fill it in when they
 * start.
 */
export const boxBonus = {
  level: () => 1,
  vip: () => 0,
  privilege: () => 0,
};
