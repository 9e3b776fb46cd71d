import { ActorManager } from '#combat/ActorManager';
import { ESpriteType } from '#combat/enums';
import { heroesIn, monstersIn } from '#combat/fighters';
import { calcDistance } from '#combat/rules/geometry';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { Color } from '#frame/settings/colors';
import { SMediator } from '#frame/window/SMediator';
import type { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { WorldBossRefMgr } from '#pvp/worldBoss/WorldBossRefMgr';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { FoldPanel } from '../../common/FoldPanel';

/** Somebody to attack: a boss by his number in the scene, another player by his own. */
export interface Near {
  id: number;
  type: ESpriteType;
  name: string;
  distance: number;
}

/** Who is near enough to be attacked, where players fight each other: the own target first, then bosses, then players. */
export class WbNearestScript extends SMediator<mui.ui.worldBoss.WbNearestUI> {
  static override readonly NAME = '#WbNearestScript';
  private scene: Scene | null = null;
  private bossName = '';
  private fold!: FoldPanel;

  override onRegister() {
    const { view } = this;
    const { list, boxArrow, imgArrow, imgDetail } = view;
    const parts = { panel: view, handle: boxArrow, arrow: imgArrow, detail: imgDetail };
    this.fold = new FoldPanel(parts, { side: 'right', onOpen: () => this.refresh() });
    list.renderHandler = (row: Row, index) => this.draw(row, list.getItem(index));
    clock.loop(Second, this, this.tick);
  }

  override onRemove() {
    clock.clear(this, this.tick);
    this.scene = null;
  }

  flush(scene: Scene, launch: InsArg) {
    this.scene = scene;
    this.bossName = launch.worldBossVO?.bossName ?? '';
    this.tick();
  }

  private tick() {
    const { view, scene, fold } = this;
    if (fold.isOpen) this.refresh();
    const isEmpty = fold.isOpen && !view.list.array.length; // it would only hide the ground
    view.visible = !!scene && !MapFacade.it.inSafeArea && !isEmpty;
  }

  private refresh() {
    this.view.list.array = this.scene ? findNear(this.scene, this.bossName) : [];
  }

  private draw({ lblName, lblAtking, btnAtk }: Row, { id, type, name }: Near) {
    lblName.text = name;
    lblName.color = type === ESpriteType.Monster ? Color.Red : Color.White;
    btnAtk.visible = !InsProxy.re.isIAtkTarget(id);
    lblAtking.visible = !btnAtk.visible;
    btnAtk.off('click');
    btnAtk.on('click', () => AppFacade.it.eventAll(NotifyName.MapWorldBossAtkOther, [id, type]));
  }
}

type Row = Node & { lblName: Label; lblAtking: Node; btnAtk: Node };

/** Everybody within reach who is no friend, in the order of the list. */
function findNear(scene: Scene, bossName = ''): Near[] {
  const reach = WorldBossRefMgr.it.wbCfgRef?.nearestDist ?? 0;
  const { actorPoint } = MapFacade.it;
  const ownCamp = InsProxy.re.getPlayerDesc(C_Player.playerId)?.campId;
  const players = (InsProxy.re.insData?.players ?? []).flatMap(({ playerId, campId, name }): Near[] => {
    if (playerId === C_Player.playerId || campId === ownCamp) return [];
    const hero = heroesIn(scene).find(each => each.playerId === playerId && !each.isDead());
    return hero ? [{ id: playerId, type: ESpriteType.Actor, name, distance: calcDistance(hero, actorPoint) }] : [];
  });
  const bosses = monstersIn(scene)
    .filter(monster => monster.isBoss && !monster.isDead())
    .map((boss): Near => {
      const id = boss.getID();
      const name = bossName || (ActorManager.it.get(id) && boss.ref?.name) || String(id);
      return { id, type: ESpriteType.Monster, name, distance: calcDistance(boss, actorPoint) };
    });
  const group = ({ id, type }: Near) => (InsProxy.re.isIAtkTarget(id) ? 0 : type === ESpriteType.Monster ? 1 : 2);
  return [...bosses, ...players]
    .filter(({ distance }) => distance <= reach)
    .sort((one, other) => group(one) - group(other) || one.distance - other.distance);
}
