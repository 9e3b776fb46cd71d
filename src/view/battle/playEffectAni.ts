import type { Sprite } from '#combat/actor/Sprite';
import type { Growth } from '#combat/displays';
import { senderOf } from '#combat/fighters';
import { RpgUtil } from '#combat/RpgUtil';
import { SkillRefMgr } from '#combat/skill/SkillRefMgr';
import type { Node } from '#engine/Node';
import { degreesOf } from '#frame/util/geometry';
import { StrUtil } from '#frame/util/StrUtil';
import { MapFacade } from '#world/facade/MapFacade';
import { Part } from './Part';
import { standsBack } from './standsBack';

interface Point {
  x: number;
  y: number;
}

/** Where an effect is drawn (`SkillEffectPlayRef.type`). */
enum EPlace {
  Aim = 1,
  Chain = 2,
  Caster = 3,
  Beside = 4,
}

/** Effects are made for twice the speed of fights. */
const pace = 0.5;

/** Plays a row of `SkillEffectPlayRef` once. */
export function playEffectAni(playId: number, caster: Sprite, at: Point, { x = 0, y = 0, rate = 1 }: Growth = {}) {
  const ref = SkillRefMgr.it.getSkillEffectPlayRef(playId);
  if (!ref?.hitEffect || standsBack(senderOf(caster) ?? caster)) return;
  const { effectLayer, effectBLayer } = MapFacade.it;
  const layer = ref.layer === 1 ? effectBLayer : effectLayer;
  const [first = 1, second = 1, third = 0, fourth = 0] = StrUtil.split2Float(ref.param);
  const play = (place: Point, scaleX: number, scaleY: number, rotation = 0) =>
    once(ref.hitEffect, place, scaleX, scaleY, rotation, pace * rate, layer);

  if (ref.type === EPlace.Aim) play({ x: at.x, y: at.y + third }, first * (1 + x), second * (1 + y));
  else if (ref.type === EPlace.Caster)
    play({ x: caster.x, y: caster.y + third }, first * (1 + x), second * (1 + y), fourth);
  else if (ref.type === EPlace.Beside) {
    const centre = caster.centerPos();
    const way = RpgUtil.calcAngle(centre, at);
    const place = { x: centre.x + Math.cos(way) * third, y: centre.y + Math.sin(way) * third };
    play(place, first * (1 + x), second * (1 + y), RpgUtil.modifyAngler(degreesOf(way) + fourth));
  } else if (ref.type === EPlace.Chain) {
    const distance = RpgUtil.calcDistance(caster, at);
    const count = Math.max(1, Math.round(distance / (first * second * (1 + x))));
    const piece = distance / count;
    const way = RpgUtil.calcAngle(caster, at);
    for (let index = 0; index < count; index++) {
      const place = { x: caster.x + Math.cos(way) * piece * index, y: caster.y + Math.sin(way) * piece * index };
      play(place, piece / first, third * (1 + y), degreesOf(way));
    }
  }
}

function once(
  ani: number,
  { x, y }: Point,
  scaleX: number,
  scaleY: number,
  rotation: number,
  rate: number,
  layer: Node | null,
) {
  Part.create().setAni(ani).setXY(x, y).setScaleXY(scaleX, scaleY).setRotation(rotation).addTo(layer).oncePlay(rate);
}
