import { AppFacade } from '#frame/AppFacade';
import { EChatFaceType } from '#frame/enums/shared';
import { ELangServerType, tranS } from '#frame/lang/LangMgr';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { MsgUtil } from '#player/notice/MsgUtil';
import { ChatRefMgr } from './ChatRefMgr';
import type { ChatVO } from './ChatVO';

const faceCode = /#\d{1,3}#/g;
/** Of a face's picture at full size. */
const face = { width: 90, height: 75 };

/**
 * Turns messages into markup for `HtmlText`. Only the server's templates hold any; what players write, and what they are
 * called, is shown letter by letter, but for the codes of faces.
 */
export class ChatMsgUtil {
  /** `scale` is that of faces: 1 in bubbles, 0.5 in lines, 0.4 on the main screen's bar. */
  static getHtml({ i18nMsg }: Pick<ChatVO, 'i18nMsg'>, scale = 1): string {
    if (!i18nMsg) return '';
    if (!i18nMsg.refId) return ChatMsgUtil.parseChatEmoji(HtmlUtil.escape(i18nMsg.content), scale);
    const text = tranS({ ...i18nMsg, params: i18nMsg.params?.map(asValue) }, ELangServerType.GameServerMsg);
    return ChatMsgUtil.parseKeyValue(ChatMsgUtil.parseChatEmoji(text, scale));
  }

  /** Codes of faces become pictures, or the names of those that move. Others stay as they were typed. */
  static parseChatEmoji(text: string | null | undefined, scale = 1): string {
    return (text ?? '').replace(faceCode, code => {
      const ref = ChatRefMgr.it.getChatFaceRef(code);
      if (!ref) return code;
      if (ref.type === EChatFaceType.Spine) return StrUtil.format('[表情-{0}]', ref.text);
      const source = HtmlUtil.escape(`ui/chatFace/${ref.faceIcon}`);
      return `<img src='${source}' width='${face.width * scale}' height='${face.height * scale}'/>`;
    });
  }

  static parseKeyValue(text: string | null | undefined): string {
    return MsgUtil.parseKeyValue(text ?? '');
  }

  /** The target of a tapped link: a function opens, if the player may use it. Nothing else can be opened from a text. */
  static handleLinkEvent(target: string) {
    const eventId = readTarget(target)?.eventId;
    if (Number(eventId) > 0) AppFacade.it.sendJumpByFnId(Number(eventId));
  }
}

function readTarget(target: string): Record<string, unknown> | null {
  try {
    return StrUtil.decodeJsonStr(ChatMsgUtil.parseKeyValue(target)) as Record<string, unknown> | null;
  } catch {
    return null;
  }
}

/** A value may stand in a template's braces, but never open or close them, or add to what they hold. */
const asValue = (text: string) => HtmlUtil.escape(text).replace(/[{}=,]/g, sign => `&#${sign.charCodeAt(0)};`);
