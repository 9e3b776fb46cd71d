import type { NodeDescription } from '../../../../src/engine/load/formats';
import {
  across,
  box,
  button,
  checkBox,
  colour,
  column,
  everywhere,
  gap,
  image,
  label,
  Piece,
  page,
  picture,
  row,
  screen,
  sea,
  space,
  text,
} from '../../kit';

const spark = (size: number, middle: number, top: number, duration: number) =>
  image('ui/effect/spark.png', size)
    .set({ centerX: middle, y: top })
    .script('view/common/TweenEffectScript', { effectType: 'alpha', duration });

/** The same scenery, whose figures come when all else is there. */
function figuresLast(scenery: Piece): Piece {
  const change = (node: NodeDescription) => {
    if (node.type === 'Skeleton') {
      const { url, ...props } = node.props ?? {};
      Object.assign(node, { props, scripts: [{ class: 'view/login/LateFigureScript', props: { url } }] });
    }
    node.children?.forEach(change);
  };
  change(scenery.node);
  return scenery;
}

function title(): Piece {
  const whole = across(new Piece('Box', screen.width, 420)).set({ centerY: -430, mouseEnabled: false });
  const turning = { effectType: 'rotation', duration: 90_000, param: 360 };
  return whole.add(
    image('ui/login/helm.png', 330)
      .set({ centerX: 0, y: 187, anchorX: 0.5, anchorY: 0.5 })
      .script('view/common/TweenEffectScript', turning),
    image('ui/login/logo.png', 700, 300).set({ centerX: 0, y: 92 }),
    spark(40, -314, 122, 1300),
    spark(48, 324, 108, 1700),
    spark(26, 185, 82, 1100),
    spark(28, -180, 90, 1500),
  );
}

/** Beside the ship: notices, and for whom the game is made. */
function sideButtons(): Piece {
  const notice = new Piece('Button', 80, 80, { skin: 'ui/main/medal.png' })
    .put(image('ui/function/Notice.png', 46).set({ mouseEnabled: false }), { top: 16 })
    .add(label('公告', text.count).set({ centerX: 0, y: 78 }))
    .as('btnNotice');
  const age = image('ui/login/12+.png', 63, 78).as('imgAge');
  return box(80, 220).put(notice, { top: 0 }).put(age, { bottom: 0 }).set({ centerX: 306, centerY: -130 });
}

function serverLine(): Piece {
  const line = picture('pill', 440, 64).as('imgServer');
  const change = row([label('换区', text.onWood, { fill: colour.gold }), picture('more', 18, 26)]);
  return line
    .put(image('ui/login/dl_04_02.png', 24).as('imgStatus'), { left: 28 })
    .put(label('服务器列表获取中...', text.onWood).as('serverName'), { left: 66 })
    .put(change, { right: 24 });
}

/** It breathes as a whole, and gives way under the finger by itself. */
function startButton(): Piece {
  const start = button('扬帆起航', { size: 'large', width: 400 })
    .as('btnStart')
    .script('view/common/ClickEffectScript');
  const breath = { effectType: 'scale', duration: 1100, param: 1.04 };
  const whole = box(400, 84).add(start.set({ x: 0, y: 0 }));
  return box(400, 92).add(
    whole.set({ x: 200, y: 46, anchorX: 0.5, anchorY: 0.5 }).script('view/common/TweenEffectScript', breath),
  );
}

function agreement(): Piece {
  const white = { fill: '#ffffff' };
  const link = { fill: colour.gold };
  const words = row(
    [
      checkBox().set({ mouseEnabled: false }).as('cbSelect'),
      label('我已阅读并同意', text.body, white),
      label('《用户协议》', text.body, link).as('lblUser'),
      label('《隐私政策》', text.body, link).as('lblPrivacy'),
    ],
    space.small,
  );
  return box(470, 48).put(words.as('boxAgree')).put(box(210, 48).as('cbSelect2'), { left: 0 });
}

const fine = { size: 17, fill: '#bcd9f0' };

function advice(): Piece {
  const lines = [
    '健康游戏忠告',
    '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。',
    '适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。',
  ];
  return column(
    lines.map(line => label(line, text.caption, fine)),
    4,
  ).as('boxLogin');
}

function smallPrint(): Piece {
  const line = (...pieces: Piece[]) => row(pieces, space.large);
  const small = (words: string, name: string) => label(words, text.caption, { ...fine, fill: '#86aed0' }).as(name);
  return column(
    [
      line(small('橘帆奇航 · 示例游戏', 'lblIcp1'), small('仅供展示与测试', 'lblIcp2')),
      line(small('', 'lblChannelId'), small('', 'lblResVer'), small('', 'lblAppVer')),
    ],
    1,
  );
}

/** The little ship sails along the bar. */
function loading(): Piece {
  const width = 580;
  const fill = new Piece('Box', width, 30, { clips: true })
    .as('panelProg')
    .add(picture('dl_jdt_bar', width - 6, 24).set({ x: 3, y: 3 }));
  const head = box(1, 30)
    .as('imgProgPoint')
    .add(
      picture('dl_jdt_gx', 26, 34).set({ x: -18, y: -2 }),
      image('ui/main/ship.png', 84, 80).set({ x: -46, y: -62 }),
    );
  return box(width, 120)
    .add(
      picture('dl_jdt', width, 30).as('imgProg').set({ x: 0, y: 0 }),
      fill.set({ x: 0, y: 0 }),
      head.set({ x: 0, y: 0 }),
    )
    .add(label('资源加载中:40%', text.onWood).as('lblProgress').set({ centerX: 0, y: 46 }))
    .add(label('小提示：船员吃了烤肉才能升级', text.body, { fill: '#d8ecfb' }).set({ centerX: 0, y: 90 }))
    .set({ visible: false })
    .as('boxLoading');
}

/** How far the map is. */
function mapLoading(): Piece {
  const width = 400;
  const fill = picture('bar-blue-small-fill', width - 6, 10).set({ x: 3, y: 3 });
  const filled = new Piece('Box', width, 16, { clips: true, x: 0, y: 0 }).as('panelPrg').add(fill);
  const head = picture('dl_jdt_gx', 14, 18).as('imgPrg1').set({ x: 0, y: -1, anchorX: 0.5 });
  const bar = picture('bar-blue-small', width, 16).add(filled, head).as('boxPrg');
  return box(width, 16).put(bar).script('view/common/MapLoadingScript');
}

export default () => {
  const whole = page();
  whole.add(
    across(new Piece('Box', screen.width, 200, { bgColor: '#2465d2' })).set({ top: -100 }), // behind the status bar
    image('single/bg/login.jpg', screen.width, screen.height).set(everywhere),
    image('', screen.width, screen.height).set({ centerX: 0, centerY: 0 }).as('imgBg'),
    across(new Piece('Box', screen.width, 200, { bgColor: '#0a3568' })).set({ bottom: 0 }),
    figuresLast(sea()),
    title(),
    sideButtons(),
  );
  whole.put(column([serverLine(), gap(1, 6), startButton(), agreement()], space.small), { bottom: 152 });
  whole.put(loading(), { bottom: 176 });
  whole.put(mapLoading(), { bottom: 133 });
  whole.put(advice(), { bottom: 56 });
  return whole.put(smallPrint(), { bottom: 6 });
};
