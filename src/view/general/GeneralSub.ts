import { clock } from '#engine/clock';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EGeneralItemType } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { GeneralVO } from '#hero/general/GeneralVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { celebrate, prepare } from '../common/celebrate';
import type { CardData } from './GeneralItem';
import { type Card, type CrewRow, GeneralItemBox, heightOf } from './GeneralItemBox';

const perRow = 4;
const guideTarget = '9';

/** The whole crew: the line-up with its places, then everybody else. */
export class GeneralSub extends SubMediator<mui.ui.general.GeneralSubUI> {
  static readonly NAME = 'GeneralSub';

  init() {
    this.viewComponent = new mui.ui.general.GeneralSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GeneralFight]: generals => {
        this.fill();
        clock.frameOnce(
          1,
          this,
          this.celebrate,
          generals.find(({ isSelect }) => isSelect),
        );
      },
      [CmdCode.GeneralDown]: show,
      [CmdCode.GeneralActiveBc]: show,
      [CmdCode.GeneralActiveFight]: () => {
        this.fill();
        clock.frameOnce(1, this, this.celebrate, null);
      },
      [NotifyName.GeneralListRefresh]: show,
      [CmdCode.GeneralUpdateBc]: generals => this.refreshCards(generals),
    };
  }

  onInitUI() {
    const { list } = this.view;
    list.itemRender = GeneralItemBox;
    list.renderHandler = (box: GeneralItemBox, index) => box.show(list.getItem(index), index);
    list.enableAutoCellSize(heightOf);
    prepare(GeneralSub.NAME, 'place');
    this.show();
  }

  private show() {
    this.fill();
    TweenUtil.listFadeIn(this, this.view.list);
  }

  /** Everybody stays where he is: one sees who has come. */
  private fill() {
    this.view.list.array = rowsOf(GeneralProxy.re);
  }

  /** On the card of who has stepped in, or on the place that is free now. The cards are drawn by then. */
  private celebrate(data?: CardData) {
    if (data === undefined) return;
    const boxes = this.view.list.cells as GeneralItemBox[];
    const card = boxes.map(box => box.cardOf(data)).find(Boolean);
    if (card) celebrate(card, 'place', card.width / 2, card.height / 2);
  }

  /** Growth changes cards, but nobody's place in the line-up. */
  private refreshCards(generals: readonly GeneralVO[]) {
    for (const box of this.view.list.cells as GeneralItemBox[]) box.refresh(generals);
  }

  protected override collectGuideNode() {
    this.setGuideUI(guideTarget, () => (this.view.list.cells as GeneralItemBox[])[1]?.item4);
  }
}

/** Everybody of whom the tables know, whether the player has him or not. */
function rowsOf(proxy: GeneralProxy): CrewRow[] {
  const everybody = GeneralRefMgr.it.getGeneralRefs().map(({ refId }) => proxy.getGeneral(refId, true)!);
  everybody.sort(GeneralVO.sortFn);
  const lineUp = everybody.filter(({ isSelect }) => isSelect);
  const others = everybody.filter(({ isSelect }) => !isSelect);
  const { None, canFight, Lock } = EGeneralItemType;
  // Places may have been opened in any order: free ones come before those that are locked.
  const free = Math.max(0, proxy.getActiveFights().length - lineUp.length);
  const locked = GeneralRefMgr.it.getGeneralFightRefs().filter(({ refId }) => !proxy.isUnlockFight(refId));
  const places: Card[] = [
    ...lineUp.map(data => ({ data, state: None })),
    ...Array.from({ length: free }, () => ({ data: null, state: canFight })),
    ...locked.map(({ refId }) => ({ data: refId, state: Lock })),
  ];
  const rest = others.map(
    (data): Card => ({
      data,
      state: data.isHave() ? EGeneralItemType.None : EGeneralItemType.NotHave,
    }),
  );
  return [
    { isLineUp: true, cards: [] },
    ...inRows(places).map(cards => ({ isLineUp: true, cards })),
    { isLineUp: false, cards: [] },
    ...inRows(rest).map(cards => ({ isLineUp: false, cards })),
  ];
}

const inRows = (cards: readonly Card[]): Card[][] =>
  Array.from({ length: Math.ceil(cards.length / perRow) }, (_, row) => cards.slice(row * perRow, (row + 1) * perRow));
