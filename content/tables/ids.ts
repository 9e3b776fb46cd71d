import assets from './ids/AssetsRef.json';
import buffs from './ids/BuffRef.json';
import items from './ids/ItemRef.json';
import monsters from './ids/MonsterRef.json';
import plays from './ids/SkillEffectPlayRef.json';
import skills from './ids/SkillRef.json';
import styles from './ids/SpineStyleRef.json';
import rules from './ids/SystemDescRef.json';
import shots from './ids/TrajectoryRef.json';

/** Names and their numbers. One that is gone stays in its file, so that no number ever means two things. */
type Numbers = Readonly<Record<string, number>>;

/** Where numbers begin: by the folder in front of a name ("pet/parrot"), '' for those without one. */
type Starts = Readonly<Record<string, number>>;

/** The names of one table's rows. A new name gets the next free number, which the packer then writes to the file. */
export class Names {
  static readonly all: Names[] = [];
  private readonly numbers: Map<string, number>;
  private readonly names: Map<number, string>;

  constructor(
    readonly table: string,
    private readonly known: Numbers,
    private readonly starts: Starts,
  ) {
    this.numbers = new Map(Object.entries(known).filter(([, id]) => id)); // the files end with a mark
    this.names = new Map([...this.numbers].map(([name, id]) => [id, name]));
    Names.all.push(this);
  }

  idOf(name: string): number {
    let id = this.numbers.get(name);
    if (id === undefined) {
      id = this.nextFree(name);
      this.numbers.set(name, id);
      this.names.set(id, name);
    }
    return id;
  }

  nameOf(id: number): string | undefined {
    return this.names.get(id);
  }

  /** Whether its number is in the file. */
  isKept(name: string): boolean {
    return Object.hasOwn(this.known, name);
  }

  get entries(): [name: string, id: number][] {
    return [...this.numbers].sort(([, one], [, other]) => one - other);
  }

  private nextFree(name: string): number {
    const folder = name.includes('/') ? name.slice(0, name.indexOf('/')) : '';
    let id = this.starts[folder] ?? this.starts[''];
    while (this.names.has(id)) id++;
    return id;
  }
}

/** Completes the known names, and takes new ones. */
export type NameOf<N> = (keyof N & string) | (string & {});

export type ItemName = NameOf<typeof items>;

/** Heroes, pets and mounts are items as well: the id of what they are is that of their item. */
export const itemNames = new Names('ItemRef', items, {
  '': 20001,
  hero: 1000001,
  pet: 2000001,
  mount: 3000001,
  gem: 4000001,
  equip: 5000001,
  fruit: 6000001,
  treasure: 7000001,
  look: 8000001,
  'pet-shard': 9000001,
  'mount-shard': 9100001,
  word: 9200001,
});
export const item = (name: ItemName): number => itemNames.idOf(name);

const monsterNames = new Names('MonsterRef', monsters, { '': 1001, boss: 9001 });
export const monster = (name: NameOf<typeof monsters>): number => monsterNames.idOf(name);

/** What a figure does in a fight: "beilu/1" is the first skill of that hero. */
const skillNames = new Names('SkillRef', skills, { '': 10001, monster: 1001, boss: 2001 });
export const skill = (name: NameOf<typeof skills>): number => skillNames.idOf(name);

/** How an effect looks and sounds, what works on somebody for a while, and what flies. */
const playNames = new Names('SkillEffectPlayRef', plays, { '': 1 });
export const play = (name: NameOf<typeof plays>): number => playNames.idOf(name);
export const buffNames = new Names('BuffRef', buffs, { '': 1001 });
export const buff = (name: NameOf<typeof buffs>): number => buffNames.idOf(name);
const shotNames = new Names('TrajectoryRef', shots, { '': 1 });
export const shot = (name: NameOf<typeof shots>): number => shotNames.idOf(name);

/** The texts behind rule icons. */
const ruleNames = new Names('SystemDescRef', rules, { '': 20001 });
export const rule = (name: NameOf<typeof rules>): number => ruleNames.idOf(name);

/** Looks of skeletons, named by their file: "hero/beilu" is `spine/hero/beilu.sk`. */
const styleNames = new Names('SpineStyleRef', styles, {
  '': 1001,
  hero: 2001,
  monster: 3001,
  boss: 4001,
  npc: 5001,
  pet: 6001,
  mount: 7001,
});
export const style = (name: NameOf<typeof styles>): number => styleNames.idOf(name);

/** Pictures and skeletons by their whole path: `asset('icon/item/gold.png')`. */
export const assetNames = new Names('AssetsRef', assets, { '': 1 });
const asked = new Set<string>();
export function asset(path: string): number {
  asked.add(path);
  return assetNames.idOf(path);
}
export const askedAssets = (): Iterable<string> => asked;
