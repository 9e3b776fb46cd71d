import { addPeople } from '#combat/SceneFactory';
import type { Node } from '#engine/Node';
import { mainWidget } from '#frame/start/registry';
import { UIUtil } from '#frame/ui/UIUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { mui } from '#mui';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';

/** The guild's hall: members meet there, and people show the ways to page, yard and boss. */
export class GuildInsCtrl extends BaseInsCtrl {
  override insEnter() {
    GuildProxy.re.sendGuildEnterScene().catch(() => this.insError());
  }

  override getExtUI(_scene: Scene): Node | null {
    const page = new mui.ui.guild.GuildBossInsExtUI();
    const tips = mainWidget('MainGuildBossTips');
    if (tips) (UIUtil.regScript(page.bossTips, tips) as { flush?(): void } | null)?.flush?.();
    return page;
  }

  override sceneCreated(scene: Scene) {
    const map = MapFacade.it.getMapView(scene.ref.mapId);
    if (map) addPeople(scene, map);
  }

  override insLeave(_giveUp: boolean): Promise<void> {
    return GuildProxy.re.sendGuildLeaveScene();
  }
}
