import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import type { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { Surprises } from '#player/popup/Surprises';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { allTables } from '../../content/tables/all';
import { fnRef, isLater } from '../../content/tables/player/functions';
import { type Control, controls } from './eyes';
import { Legs } from './Legs';
import type { PlayedGame } from './PlayedGame';

/** What stands on the screen by another name than that of its function. */
const doors: Readonly<Record<string, EFnId>> = {
  uiChat: EFnId.Chat,
  mainFnPreview: EFnId.FnPreview,
  img: EFnId.limitTimeGift,
};
/** A festival's parts stand there by their titles. */
const titles = new Map(
  fnRef
    .filter(({ parentId }) => [EFnId.ModuleActivity, EFnId.XCQD].includes(parentId))
    .map(({ refId, name }) => [name, `fn#${refId}`]),
);
/** The handle that folds the signs at the right away has the name of a gift's picture, but no clock beside it. */
const isHandle = ({ name, row }: Control) => name === 'img' && !/\d/.test(row());
const nameOf = (control: Control): string => {
  const { name, text } = control;
  if (name.startsWith('fn#')) return name;
  return isHandle(control) ? 'handle' : (titles.get(text) ?? name);
};
/** He joins whoever takes him at once. */
const joins = ['btnRandom', 'btnQuick'];
/** The signs over people and houses: "btnDetail 0", and so on. */
const sign = /^btnDetail (\d+)$/;
/** The scene in which a guild meets. */
const hall = 95;
/** `ENpcType`: he opens the screen of a function. */
const opensScreen = 4;

const fnIdOf = (name: string): number => doors[name] ?? (name.startsWith('fn#') ? Number(name.slice(3)) : 0);

/** Taps all buttons and tabs that stand for a function, and remembers which of them have shown their screens. */
export class Explorer {
  readonly reached = new Set<number>();
  private readonly tapped = new Set<string>();

  constructor(private readonly game: PlayedGame) {}

  /** It and all its parts have been seen. */
  isDone(fnId: number): boolean {
    const parts = fnRef.filter(row => row.parentId === fnId && !isLater(row));
    return this.reached.has(fnId) && parts.every(({ refId }) => this.isDone(refId));
  }

  /** All that stands on the main screen, and whatever it leads to. */
  async tapAll() {
    this.tapped.clear();
    await this.home();
    const names = controls().map(({ name }) => name);
    for (const name of names) if (fnIdOf(name) && !this.isDone(fnIdOf(name))) await this.enter([name]);
  }

  /** Goes up to everybody on an island who opens a screen. */
  async meetAll(sceneId: number) {
    const people = allTables().NpcRef!.filter(npc => npc.sceneId === sceneId && npc.type === opensScreen);
    for (const { posX, posY, data } of people) {
      if (this.isDone(Number(data))) continue;
      await this.home();
      AppFacade.it.sendNotification(NotifyName.MapTransfer, SceneTransferArg.argSceneId(sceneId, `${posX}_${posY}`));
      await this.game.pass(6000);
      await this.home();
      for (const name of this.names().filter(name => sign.test(name))) await this.enter([name]);
    }
  }

  /** Walks up to everybody in the guild's hall. */
  async meetGuild() {
    const legs = new Legs(this.game);
    await this.home();
    for (const name of ['fn#102', 'fn#4900']) await this.press(name);
    for (const { posX: x, posY: y } of allTables().NpcRef!.filter(npc => npc.sceneId === hall)) {
      for (let steps = 0; steps < 20; steps++) await legs.goTo({ x, y });
      const sign = legs.signAt({ x, y }, controls());
      if (sign) await this.touch(sign);
      ViewMgr.it.pop();
      await this.game.pass(1000);
    }
  }

  private async home() {
    for (let quiet = 0; quiet < 4; quiet++) {
      await this.game.pass(300);
      if (this.game.windows().length > 1 || Surprises.it.isShown('story')) quiet = 0;
      await this.press('btnWaive'); // out of the guild's hall
      for (const name of this.game.windows().slice(1).reverse()) ViewMgr.it.popByName(name);
    }
  }

  private find(name: string): Control | undefined {
    const [, place] = name.match(sign) ?? [];
    const named = controls().filter(each => nameOf(each) === (place ? 'btnDetail' : name));
    return named[Number(place ?? 0)];
  }

  private names(): string[] {
    let signs = 0;
    return controls().map(each => (each.name === 'btnDetail' ? `${each.name} ${signs++}` : nameOf(each)));
  }

  private async press(name: string) {
    const control = this.find(name);
    if (control) await this.touch(control, name);
  }

  private async touch(control: Control, name = '') {
    const count = this.game.windows().length;
    this.game.press(control);
    await this.game.pass(600);
    await this.game.settle();
    if (this.game.windows().at(-1) === 'InsMainView') await this.game.pass(3000); // he arrives in the hall
    const { mediators } = AppFacade.it as unknown as { mediators: Map<string, BaseMediator> };
    for (const { fnId } of mediators.values()) if (fnId) this.reached.add(fnId);
    for (const each of controls()) if (each.selected) this.reached.add(fnIdOf(each.name));
    if (this.game.windows().length > count) this.reached.add(fnIdOf(name));
  }

  /** The last step may have closed what led to the next one: then he goes there again. */
  private async enter(way: readonly string[]) {
    if (!this.find(way.at(-1)!)) {
      await this.home();
      for (const name of way.slice(0, -1)) await this.press(name);
    }
    await this.press(way.at(-1)!);
    if (way.length > 4) return;
    const window = this.game.windows().at(-1)!;
    const seen = this.names();
    const hero = seen.find(name => name.startsWith('hero#')) ?? '';
    for (const name of seen) {
      const isDoor = fnIdOf(name)
        ? !this.isDone(fnIdOf(name))
        : joins.includes(name) || sign.test(name) || name === hero;
      if (!isDoor || window === 'MainView' || way.includes(name) || this.tapped.has(`${window} ${name}`)) continue;
      this.tapped.add(`${window} ${name}`);
      await this.enter([...way, name]);
    }
  }
}
