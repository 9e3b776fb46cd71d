import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr, type GeneralSkillGroupRef } from '#frame/tables/GeneralRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import type { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';

/** All stages of a skill, or the place for a fruit. */
export type SkillRow = readonly GeneralSkillGroupRef[];
export const fruitRow: SkillRow = [];

interface Shown {
  name: string;
  desc: string;
  icon: number;
  /** What is missing; empty when it is open. */
  lock: string;
  act: string;
  open: () => void;
}

/** A skill with its first stage, or the fruit that a hero wears. */
export class SkillItem extends mui.ui.general.SkillItemUI {
  private open: (() => void) | null = null;

  constructor() {
    super();
    for (const button of [this.btn, this.imgAdd]) button.on('click', () => this.open?.());
  }

  update(row: SkillRow, hero: GeneralVO) {
    const shown = row === fruitRow ? aboutFruit(hero) : aboutSkill(row, hero);
    this.open = shown.open;
    this.lblName.text = shown.name;
    this.htmlDesc.innerHTML = shown.desc;
    // In the middle of its row, however many lines it has.
    const [gap, height] = [this.htmlDesc.y - this.lblName.y, this.htmlDesc.contextHeight];
    this.lblName.y = Math.round((this.height - gap - height) / 2);
    this.htmlDesc.y = this.lblName.y + gap;
    this.imgIcon.skin = shown.icon ? getAsset(shown.icon) : '';
    this.imgIcon.gray = this.imgLock.visible = this.lblLock.visible = !!shown.lock;
    this.lblLock.text = shown.lock;
    this.btn.visible = !shown.lock;
    this.btn.label = shown.act;
    this.imgAdd.visible = row === fruitRow && !shown.lock && !hero.devilFruit;
  }
}

function aboutSkill(row: SkillRow, { level }: GeneralVO): Shown {
  const [{ name, desc, icon, lock }] = row;
  const missing = lock > level ? StrUtil.format('{0}级解锁', lock) : '';
  return { name, desc, icon, lock: missing, act: '进阶效果', open: () => openWindow('SkillDetails', row) };
}

function aboutFruit(hero: GeneralVO): Shown {
  const fruit = GeneralRefMgr.it.getGeneralDevilFruitRef(hero.devilFruit);
  const star = hero.getRef()!.devilFruitStar;
  const isLocked = star > hero.star;
  // As long as none can be worn, the place shows what it is for.
  const [example] = isLocked ? GeneralRefMgr.it.getGeneralDevilFruitRefs() : [];
  return {
    name: fruit?.name ?? '灵果',
    desc: fruit?.desc ?? '可以获得一种特殊能力',
    icon: (fruit ?? example)?.icon ?? 0,
    lock: isLocked ? StrUtil.format('{0}星解锁', star) : '',
    act: '镶嵌',
    open: () => openWindow('DevilFruit', hero.generalId),
  };
}
