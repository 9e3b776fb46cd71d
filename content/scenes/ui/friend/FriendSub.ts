import {
  beach,
  box,
  button,
  emptyIsle,
  everywhere,
  field,
  figure,
  innerWidth,
  itemIcon,
  label,
  Piece,
  panel,
  picture,
  row,
  space,
  text,
} from '../../kit';

const width = 656;
const line = innerWidth(700);
const shore = { top: 12, height: 190 };

/** Two who give each other something; all pages begin with them. */
const friendly = () =>
  beach(line + 8, shore.height)
    .put(figure('spine/hero/luosha.sk', 130, 180, 0.86), { left: 150, top: -6 })
    .put(figure('spine/hero/beilu.sk', 130, 180, 0.86), { right: 150, top: -6 })
    .put(itemIcon('gift-red', 72), { bottom: 18 });

/** How many friends there are, and gifts taken today: on the picture, at both sides. */
const counts = (friends: string, gifts: string) => {
  const count = (words: string, name: string) =>
    picture('pill', 164, 42).put(label(words, text.count, { size: 21 }).as(name), { top: 8 });
  return [
    count('好友:26/50', friends).set({ left: 32, top: shore.top + 14 }),
    count('收礼:3/20', gifts).set({ right: 32, top: shore.top + 14 }),
  ];
};

/** What lies over the page and has its buttons at the foot, on the wood. */
const layer = (name: string, foot: Piece, ...above: Piece[]) =>
  box(0, 0, { ...everywhere, mouseThrough: true })
    .as(name)
    .add(...above, foot.set({ centerX: 0, bottom: 0 }));

function friends() {
  const foot = box(width, 122).set({ mouseThrough: true });
  const all = { centerX: 0, top: 20 };
  // The gifts move 100 to the right when there is nobody to clean up: then they stand in the middle.
  const gifts = box(width, 122, { x: -100, mouseThrough: true });
  gifts.add(button('一键收礼', { width: 250 }).set(all).as('btnGetAll'));
  gifts.add(button('一键赠送', { width: 250 }).set(all).as('btnSendAll'));
  foot.add(gifts).put(button('一键清理', { colour: 'blue', width: 186 }).as('btnClean'), { left: 377, top: 20 });
  return layer('boxList', foot, ...counts('lblNum', 'lblGiftNum'));
}

function search() {
  const foot = box(width, 182).set({ mouseThrough: true });
  const server = picture('field', 150, 60)
    .as('imgSeverSelect')
    .put(label('橘子湾', text.body, { size: 20 }).as('lblServer'), { left: 14, top: 16 })
    .put(picture('arrow-right', 16, 22).set({ angle: 90 }), { right: 14, top: 18 });
  foot.put(field('inputName', 320, { height: 60, prompt: '输入玩家名称或ID', maxChars: 20 }), { left: 6, top: 16 });
  foot.put(server, { left: 334, top: 16 });
  foot.put(button('搜索', { colour: 'blue', width: 154, size: 'small' }).as('btnSearch'), { right: 6, top: 18 });
  foot.put(
    row(
      [
        button('刷新', { colour: 'blue', width: 210 }).as('btnChange'),
        button('一键申请', { width: 250 }).as('btnAddAll'),
      ],
      space.huge,
    ),
    { top: 92 },
  );
  const choice = panel('parchment', 190, 292)
    .set({ x: 330, bottom: 172, visible: false })
    .as('imgServer')
    .put(
      new Piece('List', 166, 5 * 52, { repeatX: 1, vScrollBarSkin: '', selectEnable: true })
        .add(
          new Piece('View', 166, 52)
            .put(label('橘子湾', text.body, { size: 21 }).as('lblName'), { left: 12, top: 12 })
            .put(picture('tick', 28).as('imgSelect'), { right: 4 }),
        )
        .as('listServer'),
      { top: 14 },
    );
  return layer('boxFriend', foot, ...counts('lblNum1', 'lblGiftNum1'), choice);
}

function applications() {
  const foot = row(
    [
      button('一键拒绝', { colour: 'blue', width: 210 }).as('btnReject'),
      button('一键同意', { width: 250 }).as('btnAccept'),
    ],
    space.huge,
  );
  return layer('boxApply', box(width, 122).put(foot, { top: 20 }).set({ mouseThrough: true }));
}

/** One page for all four tabs; the parchment leaves as much wood free as the buttons below it need. */
export default () => {
  const whole = new Piece('View', width, 998);
  whole.exact = false;
  const rows = new Piece('List', line + 20, 0, { repeatX: 1, vScrollBarSkin: '' }).loose();
  return whole
    .add(
      panel('parchment', width, 100)
        .set({ ...everywhere, bottom: 122 })
        .as('imgBg'),
    )
    .add(rows.set({ width: line + 20, centerX: 0, top: shore.top + shore.height + 8, bottom: 136 }).as('list'))
    .add(friendly().set({ centerX: 0, top: shore.top }))
    .add(emptyIsle('海上还没有朋友', 'friends').set({ centerX: 0, top: 560 }).as('lblNone'))
    .add(friends(), search(), applications());
};
