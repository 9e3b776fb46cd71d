// All animated figures by their paths. Each is made when somebody asks for it.
import { mounts, pets } from './companions';
import { type Creature, creature } from './creature/creature';
import { type Mount, mountFigure } from './creature/mount';
import { blows } from './effects/blows';
import { type Effect, type Effects, effectFigure } from './effects/effect';
import { fightSheet, flights, lasting, strikes } from './effects/fight';
import { growth } from './effects/growth';
import { glowSheet, light } from './effects/light';
import { results } from './effects/results';
import { shots } from './effects/shots';
import { special } from './effects/special';
import { states } from './effects/states';
import type { Figure, PartSheet } from './figure/Figure';
import { heroes } from './heroes';
import { beasts, bosses, captains, raiders } from './monsters';
import { type Look, person } from './person/person';
import { tools } from './person/tools';
import { chests, places } from './things/places';
import { scenes } from './things/scenes';
import { sailing } from './things/shipViews';
import { type Thing, thing } from './things/thing';
import { villagers } from './villagers';

export type Maker = () => Promise<Figure>;

const inFolder = <Source>(
  folder: string,
  sources: Record<string, Source>,
  make: (source: Source, path: string) => Promise<Figure>,
) =>
  Object.entries(sources).map(([name, source]): [string, Maker] => {
    const path = folder ? `${folder}/${name}` : name;
    return [path, () => make(source, path)];
  });

/** Sheets that several figures share are painted once. */
const once = (paint: () => Promise<PartSheet>) => {
  let sheet: Promise<PartSheet> | undefined;
  return () => (sheet ??= paint());
};
const sharedTools = once(tools);
const sharedLight = once(light);
export const sheets = [sharedTools, sharedLight, async () => glowSheet, async () => fightSheet];

const hero = async (look: Look, path: string) => person(look, { path, tools: await sharedTools(), role: 'hero' });
const raider = async (look: Look, path: string) => person(look, { path, tools: await sharedTools(), role: 'foe' });
const villager = async (look: Look, path: string) =>
  person(look, { path, tools: await sharedTools(), role: 'villager' });
const beast = async (animal: Creature, path: string) => creature(animal, { path, tools: await sharedTools() });
/** Small on the map, but large on their own page. */
const pet = async (animal: Creature, path: string) =>
  creature(animal, { path, tools: await sharedTools(), peaceful: true, resolution: 3 });
const mount = async (animal: Mount, path: string) => mountFigure(animal, { path, tools: await sharedTools() });
const plain = async (source: Omit<Thing, 'path'>, path: string) => thing({ ...source, path });
const effect = async (source: Effect | Effects, path: string) =>
  effectFigure(source, path, [await sharedLight(), glowSheet, fightSheet]);

export const figures: Record<string, Maker> = Object.fromEntries([
  ...inFolder<Look>('hero', heroes, hero),
  ...inFolder<Creature>('monster', beasts, beast),
  ...inFolder<Look>('monster', raiders, raider),
  ...inFolder<Creature>('boss', bosses, beast),
  ...inFolder<Look>('boss', captains, raider),
  ...inFolder<Creature>('pet', pets, pet),
  ...inFolder<Mount>('mount', mounts, mount),
  ...inFolder<Effect>('effect', { ...blows, ...strikes }, effect),
  ...inFolder<Effects>('growth', growth, effect),
  ...inFolder<Effect>('buff', { ...states, ...lasting }, effect),
  ...inFolder<Look>('npc', villagers, villager),
  ...inFolder('npc', await places(), plain),
  ...inFolder('map', chests, plain),
  ...inFolder('map', { chuan: sailing }, async (source, path) => plain(await source(), path)),
  ...inFolder('scene', await scenes(), plain),
  ...inFolder<Effect | Effects>('', { ...(await special()), ...results }, effect),
  ...inFolder<Effect>('trajectory', { ...(await shots()), ...flights }, effect),
]);
