/** The colours of clothes and things, by the words that the lists of figures use. */
export const colours = {
  red: '#e5334b',
  crimson: '#b01f45',
  orange: '#ff8a2b',
  yellow: '#ffc83d',
  gold: '#ffbf2e',
  green: '#35b368',
  olive: '#7f9a3a',
  teal: '#1fb5ad',
  sky: '#46b3f2',
  blue: '#2f6fe0',
  navy: '#2c3f86',
  purple: '#8a55dd',
  pink: '#ff7fb0',
  white: '#fdf6ea',
  cream: '#f6dfb4',
  grey: '#9aa3b5',
  steel: '#b9c6db',
  black: '#453d5c',
  brown: '#8a5530',
  leather: '#6b432a',
  bone: '#f4ead2',
} as const;

export type Colour = keyof typeof colours;

const parts = (hex: string) => [1, 3, 5].map(start => Number.parseInt(hex.slice(start, start + 2), 16));

/** From one colour to another, `share` 0 to 1. */
export const blend = (from: string, to: string, share: number) => {
  const target = parts(to);
  return `#${parts(from)
    .map((value, index) =>
      Math.round(value + (target[index] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};

/** Shade is a little violet, light a little warm, as on a sunny day. */
export const darker = (hex: string, share = 0.35) => blend(hex, '#2a1440', share);
export const lighter = (hex: string, share = 0.35) => blend(hex, '#fff6dc', share);
