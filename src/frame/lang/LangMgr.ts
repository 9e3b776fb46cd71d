import { host } from '#engine/host';
import { files } from '#engine/load/files';
import { single } from '#mvc/instances';
import { SysLog } from '../log/loggers';
import { ItemRefMgr } from '../tables/ItemRefMgr';
import { LangRefMgr } from '../tables/LangRefMgr';
import { Lang, type LangKey } from '../texts/Lang';
import { setLanguagePack, tran } from '../texts/translate';
import { StrUtil } from '../util/StrUtil';

export enum ELangType {
  zh_CN = 'zh_CN',
  zh_HK = 'hk',
}

/** Which text of which table a server text is. */
export enum ELangServerType {
  EmailTitle = 0,
  EmailMsg = 1,
  EmailHead = 2,
  EmailSign = 3,
  GameServerMsg = 4,
  ErrorMsg = 5,
}

/** A text that the server names by number, or writes out itself as `content`. */
export interface ServerText {
  refId?: number;
  params?: readonly string[];
  /** Values to fill in instead of `params`. */
  params2?: readonly string[];
  content?: string;
}

const storageKey = 'hwLang';

/** The language of this start, its pack of texts, and the texts that the server sends by number. */
export class LangMgr {
  /** The built-in language. */
  readonly langType = ELangType.zh_CN;

  static get it(): LangMgr {
    return single(LangMgr);
  }

  get langKey(): string {
    return Object.keys(ELangType).find(key => ELangType[key as keyof typeof ELangType] === this.langType) ?? '';
  }

  saveLangType(lang: string) {
    host.storage.set(storageKey, lang);
  }

  /** The stored choice. It comes from the page's address and becomes part of a path, so only known ones count. */
  getLangType(): ELangType {
    const stored = host.storage.get(storageKey);
    return Object.values(ELangType).find(lang => lang === stored) ?? this.langType;
  }

  /** Once at start, before the first screens. Without its pack the game stays in the built-in language. */
  async setLang() {
    const lang = this.getLangType();
    if (lang === this.langType) return;
    setLanguagePack(readPack(await files.read(`i18n/${lang}/${lang}.json`, 'text')));
    for (const key of Object.keys(Lang) as LangKey[]) Lang[key] = tran(Lang[key]);
  }

  translate(text: string): string {
    return tran(text);
  }

  tranServerMsg(record: ServerText, kind: ELangServerType): string {
    const { refId } = record;
    if (refId) {
      if (kind === ELangServerType.EmailHead) return LangRefMgr.it.getMailRef(refId)?.mailHead ?? '';
      if (kind === ELangServerType.EmailSign) return LangRefMgr.it.getMailRef(refId)?.signature ?? '';
      const text = findText(refId, kind);
      const named = kind === ELangServerType.GameServerMsg ? nameItems(record) : record.params2;
      if (text && named) return StrUtil.formats(text, named);
      if (text) return StrUtil.removeEmojis(StrUtil.formats(text, record.params ?? []));
    }
    return record.content ?? '';
  }
}

export const tranS = (record: ServerText, kind: ELangServerType): string => LangMgr.it.tranServerMsg(record, kind);

function readPack(text: string | null): Record<string, string> {
  try {
    return JSON.parse(text ?? '{}') ?? {};
  } catch (error) {
    SysLog.error('语言包已损坏', error);
    return {};
  }
}

function findText(refId: number, kind: ELangServerType): string | undefined {
  const texts = LangRefMgr.it;
  if (kind === ELangServerType.EmailTitle) return texts.getMailRef(refId)?.title;
  if (kind === ELangServerType.EmailMsg) return texts.getMailRef(refId)?.desc;
  if (kind === ELangServerType.GameServerMsg) return texts.getServerMsgRef(refId)?.msg;
  return kind === ELangServerType.ErrorMsg ? texts.getErrorRef(refId)?.desc : undefined;
}

/** Two messages tell of items as "id#count" and show their names. */
function nameItems({ refId, params = [], params2 }: ServerText): readonly string[] | undefined {
  const nameOf = (item = '') => ItemRefMgr.it.getItemRef(item.split('#')[0])?.name ?? '';
  if (refId === 40) return [nameOf(params[0])];
  if (refId === 41) return [params[0] ?? '', nameOf(params[1])];
  return params2;
}
