// Titles as plates of 188 by 48: `icon/title/<name>.png`.
import { at, type Drawing, type Drawings, sign, vertical, words } from '../art/drawing';
import { quality } from '../theme/tokens';
import { titlePath, titles } from './titleTexts';

export const titleDrawings: Drawings = Object.fromEntries(
  Object.entries(titles).map(([name, [text, grade, emblem]]): [string, Drawing] => {
    const { light, middle, dark } = quality[grade];
    return [
      titlePath(name),
      {
        width: 188,
        height: 48,
        body:
          `<path d="M22 7H166L182 24L166 41H22L6 24Z" fill="${dark}"/><path d="M24 10H164L177 24L164 38H24L11 24Z" fill="url(#plate)"/><path d="M26 13H162" stroke="#fff" stroke-opacity=".6" stroke-width="2" stroke-linecap="round"/>` +
          sign(emblem, 4, 3, 42) +
          at(110, 32, words(text, 23, `fill="${dark}" stroke="${dark}" stroke-width="5" stroke-linejoin="round"`)) +
          at(110, 32, words(text, 23, 'fill="#fff"')),
        defs: vertical('plate', light, middle, dark),
      },
    ];
  }),
);
