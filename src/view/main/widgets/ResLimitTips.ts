import { stage } from '#engine/Stage';
import { tween } from '#engine/tween/Tween';
import { PersonalityRefMgr, type PlayerLevelRef } from '#frame/tables/PersonalityRefMgr';
import { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';

const stores = ['meatNum', 'woodNum', 'blueDiamondNum'] as const;
const narrow = 142;

/** How much the ship holds at the captain's level, and at which it will hold more. */
export class ResLimitTips extends mui.ui.main.widgets.ResLimitTipsUI {
  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0 });
  }

  update([x, y]: [x: number, y: number]) {
    this.once('click', () => this.destroy());
    const refs = PersonalityRefMgr.it.getPlayerLevelRefs();
    const own = PersonalityRefMgr.it.getPlayerLevelRef(C_Player.level);
    const next = own && refs.slice(own.lv).find(ref => stores.some(store => ref[store] > own[store]));
    const texts = ({ lv, meatNum, woodNum, blueDiamondNum }: PlayerLevelRef) => [lv, meatNum, woodNum, blueDiamondNum];
    const { lblLv, lblMeat, lblWood, lblGold, lblLv1, lblMeat1, lblWood1, lblGold1, boxNext, imgBg, img } = this;
    if (own) [lblLv.text, lblMeat.text, lblWood.text, lblGold.text] = texts(own).map(String);
    if (next) [lblLv1.text, lblMeat1.text, lblWood1.text, lblGold1.text] = texts(next).map(String);
    boxNext.visible = !!next;
    if (!next) imgBg.width = narrow;
    img.position.set(Math.max(0, Math.min(x, stage.width)), y);
    img.scale.set(0);
    tween(img, { scaleX: 1, scaleY: 1 }, 100);
  }
}
