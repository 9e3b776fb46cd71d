import type { Sprite } from '#combat/actor/Sprite';
import { SkillRefMgr } from '#combat/skill/SkillRefMgr';
import type { SkillRef } from '#combat/skill/skillRefs';
import { clock } from '#engine/clock';
import { DisplayActor } from './DisplayActor';
import { PartUtil } from './PartUtil';

const sign = 'spine/buff/xuli.sk';

/** A great blow announces itself over the head of whoever winds up for it. */
export function showCast({ display }: Sprite, { skillId }: SkillRef) {
  if (!(display instanceof DisplayActor) || !display.visible) return;
  const rows = SkillRefMgr.it.getEffectMap(skillId);
  const time = Math.max(0, ...rows.map(({ warning, playNow }) => (warning ? playNow : 0)));
  if (!time) return;
  const [x, y] = display.posHead;
  const part = PartUtil.addToTarget(display, [x, y], sign)?.hold();
  if (part) clock.once(time, part, part.recycle);
}
