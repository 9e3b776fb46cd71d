/** Cells of the list of places to travel to. */
export const groupSize = { width: 170, height: 66 };
export const pointSize = { width: 302, height: 306 };
