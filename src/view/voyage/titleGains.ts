import type { VoyageTitleRef } from '#activity/voyage/voyageRefs';
import { Lang } from '#frame/texts/Lang';
import { StrUtil } from '#frame/util/StrUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';

/** What a title gives, and what another one gives instead. */
export interface Gain {
  now: string;
  /** Empty where there is nothing to compare with. */
  next: string;
}

/** The highest level, then every attribute that one of them has. */
export function titleGains(title: VoyageTitleRef, next: VoyageTitleRef | null): Gain[] {
  const [own, others] = [title, next].map(each => AttrUtil.getPropByStr(each?.attrs ?? ''));
  const ids = [...new Set([...own.keys, ...others.keys])].map(Number);
  const gains = ids.flatMap(id => {
    const [desc, later] = [own, others].map(each => AttrUtil.getPropDescById(id, each.get(id) ?? 0));
    return desc ? { now: StrUtil.format(Lang.w115, desc[0]) + desc[1], next: next ? (later?.[1] ?? '') : '' } : [];
  });
  return [{ now: StrUtil.format(Lang.w114) + title.maxLevel, next: next ? String(next.maxLevel) : '' }, ...gains];
}
