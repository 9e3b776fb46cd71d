export interface Edges {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Reads distances to the edges: "4" for all four, or "left,top,right,bottom". */
export function edgesOf(text: string | number): Edges {
  const numbers = String(text)
    .split(',')
    .map(part => Number(part) || 0);
  const [left, top = left, right = left, bottom = top] = numbers;
  return { left, top, right, bottom };
}
