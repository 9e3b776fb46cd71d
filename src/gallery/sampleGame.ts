import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { EPersonalityType } from '#frame/enums/shared';
import { FontMgr } from '#frame/fonts/FontMgr';
import { services } from '#frame/services';
import { registerProxies } from '#frame/start/BootstrapModels';
import { addViews, installFeatures, loadViews } from '#frame/start/registry';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { earlyViews } from '#view/early';
import { surroundings } from '#world/map/surroundings';
import { openMaps } from './entries/island';
import { fill, openContent } from './openContent';

/** The game's code without a login and a back end, and somebody who has played for weeks. */
export async function openGame() {
  for (const views of earlyViews) addViews(views);
  FontMgr.init();
  await openContent();
  installFeatures(Object.values(await import('../features')));
  registerProxies();
  await Promise.all([loadViews(), RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef(), FontMgr.loadBMFonts()]);
  const wears = (type: EPersonalityType, number: number) => PersonalityRefMgr.it.getRefsByType(type)[number].refId;
  services.player.login({
    nickname: '海风船长',
    level: 36,
    vipLevel: 3,
    attrs: [{ attrType: EAttrType.power, attrValue: 128_560 }],
    personality: {
      avatarRefId: wears(EPersonalityType.Avatar, 0),
      avatarFrameRefId: wears(EPersonalityType.AvatarFrame, 1),
      title: 0,
    },
  });
  const holds = [
    [EItemRefId.Gold, 364_000],
    [EItemRefId.Diamond, 3280],
    [EItemRefId.Exp, 53_500],
  ];
  NetMgr.it.event(CmdCode.ItemBc, { itemList: holds.map(([refId, count]) => ({ refId, count, attrs: [] })) });
  services.player.setOpenFunctions(Object.values(EFnId).map(Number));
}

/** The main screen with its own code over a place in the world. Returns the layer on which figures stand. */
export async function openMain(stage: Stage, x = 1500, y = 4380, group = 2): Promise<Node> {
  await openGame();
  surroundings.isRegionUnlock = () => true;
  const island = await openMaps(stage, group);
  const { MainViewUIExt } = await import('#view/main/MainViewUIExt');
  const view = fill(stage, new MainViewUIExt());
  view.createBoxRTLower();
  view.createBoxRTUpper();
  view.btnGm.visible = false;
  view.uiMap.removeChildren();
  view.uiMap.addChild(island);
  island.scrollTo(x, y);
  return surroundings.objLayer()!;
}
