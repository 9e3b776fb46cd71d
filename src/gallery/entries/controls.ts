import '#engine/controls';
import { clock } from '#engine/clock';
import type { HBox } from '#engine/controls/HBox';
import { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Picker } from '#engine/controls/Picker';
import type { Slider } from '#engine/controls/Slider';
import type { Tab } from '#engine/controls/Tab';
import { addresses } from '#engine/load/addresses';
import type { AtlasTable, NodeDescription } from '#engine/load/formats';
import { loader } from '#engine/load/Loader';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { buildNode } from '#engine/scene/build';
import { fonts } from '#engine/text/fonts';
import { Label } from '#engine/text/Label';
import * as ease from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';

type Props = Record<string, unknown>;
const part = (type: string, props: Props, children: NodeDescription[] = []): NodeDescription => ({
  type,
  props,
  children,
});

const ink = '#5a2e0e';
const outlined = { color: '#fff6dc', stroke: 5, strokeColor: '#4a2308' };
const buttonText = { labelSize: 30, labelStroke: 5, labelPadding: '0,0,0,9' };
const gold = { ...buttonText, skin: 'ui/gg/button-gold-medium.png', labelStrokeColor: '#8f4706' };
const blue = { ...buttonText, skin: 'ui/gg/button-blue-medium.png', labelStrokeColor: '#0f4178' };

async function openPage(stage: Stage) {
  addresses.setAtlases((await loader.load<AtlasTable>('fileconfig.json')) ?? {});
  fonts.default = 'BenmoJianzi';
  await fonts.load('res/ttf/BenmoJianzi.ttf', 'BenmoJianzi');
  const page = Object.assign(new Image(), { skin: 'ui/jgg/parchment.png', left: 20, right: 20, top: 20, bottom: 20 });
  stage.addChild(page);
  return page;
}

/** A line of parts under its title. */
const section = (title: string, y: number, parts: NodeDescription[], space = 16) => [
  part('Label', { text: title, fontSize: 19, color: '#94663a', x: 24, y }),
  part('HBox', { x: 24, y: y + 32, space, align: 'middle' }, parts),
];

const tabLook = {
  skin: 'ui/gg/tab.png',
  labelSize: 26,
  labelStroke: 4,
  labelColors: `#ffd98a,${ink}`,
  labelStrokeColor: '#4a2308,#fffbe8',
};

export const controls = {
  name: 'controls',
  async show(stage: Stage) {
    const page = await openPage(stage);
    const parts = [
      ...section('Buttons: usual, other, grey but alive, disabled', 20, [
        part('Button', { ...gold, width: 120, label: '确定' }),
        part('Button', { ...blue, width: 120, label: '取消' }),
        part('Button', { ...gold, width: 120, label: '领取', gray: true }),
        part('Button', { ...gold, width: 120, label: '已购', disabled: true }),
      ]),
      part('HBox', { x: 24, y: 132, space: 16, align: 'middle' }, [
        part('Button', { ...blue, width: 190, label: '3,280', icon: 'icon/item/gold.png' }),
        part('Button', { ...gold, width: 150, label: '很长很长的按钮文字' }),
        part('Button', { skin: 'ui/gg/close.png' }),
        part('Button', { skin: 'ui/gg/plus.png' }),
      ]),
      ...section('Tabs', 220, [part('Tab', { ...tabLook, space: 8, labels: '全部,道具,装备,碎片', name: 'tab' })]),
      ...section('Boxes to tick', 340, [
        part('CheckBox', { skin: 'ui/gg/check.png', label: '本次登陆不再提示', labelColors: ink, labelSize: 24 }),
        part('CheckBox', { skin: 'ui/gg/radio.png', label: '音乐', labelColors: ink, labelSize: 24, selected: true }),
      ]),
      ...section('Progress: 0, 3 %, half, too much', 430, [
        part('ProgressBar', { skin: 'ui/gg/bar-green.png', width: 140 }),
        part('ProgressBar', { skin: 'ui/gg/bar-gold.png', width: 140, value: 0.03 }),
        part('ProgressBar', { skin: 'ui/gg/bar-blue.png', width: 140, value: 0.5 }),
        part('ProgressBar', { skin: 'ui/gg/bar-red.png', width: 140, value: 3 }),
      ]),
      ...section('Slider, and what it says', 510, [
        part('Slider', { skin: 'ui/gg/slider.png', width: 420, value: 40, name: 'slider' }),
        part('Label', { fontSize: 26, color: ink, text: '40', name: 'said' }),
      ]),
      ...section('Stars', 600, [
        part('StarClip', { skin: 'ui/gg/star.png', height: 34, value: '11100' }),
        part('StarClip', { skin: 'ui/gg/star.png', height: 34, value: '1' }, [
          part('Label', { name: 'lblStar', text: 'x7', fontSize: 28, ...outlined }),
        ]),
      ]),
      ...section('Picker', 690, [
        part('Picker', {
          skin: 'ui/gg/choice.png',
          width: 300,
          labels: '海风船长,红胡子,白帆,黑珍珠,老水手,小跳蚤,大副,厨师',
          labelColors: ink,
          labelSize: 24,
          name: 'picker',
        }),
      ]),
    ];
    page.addChild(buildNode(part('Box', {}, parts), 'gallery'));
    (page.findNode('tab') as Tab).selectedIndex = 0;
    (page.findNode('picker') as Picker).selectedIndex = 1;
    (page.findNode('slider') as Slider).changeHandler = value => {
      (page.findNode('said') as Label).text = Math.round(value);
    };
  },
};

const goods = [
  'ring',
  'key',
  'potion-red',
  'spyglass',
  'compass',
  'anchor',
  'crystal-ball',
  'trident',
  'horn',
  'mango',
];
const qualities = ['white', 'green', 'blue', 'purple', 'orange', 'red', 'rainbow'];

const goodsCell = part('Box', { width: 108, height: 108 }, [
  { type: 'Image', var: 'ground', props: { width: 108, height: 108 } },
  { type: 'Image', var: 'icon', props: { centerX: 0, centerY: 0, width: 76, height: 76 } },
  { type: 'Label', var: 'count', props: { right: 10, bottom: 5, fontSize: 22, ...outlined } },
  { type: 'Image', var: 'chosen', props: { skin: 'ui/itemBox/chosen.png', centerX: 0, centerY: 0 } },
]);

type GoodsCell = Node & { ground: Image; icon: Image; count: Label; chosen: Image };

function drawGoods(list: List, cell: GoodsCell, index: number) {
  cell.ground.skin = `ui/itemBox/cell-${qualities[index % 7]}.png`;
  cell.icon.skin = `icon/item/${goods[index % goods.length]}.png`;
  cell.count.text = index + 1;
  cell.chosen.visible = index === list.selectedIndex;
}

function goodsList(props: Props, count: number): List {
  const list = buildNode(part('List', { spaceX: 9, spaceY: 9, selectEnable: true, ...props }, [goodsCell])) as List;
  list.renderHandler = (cell, index) => drawGoods(list, cell, index);
  list.selectHandler = () => list.refresh();
  list.array = Array.from({ length: count }, (_, index) => index);
  return list;
}

const saying = '海上起风了，把帆收紧，别让朗姆酒滚下甲板。';

const chatRow = part('Box', { width: 600 }, [
  part('Image', { skin: 'ui/jgg/bubble.png', left: 0, right: 0, top: 0, bottom: 0 }),
  { type: 'Label', var: 'said', props: { x: 24, y: 12, width: 550, wordWrap: true, fontSize: 22, color: ink } },
]);

export const lists = {
  name: 'lists',
  async show(stage: Stage) {
    const page = await openPage(stage);
    const chat = buildNode(
      part('List', { x: 40, y: 700, width: 600, height: 500, spaceY: 10, vScrollBarSkin: '' }, [chatRow]),
    );
    const talk = chat as List;
    const texts = Array.from({ length: 1000 }, (_, index) => `${index + 1}. ${saying.repeat(1 + ((index * 7) % 4))}`);
    const measure = Object.assign(new Label(), { width: 550, wordWrap: true, fontSize: 22 });
    talk.itemSize = text => {
      measure.text = text;
      return measure.height + 26;
    };
    talk.renderHandler = (cell: Node & { said: Label }, index) => {
      cell.said.text = texts[index];
    };
    talk.array = texts;
    page.addChild(
      goodsList({ x: 30, y: 30, width: 620, height: 480, vScrollBarSkin: 'ui/gg/scroll-bar.png', repeatX: 5 }, 500),
      goodsList({ x: 30, y: 550, width: 620, height: 108, hScrollBarSkin: '' }, 40),
      talk,
    );
  },
};

export const panels = {
  name: 'panels and boxes',
  async show(stage: Stage) {
    const page = await openPage(stage);
    const big = part('Image', { skin: 'single/bg/loading_2.jpg', width: 1440, height: 2560 });
    const cards = Array.from({ length: 12 }, (_, index) =>
      part('Image', { skin: 'ui/jgg/card.png', width: 280, height: 80 + (index % 3) * 30 }, [
        part('Label', { text: `第${index + 1}行`, fontSize: 24, color: ink, centerX: 0, centerY: 0 }),
      ]),
    );
    const bar = { vScrollBarSkin: 'ui/gg/scroll-bar.png' };
    const parts = [
      part('Panel', { x: 30, y: 30, width: 620, height: 500, vScrollBarSkin: '', hScrollBarSkin: '' }, [big]),
      part('Panel', { x: 30, y: 560, width: 300, height: 640, ...bar }, [part('VBox', { space: 10 }, cards)]),
      part('Box', { x: 370, y: 560, width: 280, height: 120, bgColor: '#0b1c33', clips: true }, [
        part('Image', { skin: 'icon/item/anchor.png', x: -30, y: 20, width: 160, height: 160 }),
      ]),
      part('HBox', { x: 370, y: 710, space: 6, padding: 8, align: 'bottom', bgColor: '#c99a5b', name: 'row' }, [
        part('Image', { skin: 'icon/item/key.png', width: 40, height: 40 }),
        part('Image', { skin: 'icon/item/ring.png', width: 70, height: 70 }),
        part('Image', { skin: 'icon/item/horn.png', width: 55, height: 55 }),
      ]),
    ];
    page.addChild(buildNode(part('Box', {}, parts), 'gallery'));
    const row = page.findNode('row') as HBox;
    const blink = () => {
      row.nodes[1].visible = !row.nodes[1].visible;
    };
    clock.loop(1000, row, blink);
  },
};

export const tweens = {
  name: 'tweens',
  async show(stage: Stage) {
    const page = await openPage(stage);
    const { backOutBy, ...eases } = ease;
    const all = Object.entries({ ...eases, 'backOutBy(2.5)': backOutBy(2.5) });
    for (const [index, [name, each]] of all.entries()) {
      const y = 20 + index * 48;
      const text = Object.assign(new Label(), { text: name, fontSize: 20, color: ink, x: 24, y: y + 10 });
      const runner = Object.assign(new Image(), { skin: 'icon/item/lifebelt.png', x: 200, y, width: 44, height: 44 });
      page.addChild(text, runner);
      const there = { x: 560, angle: 0 };
      new Timeline().to(runner, there, 1200, { ease: each, offset: 300 }).to(runner, { x: 200 }, 600).play(true);
    }
  },
};
