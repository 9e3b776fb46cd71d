import { Graphics, Texture } from 'pixi.js';
import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { registerBitmapFont } from '#engine/text/BitmapFont';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { fonts } from '#engine/text/fonts';
import { HtmlText } from '#engine/text/HtmlText';
import { Label } from '#engine/text/Label';
import { linkMarkup } from '#engine/text/markup';
import { TextInput } from '#engine/text/TextInput';

const cream = { color: '#fff6dc', stroke: 5, strokeColor: '#4a2308' };

/** Puts nodes below each other, each under a line that says what it is. */
class Column {
  private y = 16;

  constructor(private stage: Stage) {}

  add<T extends Node>(title: string, node: T, props: Partial<T> = {}): T {
    this.stage.addChild(Object.assign(new Label(), { text: title, fontSize: 16, color: '#8fb3d9', x: 20, y: this.y }));
    this.stage.addChild(Object.assign(node, { x: 20, y: this.y + 28 }, props));
    if (node.hasOwnWidth || node.hasOwnHeight) this.frame(node);
    this.y += node.height + 44;
    return node;
  }

  private frame({ x, y, width, height }: Node) {
    this.stage.addChildAt(new Graphics().rect(x, y, width, height).fill('#1d4468'), 0);
  }
}

const loadFonts = () => {
  fonts.default = 'BenmoJianzi';
  fonts.setFallback('BenmoJianzi', 'Reading');
  return Promise.all(['BenmoJianzi', 'Reading'].map(name => fonts.load(`res/ttf/${name}.ttf`, name)));
};

export const labels = {
  name: 'text: labels',
  async show(stage: Stage) {
    await loadFonts();
    const column = new Column(stage);
    column.add('Outline, colours from top to foot', new Label(), {
      ...cream,
      text: '背包 Bag 128,560',
      fontSize: 46,
      stroke: 8,
      colors: ['#fff3b0', '#ffb11f'],
    });
    column.add('Bold, leaning, underlined, spaced, grey', new Label(), {
      text: '粗体 Bold 斜体 gj',
      bold: true,
      italic: true,
      underline: true,
      letterSpacing: 4,
      ...cream,
    });
    column.add('Grey', new Label(), { ...cream, text: '一键出售 999', color: '#ffd23f', fontSize: 30, gray: true });
    const long =
      '船长，前方有风暴！我们需要3,280枚金币和“勇气”才能绕过去（或者冒险穿越）。 Shall we turn the ship around, captain?';
    column.add('Wrapped', new Label(), { text: long, color: '#fff6dc', width: 420, wordWrap: true });
    column.add('Centred in its box', new Label(), {
      ...{ text: '左右居中\n上下也是', color: '#fff6dc', width: 420, height: 100 },
      ...{ align: 'center', valign: 'middle' },
    });
    column.add('Too long: ended', new Label(), { text: long, color: '#fff6dc', width: 420, overflow: 'hidden' });
    column.add('Too long: shrunk', new Label(), {
      ...{ text: '海风船长的宝藏地图碎片（传说）', color: '#fff6dc', width: 260, height: 24, overflow: 'shrink' },
    });
    column.add('Too high: ended', new Label(), {
      ...{ text: long, color: '#fff6dc', width: 420, height: 54, wordWrap: true, overflow: 'hidden' },
    });
    const count = column.add('A label that counts', new Label(), { ...cream, text: '00:00', fontSize: 30 });
    clock.frameLoop(1, count, () => {
      count.text = `${Math.floor(clock.now / 1000)}.${String(Math.floor(clock.now % 1000)).padStart(3, '0')}`;
    });
    registerDigits();
    column.add('A label in a bitmap font', new Label(), { text: '+128560', font: 'gallery digits' });
    const figures = Array.from({ length: 40 }, (_, index) =>
      stage.addChild(
        Object.assign(new BitmapLabel(), { font: 'gallery digits', x: 470 + (index % 3) * 80, y: 640 + index * 12 }),
      ),
    );
    clock.frameLoop(1, stage, () => {
      for (const [index, figure] of figures.entries()) {
        figure.text = Math.floor(clock.now + index * 977) % 10000;
        figure.y = 640 + ((clock.now / 10 + index * 15) % 600);
      }
    });
  },
};

/** A bitmap font drawn on the spot. */
function registerDigits() {
  const canvas = document.createElement('canvas');
  canvas.width = 24 * 11;
  canvas.height = 40;
  const context = canvas.getContext('2d')!;
  context.font = 'bold 34px sans-serif';
  context.fillStyle = '#ff5b3a';
  context.strokeStyle = '#fff3b0';
  context.lineWidth = 3;
  const glyphs = [...'0123456789+'].map((letter, index) => {
    context.strokeText(letter, index * 24 + 2, 32);
    context.fillText(letter, index * 24 + 2, 32);
    return { letter, x: index * 24, y: 0, width: 24, height: 40, left: 0, top: 0, advance: 24 };
  });
  const page = Texture.from(canvas);
  registerBitmapFont('gallery digits', { lineHeight: 40, pageWidth: canvas.width, glyphs }, page, {
    letterSpacing: -3,
  });
}

export const markup = {
  name: 'text: markup and input',
  async show(stage: Stage) {
    await loadFonts();
    const column = new Column(stage);
    const told = new Label();
    const link = linkMarkup('[海风药水*20]', '{"goods":"1_102_20"}', '#de6dff');
    const face = `<img src='${drawFace()}' width='45' height='37.5'/>`;
    const html = column.add('Colours, sizes, links, pictures', new HtmlText(), {
      style: { width: 560, color: '#fff6dc', fontSize: 24, leading: 8 },
      innerHTML:
        `<font color='#69cbd7'>[世界]:</font>海盗王 &lt;船长&gt; 获得了${link}！${face}` +
        `<br/><b>粗体</b>、<i>斜体</i>、<u>下划线</u>、<font size="36" color="#ffd23f">大字</font>、<span style="letter-spacing:8px">宽松</span>` +
        `<p>一段文字。</p><div>Another paragraph, long enough to be broken in two.</div>1 < 2 &amp; 3 > 2`,
    } as Partial<HtmlText>);
    html.on('link', (target: string) => {
      told.text = `Tapped: ${target}`;
    });
    column.add('What was tapped', told, { text: '…', color: '#9cf25a', width: 680, overflow: 'hidden' });
    column.add('Centred', new HtmlText(), {
      style: { width: 560, height: 90, align: 'center', valign: 'middle', color: '#fff6dc' },
      innerHTML: "获得<font color='#ffd23f'>1,200</font>金币<br/>和一张旧地图",
    } as Partial<HtmlText>);
    column.add('Grey', new HtmlText(), {
      style: { color: '#fff6dc', stroke: 5, strokeColor: '#4a2308' },
      innerHTML: `<font color='red'>红</font><font color='lime'>绿</font>${face}`,
      gray: true,
    } as Partial<HtmlText>);

    const field = { width: 420, height: 48, color: '#fff6dc', promptColor: '#7fa3c7' };
    const name = column.add('Input', new TextInput(), { ...field, prompt: '请输入名字', maxChars: 12 });
    column.add('Password', new TextInput(), { ...field, prompt: '密码', password: true });
    column.add('Digits', new TextInput(), { ...field, restrict: '0-9', text: '42', align: 'center' });
    column.add('Several lines', new TextInput(), { ...field, height: 110, multiline: true, prompt: '船团宣言' });
    for (const event of ['focus', 'input', 'change', 'enter', 'blur'])
      name.on(event, () => {
        told.text = `${told.text.startsWith('name') ? told.text : 'name'} ${event}`;
      });
  },
};

/** Stands for a picture of the game. */
function drawFace(): string {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 90;
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#ffd23f';
  context.arc(45, 45, 40, 0, 7);
  context.fill();
  context.fillStyle = '#5a2e0e';
  context.fillRect(26, 30, 8, 14);
  context.fillRect(56, 30, 8, 14);
  return canvas.toDataURL();
}
