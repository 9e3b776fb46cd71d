// The window in which a player chooses how he looks: a preview on the beach, what there is, one button.
import { colour, type Quality, quality, space, text } from '../../theme/tokens';
import { column, row } from './layout';
import { box, Piece } from './Piece';
import { beach } from './people';
import { button, label, panel, picture, redDot, stamp } from './pieces';
import { dialog, innerWidth, tabBar } from './window';

export const looksWidth = innerWidth(680);

/** What is chosen and what there is; below both, on the wood, what can be done. */
export const looksHeight = { page: 270 + 14 + 392, foot: 116 };

/** A card in the list, with room around it for the red point; `card` is what can be seen of it. */
export const lookCell = (width: number, height: number, shown: Piece, name?: Piece): Piece => {
  const whole = new Piece('View', width, height);
  const inner = { left: 5, top: 8 };
  whole.put(panel('card', width - 10, height - 10).as('imgCard'), inner);
  whole.put(
    panel('card-on', width - 10, height - 10)
      .as('imgSelect')
      .set({ visible: false }),
    inner,
  );
  whole.put(shown, { top: name ? 20 : 24 });
  if (name) whole.put(name, { bottom: 16 });
  return whole
    .put(picture('lock', 30, 35).as('imgLock'), { right: 14, top: 18 })
    .put(picture('tick', 46).as('imgWorn'), { right: 6, top: 10 });
};

/** A page of the window below. The preview is large; rows of cards can be scrolled. */
export function looksPage(preview: Piece, columns: number): Piece {
  const width = looksWidth;
  const top = beach(width, 270).put(preview, { left: 26 });
  const facts = [
    label('', text.title, { size: 38, stroke: colour.outline }).as('lblName'),
    row(
      [
        picture('pill', 230, 42).put(label('', text.count, { size: 23 }).as('labPeriodTime'), { top: 6 }),
        label('已拥有', text.onWood, { size: 22, fill: colour.goodOnDark }).as('labGet'),
      ],
      6,
    ),
    label('', text.onWood, { size: 25, fill: colour.goodOnDark, leading: 8 }).as('lblAttr'),
  ];
  top.put(column(facts, 12, 'left'), { left: 266, top: 36 });
  const list = new Piece('List', width, 392, { repeatX: columns, vScrollBarSkin: '' }).as('list');
  const lack = [label('', text.onWood).as('lblLock'), button('获取', { colour: 'blue', width: 150 }).as('btnGoto')];
  const foot = box(width, 84)
    .put(row(lack, space.large))
    .put(button('穿戴', { size: 'large', width: 300 }).as('btnActivity'))
    .put(stamp('穿戴中', 'stamp-green').as('imgWear'));
  return new Piece('View', width, looksHeight.page + looksHeight.foot)
    .put(top, { top: 0 })
    .put(list, { top: 284 })
    .put(foot, { bottom: 0 });
}

export interface LooksOptions {
  /** What is chosen, large. */
  preview: Piece;
  name: string;
  quality: Quality;
  time: string;
  gives: [attribute: string, name: string, value: string][];
  list: Piece;
  act: string;
  /** It can be had at once. */
  calls?: boolean;
}

export function looksWindow({ preview, name, quality: grade, time, gives, list, act, calls }: LooksOptions): Piece {
  const top = beach(looksWidth, 270);
  top.put(preview, { left: 26 });
  const values = gives.map(([icon, what, value]) =>
    row(
      [
        picture(`attribute-${icon}`, 32),
        label(what, text.onWood, { size: 24 }),
        label(value, text.onWood, { size: 26, fill: colour.goodOnDark }),
      ],
      6,
    ),
  );
  const facts = [
    label(name, text.title, { size: 38, fill: quality[grade].light, stroke: quality[grade].dark }).as('lblName'),
    picture('pill', 210, 42).put(label(time, text.count, { size: 23 }).as('labPeriodTime'), { top: 6 }),
    column(values, 4, 'left').as('lblAttr'),
  ];
  top.put(column(facts, 12, 'left'), { left: 276, top: 40 });
  return dialog({
    title: '个性装扮',
    width: 680,
    gap: 16,
    tabs: tabBar(['头像', '头像框', '称号'], 570),
    rows: [top, list],
    buttons: [button(act, { size: 'large', width: 300, calls }).as('btnActivity')],
  });
}

/** A card in the list of looks: grey while it is not his, ticked while he wears it. */
export function lookCard(
  shown: Piece,
  name: string,
  grade: Quality,
  { width = 139, height = 178, owned = true, worn = false, chosen = false, calls = false } = {},
): Piece {
  const whole = panel(chosen ? 'card-on' : 'card', width, height);
  if (!owned && shown.node.type === 'Image') shown.set({ look: 'gray', alpha: 0.85 });
  whole.put(shown, { top: name ? 12 : 15 });
  if (name)
    whole.put(label(name, text.name, { size: 22, fill: owned ? quality[grade].ink : colour.inkSoft }), { bottom: 13 });
  if (!owned) whole.put(picture('lock', 30, 35), { right: 10, top: 10 });
  if (worn) whole.put(picture('tick', 46), { right: 2, top: 2 });
  if (calls) whole.put(redDot(), { right: -6, top: -8 });
  return whole;
}
