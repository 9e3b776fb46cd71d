import { host } from '#engine/host';
import { files } from '#engine/load/files';
import { pictures } from '#engine/load/pictures';
import { registerBitmapFont } from '#engine/text/BitmapFont';
import { fonts } from '#engine/text/fonts';
import { readBitmapFont } from '#engine/text/readBitmapFont';
import { AppFacade } from '../AppFacade';
import { WxLocalFile } from '../assets/WxLocalFile';
import { ELangType, LangMgr } from '../lang/LangMgr';
import { SysLog } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { DeviceMgr } from '../screen/DeviceMgr';
import { services } from '../services';
import { type BitmapFontName, bitmapFontSpacing, isFirstFont } from './bitmapFonts';

const description = 'font/font.json';
const firstAtlas = 'res/atlas/font/font.atlas';
const laterAtlas = 'res/atlas/font/later.atlas';
const owner = 'FontMgr';
const names = Object.keys(bitmapFontSpacing) as BitmapFontName[];

/** The vector font of the player's language, and the bitmap fonts for figures. */
export class FontMgr {
  static readonly defaultFont = 'BenmoJianzi';
  static readonly MSJHBD = 'MSJHBD';
  /** For long texts, and for letters that the others lack. */
  static readonly reading = 'Reading';
  static readonly size = 24;
  static readonly leading = 6;
  static readonly stroke = 4;
  static font = '';

  static init() {
    FontMgr.font = LangMgr.it.getLangType() === ELangType.zh_HK ? FontMgr.MSJHBD : FontMgr.defaultFont;
    fonts.default = FontMgr.font;
    fonts.size = FontMgr.size;
    const [font, reading] = [FontMgr.font, FontMgr.reading];
    fonts.setFallback(reading, firstOf(reading));
    fonts.setFallback(font, firstOf(font), reading, firstOf(reading));
  }

  /** Small fonts with the letters of the login screen; the whole ones take their place when they have come. */
  static async preloadFirst() {
    if (!isKeptByHost()) await loadAll([FontMgr.font, FontMgr.reading].map(firstOf));
  }

  /** Texts are drawn in a common font until theirs is there, and for good when it never comes. */
  static async preloadTTF(): Promise<boolean> {
    if (isKeptByHost()) {
      await WxLocalFile.loadTTF(FontMgr.font, FontMgr.font);
      return true;
    }
    const [loaded] = await loadAll([FontMgr.font, FontMgr.reading]);
    if (!loaded) fonts.default = 'Arial';
    return !!loaded;
  }

  /** After each login check, beside the main tables: those without which nobody can enter. */
  static async loadBMFonts() {
    await FontMgr.loadAtlas(firstAtlas, names.filter(isFirstFont));
    services.events.sendClientEvent('loading_bmfont');
    AppFacade.it.sendNotification(NotifyName.LoadingProgress, 20);
    SysLog.log('加载位图字体完成');
  }

  /** The others, when the island can be seen. */
  static loadLaterBMFonts(): Promise<void> {
    return FontMgr.loadAtlas(
      laterAtlas,
      names.filter(name => !isFirstFont(name)),
    );
  }

  private static async loadAtlas(atlas: string, fonts: readonly BitmapFontName[]) {
    const text = await files.read(description, 'text');
    await pictures.request(atlas, owner);
    const sources = readDescriptions(text);
    for (const name of fonts) FontMgr.register(name, sources);
  }

  private static register(name: BitmapFontName, sources: Record<string, string>) {
    try {
      const font = readBitmapFont(JSON.parse(sources[`${name}.fnt`]));
      const page = pictures.get(`font/font/${name}.png`);
      if (!font || !page) throw new Error(page ? 'its description cannot be read' : 'its page is missing');
      registerBitmapFont(name, font, page, { letterSpacing: bitmapFontSpacing[name] });
    } catch (error) {
      SysLog.error(`位图字体加载失败: ${name}`, error);
    }
  }

  /** At logout: the next login loads them again. */
  static clearBMFonts() {
    pictures.release(owner);
  }
}

/** The developer tools of one host show fonts as a page does. */
const isKeptByHost = () => WxLocalFile.available && !(host.miniGame === 'tt' && DeviceMgr.dev.platform === 'devtools');
const firstOf = (name: string) => `${name}-first`;
const loadAll = (names: string[]) => Promise.all(names.map(name => fonts.load(`res/ttf/${name}.ttf`, name)));

function readDescriptions(text: string | null): Record<string, string> {
  try {
    return JSON.parse(text ?? '{}');
  } catch (error) {
    SysLog.error(`${description}已损坏`, error);
    return {};
  }
}
