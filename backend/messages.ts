import { zlibSync } from 'fflate';
import { decodeMessage } from '#net/codec/decodeMessage';
import { encodeMessage } from '#net/codec/encodeMessage';
import { hasField } from '#net/codec/hasField';
import type { Layout } from '#net/codec/Layout';
import { CmdProto, net } from '#protocol';
import { ErrorCode, Refusal } from './ErrorCode';

export type Envelope = Partial<net.ServerCmdData>;

/** Longer bodies travel compressed. */
const longest = 2048;
const nothing = new Uint8Array();

/** Null for bytes that are no request: nobody knows then who waits for an answer. */
export function readRequest(frame: Uint8Array): net.ClientCmdData | null {
  try {
    const request = net.ClientCmdData.decode(frame);
    return hasField(request, 'clientTime') && request.clientIndex > 0 ? request : null;
  } catch {
    return null;
  }
}

/** The body of a request, which may be left out when it has no fields. */
export function readBody(code: string, data: Uint8Array = nothing): object {
  const type = CmdProto[code]?.request;
  if (!type) throw new Refusal(ErrorCode.NotBuilt);
  let body: object;
  try {
    body = decodeMessage(type, data);
  } catch {
    throw new Refusal(ErrorCode.BadRequest);
  }
  if (!isWhole(type.layout, body)) throw new Refusal(ErrorCode.BadRequest);
  return body;
}

/** A message that was cut between two fields can be read, but lacks some that are always there. */
function isWhole(layout: Layout, message: object): boolean {
  return layout.fields.every(({ name, required, repeated, type }) => {
    if (!Object.hasOwn(message, name)) return !required;
    if (!type) return true;
    const value = (message as Record<string, unknown>)[name];
    return (repeated ? (value as object[]) : [value as object]).every(each => isWhole(type.layout, each));
  });
}

/** The body of a reply or push. */
export const writeBody = (code: string, fields: object): Uint8Array =>
  encodeMessage(CmdProto[code]!.reply, fields).finish();

export function writeEnvelope(envelope: Envelope): Uint8Array {
  const { data, result } = envelope;
  if (result && data && data.length > longest) {
    const smaller = zlibSync(data);
    if (smaller.length < data.length) envelope = { ...envelope, data: smaller, compress: true };
  }
  return encodeMessage(net.ServerCmdData, envelope as net.ServerCmdData).finish();
}

export const withoutAppended = (frame: Uint8Array): Uint8Array =>
  encodeMessage(net.ServerCmdData, { ...net.ServerCmdData.decode(frame), appendData: undefined }).finish();

export const refuse = ({ code, message }: Refusal): Envelope => ({
  errorCode: code,
  data: new TextEncoder().encode(message),
});
