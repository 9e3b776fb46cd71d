import type { Panel } from '#engine/controls/Panel';
import type { Node } from '#engine/Node';
import { TalentProxy } from '#hero/talent/TalentProxy';
import { TalentRefMgr } from '#hero/talent/TalentRefMgr';
import { Branch } from './Branch';
import { TalenAttrItem } from './TalenAttrItem';
import { TalenAttrTwoItem } from './TalenAttrTwoItem';
import { TalentLevelItem } from './TalentLevelItem';
import { blossomX, endsRow, levelX, type Place, placeOf, root, rowHeight } from './treePlaces';

/** All leaves and blossoms with the branches between them, on a panel. Branches are full up to the next node of their chain. */
export class TalentTree {
  readonly leaves = new Map<number, TalenAttrItem>();
  readonly blossoms = new Map<number, TalenAttrTwoItem>();
  private readonly branches = new Map<number, Branch>();
  private readonly stalks = new Map<number, Branch>();

  constructor(readonly panel: Panel) {
    const refs = TalentRefMgr.it.getTalentRefs();
    const places = refs.map(({ refId }) => placeOf(refId, refs.length));
    const ends = refs.flatMap(({ refId, level }, index) =>
      endsRow(refId, refs.length) ? [{ level, y: places[index].y }] : [],
    );
    const blossoms = ends.flatMap(({ level, y }) => {
      const ref = TalentRefMgr.it.getTalentAdvanceLevelRef(level);
      return ref ? [{ ref, place: { x: blossomX, y } }] : [];
    });
    const { nextId = 1, nextAdvanceId = 1 } = TalentProxy.re.getTalentVO() ?? {};
    grow(this.branches, 'progressBar', places, nextId, panel);
    grow(
      this.stalks,
      'progressBarTwo',
      blossoms.map(({ place }) => place),
      nextAdvanceId,
      panel,
      root + rowHeight,
    );
    refs.forEach((ref, index) => {
      const leaf = new TalenAttrItem(ref);
      this.leaves.set(ref.refId, hang(panel, leaf, leaf.imgItem, places[index]));
    });
    for (const { level, y } of ends) {
      const sign = panel.addChild(new TalentLevelItem(level));
      sign.position.set(levelX, y - sign.height / 2);
    }
    for (const { ref, place } of blossoms) {
      const blossom = new TalenAttrTwoItem(ref);
      this.blossoms.set(ref.refId, hang(panel, blossom, blossom.imgItem, place));
    }
  }

  /** The only leaf that can be lit, if there is one. */
  get brightLeaf(): TalenAttrItem | null {
    return [...this.leaves.values()].find(leaf => leaf.canLight) ?? null;
  }

  updateLeaf(refId: number) {
    this.leaves.get(refId)?.update();
  }

  updateBlossom(refId: number) {
    this.blossoms.get(refId)?.update();
  }

  fillBranch(refId: number) {
    this.branches.get(refId)?.fill();
  }

  fillStalk(refId: number) {
    this.stalks.get(refId)?.fill();
  }

  /** The lowest row with leaves of that level. */
  rowOf(level: number): Place | null {
    const refs = TalentRefMgr.it.getTalentRefs();
    const ref = refs.find(each => each.level === level);
    return ref ? placeOf(ref.refId, refs.length) : null;
  }
}

type Point = Pick<Place, 'x' | 'y'>;

/** A piece of branch before each node, from the ground up, and an empty one above the last. */
function grow(
  branches: Map<number, Branch>,
  name: string,
  places: readonly Point[],
  nextId: number,
  panel: Panel,
  ground = root,
) {
  const last = places.at(-1);
  if (!last) return;
  panel.addChild(new Branch(last, { x: last.x, y: last.y - root }, false));
  places.forEach((place, index) => {
    const refId = index + 1;
    const branch = new Branch(places[index - 1] ?? { x: place.x, y: place.y + ground }, place, refId <= nextId);
    branch.name = `${name}${refId}`;
    branches.set(refId, panel.addChild(branch));
  });
}

/** Puts the middle of a node's picture on its place. */
function hang<T extends Node>(panel: Panel, node: T, image: Node, { x, y }: Point): T {
  node.position.set(x - node.width / 2, y - image.y - image.height / 2);
  return panel.addChild(node);
}
