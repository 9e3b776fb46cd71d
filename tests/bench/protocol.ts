/*
 * Measures the project's message codec against generated protobufjs code in three ways: packed
 * code size, decoding and encoding of sample messages, and the handling of a whole compressed
 * frame. The static code is written once from the schema; that text is bundled for the size and
 * then loaded as a module for the timings. Samples, codec types and static classes are matched by
 * message name, so a sample needs an entry of the same name in both.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { gzipSync } from 'node:zlib';
import { build } from 'esbuild';
import { unzlibSync, zlibSync } from 'fflate';
import protobuf from 'protobufjs/minimal';
import { decodeMessage } from '#net/codec/decodeMessage';
import { encodeMessage } from '#net/codec/encodeMessage';
import type { MessageType } from '#net/codec/MessageType';
import { net } from '#protocol';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';
import { readSchema } from '../../tools/generate/protocol/readSchema';
import { makeSamples } from './protocol/samples';
import { writeStaticCode } from './protocol/staticCode';

type StaticClass = { encode(message: object): protobuf.Writer; decode(bytes: Uint8Array): object };

const root = join(import.meta.dirname, '../..');

/** Our table and codec beside the static code that protobufjs would generate from the same schema. */
export async function run(report: Report): Promise<void> {
  const code = writeStaticCode(await readSchema(join(root, 'protocol'), []));
  await reportSize(code, report);
  const classes = await loadStaticCode(code);
  for (const [name, message] of Object.entries(makeSamples())) {
    const type = (net as unknown as Record<string, MessageType<object>>)[name]!;
    // Both decoders read these same bytes, which our encoder wrote.
    const bytes = encodeMessage(type, message).finish();
    const Reference = classes[name]!;
    const [decoding, referenceDecoding] = sideBySide(
      40,
      100,
      () => decodeMessage(type, bytes),
      () => Reference.decode(bytes),
    );
    report(`protocol: decode ${name}, ${bytes.length} bytes`, decoding, 'µs', referenceDecoding);
    const [encoding, referenceEncoding] = sideBySide(
      40,
      100,
      () => encodeMessage(type, message).finish(),
      () => Reference.encode(message).finish(),
    );
    report(`protocol: encode ${name}`, encoding, 'µs', referenceEncoding);
  }
  reportFrame(classes, report);
}

/** A whole frame as the socket brings it: the envelope, the inflated body and the body's class. */
function reportFrame(classes: Record<string, StaticClass>, report: Report): void {
  const body = net.CmdRankInfoRspMsg;
  // Packed once before the timing, so the measured work is reading the envelope, inflating and
  // reading the body, without any compression.
  const data = zlibSync(encodeMessage(body, makeSamples().CmdRankInfoRspMsg).finish());
  const envelope = {
    messageId: 2651,
    clientIndex: 7,
    serverIndex: 70,
    result: true,
    errorCode: 0,
    data,
    compress: true,
  };
  const frame = net.ServerCmdData.encode(envelope).finish();
  const [ours, reference] = sideBySide(
    40,
    100,
    () => body.decode(unzlibSync(net.ServerCmdData.decode(frame).data)),
    () => {
      const { data } = classes.ServerCmdData!.decode(frame) as typeof envelope;
      classes.CmdRankInfoRspMsg!.decode(unzlibSync(data));
    },
  );
  report('protocol: envelope, inflate and body', ours, 'µs', reference);
}

/**
 * Bundles both sides in memory with the same options and compares their gzipped sizes. The
 * reference comes from a string, so resolveDir tells esbuild where to look for its protobufjs
 * import; the runtime it pulls in counts towards its size.
 */
async function reportSize(code: string, report: Report): Promise<void> {
  const options = { bundle: true, minify: true, write: false, format: 'esm', absWorkingDir: root } as const;
  const ours = await build({ ...options, entryPoints: ['generated/protocol.ts'] });
  const stdin = { contents: code, resolveDir: root };
  const reference = await build({ ...options, stdin });
  const kilobytes = (text: Uint8Array) => gzipSync(text, { level: 9 }).length / 1024;
  report(
    'protocol: code',
    kilobytes(ours.outputFiles[0]!.contents),
    'KB',
    kilobytes(reference.outputFiles[0]!.contents),
  );
}

async function loadStaticCode(code: string): Promise<Record<string, StaticClass>> {
  // Plain numbers for 64-bit fields, as in our own codec.
  protobuf.util.Long = undefined as never;
  // The readers choose between Long objects and numbers when configured, so clearing Long has no
  // effect on them until this call.
  protobuf.configure();
  // The file must lie below the project root, because Node resolves its protobufjs import from the
  // file's own folder upwards.
  const file = join(root, '.cache/protocol-static.mjs');
  await mkdir(join(root, '.cache'), { recursive: true });
  await writeFile(file, code);
  // Node caches modules by URL, so a second call in the same process would get the classes of the
  // first.
  return (await import(pathToFileURL(file).href)).default;
}
