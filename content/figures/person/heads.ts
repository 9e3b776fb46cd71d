/** A head is an emoji; the skin is that of the hands. `smooth` heads carry no hair that a hat would have to hide. */
interface Head {
  /**
   * dressHead in person.ts draws it as the bottom layer, so the face and the hat are painted over
   * it.
   */
  emoji: string;
  /**
   * Goes to the coat, the arms and the legs alike, so bare parts match the face. Nothing here
   * derives it from the emoji, so a new head needs a tone picked to fit.
   */
  skin: string;
}

const [pale, tan, brown, dark] = ['#fcd0b0', '#dea27b', '#9a6a52', '#54342e'];

/**
 * The satisfies check rejects an entry without emoji or skin, yet keeps the literal keys, which
 * HeadName below turns into a union. A plain Record annotation would widen that union to string.
 */
export const heads = {
  bearded: { emoji: '🧔🏻‍♂️', skin: pale },
  'bearded-blond': { emoji: '🧔🏽‍♂️', skin: tan },
  'red-hair': { emoji: '👩🏻‍🦰', skin: pale },
  'red-short': { emoji: '👨🏻‍🦰', skin: pale },
  bald: { emoji: '👨🏿‍🦲', skin: dark },
  'bald-pale': { emoji: '👨🏻‍🦲', skin: pale },
  blonde: { emoji: '👱🏻‍♀️', skin: pale },
  'blond-short': { emoji: '👱🏻‍♂️', skin: pale },
  'blond-curls': { emoji: '👨🏽‍🦱', skin: tan },
  grandpa: { emoji: '👴🏻', skin: pale },
  grandma: { emoji: '👵🏻', skin: pale },
  'white-hair': { emoji: '👩🏻‍🦳', skin: pale },
  'white-short': { emoji: '👨🏿‍🦳', skin: dark },
  pigtails: { emoji: '👧🏻', skin: pale },
  'pigtails-dark': { emoji: '👧🏿', skin: dark },
  boy: { emoji: '👦🏻', skin: pale },
  'boy-dark': { emoji: '👦🏼', skin: brown },
  curls: { emoji: '👩🏻‍🦱', skin: pale },
  'curls-dark': { emoji: '👩🏿‍🦱', skin: dark },
  'black-hair': { emoji: '👩🏻', skin: pale },
  'brown-hair': { emoji: '👩🏼', skin: brown },
  'black-short': { emoji: '👨🏻', skin: pale },
  turban: { emoji: '👳🏽‍♂️', skin: tan },
  panda: { emoji: '🐼', skin: '#4d4577' },
  monkey: { emoji: '🐵', skin: '#8a5a4c' },
  fox: { emoji: '🦊', skin: '#ff7a35' },
  wolf: { emoji: '🐺', skin: '#8d8c98' },
  frog: { emoji: '🐸', skin: '#3fbf7a' },
  skull: { emoji: '💀', skin: '#ece4f4' },
  pumpkin: { emoji: '🎃', skin: '#ff7a3d' },
} satisfies Record<string, Head>;

export type HeadName = keyof typeof heads;
