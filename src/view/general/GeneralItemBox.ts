import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { EGeneralItemType } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { ERPIconType } from '#player/redpoint/ERPIconType';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { type CardData, type GeneralItem, nextPlace } from './GeneralItem';

export interface Card {
  data: CardData;
  state: EGeneralItemType;
}

/** Without cards it is a heading. */
export interface CrewRow {
  isLineUp: boolean;
  cards: Card[];
}

export const heightOf = ({ cards }: CrewRow): number => (cards.length ? 226 : 72);

/** A row of the crew: up to four cards, or the words above them. */
export class GeneralItemBox extends mui.ui.general.GeneralItemBoxUI {
  private row: CrewRow | null = null;

  private get items(): GeneralItem[] {
    return [this.item1, this.item2, this.item3, this.item4];
  }

  show(row: CrewRow, index: number) {
    this.letGo();
    this.row = row;
    const height = heightOf(row);
    this.imgSea.visible = row.isLineUp;
    this.imgSea.height = height;
    this.imgEdge.visible = !row.isLineUp && !row.cards.length;
    this.imgBand.visible = !row.cards.length;
    if (!row.cards.length) this.showHeading(row.isLineUp);
    this.items.forEach((item, place) => {
      const card = row.cards[place];
      item.visible = !!card;
      item.dataSource = card?.data ?? null;
      item.clickHandler = onCard;
      item.varName = card?.data instanceof GeneralVO ? `hero#${card.data.generalId}` : 'place';
      if (card) item.update(card.state);
    });
    this.varName = `crew${index}`;
    clock.frameOnce(3, this, this.bindPoints);
  }

  private showHeading(isLineUp: boolean) {
    const [size, places] = [GeneralProxy.re.getFightNum(), GeneralProxy.re.getActiveFights().length];
    this.imgBand.skin = isLineUp ? 'ui/gg/band.png' : 'ui/gg/band-blue.png';
    this.lblTitle.text = isLineUp ? '上阵船员' : '未上阵船员';
    this.lblCount.text = isLineUp ? StrUtil.format('({0}/{1})', size, places) : '';
  }

  /** Somebody has grown. */
  refresh(generals: readonly GeneralVO[]) {
    this.row?.cards.forEach(({ data, state }, place) => {
      if (data instanceof GeneralVO && generals.includes(data)) this.items[place].update(state);
    });
  }

  /** Of a hero; null is a free place. */
  cardOf(data: CardData): GeneralItem | undefined {
    const place = this.row?.cards.findIndex(card => card.data === data) ?? -1;
    return this.items[place];
  }

  // ---- red points

  private bindPoints() {
    for (const item of this.items) {
      const hero = item.dataSource;
      if (!item.visible || !(hero instanceof GeneralVO)) continue;
      if (hero.isSelect) RPMgr.setNode(item, pathOf(hero));
      else RPMgr.setIcon(hero.isHave() && canRise(hero), item, ERPIconType.Arrow);
    }
  }

  private letGo() {
    clock.clear(this, this.bindPoints);
    for (const item of this.items) {
      const hero = item.dataSource;
      if (hero instanceof GeneralVO && hero.isSelect) RPMgr.removeNode(pathOf(hero), false, item);
      RPMgr.removeRPIcon(item);
    }
  }

  protected override onDestroy() {
    this.letGo();
    super.onDestroy();
  }
}

const pathOf = ({ generalId }: GeneralVO) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.General), generalId);

/** His star lets him rise, and the bag holds what it costs. */
function canRise(hero: GeneralVO): boolean {
  const cost = ItemFactory.it.key2Items(hero.getLvRef()?.cost);
  return hero.star >= (hero.getNextLvRef()?.star ?? 0) && GoodsUtils.goodesCheck(cost, false, true, false);
}

function onCard(data: CardData, state: EGeneralItemType) {
  if (data instanceof GeneralVO) AppFacade.it.sendNotification(NotifyName.GeneralRole, data.generalId);
  else if (state === EGeneralItemType.canFight) fillPlace();
  else openPlace(data as number);
}

function fillPlace() {
  if (!GeneralProxy.re.getGenerals(false).length) return UIUtil.showTips('船员都上阵了，再去招募几名吧');
  openWindow('GeneralBattle', { isReplaceFight: false, replaceGeneralId: null });
}

function openPlace(place: number) {
  const need = ItemFactory.it.key2Item(GeneralRefMgr.it.getGeneralFightRef(place)?.need);
  if (need?.isEnough()) void spend('place of the line-up', () => GeneralProxy.re.sendGeneralActiveFight(place));
  else if (place === nextPlace()) AppFacade.it.sendJumpByFnId(EFnId.AchieveTask);
}
