// Where things stand in pictures that screens lay their parts over.

/** The wheel of fortune: its middle, and how far from it the goods lie. */
export const wheelSize = { width: 720, height: 1180, x: 360, y: 452, slots: 12, reach: 186 };

/** The capsule machine's helmet. */
export const machineSize = { width: 720, height: 1180, x: 342, y: 404, radius: 218 };
