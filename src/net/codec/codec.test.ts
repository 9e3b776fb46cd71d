/*
 * Holds the codec to exact bytes, written as hex. One table of cases runs through the encoder and
 * another, of broken input, through the decoder; the tests between them cover texts, defaults,
 * lists, unknown fields and nested blocks. The cases name their class as text, which is looked up
 * in the protocol. As whole outputs are compared, a change in field order or in what is left out
 * fails here too.
 */
import { describe, expect, test } from 'vitest';
import { CmdProto, net } from '#protocol';
import { decodeMessage } from './decodeMessage';
import { encodeMessage } from './encodeMessage';
import { hasField } from './hasField';
import type { MessageType } from './MessageType';

const types = net as unknown as Record<string, MessageType<object>>;
/**
 * Puts a space after each pair of digits and trims the last one: AC02 becomes "AC 02", and no
 * bytes give ''.
 */
const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex').replace(/../g, '$& ').trim().toUpperCase();
/**
 * Splitting '' gives one empty piece, which would become a byte 0; the filter drops it, and also
 * the piece after a trailing space.
 */
const bytes = (text: string) => Uint8Array.from(text.split(' ').filter(Boolean), each => Number.parseInt(each, 16));

// A key is the field number times 8 plus the wire type, so 30 is field 6 with a varint. 300 is 2 *
// 128 + 44: the low seven bits come first, with the top bit set because more follows, hence AC 02.
// A negative int32 is written as a 64-bit number and takes ten bytes.
test.each([
  ['an empty request', 'CmdDaySignInInfoReqMsg', {}, ''],
  ['a list, one key an element', 'CmdArenaSetReqMsg', { generals: [3, 5] }, '30 03 30 05'],
  ['the same list under another number', 'CmdArenaEnterReqMsg', { generals: [3, 5] }, '10 03 10 05'],
  ['an empty list', 'CmdArenaSetReqMsg', { generals: [] }, ''],
  ['an optional field that is not set', 'CmdFuncRankInfoReqMsg', { functionId: 7 }, '08 07'],
  ['an optional field set to 0', 'CmdFuncRankInfoReqMsg', { functionId: 7, index: 0 }, '08 07 10 00'],
  ['a negative int32', 'CmdSceneEnterReqMsg', { refId: -1 }, '08 FF FF FF FF FF FF FF FF FF 01'],
  ['an int64', 'CmdClearPrivateChatReqMsg', { targetPlayerId: 300 }, '08 AC 02'],
  ['a large int64', 'CmdClearPrivateChatReqMsg', { targetPlayerId: 2 ** 53 - 1 }, '08 FF FF FF FF FF FF FF 0F'],
  ['a negative int64', 'CmdClearPrivateChatReqMsg', { targetPlayerId: -2 }, '08 FE FF FF FF FF FF FF FF FF 01'],
  ['a list of int64', 'CmdReadPrivateChatReqMsg', { targetPlayerIds: [300, 301] }, '08 AC 02 08 AD 02'],
  [
    'a required false',
    'CmdFireworksBuyReqMsg',
    { activityId: 'a', buyCount: 1, isFree: false },
    '0A 01 61 10 01 18 00',
  ],
  [
    'doubles',
    'CmdSceneNpcEnterInsReqMsg',
    { npcId: 1, x: 1.5, y: 0 },
    '08 01 11 00 00 00 00 00 00 F8 3F 19 00 00 00 00 00 00 00 00',
  ],
  [
    'an id set to 0',
    'CmdVuzOzozuzChatInfoReqMsg',
    { type: 10, subActivityId: 'x', insUid: 5, playerId: 0 },
    '08 0A 12 01 78 18 05 20 00',
  ],
  ['an id not set', 'CmdVuzOzozuzChatInfoReqMsg', { type: 10, subActivityId: 'x', insUid: 5 }, '08 0A 12 01 78 18 05'],
  ['the bytes of a text, not its letters', 'CmdAuctionInfoReqMsg', { activityId: 'é' }, '0A 02 C3 A9'],
  ['names without values', 'CmdFriendFindReqMsg', { search: 'abc', serverId: undefined, who: null }, '0A 03 61 62 63'],
  ['a name that the class does not have', 'CmdGeneralDevilFruitListReqMsg', { refId: 3 }, ''],
  ['a required field left to its default', 'CmdBoxOpenReqMsg', { uid: 4, sceneId: 2 }, '08 04 10 01 18 02'],
  ['an enumeration left to its first member', 'CmdBusterRankInfoReqMsg', { activityId: '' }, '0A 00 10 01'],
  ['a nested record', 'CmdMoveSyncReqMsg', { vos: [{ uid: 1 }] }, '12 02 08 01'],
])('encodes %s', (_, name, values, expected) => {
  const type = types[name];
  expect(hex(encodeMessage(type, values).finish())).toBe(expected);
  // The literal above lacks class defaults and may hold null; create drops null and undefined,
  // adds empty lists and brings the defaults by its prototype. Both must give the same bytes.
  expect(hex(encodeMessage(type, type.create(values)).finish())).toBe(expected);
});

// A nested record has no default that could be written in its place, unlike a number or a text.
// The error has to name the field.
test('a message without its required record is not encoded', () => {
  expect(() => encodeMessage(net.CmdDeadSyncReqMsg, { vos: [] } as never)).toThrow('centerPos');
});

test('texts of every length and script come back', () => {
  // In short texts the reader joins signs of one and three bytes itself; é, with two bytes, and
  // the flag, which begins with four, go to the platform's decoder.
  const letters = ['a', 'é', '海', '：', '🏴‍☠️', '\uFEFF', '\0'];
  for (const letter of letters) {
    // The lengths lie around the limits: 48 units in the writer, 48 bytes in the reader, which 16
    // signs of three bytes and the x pass with 49. 127 letters a and the x make 128 bytes, the
    // first length that needs two bytes, and 20000 needs three, so the writer has to shift the
    // text.
    for (const length of [0, 1, 3, 7, 16, 17, 47, 48, 49, 127, 128, 20000]) {
      // The x in front makes the writer copy one letter itself before it hands the rest of a short
      // text that is not ASCII to the platform's encoder.
      const search = `x${letter.repeat(length)}`;
      const encoded = encodeMessage(net.CmdFriendFindReqMsg, { search }).finish();
      expect(decodeMessage(net.CmdFriendFindReqMsg, encoded).search).toBe(search);
    }
  }
});

describe('a decoded message', () => {
  test('holds what came and reads as the class defaults else', () => {
    const message = net.CmdItemVO.decode(bytes('08 07'));
    expect(Object.keys(message)).toEqual(['refId', 'attrs']);
    // Spreading copies own fields only: count and ext are absent here, yet read as defaults from
    // the prototype on the next line. The list is always the message's own, even when nothing came
    // for it.
    expect({ ...message }).toEqual({ refId: 7, attrs: [] });
    expect([message.count, message.ext, message.attrs]).toEqual([0, '', []]);
    expect([hasField(message, 'refId'), hasField(message, 'ext')]).toEqual([true, false]);
  });

  // The default list on the prototype is frozen and shared, so a message without its own list
  // could not be pushed to.
  test('has lists of its own', () => {
    const [one, other] = [net.CmdItemVO.create(), net.CmdItemVO.create()];
    one.attrs.push({ key: 'lock', type: 'bool' });
    expect(other.attrs).toEqual([]);
    expect(net.CmdItemVO.decode(bytes('')).attrs).toEqual([]);
  });

  test('takes numbers one by one and as a block', () => {
    // Key 08 is field 1 with a single number, 0A the same field as a block: its three bytes hold 2
    // and AC 02, which is 300. The values are joined in the order in which they came.
    expect(net.CmdArenaSetRspMsg.decode(bytes('08 01 0A 03 02 AC 02 08 04')).generals).toEqual([1, 2, 300, 4]);
  });

  test('skips what its class does not declare', () => {
    expect({ ...net.CmdSceneLeaveRspMsg.decode(bytes('08 96 01 12 02 68 69')) }).toEqual({});
    // A group with a group inside, eight bytes, four bytes, and field 1 with a text where a number belongs.
    const unknown = '7B 83 01 08 05 84 01 7C 79 01 02 03 04 05 06 07 08 7D 01 02 03 04 0A 01 61';
    // The 08 05 inside the groups has the number of a field of this class, but belongs to the
    // group and must not reach the message. Only 10 05 after all of it counts, which also shows
    // that each skip ended at the right byte.
    expect({ ...net.CmdKDA.decode(bytes(`${unknown} 10 05`)) }).toEqual({ assist: 5 });
  });

  test('is read from the middle of a larger block', () => {
    // 32 is field 6 as a block of four bytes, 08 07 10 09, which are themselves a message: refId 7
    // and count 9.
    const frame = net.ServerCmdData.decode(bytes('08 05 32 04 08 07 10 09'));
    expect({ ...net.CmdItemVO.decode(frame.data) }).toEqual({ refId: 7, count: 9, attrs: [] });
  });
});

// Having enough bytes in the buffer is not enough. In 0A 03 12 05 61 the record is three bytes
// long, but its text claims five, which the next record could supply; the end of the record has to
// be checked. The length FF FF FF FF 0F must be read as unsigned, since as -1 it would move the
// position backwards.
test.each([
  ['a varint that is cut off', 'CmdKDA', '08 96'],
  ['a varint that never ends', 'CmdKDA', '08 FF FF FF FF FF FF FF FF FF FF 01'],
  ['a skipped varint that never ends', 'CmdSceneLeaveRspMsg', '08 FF FF FF FF FF FF FF FF FF FF 01'],
  ['a double that is cut off', 'CmdHpInfo', '09 00 00 00'],
  ['a text longer than the message', 'CmdI18nVO', '12 05 61 62'],
  ['a text of four gigabytes', 'CmdI18nVO', '12 FF FF FF FF 0F 61'],
  ['a skipped block longer than the message', 'CmdKDA', '7A 05 61 62'],
  ['a record longer than the one around it', 'CmdPlayerPosVO', '08 01 12 7F 08 01'],
  ['a value that runs into the next record', 'CmdEmailI18nVO', '0A 03 12 05 61 12 04 61 62 63 64'],
  ['a block of numbers longer than the message', 'CmdArenaSetRspMsg', '0A FF FF FF FF 0F 01'],
  ['a block that ends inside a number', 'CmdArenaSetRspMsg', '0A 01 80 01'],
  ['a whole number beyond 2^53', 'CmdHeartBeatRspMsg', '08 80 80 80 80 80 80 80 10'],
  ['a whole number below -2^53', 'CmdHeartBeatRspMsg', '08 FF FF FF FF FF FF FF EF FF 01'],
  ['an unsigned 64-bit number', 'CmdHeartBeatRspMsg', '08 80 80 80 80 80 80 80 80 80 01'],
  ['a wire type that does not exist', 'CmdKDA', '0E 00'],
  ['a field without a number', 'CmdKDA', '00 00'],
  ['a group that was not opened', 'CmdKDA', '7C'],
  ['a group that is not closed', 'CmdKDA', '7B 08 01'],
  ['groups nested without end', 'CmdKDA', '7B '.repeat(100000)],
])('refuses %s', (_, name, text) => {
  // Any Error will do and its text is not compared, because the cases fail at different steps,
  // some within a number and some at the end of a message.
  expect(() => decodeMessage(types[name], bytes(text))).toThrow(Error);
});

// Members are found by name and by number, negative ones too; a number without a member gives
// undefined.
test('an enumeration leads from names to values and back', () => {
  const { CmdEnumActivityType, CmdCenterRankType } = net;
  expect([CmdEnumActivityType.Unknow, CmdEnumActivityType[-1], CmdEnumActivityType[2]]).toEqual([
    -1,
    'Unknow',
    undefined,
  ]);
  expect([CmdCenterRankType.rank_guild_challenge_guild, CmdCenterRankType[1002]]).toEqual([
    1001,
    'rank_guild_challenge_player',
  ]);
});

test('a class offers what its role gives it', () => {
  expect(net.CmdArenaSetReqMsg).not.toHaveProperty('decode');
  expect(net.CmdArenaSetRspMsg).not.toHaveProperty('encode');
  expect(net.CmdItemVO.decode(net.CmdItemVO.encode({ refId: 1, count: 2, attrs: [] }).finish()).count).toBe(2);
  // A push has a reply class and no request, so the Outbox throws when this code is sent with a
  // body.
  expect(CmdProto[60009]).toEqual({ reply: net.CmdHourRefreshBC });
});
