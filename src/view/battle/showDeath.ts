import type { Sprite } from '#combat/actor/Sprite';
import { isHero, isMonster } from '#combat/fighters';
import { flash } from '#engine/animation/flash';
import { clock } from '#engine/clock';
import { Image } from '#engine/controls/Image';
import { backOut, quadOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { ViewMgr } from '#frame/window/ViewMgr';
import { MapFacade } from '#world/facade/MapFacade';
import { BossMoment } from './BossMoment';
import { DisplayActor } from './DisplayActor';
import type { MapSpriteSke } from './MapSpriteSke';
import { Part } from './Part';
import { playBattleSound } from './playBattleSound';
import { shakeWorld } from './shakeWorld';
import { titleOf } from './titleOf';

/** Pixels and ms. */
const thrown = 26;
const flashTime = 80;
/** A monster falls, and is gone in a cloud. A boss lies for as long as his body does. */
const lies = { monster: 380, boss: 1150 };
const fades = 140;
const skullSize = 44;
const soul = { size: 1.8, height: 110, comes: 250, stays: 900, goes: 250 };

/** The last blow: a white flash, and he is thrown back. */
export function showDeath(who: Sprite, killer: Sprite | null) {
  const { display, x, y } = who;
  if (isHero(who) && who.selfActor) tellOfFall(who);
  if (!(display instanceof DisplayActor) || !display.visible || !MapFacade.it.inMapWindow(x, y)) return;
  const { body } = display;
  clock.callLater(body, whiten, body);
  if (isHero(who)) {
    playBattleSound('dead');
    if (who.selfActor) mourn(x, y - display.cfgHeight / 2);
    return;
  }
  if (!isMonster(who)) return;
  const away = killer && killer.x > x ? -1 : 1;
  body.recoil.throw(away * thrown);
  playBattleSound(who.isBoss ? 'boom' : 'monsterDead');
  if (who.isBoss) shakeWorld(12, 500);
  if (who.isBoss && !who.isFb) BossMoment.it.fall(who);
  const size = who.isBoss ? 2.2 : Math.max(0.8, (display.cfgHeight * display.scaleY) / 100);
  clock.once(who.isBoss ? lies.boss : lies.monster, body, vanish, body, x + away * thrown, y, size);
}

/** On the islands the fight goes on under a window, where nobody sees it. */
function tellOfFall(hero: Sprite) {
  if (hero.isFb || ViewMgr.it.getTop()?.fnId === EFnId.MainCity) return;
  UIUtil.showTips(StrUtil.format(tran('{0}倒下了，快去看看！'), tran(titleOf(hero))));
}

/** In the thick of a fight one sees where somebody of the crew has fallen: a skull rises there. */
function mourn(x: number, y: number) {
  const skull = Object.assign(new Image(), { skin: 'ui/main/insMonster.png', mouseEnabled: false });
  MapFacade.it.effectLayer?.addChild(skull);
  skull.pivot.set(skullSize / 2, skullSize / 2);
  skull.position.set(x, y);
  skull.scale.set(0);
  tween(skull, { scaleX: soul.size, scaleY: soul.size }, soul.comes, { ease: backOut });
  tween(skull, { y: y - soul.height }, soul.comes + soul.stays, { ease: quadOut });
  tween(skull, { alpha: 0 }, soul.goes, { delay: soul.comes + soul.stays, done: () => skull.destroy() });
}

const whiten = (body: MapSpriteSke) => void (body.destroyed || flash(body, flashTime, 'bright'));

function vanish(body: MapSpriteSke, x: number, y: number, size: number) {
  tween(body, { alpha: 0 }, fades);
  Part.create()
    .setAni('spine/effect/puff.sk')
    .setXY(x, y)
    .setScaleXY(size, size)
    .addTo(MapFacade.it.effectLayer)
    .oncePlay(1);
}
