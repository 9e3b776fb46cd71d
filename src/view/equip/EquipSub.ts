import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { EquipProxy } from '#hero/equip/EquipProxy';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { HeroSub } from '../general/HeroSub';
import { EquipItem } from './EquipItem';

const places = [1, 2, 3, 4, 5, 6, 7, 8];
/** The second set has numbers of its own. */
const pvp = 10;

/** What a hero wears; one tap puts on the best that he finds. */
export class EquipSub extends HeroSub<mui.ui.equip.EquipSubUI> {
  static readonly NAME = 'EquipSub';

  init() {
    this.viewComponent = new mui.ui.equip.EquipSubUI();
  }

  protected override reactions(): Reactions {
    const refresh = () => this.view.list.refresh();
    return {
      [NotifyName.GeneralSwitch]: () => this.show(),
      [CmdCode.EquipDress]: refresh,
      [CmdCode.EquipUndress]: refresh,
      [CmdCode.EquipUpdateBc]: refresh,
      [CmdCode.EquipLock]: refresh,
      [CmdCode.GeneralSwitchEquipType]: () => this.show(),
      [CmdCode.GeneralUpdateBc]: () => this.showValues(),
    };
  }

  onInitUI() {
    const { list, btnDress, btnSwitch } = this.view;
    list.itemRender = EquipItem;
    list.renderHandler = (item: EquipItem, index) => item.update(this.hero.generalId, list.getItem(index));
    btnSwitch.visible = false; // there is only one set to win so far
    btnSwitch.on('click', () => this.switchSet());
    btnDress.on('click', () => void spend(btnDress, () => this.wearBest()));
    this.show();
  }

  private get isPvp(): boolean {
    return this.hero.equipType === net.CmdEquipType.TYPE_PVP;
  }

  private show() {
    this.showValues();
    this.view.btnDress.visible = this.hero.isHave();
    this.view.list.array = this.isPvp ? places.map(place => place + pvp) : places;
  }

  private switchSet() {
    const { TYPE_PVE, TYPE_PVP } = net.CmdEquipType;
    return GeneralProxy.re.sendGeneralSwitchEquipType(this.hero.generalId, this.isPvp ? TYPE_PVE : TYPE_PVP);
  }

  private async wearBest() {
    const proxy = EquipProxy.re;
    const { generalId } = this.hero;
    const better = (this.view.list.array as number[]).flatMap(area => {
      const worn = proxy.getAreaEquip(generalId, area);
      return proxy.getPartHighScore(area, generalId, worn?.getScore()) ?? [];
    });
    if (!better.length) UIUtil.showTips('无可穿戴装备');
    await Promise.allSettled(better.map(({ equipId }) => proxy.sendEquipDress(generalId, equipId)));
  }
}
