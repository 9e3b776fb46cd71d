/** Image pixels for one design pixel: pictures are drawn this much larger, for the fine screens of phones. */
export const resolution = 2;
