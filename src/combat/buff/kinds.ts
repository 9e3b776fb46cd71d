import { getAsset } from '#frame/tables/AssetsRefMgr';
import type { Sprite } from '../actor/Sprite';
import { displays } from '../displays';
import { EBuffType } from '../enums';
import { isHero } from '../fighters';
import { calcDistance } from '../rules/geometry';
import { integersOf, share } from '../rules/parameters';
import { getAoiFightSprites, getFightSprites } from '../rules/targets';
import { SkillRefMgr } from '../skill/SkillRefMgr';
import type { Buff } from './Buff';

/** What one kind of buff does when it begins, each time its interval has passed, and when it ends. */
export interface BuffKind {
  attach?(buff: Buff): void;
  tick?(buff: Buff): void;
  detach?(buff: Buff): void;
}

const partOfLife = ({ hpInfo }: Sprite, [part, flat = 0]: readonly number[]) =>
  (hpInfo?.getMaxHp() ?? 0) * share(part) + flat;

const hurt = ({ from, skillEffectId, skillId }: Buff, target: Sprite, atkType: number, rate: number) =>
  from?.attackNoPassive(target, share(rate), atkType, skillEffectId, skillId, true);

/** element#rate */
const BuffDot: BuffKind = {
  tick(buff) {
    const [atkType, rate] = integersOf(buff.ref.effect);
    hurt(buff, buff.to, atkType, rate);
  },
};

/** attribute#rate#flat, of what he has when it begins, for each layer */
const BuffAttr: BuffKind = {
  attach({ ref, to, attrs, layer }) {
    const [attribute, rate, flat = 0] = integersOf(ref.effect);
    attrs.set(attribute, (to.getAttrs(attribute) * share(rate) + flat) * layer);
    to.buffComponent.reCalcAttrs();
  },
  detach({ to, attrs }) {
    attrs.clear();
    to.buffComponent.reCalcAttrs();
  },
};

/** rate#flat */
const BuffRec: BuffKind = {
  tick: ({ ref, to }) => void to.addHp(Math.round(partOfLife(to, integersOf(ref.effect))), to),
};

/** rate#flat */
const BuffShield: BuffKind = {
  attach: ({ id, ref, to }) => to.hpInfo?.addBuffHp(id, partOfLife(to, integersOf(ref.effect))),
  detach: ({ id, to }) => to.hpInfo?.removeBuffHp(id),
};

/** radius#element#rate#play, around whoever gave it */
const BuffAoeDot: BuffKind = {
  tick(buff) {
    const { from, ref } = buff;
    if (!from) return;
    const [radius, atkType, rate, playId] = integersOf(ref.effect);
    for (const victim of getFightSprites(from.pos, from, radius)) {
      hurt(buff, victim, atkType, rate);
      if (playId) displays.effect(playId, from, victim.pos);
    }
  },
};

/** radius#rate, around whoever gave it; of a hero, for his player's heroes alone */
const BuffAoeRec: BuffKind = {
  tick({ from, ref }) {
    if (!from) return;
    const [radius, rate] = integersOf(ref.effect);
    const isFriend = (other: Sprite) => !isHero(from) || (isHero(other) && other.playerId === from.playerId);
    for (const friend of getAoiFightSprites(from.scene, from.pos))
      if (isFriend(friend) && calcDistance(from, friend) <= radius)
        friend.addHp(Math.round(partOfLife(friend, [rate])), friend);
  },
};

/** play: its asset is the new body */
const BuffChangeModel: BuffKind = {
  attach({ ref, to }) {
    const body = SkillRefMgr.it.getSkillEffectPlayRef(integersOf(ref.effect)[0])?.hitEffect;
    if (body) changeModel(to, getAsset(body));
  },
  detach: ({ to }) => changeModel(to, ''),
};

function changeModel(sprite: Sprite, path: string) {
  if (sprite.tmpModelPath === path) return;
  sprite.tmpModelPath = path;
  sprite.display?.reloadSkeSkin();
}

export const buffKinds: Readonly<Record<number, BuffKind>> = {
  [EBuffType.Dot]: BuffDot,
  [EBuffType.Attr]: BuffAttr,
  [EBuffType.Rec]: BuffRec,
  [EBuffType.Shield]: BuffShield,
  [EBuffType.AoeDot]: BuffAoeDot,
  [EBuffType.AoeRec]: BuffAoeRec,
  [EBuffType.ChangeModel]: BuffChangeModel,
};
