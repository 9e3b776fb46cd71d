import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';

export interface LevelProgress {
  /** From 0 to 1. */
  prgVal: number;
  /** In percent, cut after two decimals: "12.34%". */
  prgStr: string;
}

const topLevel = 190;
/** Hundredths of a percent, in which the share is counted: whole numbers stay exact. */
const whole = 10_000;

const progress = (prgVal: number, hundredths: number): LevelProgress => ({ prgVal, prgStr: `${hundredths / 100}%` });

/** The count in "1_106_2500", the experience that a level needs in all. */
const experienceOf = (level: number) =>
  Number(PersonalityRefMgr.it.getPlayerLevelRef(level)?.exp.split('#')[0].split('_')[2] ?? 0);

/** How far somebody with so much experience is on his way to the next level. */
export function levelProgress(level: number, held: number): LevelProgress {
  const tables = PersonalityRefMgr.it;
  if (level === (tables.getMaxLevelRef()?.lv ?? topLevel)) return progress(1, whole);
  if (!tables.getPlayerLevelRef(level)) return { prgVal: 0, prgStr: '' };
  const base = experienceOf(level - 1);
  const span = Math.max(1, experienceOf(level) - base);
  const gained = Math.min(Math.max(held - base, 0), span);
  return progress(gained / span, Math.floor((gained * whole) / span));
}
