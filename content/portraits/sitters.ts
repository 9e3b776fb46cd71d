// Who is portrayed, by the names of the pictures.
import { mounts, pets } from '../figures/companions';
import { heroes } from '../figures/heroes';
import { beasts, bosses, captains, raiders } from '../figures/monsters';
import { villagers } from '../figures/villagers';
import { dungeonPaths } from './dungeons';
import { titleDrawings } from './titles';

const inFolder = (folder: string, sources: object) =>
  Object.keys(sources).map((name): [string, string] => [name, `${folder}/${name}`]);

/** Their faces are large enough to fill a picture. */
export const people = new Map([
  ...inFolder('hero', heroes),
  ...inFolder('monster', raiders),
  ...inFolder('boss', captains),
  ...inFolder('npc', villagers),
]);
/** They are shown whole. */
export const animals = new Map([
  ...inFolder('monster', beasts),
  ...inFolder('boss', bosses),
  ...inFolder('pet', pets),
  ...inFolder('mount', mounts),
]);

/** Who sails with a newcomer. Their faces are on the main screen before there is time to fetch those of all others. */
export const firstCrew = ['beilu', 'guoguo'];

export const headPath = (name: string) => `icon/generalIcon/${name}.png`;
export const cardPath = (name: string) => `icon/generalCard/${name}.png`;
export const largePath = (name: string) => `icon/generalbig/${name}.png`;

export const portraitPaths = (): string[] => [
  ...Object.keys(titleDrawings),
  ...dungeonPaths,
  ...[...people.keys(), ...animals.keys()].map(headPath),
  ...Object.keys(heroes).flatMap(name => [cardPath(name), largePath(name)]),
];
