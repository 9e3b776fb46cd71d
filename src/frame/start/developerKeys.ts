import { keyboard } from '#engine/keyboard';
import { AppFacade } from '../AppFacade';
import { ResMgr } from '../assets/ResMgr';
import { EFnId } from '../enums/EFnId';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { services } from '../services';
import { GameSetting } from '../settings/GameSetting';
import { RefLoader } from '../tables/RefLoader';
import { ViewMgr } from '../window/ViewMgr';
import { printCollected } from './collectedResources';
import { windowClass } from './registry';
import { statPanel } from './statPanel';

const gmWindow = 'GMTest';

function toggleGmWindow() {
  if (!RefLoader.it.isLoadMainRef) return SysLog.warn('The GM window needs the main tables');
  if (ViewMgr.it.isMediatorShowing(gmWindow)) ViewMgr.it.popByName(gmWindow);
  else ViewMgr.it.push(windowClass(gmWindow));
}

const openInstance = (id: number) => () => {
  const launch = services.instances.argument(id, 1);
  if (launch) AppFacade.it.sendNotification(NotifyName.MapInsOpen, launch);
};

/** Keys for developers; those under `local` act in local builds alone. */
const keys: Record<string, () => void> = {
  F2: () => AppFacade.it.sendJumpByFnId(EFnId.ActivityMain),
  F3: () => AppFacade.it.sendJumpByFnId(EFnId.VuzOzozuz),
  F4: () => statPanel.toggle(),
  c: () => {
    ResMgr.it.gc();
    printCollected();
  },
};
const local: Record<string, () => void> = {
  F10: toggleGmWindow,
  q: openInstance(9997),
  w: openInstance(9998),
  e: openInstance(9999),
};

export function bindDeveloperKeys() {
  keyboard.onDown(key => {
    const name = key.length === 1 ? key.toLowerCase() : key;
    const action = keys[name] ?? (GameSetting.isLocal ? local[name] : undefined);
    action?.();
  });
}
