import { Dictionary } from '#frame/containers/Dictionary';
import { EAttrType } from '#frame/enums/EAttrType';
import { type GeneralRef, GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { net } from '#protocol';
import type { Attributes } from '../attr/attributes';

/** One hero of the player. Level 0 is one whom he does not have. */
export class GeneralVO {
  level = 0;
  star = 0;
  /** In the line-up. */
  isSelect = false;
  devilFruit = 0;
  equipType = net.CmdEquipType.TYPE_PVE;
  readonly attr: Attributes = new Dictionary();
  skillIds: readonly number[] = [];

  constructor(readonly generalId: number) {}

  getRef(): GeneralRef | null {
    return GeneralRefMgr.it.getGeneralRef(this.generalId);
  }

  getSkillIds(): readonly number[] {
    return this.skillIds;
  }

  getAttrValue(id: number): number {
    return this.attr.get(id) ?? 0;
  }

  getPower(): number {
    return this.getAttrValue(EAttrType.power);
  }

  /** Attributes that the server does not name stay as they were. */
  setDate({ level, star, isSelect, devilFruit, equipType, skillIds, attrs, attrs2 }: net.CmdGeneralVO) {
    Object.assign(this, { level, star, isSelect, devilFruit, equipType, skillIds: skillIds ?? [] });
    for (const { key, floatValue, int64Value } of attrs ?? []) this.setAttr(key, floatValue ?? int64Value ?? 0);
    for (const { key, value } of attrs2 ?? []) this.setAttr(key, value);
  }

  /** By number or name. */
  private setAttr(key: number | string, value: number) {
    const id = Number(key) || EAttrType[key as keyof typeof EAttrType];
    if (id) this.attr.set(id, value);
  }
}
