/** A share of life in per cent, rounded up: whoever still stands never has 0 %. */
export const lifeText = (share: number): string => `${Math.ceil(Number((share * 10_000).toFixed(6))) / 100}%`;
