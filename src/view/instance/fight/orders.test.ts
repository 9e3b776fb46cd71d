import { expect, test, vi } from 'vitest';
import { EBuffType, ESpriteType } from '#combat/enums';
import { Battlefield, middle } from '#combat/testing';
import { AppFacade } from '#frame/AppFacade';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { addPushedBuff, attackOther, nameOfKiller } from './orders';

const rival = 99;

function field() {
  const battle = new Battlefield({
    GeneralRef: [{ refId: 7, pursue: 500, atkDis: 60, collisionSize: '0#0#60#100' }],
    MonsterRef: [{ refId: 5, name: '螃蟹', attr: '7_1000', collisionSize: '0#0#60#100' }],
    BuffRef: [{ buffId: 3, overlay: 1, effectType: EBuffType.Attr, effect: '1#0#10', time: 5000 }],
  } as never);
  AppFacade.it.registerProxy(new InsProxy(InsProxy.NAME));
  return battle;
}

test('the crew goes for whom the player has chosen, and the others hear of it', () => {
  const battle = field();
  const own = battle.hero(7, { hp: 1000 });
  const other = battle.hero(7, { hp: 1000 }, middle + 90, middle, rival);
  const told = vi.spyOn(SceneProxy.re, 'sendBehaviorLockCamp').mockResolvedValue();
  const [heard, heardByOther] = [own, other].map(hero => vi.spyOn(hero.spriteAiComponent, 'addInputParam'));
  attackOther(battle.scene, 12345, ESpriteType.Actor);
  expect(told).not.toHaveBeenCalled();
  attackOther(battle.scene, rival, ESpriteType.Actor);
  expect(heard).toHaveBeenCalledWith(expect.objectContaining({ camp: rival }));
  expect(heardByOther).not.toHaveBeenCalled();
  expect(told).toHaveBeenCalledOnce();
  expect(InsProxy.re.isIAtkTarget(rival)).toBe(true);
});

test('from a safe place, where nobody sets out by himself, the crew is sent to whom the player has chosen', () => {
  const battle = field();
  battle.hero(7, { hp: 1000 });
  battle.hero(7, { hp: 1000 }, middle + 300, middle, rival);
  vi.spyOn(SceneProxy.re, 'sendBehaviorLockCamp').mockResolvedValue();
  const sent = vi.spyOn(AutoPathMgr.it, 'findPathMoveTo').mockReturnValue(true);
  attackOther(battle.scene, rival, ESpriteType.Actor);
  expect(sent).not.toHaveBeenCalled();
  MapFacade.it.inSafeArea = true;
  attackOther(battle.scene, rival, ESpriteType.Actor);
  expect(sent.mock.lastCall?.[1]).toMatchObject({ x: middle + 300, y: middle });
});

test('a spell that another client tells of lands on whoever is still there', () => {
  const battle = field();
  const [from, to] = [battle.hero(7, { hp: 1000 }), battle.monster(5)];
  const add = vi.spyOn(to.buffComponent, 'addBuff');
  const push = { b: 3, f: from.getID(), t: to.getID(), s: 0, e: 0, at: TimeUtil.serverTime };
  addPushedBuff({ ...push, t: 4711 });
  addPushedBuff({ ...push, b: 99 });
  expect(add).not.toHaveBeenCalled();
  addPushedBuff(push);
  expect(add).toHaveBeenCalledOnce();
  const killer = (isNeutrality: boolean) =>
    nameOfKiller(to, { isNeutrality, worldBossVO: { bossName: '公海蟹霸' } } as InsArg);
  expect([killer(false), killer(true)]).toEqual(['螃蟹', '公海蟹霸']);
});
