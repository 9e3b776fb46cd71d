import { Dictionary } from '#frame/containers/Dictionary';
import type { Sprite } from '../actor/Sprite';
import { ESkillTriggerType } from '../enums';
import type { BuffRef } from '../skill/skillRefs';
import type { Buff } from './Buff';
import { BuffMgr } from './BuffMgr';

/** How a new buff meets those that are there. */
enum EOverlay {
  ReplaceSame = 1,
  ReplaceGroup = 2,
  Stack = 3,
}

/** What works on a sprite for a while. Buffs may kill their bearer, who then loses all of them while they are walked. */
export class BuffComponent {
  private readonly buffs = new Map<string, Buff>();
  private readonly attrs = new Dictionary<number>();

  get all(): Iterable<Buff> {
    return this.buffs.values();
  }

  addBuff(ref: BuffRef, from: Sprite, to: Sprite, skillId: number, skillEffectId: number, time: number) {
    if (to.isDead()) return;
    const same = this.getSameBuff(ref.buffId);
    if (ref.overlay === EOverlay.Stack && same) {
      same.detach();
      same.layer = Math.min(same.layer + 1, ref.tier);
      same.attachTime = time;
      same.attach();
    } else if (EOverlay[ref.overlay]) {
      const replaced = ref.overlay === EOverlay.ReplaceGroup ? this.getSameGroupBuff(ref.group) : same ? [same] : [];
      for (const buff of replaced) this.removeBuff(buff.id);
      const buff = BuffMgr.it.create(ref, from, to, skillId, skillEffectId, time);
      if (buff) this.buffs.set(buff.id, buff);
    }
    this.reCalcAttrs();
    const data = [to, skillId, skillEffectId, ref.buffId] as const;
    from.skillComponent.triggerSkill(ESkillTriggerType.AddBuff, to, data);
    to.skillComponent.triggerSkill(ESkillTriggerType.BeAddBuff, from, data);
  }

  removeBuff(id: string) {
    const buff = this.buffs.get(id);
    this.buffs.delete(id);
    buff?.detach();
  }

  removeAll() {
    for (const id of [...this.buffs.keys()]) this.removeBuff(id);
    this.attrs.clear();
  }

  tick(now: number) {
    if (!this.buffs.size) return;
    const ended: string[] = [];
    for (const buff of [...this.buffs.values()]) {
      if (!this.buffs.has(buff.id)) continue;
      buff.tick(now);
      if (buff.isEnd(now)) ended.push(buff.id);
    }
    for (const id of ended) this.removeBuff(id);
    if (ended.length) this.reCalcAttrs();
  }

  // ---- attributes

  reCalcAttrs() {
    this.attrs.clear();
    for (const { attrs } of this.buffs.values())
      attrs.forEach((value, key) => void this.attrs.set(key, (this.attrs.get(key) ?? 0) + value));
  }

  /** What all of them add to an attribute. */
  getAttrs(id: number): number {
    return this.attrs.get(id) ?? 0;
  }

  // ---- questions

  getSameBuff(buffId: number): Buff | null {
    return this.filter(({ ref }) => ref.buffId === buffId).at(-1) ?? null;
  }

  getSameGroupBuff(group: number): Buff[] {
    return this.filter(buff => buff.getGroup() === group);
  }

  getSameBeneficialBuff(category: number): Buff[] {
    return this.filter(({ ref }) => ref.beneficial === category);
  }

  private filter(isWanted: (buff: Buff) => boolean): Buff[] {
    return this.buffs.size ? [...this.buffs.values()].filter(isWanted) : [];
  }

  onRecycle() {
    this.removeAll();
  }
}
