import { Graphics } from 'pixi.js';
import { beforeEach, expect, test, vi } from 'vitest';
import '#engine/controls';
import { clock } from '#engine/clock';
import { Button } from '#engine/controls/Button';
import { Image } from '#engine/controls/Image';
import { Panel } from '#engine/controls/Panel';
import { Tab } from '#engine/controls/Tab';
import { onError } from '#engine/errors';
import { host } from '#engine/host';
import { idle } from '#engine/idle';
import { loader } from '#engine/load/Loader';
import { serveFiles } from '#engine/load/testFiles';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { addScenes } from '#engine/scene/scenes';
import { View } from '#engine/scene/View';
import { expectNoLeaks, freshStage, pass, tap, watchForLeaks } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import type { AnyNotification } from '#mvc/Notification';
import { AppFacade } from '../AppFacade';
import { SysLog } from '../log/loggers';
import { ScreenAdapter } from '../screen/ScreenAdapter';
import { onBackPressed } from '../start/backKey';
import { BaseMediator } from './BaseMediator';
import { LayerMgr } from './LayerMgr';
import { SMediator } from './SMediator';
import { SubMediator } from './SubMediator';
import { TabMediator, type TabView } from './TabMediator';
import { ViewMgr } from './ViewMgr';

watchForLeaks(() => AppFacade.dsp.callers());

const log: string[] = [];

class Page extends BaseMediator {
  static readonly NAME: string = 'Page';
  init() {
    this.viewComponent = new View().size(720, 1280);
  }
  onInitUI() {
    log.push(`${this.mediatorName} opens with ${this.getArgs()}`);
  }
  override onReopen() {
    log.push(`${this.mediatorName} again with ${this.getArgs()}`);
  }
  override onReActive() {
    log.push(`${this.mediatorName} on top`);
  }
  override onClose() {
    log.push(`${this.mediatorName} closes`);
  }
}
class Second extends Page {
  static override readonly NAME = 'Second';
}
class Dialog extends Page {
  static override readonly NAME: string = 'Dialog';
  override init() {
    this.toDialog();
    const view = new View().size(400, 300) as View & { btnClose: Node };
    view.btnClose = view.addChild(new Node().size(50, 50));
    this.viewComponent = view;
  }
}
class Stubborn extends Dialog {
  static override readonly NAME = 'Stubborn';
  override init() {
    super.init();
    this.toDialog(false, false);
    this.maskAlpha = 0;
  }
}

beforeEach(() => {
  vi.spyOn(SysLog, 'info').mockImplementation(() => {});
  freshStage();
  resetInstances();
  Object.assign(host, { width: 720, height: 1280 });
  ScreenAdapter.size();
  LayerMgr.it.init();
  ViewMgr.it.init();
  log.length = 0;
});

const visible = () => ViewMgr.it.names.filter(name => (ViewMgr.it.getMediator(name) as unknown as Page).isVisible());
const mask = () => LayerMgr.it.uiLayer.children.find(child => (child as Node).varName === 'blurMask') as Node;

test('calls take effect a moment later, in their order; one window for each name', async () => {
  ViewMgr.it.push(Page, 1);
  ViewMgr.it.push(Second);
  ViewMgr.it.push(Page, 2);
  expect(ViewMgr.it.names).toEqual([]);
  await pass(20);
  expect(ViewMgr.it.names).toEqual(['Second', 'Page']);
  ViewMgr.it.pop();
  await pass(20);
  expect(log).toEqual([
    'Page opens with 1',
    'Second opens with null',
    'Page again with 2',
    'Page closes',
    'Second on top',
  ]);
});

test('full windows hide what they cover, dialogs get the mask, and a tap beside one closes it when it is open', async () => {
  for (const type of [Page, Second, Dialog]) ViewMgr.it.push(type);
  await pass(20);
  expect([visible(), mask().visible]).toEqual([['Second', 'Dialog'], true]);
  const beside = () => {
    stage.input.down(30, 30);
    stage.input.up(30, 30);
  };
  beside(); // still growing
  await pass(400);
  expect(ViewMgr.it.names).toContain('Dialog');
  beside();
  await pass(20);
  beside(); // on its way out: nothing else may close
  await pass(300);
  expect([visible(), mask().visible]).toEqual([['Second'], false]);
  ViewMgr.it.pop();
  await pass(20);
  expect(visible()).toEqual(['Page']);
});

test('behind the picture of the page, which waits for all that moves, a dialog is open at once', async () => {
  ViewMgr.it.isHidden = true;
  for (const type of [Page, Dialog]) ViewMgr.it.push(type);
  await pass(100);
  expect([ViewMgr.it.getTop()?.view.scale.x, mask().visible, ViewMgr.it.isBusy]).toEqual([1, true, false]);
});

test('behind dialogs it gets dark and bright without a jump, and the ground below two stays as it is', async () => {
  class Question extends Dialog {
    static override readonly NAME = 'Question';
  }
  const layer = LayerMgr.it.uiLayer;
  const lightOn = (name: string) => {
    const own = layer.getChildIndex((ViewMgr.it.getMediator(name) as unknown as Page).view);
    const above = layer.children.slice(own + 1).map(each => (each === mask() ? mask().children[0] : each));
    return above.filter(each => each instanceof Graphics).reduce((light, shade) => light * (1 - shade.alpha), 1);
  };
  const film = async (act: () => void, ...names: string[]) => {
    act();
    const lights: number[][] = [];
    for (let frame = 0; frame < 25; frame++) {
      await pass();
      lights.push(names.map(lightOn));
    }
    const jumps = lights.slice(1).map((each, index) => each.map((light, of) => Math.abs(light - lights[index][of])));
    return {
      end: lights.at(-1)!.map(light => light.toFixed(2)),
      jumps: names.map((_, of) => Math.max(...jumps.map(each => each[of]))),
    };
  };
  ViewMgr.it.push(Page);
  await pass(20);
  const first = await film(() => ViewMgr.it.push(Dialog), 'Page');
  expect(first.end).toEqual(['0.30']);
  const second = await film(() => ViewMgr.it.push(Question), 'Page', 'Dialog');
  expect(second.end).toEqual(['0.30', '0.30']);
  const back = await film(() => ViewMgr.it.pop(), 'Page', 'Dialog');
  expect(back.end).toEqual(['0.30', '1.00']);
  const last = await film(() => ViewMgr.it.pop(), 'Page');
  expect(last.end).toEqual(['1.00']);
  class Sudden extends Dialog {
    static override readonly NAME = 'Sudden';
    override init() {
      super.init();
      this.toDialog(false);
    }
  }
  await film(() => ViewMgr.it.push(Sudden), 'Page');
  const gone = await film(() => ViewMgr.it.pop(), 'Page');
  expect(gone.end).toEqual(['1.00']);
  await film(() => ViewMgr.it.push(Dialog), 'Page');
  await film(() => ViewMgr.it.push(Sudden), 'Page', 'Dialog');
  const bared = await film(() => ViewMgr.it.pop(), 'Page', 'Dialog');
  expect(bared.end).toEqual(['0.30', '1.00']);
  for (const { jumps } of [first, second, back, last, gone, bared]) expect(Math.max(...jumps)).toBeLessThan(0.2);
  for (const { jumps } of [second, back, bared]) expect(jumps[0]).toBeLessThan(0.001);
});

test('a screen is seen when nothing of it is on its way any more, and before that what it will cover', async () => {
  let end = () => {};
  const picture = new Promise<never>((_, reject) => {
    end = () => reject(new Error('not found'));
  });
  loader.source = () => picture;
  class Painted extends Page {
    static override readonly NAME = 'Painted';
    override onInitUI() {
      this.view.addChild(Object.assign(new Image(), { skin: 'single/bg/painted.png' }));
    }
  }
  ViewMgr.it.push(Page);
  ViewMgr.it.push(Painted);
  await pass(50);
  const { view } = ViewMgr.it.getTop()!;
  expect([visible(), view.alpha, ViewMgr.it.isBusy]).toEqual([['Page', 'Painted'], 0, true]);
  for (const type of [Page, Painted]) ViewMgr.it.push(type); // a hasty player asks for it again
  await pass(50);
  end();
  await pass(400); // it is tried once more
  expect([visible(), view.alpha, ViewMgr.it.isBusy]).toEqual([['Painted'], 1, false]);
});

test('a screen that hides itself until its world is there takes the taps of what it covers all the same', async () => {
  class Waiting extends Page {
    static override readonly NAME = 'Waiting';
    override onInitUI() {
      this.setVisible(false);
    }
  }
  ViewMgr.it.push(Page);
  await pass(20);
  ViewMgr.it.push(Waiting);
  await pass(50);
  ViewMgr.it.getTop()!.setVisible(true);
  expect(visible()).toEqual(['Waiting']);
});

test('a dialog that is closed while it opens only shrinks', async () => {
  ViewMgr.it.push(Dialog);
  await pass(120);
  const { view } = ViewMgr.it.getTop()!;
  ViewMgr.it.pop();
  const sizes: number[] = [];
  for (await pass(20); !view.destroyed; await pass()) sizes.push(view.scale.x);
  expect(sizes.length).toBeGreaterThan(5);
  expect(sizes).toEqual([...sizes].sort((one, other) => other - one));
});

test('a dialog pushed again while it closes stays, with its new arguments', async () => {
  ViewMgr.it.push(Page);
  ViewMgr.it.push(Dialog, 'a');
  await pass(500);
  ViewMgr.it.popByName('Dialog');
  await pass(50);
  ViewMgr.it.push(Dialog, 'b');
  await pass(500);
  expect(ViewMgr.it.names).toEqual(['Page', 'Dialog']);
  expect(log.slice(2)).toEqual(['Dialog again with b']);
  expect(ViewMgr.it.getTop()?.view.scaleX).toBeCloseTo(1);
});

test('a closing window takes no taps, until it is pushed again', async () => {
  ViewMgr.it.push(Dialog);
  await pass(400);
  const { btnClose } = ViewMgr.it.getTop()!.view as View & { btnClose: Node };
  const taps = vi.fn();
  btnClose.on('click', taps);
  for (const time of [0, 10, 50]) {
    await pass(time);
    tap(btnClose);
  }
  expect(taps).toHaveBeenCalledTimes(1);
  ViewMgr.it.push(Dialog);
  await pass(400);
  tap(btnClose);
  expect(taps).toHaveBeenCalledTimes(2);
});

test('a second tap on "back" does not reach what the window has covered, unless the player has waited', async () => {
  ViewMgr.it.push(Page);
  await pass(20);
  const below = vi.fn();
  const { view } = ViewMgr.it.getTop()!;
  view.addChild(new Node().size(80, 80)).on('click', below);
  for (const isPatient of [false, true]) {
    ViewMgr.it.push(Second);
    await pass(400);
    const back = ViewMgr.it.getTop()!.view.addChild(new Node().size(80, 80));
    back.on('click', () => ViewMgr.it.pop());
    tap(back);
    const onIdle = vi.fn();
    void idle().then(onIdle);
    await pass(100);
    while (isPatient && !onIdle.mock.calls.length) await pass();
    expect(ViewMgr.it.names).toEqual(['Page']);
    tap(view.children.at(-1) as Node);
    expect(below).toHaveBeenCalledTimes(isPatient ? 1 : 0);
  }
});

test('the back key closes what the player could close, else asks', async () => {
  const asked = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(() => {});
  ViewMgr.it.push(Page);
  ViewMgr.it.push(Dialog);
  await pass(500);
  onBackPressed();
  await pass(500);
  expect([ViewMgr.it.names, asked.mock.calls.length]).toEqual([['Page'], 0]);
  ViewMgr.it.push(Stubborn);
  await pass(50);
  onBackPressed();
  expect([ViewMgr.it.names, asked.mock.calls.length, mask().visible]).toEqual([['Page', 'Stubborn'], 1, false]);
});

test('opened and closed again, a window leaves nothing behind', async () => {
  class Busy extends Dialog {
    static override readonly NAME = 'Busy';
    override onInitUI() {
      clock.loop(100, this, this.tick);
      clock.loop(100, this.view, this.tick);
    }
    private tick() {}
  }
  ViewMgr.it.push(Page);
  await pass(20);
  await expectNoLeaks(async () => {
    ViewMgr.it.push(Busy);
    await pass(400);
    tap((ViewMgr.it.getTop()!.view as View & { btnClose: Node }).btnClose);
    await pass(400);
  });
  expect(ViewMgr.it.names).toEqual(['Page']);
});

test('what a window has bound and loaded goes with it', async () => {
  class Busy extends Page {
    static override readonly NAME = 'Busy';
    override onInitUI() {
      AppFacade.dsp.on('ObtainJump', this, () => {});
      void loader.load('x.json', { group: this.mediatorName });
    }
  }
  serveFiles({ 'x.json': {} });
  ViewMgr.it.push(Busy);
  await pass(20);
  expect([AppFacade.dsp.callers().some(each => each instanceof Busy), !!loader.get('x.json')]).toEqual([true, true]);
  ViewMgr.it.pop();
  await pass(20);
  expect([AppFacade.dsp.callers().some(each => each instanceof Busy), !!loader.get('x.json')]).toEqual([false, false]);
});

test('when the screen changes its size, so do the layers with their open windows', async () => {
  class Wide extends Page {
    static override readonly NAME = 'Wide';
    override init() {
      this._foldPadFull = true;
      this.viewComponent = Object.assign(new View(), { left: 0, right: 0, top: 0, bottom: 0 });
    }
  }
  ViewMgr.it.push(Wide);
  await pass(20);
  const sizes = () => [LayerMgr.it.topLayer.width, ViewMgr.it.getTop()!.view.width];
  expect(sizes()).toEqual([720, 720]);
  Object.assign(host, { width: 1280, height: 1280 });
  const { width, height } = ScreenAdapter.size();
  stage.size(width, height);
  await pass(50);
  expect(sizes()).toEqual([1280, 1280]);
});

test('a window that fails can still be closed, and what it covered comes back', async () => {
  class Broken extends Page {
    static override readonly NAME = 'Broken';
    override onInitUI() {
      throw new Error('no data');
    }
    override onPopTweenDone() {
      throw new Error('no end');
    }
  }
  class Below extends Page {
    static override readonly NAME = 'Below';
    override onReActive() {
      throw new Error('no return');
    }
  }
  const errors: unknown[] = [];
  const restore = onError(error => errors.push((error as Error).message));
  for (const type of [Below, Broken]) ViewMgr.it.push(type);
  await pass(20);
  ViewMgr.it.pop();
  await pass(20);
  restore();
  expect([visible(), errors]).toEqual([['Below'], ['no data', 'no end', 'no return']]);
});

/** A window's scene with three tabs. */
function addTabScene() {
  const item = (index: number) => ({ type: 'Button', props: { name: `item${index}`, width: 100, height: 50 } });
  addScenes({
    tabs: {
      type: 'View',
      props: { width: 600, height: 600 },
      children: [
        { type: 'Tab', var: 'tab', props: { width: 300, height: 50 }, children: [0, 1, 2].map(item) },
        { type: 'Box', var: 'boxView', props: { width: 600, height: 500 } },
      ],
    },
  });
}

const page = (name: string) =>
  class extends SubMediator {
    static readonly NAME = name;
    init() {
      this.viewComponent = new View();
    }
    onInitUI() {
      log.push(`make ${name}`);
    }
    override byTabChanged(index: number) {
      log.push(`${name} at ${index}`);
    }
    override onClose() {
      log.push(`end ${name}`);
    }
  };

test('tabs: locked ones refuse, pages are made once and end with the window', async () => {
  addTabScene();
  const [First, Last] = [page('First'), page('Last')];
  class Tabs extends TabMediator {
    static readonly NAME = 'Tabs';
    init() {
      this.viewComponent = new View('tabs') as TabView;
    }
    protected getSubNameList() {
      return { 0: First, 1: First, 2: Last };
    }
    protected override isTabOpen(index: number) {
      return index !== 1;
    }
    protected override showLockTip(index: number) {
      log.push(`locked ${index}`);
    }
  }
  ViewMgr.it.push(Tabs);
  await pass(50);
  const { tab } = ViewMgr.it.getTop()!.view as TabView;
  for (const index of [1, 2, 0]) tab.selectedIndex = index;
  expect(tab.selectedIndex).toBe(0);
  ViewMgr.it.popAll();
  expect(log).toEqual([
    'make First',
    'First at 0',
    'locked 1',
    'make Last',
    'Last at 2',
    'First at 0',
    'end First',
    'end Last',
  ]);
});

test('a chosen tab comes into sight', async () => {
  const All = page('All');
  class Long extends TabMediator {
    static readonly NAME = 'Long';
    init() {
      const view = Object.assign(new View(), { tab: new Tab(), boxView: new Node(), panel: new Panel().size(200, 50) });
      view.addChild(view.panel).addChild(view.tab);
      view.addChild(view.boxView);
      this.viewComponent = view;
    }
    protected override addTabItems() {
      for (let count = 0; count < 6; count++) this.addTabItem(new Button().size(80, 50));
    }
    protected getSubNameList() {
      return Array(6).fill(All);
    }
  }
  ViewMgr.it.push(Long, { tabIndex: 3 });
  await pass(300);
  const { tab, panel } = ViewMgr.it.getTop()!.view as TabView;
  const seen = async (index: number) => {
    tab.selectedIndex = index;
    await pass(300);
    return panel!.hScrollBar!.value;
  };
  expect([await seen(3), await seen(2), await seen(5), await seen(0)]).toEqual([120, 120, 280, 0]);
});

test('a page that another window has borrowed is there again when that one closes', async () => {
  addTabScene();
  const Shared = page('Shared');
  const tabs = (name: string) =>
    class extends TabMediator {
      static readonly NAME = name;
      init() {
        this.viewComponent = new View('tabs') as TabView;
      }
      protected getSubNameList() {
        return { 0: Shared };
      }
    };
  for (const name of ['Owner', 'Borrower']) ViewMgr.it.push(tabs(name));
  await pass(50);
  ViewMgr.it.pop();
  await pass(50);
  const { boxView } = ViewMgr.it.getTop()!.view as TabView;
  expect([ViewMgr.it.names, boxView.nodes.length, boxView.nodes[0]?.visible]).toEqual([['Owner'], 1, true]);
});

test('scripts on nodes hear notifications while their node lives, under names of their own', () => {
  class Cell extends SMediator {
    static override NAME = '#Cell';
    override listNotificationInterests() {
      return ['ItemCountUpdate' as const];
    }
    override handleNotification({ body }: AnyNotification) {
      log.push(`${this.mediatorName} ${body}`);
    }
  }
  const nodes = [0, 1].map(() => stage.addChild(new Node()));
  for (const node of nodes) node.addScript(Cell);
  AppFacade.it.sendNotification('ItemCountUpdate', 1);
  nodes[0].destroy();
  AppFacade.it.sendNotification('ItemCountUpdate', 2);
  expect(log).toEqual(['#Cell1 1', '#Cell 1', '#Cell1 2']);
});

test("a page that is to look like a mini-game host's shows where that one has its buttons", () => {
  const capsules = () => LayerMgr.it.topLayer.nodes.filter(node => node instanceof Image);
  expect(capsules()).toEqual([]);
  host.query = new URLSearchParams('wxGame=1');
  ViewMgr.it.init();
  host.query = new URLSearchParams();
  expect(capsules()).toMatchObject([{ skin: 'single/other/wx.png', scaleX: 1.8, right: 30, top: 32 }]);
});
