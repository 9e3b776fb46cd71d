/*
 * Turns a schema into the text of an ES module that exports one object holding its enumerations
 * and message classes. Each message becomes a constructor with prototype defaults, and its encode
 * and decode bodies are joined from one piece of text per field. Generated classes reach each
 * other through $root when they are called, so messages may stand in any order and may refer to
 * themselves.
 */
import type { Field, Message, Schema } from '../../../tools/generate/protocol/Schema';

/**
 * The code that protobufjs' own command-line tool would write for a schema (module form, with `create`, `encode` and
 * `decode`, without checks, conversions and comments): the reference that our table and codec are measured beside.
 */
export function writeStaticCode(schema: Schema): string {
  const enumerations = new Set(schema.enumerations.map(each => each.name));
  return [
    "import protobuf from 'protobufjs/minimal.js';",
    'const $Reader = protobuf.Reader, $Writer = protobuf.Writer, $util = protobuf.util;',
    'const $root = protobuf.roots.default = {};',
    ...schema.enumerations.map(({ name, members }) => {
      // One line fills both directions: for a member A of value 1, valuesById[1] becomes 'A' and
      // values.A becomes 1. As values inherits from valuesById, it answers to names and numbers
      // alike.
      const lines = members.map(each => `  values[valuesById[${each.value}] = '${each.name}'] = ${each.value};`);
      return `$root.${name} = (function () {\n  const valuesById = {}, values = Object.create(valuesById);\n${lines.join('\n')}\n  return values;\n})();`;
    }),
    ...schema.messages.map(message => writeClass(message, enumerations)),
    'export default $root;',
  ].join('\n');
}

/**
 * A kind missing here is length-delimited, wire type 2. The decoder also takes absence as a sign
 * that a list of that kind cannot be packed.
 */
const wireTypes: Record<string, number> = { int32: 0, int64: 0, bool: 0, double: 1 };
const defaults: Record<string, string> = { bool: 'false', string: "''", bytes: '$util.newBuffer([])' };

function writeClass(message: Message, enumerations: Set<string>): string {
  // Enumerations travel as int32, so they must be recognised before the test for nested messages,
  // which takes every unknown name for a class.
  const kind = (field: Field) => (enumerations.has(field.type) ? 'int32' : field.type);
  const nested = (field: Field) => !/^(int32|int64|bool|double|string|bytes)$/.test(kind(field));
  const lists = message.fields.filter(field => field.mode === 'repeated');
  const name = message.name;
  // Lists get a fresh array in the constructor because the prototype's emptyArray is shared by all
  // instances and frozen. Null properties are not copied, so the defaults show through.
  return `$root.${name} = (function () {
  function ${name}(p) {
${lists.map(field => `    this.${field.name} = [];`).join('\n')}
    if (p) for (let ks = Object.keys(p), i = 0; i < ks.length; ++i) if (p[ks[i]] != null) this[ks[i]] = p[ks[i]];
  }
${message.fields.map(field => `  ${name}.prototype.${field.name} = ${field.mode === 'repeated' ? '$util.emptyArray' : nested(field) ? 'null' : (defaults[kind(field)] ?? field.default ?? 0)};`).join('\n')}
  ${name}.create = function create(properties) { return new ${name}(properties); };
  ${name}.encode = function encode(m, w) {
    if (!w) w = $Writer.create();
${message.fields.map(field => writeEncoding(field, kind(field), nested(field))).join('\n')}
    return w;
  };
  ${name}.decode = function decode(r, l) {
    if (!(r instanceof $Reader)) r = $Reader.create(r);
    const c = l === undefined ? r.len : r.pos + l, m = new $root.${name}();
    while (r.pos < c) {
      const t = r.uint32();
      switch (t >>> 3) {
${message.fields.map(field => writeDecoding(field, kind(field), nested(field))).join('\n')}
      default: r.skipType(t & 7); break;
      }
    }
    return m;
  };
  return ${name};
})();`;
}

function writeEncoding(field: Field, kind: string, nested: boolean): string {
  const { name, number, mode } = field;
  // Field number and wire type in one tag: a string in field 3 gives 3 * 8 + 2 = 26.
  const key = number * 8 + (wireTypes[kind] ?? 2);
  // A nested message is written into a fork, since its length must precede it and is known only at
  // ldelim.
  const write = (value: string) =>
    nested ? `$root.${kind}.encode(${value}, w.uint32(${key}).fork()).ldelim()` : `w.uint32(${key}).${kind}(${value})`;
  // List elements are written unpacked, each with its own tag.
  if (mode === 'repeated') {
    return `    if (m.${name} != null && m.${name}.length) for (let i = 0; i < m.${name}.length; ++i) ${write(`m.${name}[i]`)};`;
  }
  // The own-property test keeps a default on the prototype from being written as if it had been
  // set.
  const guard = mode === 'optional' ? `if (m.${name} != null && Object.hasOwnProperty.call(m, '${name}')) ` : '';
  return `    ${guard}${write(`m.${name}`)};`;
}

function writeDecoding({ name, number, mode }: Field, kind: string, nested: boolean): string {
  const read = nested ? `$root.${kind}.decode(r, r.uint32())` : `r.${kind}()`;
  if (mode !== 'repeated') return `      case ${number}: m.${name} = ${read}; break;`;
  const start = `if (!(m.${name} && m.${name}.length)) m.${name} = [];`;
  if (nested || wireTypes[kind] === undefined) return `      case ${number}: ${start} m.${name}.push(${read}); break;`;
  // Numbers are accepted packed or single. The length must be read before r.pos is added: a length
  // byte of 3 at position 10 leaves the reader at 11, so the list ends at 14.
  return `      case ${number}: ${start} if ((t & 7) === 2) { const c2 = r.uint32() + r.pos; while (r.pos < c2) m.${name}.push(${read}); } else m.${name}.push(${read}); break;`;
}
