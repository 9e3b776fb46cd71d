import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { type GeneralLvRef, type GeneralRef, GeneralRefMgr, type GeneralStarRef } from '#frame/tables/GeneralRefMgr';
import { PathUtil } from '#frame/tables/PathUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { net } from '#protocol';
import { AttrRefMgr } from '../attr/AttrRefMgr';
import type { Attributes } from '../attr/attributes';

interface Described {
  readonly key: number | string;
  readonly doubleValue?: number;
}

/** One hero of the player. Level 0 is one whom he does not have. */
export class GeneralVO {
  level = 0;
  star = 0;
  /** In the line-up. */
  isSelect = false;
  /** The fruit that he wears; 0 for none. */
  devilFruit = 0;
  equipType: net.CmdEquipType = net.CmdEquipType.TYPE_PVE;
  readonly attr: Attributes = new Dictionary();
  /** What the sheet of his attributes shows. */
  readonly displayAttr: Attributes = new Dictionary();
  skillIds: readonly number[] = [];
  /** A tap on his card opens his screens; not so when he is somebody else's. */
  isSkip = true;
  private ref: GeneralRef | null = null;

  /** Owned ones first, then by quality, power and id. */
  static readonly sortFn = (one: GeneralVO, other: GeneralVO): number =>
    Number(other.isHave()) - Number(one.isHave()) ||
    (other.getRef()?.color ?? 0) - (one.getRef()?.color ?? 0) ||
    other.getPower() - one.getPower() ||
    one.generalId - other.generalId;

  constructor(readonly generalId: number) {}

  // ---- tables

  getRef(): GeneralRef | null {
    this.ref ??= GeneralRefMgr.it.getGeneralRef(this.generalId);
    return this.ref;
  }

  getLvRef(): GeneralLvRef | null {
    return GeneralRefMgr.it.getGeneralLvRef(this.generalId, this.level);
  }

  /** At the top it is the row of his level. */
  getNextLvRef(): GeneralLvRef | null {
    return GeneralRefMgr.it.getGeneralLvRef(this.generalId, this.level + 1) ?? this.getLvRef();
  }

  isMaxLv(): boolean {
    return !GeneralRefMgr.it.getGeneralLvRef(this.generalId, this.level + 1);
  }

  getStarRef(): GeneralStarRef | null {
    return GeneralRefMgr.it.getGeneralStarRef(this.generalId, this.star);
  }

  getNextStarRef(): GeneralStarRef | null {
    return GeneralRefMgr.it.getGeneralStarRef(this.generalId, this.star + 1);
  }

  isMaxStar(): boolean {
    return !this.getNextStarRef();
  }

  getQualitySkin(): string {
    return PathUtil.getGeneralQuality(this.getRef()?.color ?? 0);
  }

  getTypeSkin(): string {
    return PathUtil.getGeneralType(this.getRef()?.type ?? 1);
  }

  // ---- what he is and has

  isHave(): boolean {
    return this.level > 0;
  }

  getSkillIds(): readonly number[] {
    return this.skillIds;
  }

  getAttrValue(id: number): number {
    return this.attr.get(id) ?? 0;
  }

  getDisplayValue(id: number): number {
    return this.displayAttr.get(id) ?? 0;
  }

  getPower(): number {
    return this.getAttrValue(EAttrType.power);
  }

  /** His shards: the item has his number. */
  getItemVO(): ItemVO {
    return ItemFactory.it.refId2Item(this.generalId);
  }

  getDebris(): number {
    return this.getItemVO().getBagCount();
  }

  // ---- changes

  /** Attributes that the server does not name stay as they were. */
  setDate({ level, star, isSelect, devilFruit, equipType, skillIds, attrs, attrs2, displayAttrs }: net.CmdGeneralVO) {
    Object.assign(this, { level, star, isSelect, devilFruit, equipType, skillIds: skillIds ?? [] });
    this.attrs = attrs;
    this.attrs2 = attrs2;
    this.displayAttrs = displayAttrs;
  }

  set attrs(list: readonly Described[] | undefined) {
    merge(this.attr, list);
  }

  set attrs2(list: readonly { key: number | string; value: number }[] | undefined) {
    for (const { key, value } of list ?? []) {
      const ref = refOf(key);
      if (ref) this.attr.set(ref.refId, value);
    }
  }

  set displayAttrs(list: readonly Described[] | undefined) {
    merge(this.displayAttr, list);
  }

  clear() {
    Object.assign(this, { level: 0, star: 0, isSelect: false, devilFruit: 0, skillIds: [], isSkip: true });
    this.equipType = net.CmdEquipType.TYPE_PVE;
    this.attr.clear();
    this.displayAttr.clear();
  }
}

/** By number, also when it is written as a text, or by name. */
const refOf = (key: number | string) => AttrRefMgr.it.getAttrRef(Number(key) || key);

/** What counts for power keeps its fraction. */
function merge(attributes: Attributes, list: readonly Described[] | undefined) {
  for (const { key, doubleValue = 0 } of list ?? []) {
    const ref = refOf(key);
    if (ref) attributes.set(ref.refId, ref.rate ? doubleValue : Math.floor(doubleValue));
  }
}
