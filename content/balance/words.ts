// Words that monsters drop, a letter at a time: four for each festival, and four of the captains' own.
import type { ItemName } from '../tables/ids';
import { type Festival, festivals } from './festivals';
import type { Gift } from './gifts';

/** Letters by the names of their items and pictures. */
export const letters = {
  ...{ ju: '橘', fan: '帆', qi: '启', hang: '航' },
  ...{ sha: '沙', tan: '滩', kao: '烤', yu: '鱼' },
  ...{ hua: '花', kai: '开', man: '满', dao: '岛' },
  ...{ cheng: '乘', feng: '风', po: '破', lang: '浪' },
};
export type Letter = keyof typeof letters;

const nameOf = (sign: string) => Object.entries(letters).find(([, each]) => each === sign)![0] as Letter;

export interface Word {
  letters: readonly Letter[];
  /** Islands whose monsters drop it more often. */
  islands: readonly number[];
  /** For three whole words. */
  keepsake: Gift;
}

const islands: Readonly<Record<Festival['fn'], readonly number[]>> = { ModuleActivity: [1, 2], XCQD: [3], HSHD: [4] };

export const wordOf = ({ fn, words, keepsake }: Festival): Word => ({
  letters: words.map(nameOf),
  islands: islands[fn],
  keepsake: [keepsake, 1],
});

/** Of the second week: nobody's feast, so every island has it. */
export const ownWord: Word = { letters: ['ju', 'fan', 'qi', 'hang'], islands: [], keepsake: ['hero-choice', 8] };

/** The item that a letter is. */
export const letterItem = (letter: Letter): ItemName => `word/${letter}`;

/** On such an island, for each monster elsewhere. */
export const moreOften = 1.5;

export const allWords: readonly Word[] = [ownWord, ...festivals.map(wordOf)];

/** A picture in `single/offers/`, on which its letters fly. */
export const bannerOf = (word: Word): string => (word === ownWord ? 'kites' : `kites-${word.letters[0]}`);
