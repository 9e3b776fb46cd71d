import { reportError } from '#engine/errors';
import { AppFacade } from '#frame/AppFacade';
import { NetLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { LangRefMgr } from '#frame/tables/LangRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdProto, net } from '#protocol';
import { hasField } from './codec/hasField';
import { inflate } from './inflate';
import { logMessage } from './logMessage';
import type { NetReqVO } from './NetReqVO';
import { Subscribers } from './Subscribers';

/** What a request fails with when no reply came that could be read. */
export const noReply = -1;
/** So many numbers of messages are remembered. */
const memory = 1000;
/** The server's word that the session has ended. */
const sessionEnded = 32;

/**
 * Takes what the server sends, one envelope at a time: settles the request that it answers, tells pushes and the
 * messages carried along. Whatever is wrong with one message touches no other.
 */
export class Inbox {
  readonly subscribers = new Subscribers();
  /** The server's running number of the last message that came. */
  serverIndex = 0;
  /** Numbers of messages with news in them. What comes twice is told once: paid goods would be counted again. */
  private readonly told = new Set<number>();

  constructor(
    private readonly waiting: Map<number, NetReqVO>,
    private readonly onSessionEnd: () => void,
  ) {}

  /** Each session counts anew. */
  restart() {
    this.serverIndex = 0;
    this.told.clear();
  }

  private isNew(index: number): boolean {
    if (!index) return true;
    if (this.told.has(index)) return false;
    this.told.add(index);
    if (this.told.size > memory) this.told.delete(this.told.values().next().value!);
    return true;
  }

  /** False when the envelope cannot be read: nobody knows then what it was to tell. */
  receive(bytes: Uint8Array): boolean {
    const envelope = readEnvelope(bytes);
    if (!envelope) return false;
    // A reply that is sent once more keeps its old number.
    this.serverIndex = Math.max(this.serverIndex, envelope.serverIndex);
    const request = this.waiting.get(envelope.clientIndex);
    this.waiting.delete(envelope.clientIndex);
    if (envelope.result) this.succeed(envelope, request);
    else this.fail(envelope, request);
    request?.recycleSelf();
    return true;
  }

  private succeed(envelope: net.ServerCmdData, request?: NetReqVO) {
    const code = String(envelope.messageId);
    const body = readBody(code, () => (envelope.compress ? inflate(envelope.data) : envelope.data));
    if (!body) {
      request?.reject(noReply);
      return;
    }
    logMessage('Socket收到消息', code, body);
    if (envelope.operationId) Object.assign(body, { operationId: envelope.operationId });
    const isPush = envelope.clientIndex === 0;
    if ((isPush || envelope.appendData) && this.isNew(envelope.serverIndex)) {
      if (isPush && RefLoader.it.isLoadMainRef) this.subscribers.tell(code, body);
      if (envelope.appendData) this.tellAppended(envelope.appendData.appendItem);
    }
    request?.resolve(body);
    services.behaviour.removeCode(code);
  }

  private tellAppended(items: net.CmdAppendItem[]) {
    for (const { id, data } of items) {
      const code = String(id);
      const body = readBody(code, () => data);
      if (body) {
        logMessage('Socket收到附加消息', code, body);
        this.subscribers.tell(code, body);
      } else if (!CmdProto[code]) return;
    }
  }

  private fail({ messageId, errorCode, data }: net.ServerCmdData, request?: NetReqVO) {
    if (errorCode === sessionEnded) {
      this.onSessionEnd();
      return;
    }
    request?.reject(errorCode);
    const text = new TextDecoder().decode(data);
    NetLog.error(`Socket收到错误消息: ${messageId} ErrorCode: ${errorCode} ErrorTip: ${text}`);
    const known = RefLoader.it.isLoadMainRef ? LangRefMgr.it.getErrorRef(errorCode) : null;
    try {
      AppFacade.it.sendNotification(NotifyName.NetError, errorCode, known?.desc ?? text);
    } catch (error) {
      reportError(error);
    }
  }
}

function readEnvelope(bytes: Uint8Array): net.ServerCmdData | null {
  try {
    const envelope = net.ServerCmdData.decode(bytes);
    // The last field that is always there: without it the rest has been cut off.
    if (hasField(envelope, 'compress')) return envelope;
    NetLog.error(`Socket消息不完整: ${bytes.length}`);
  } catch (error) {
    NetLog.error(`Socket消息无法解析: ${bytes.length}`, error);
  }
  return null;
}

function readBody(code: string, read: () => Uint8Array): object | null {
  const types = CmdProto[code];
  if (!types) {
    NetLog.error(`收到不存在的协议ID：${code}`);
    return null;
  }
  try {
    return types.reply.decode(read());
  } catch (error) {
    NetLog.error(`Socket消息内容无法解析: ${code}`, error);
    return null;
  }
}
