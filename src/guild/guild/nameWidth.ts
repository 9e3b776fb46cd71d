/** Chinese letters take two places, others one. */
export const nameWidth = (text: string): number =>
  Array.from({ length: text.length }, (_, index) => (text.charCodeAt(index) > 128 ? 2 : 1)).reduce(
    (sum: number, width) => sum + width,
    0,
  );
