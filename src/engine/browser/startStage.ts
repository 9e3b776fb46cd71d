import 'pixi.js/unsafe-eval';
import './batches';
import type { Renderer } from 'pixi.js';
import { clock } from '../clock';
import { host } from '../host';
import { CardImage } from '../load/CardImage';
import type { Stage } from '../Stage';
import { drawFromSmallCopies } from './smallCopies';

export interface StageSettings {
  /** Size of the stage in design pixels, asked again whenever the window's changes. */
  size: () => { width: number; height: number };
  background?: string;
  /** For hosts that are slow to draw: one pixel for each of the design, edges as they come. */
  coarse?: boolean;
  /** For hosts that tell the game itself where a phone has its cut-outs. */
  toTheEdge?: boolean;
}

/** After which a keyboard has gone, in ms. */
const keyboardTime = 300;

/** Makes the renderer, puts the canvas into the page and brings the pointer to the stage. */
export async function startStage(stage: Stage, settings: StageSettings) {
  const { size, background = '#0b1c33', coarse = false, toTheEdge = false } = settings;
  const renderer = await makeRenderer(background, !coarse);
  const canvas = renderer.canvas as HTMLCanvasElement;
  canvas.style.cssText = 'position:absolute;touch-action:none;outline:none';
  canvas.role = 'img';
  canvas.ariaLabel = document.title;
  document.body.appendChild(canvas);
  const safe = safeArea(toTheEdge);
  let page = { width: 0, height: 0 };
  const fit = () => {
    if (isTyping() && innerWidth === page.width && innerHeight < page.height) return showField(); // it is the keyboard
    scrollTo(0, 0);
    page = { width: innerWidth, height: innerHeight };
    const { left, top, width: pageWidth, height: pageHeight } = safe.getBoundingClientRect();
    host.width = pageWidth;
    host.height = pageHeight;
    host.pixelRatio = devicePixelRatio || 1;
    const { width, height } = size();
    const scale = fitStage(stage, renderer, width, height, coarse ? 1 : 2);
    canvas.style.left = `${left + (pageWidth - width * scale) / 2}px`;
    canvas.style.top = `${top + (pageHeight - height * scale) / 2}px`;
  };
  fit();
  window.addEventListener('resize', fit);
  new ResizeObserver(() => {
    const { width, height } = safe.getBoundingClientRect();
    // Some phones tell their edges late. What a keyboard takes has been heard of already.
    if (!isTyping() && (width !== host.width || height !== host.height)) fit();
  }).observe(safe);
  document.addEventListener('focusin', fit); // the next field, while the keyboard stays
  document.addEventListener('focusout', () => clock.after(keyboardTime, fit));
  listen(stage, canvas);
  stage.show(renderer);
}

/** Covers the page without what a notch, round corners and the bar for gestures take from it. */
function safeArea(toTheEdge: boolean): HTMLElement {
  const area = document.createElement('div');
  const edge = (side: string) => `${side}:${toTheEdge ? '0' : `env(safe-area-inset-${side})`}`;
  area.style.cssText = `position:fixed;visibility:hidden;${['left', 'top', 'right', 'bottom'].map(edge).join(';')}`;
  document.body.append(area);
  return area;
}

const isTyping = () => !!document.activeElement?.matches('input, textarea');

/** The field is fixed over the canvas, so no browser can scroll to it. */
function showField() {
  const hidden = document.activeElement!.getBoundingClientRect().bottom + 12 - innerHeight;
  if (hidden > 0) scrollBy(0, hidden);
}

async function makeRenderer(backgroundColor: string, antialias: boolean): Promise<Renderer> {
  // Of pixi's extensions we need none: pointer, texts of the page and the like are our own.
  const extensions = { skipExtensionImports: true };
  const options = { width: 1, height: 1, backgroundColor, antialias, autoDensity: false, ...extensions };
  if (host.query.get('r') !== 'canvas') {
    const { ImagePage, WebGLRenderer } = await import('./webgl');
    const renderer = new WebGLRenderer();
    try {
      await renderer.init(options);
      const canvas = renderer.canvas as HTMLCanvasElement;
      // Of the textures that a new context has lost, pixi only forgets the first 16.
      canvas.addEventListener('webglcontextrestored', () => renderer.resetState());
      ImagePage.isUsed = true;
      CardImage.send = source => renderer.texture.initSource(source);
      return renderer as Renderer;
    } catch (error) {
      if (host.query.get('r') === 'webgl') throw error;
    }
  }
  const { CanvasRenderer } = await import('./canvas');
  const renderer = new CanvasRenderer();
  await renderer.init(options);
  const { canvasContext } = renderer;
  // Pixi sets a blend mode only when it differs from the last one, but a shape that is done takes its own back.
  canvasContext.setBlendMode = mode => {
    canvasContext.activeContext.globalCompositeOperation = canvasContext.blendModes[mode] ?? 'source-over';
  };
  drawFromSmallCopies(canvasContext.rootContext as unknown as CanvasRenderingContext2D);
  return renderer as unknown as Renderer;
}

/** The stage fills the window with whole design pixels; the picture is as sharp as the screen, up to a limit. */
function fitStage(stage: Stage, renderer: Renderer, width: number, height: number, sharpest: number): number {
  const scale = Math.min(host.width / width, host.height / height);
  const resolution = Math.min(sharpest, Math.max(1, scale * host.pixelRatio));
  renderer.resize(width, height, resolution);
  const canvas = renderer.canvas as HTMLCanvasElement;
  canvas.style.width = `${width * scale}px`;
  canvas.style.height = `${height * scale}px`;
  stage.size(width, height);
  return scale;
}

function listen(stage: Stage, canvas: HTMLCanvasElement) {
  const at = (event: MouseEvent): [number, number] => {
    const box = canvas.getBoundingClientRect();
    return [
      ((event.clientX - box.left) / box.width) * stage.width,
      ((event.clientY - box.top) / box.height) * stage.height,
    ];
  };
  const { input } = stage;
  canvas.addEventListener('pointerdown', event => {
    if (event.isTrusted) canvas.setPointerCapture(event.pointerId);
    input.down(...at(event), event.pointerId, event.button);
  });
  canvas.addEventListener('pointermove', event => input.move(...at(event), event.pointerId));
  canvas.addEventListener('pointerup', event => input.up(...at(event), event.pointerId));
  canvas.addEventListener('pointercancel', event => input.cancel(event.pointerId));
  canvas.addEventListener('contextmenu', event => event.preventDefault());
  canvas.addEventListener('wheel', event => input.wheel(...at(event), event.deltaY), { passive: true });
}
