import { EGeneralItemType } from '#frame/enums/client';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';

export type CardData = GeneralVO | number | null;

const good = '#3BE65C';
const white = '#ffffff';

/** The place that opens next: the first that is locked. */
export const nextPlace = () =>
  GeneralRefMgr.it.getGeneralFightRefs().find(({ refId }) => !GeneralProxy.re?.isUnlockFight(refId))?.refId;

/** The card of a hero, or a place of the line-up. */
export class GeneralItem extends mui.ui.general.GeneralItemUI {
  clickHandler: ((data: CardData, state: EGeneralItemType) => void) | null = null;
  private state = EGeneralItemType.None;

  constructor() {
    super();
    this.on('click', () => this.clickHandler?.(this.shown, this.state));
  }

  get shown(): CardData {
    return this.dataSource as CardData;
  }

  update(state: EGeneralItemType) {
    this.state = state;
    const data = this.shown;
    const isFigure = data instanceof GeneralVO;
    this.boxFigure.visible = isFigure;
    this.boxBase.visible = isFigure && state === EGeneralItemType.None;
    this.boxGet.visible = isFigure && state === EGeneralItemType.NotHave;
    this.boxFree.visible = state === EGeneralItemType.canFight;
    this.boxLock.visible = state === EGeneralItemType.Lock;
    if (isFigure) this.showHero(data);
    else this.imgCard.skin = '';
    if (state === EGeneralItemType.Lock) this.showLock(data as number);
  }

  private showHero(hero: GeneralVO) {
    const ref = hero.getRef();
    this.imgQuality.skin = hero.getQualitySkin();
    this.imgType.skin = hero.getTypeSkin();
    this.imgPower.skin = `ui/gg/foot-0${(ref?.color ?? 0) + 1}.png`;
    this.imgCard.skin = ref ? getAsset(ref.card) : '';
    this.imgCard.gray = this.imgType.gray = !hero.isHave();
    this.lblLv.text = `LV.${hero.level}`;
    this.lblPower.text = StrUtil.brief(hero.getPower());
    UIUtil.showStar(this.uiStar, hero.star);
    this.lblGet.text = ref?.getDesc ?? '';
  }

  private showLock(place: number) {
    const need = ItemFactory.it.key2Item(GeneralRefMgr.it.getGeneralFightRef(place)?.need);
    const canOpen = !!need?.isEnough();
    this.imgNeed.skin = need?.getIcon() ?? '';
    this.lblNeed.text = need ? StrUtil.brief(need.count) : '';
    this.lblLock.text = canOpen ? '点击解锁' : '未解锁';
    this.lblLock.color = canOpen ? good : white;
    this.imgLock.visible = !canOpen;
    this.lblGoto.visible = !canOpen && place === nextPlace();
  }
}
