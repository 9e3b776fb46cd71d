import { makeNode, type NodeClass, registeredClass } from '#engine/scene/registry';
import type { Feature } from '#frame/Feature';
import { services } from '#frame/services';
import './bodies';
import { FnCmd } from './FnCmd';
import { FnMgr } from './FnMgr';
import { FnProxy } from './FnProxy';
import { FnRefMgr } from './FnRefMgr';
import { JumpCmd } from './JumpCmd';

export const fnFeature: Feature = {
  proxies: [FnProxy],
  commands: [JumpCmd, FnCmd],
  views: async () => (await import('#view/fn/views')).default,
  install() {
    const isUse = (fnId: number, tip?: boolean) => FnMgr.it.isUse(fnId, tip);
    Object.assign(services.functions, { getFn, isUse, tabItem });
    services.player.setOpenFunctions = ids => FnProxy.re.setCmdFnIds(ids);
  },
};

function getFn(fnId: number) {
  const fn = FnRefMgr.it.getFn(fnId);
  return fn && { fnId, name: fn.getName(), icon: fn.getIcon(), subFnIds: fn.getSubFnIds() };
}

function tabItem(index: number, icon: string, name: string) {
  const type = registeredClass('view/fn/TabFnItem') as NodeClass<TabItem> | undefined;
  return type ? makeNode(type).init(index, icon, name) : null;
}

type TabItem = InstanceType<NodeClass> & { init(index: number, icon: string, name: string): TabItem };
