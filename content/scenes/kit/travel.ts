/** Cells of the list of places to travel to. */
export const groupSize = { width: 150, height: 76 };
export const pointSize = { width: 450, height: 140 };
