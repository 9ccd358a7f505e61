/*
 * Checks that 64-bit integers stay exact when they come in as numbers or texts and go out as
 * texts. The first test looks at the two halves behind each value. The second sends texts through
 * parsing and printing, up to the limits of the range, and tries texts and radixes that are
 * refused.
 */
import { expect, test } from 'vitest';
import { Int64 } from './Int64';
import { UInt64 } from './UInt64';

test('both halves are right, however a value comes in', () => {
  const made = (value: number) => {
    const filled = new Int64();
    filled.value = value;
    expect(filled).toEqual(new Int64(value));
    return [filled.high, filled.low, filled.value];
  };
  expect(made(5)).toEqual([0, 5, 5]);
  // The upper half is rounded down to -1, and the lower half makes up for it: -1 * 2^32 + (2^32 -
  // 5) = -5.
  expect(made(-5)).toEqual([-1, 2 ** 32 - 5, -5]);
  expect(made(2 ** 40 + 3)).toEqual([256, 3, 2 ** 40 + 3]);
  expect(made(-(2 ** 32))).toEqual([-1, 0, -(2 ** 32)]);
  expect(made(Number.MAX_SAFE_INTEGER)).toEqual([2 ** 21 - 1, 2 ** 32 - 1, Number.MAX_SAFE_INTEGER]);
  expect(String(new Int64(0, 1))).toBe('4294967296');
});

test('texts are read and written in any radix', () => {
  // The last two are 2^53 + 1 and its negative, which an ordinary number can't hold, so `toString`
  // must work from the halves.
  const limits = ['9223372036854775807', '-9223372036854775808', '9007199254740993', '-9007199254740993'];
  for (const text of ['0', '-1', '-5', '-4294967296', '123456789012345678', ...limits]) {
    expect(Int64.parseInt64(text)?.toString()).toBe(text);
    // `BigInt` is used as an independent check for every radix.
    const hex = BigInt(text).toString(36);
    expect(Int64.parseInt64(hex, 36)?.toString(7)).toBe(BigInt(text).toString(7));
  }
  expect(Int64.parseInt64('-1')).toMatchObject({ high: -1, low: 4294967295, value: -1 });
  // `value` rounds here, since 2^63 - 1 has no exact ordinary number.
  expect(Int64.parseInt64(limits[0])?.value).toBe(2 ** 63);
  expect(UInt64.parseUInt64('18446744073709551615')?.toString()).toBe('18446744073709551615');

  const value = (text: string, radix?: number) => Int64.parseInt64(text, radix)?.value;
  expect([value('0x1F'), value('-0x1f'), value('1F', 16), value(''), value('-')]).toEqual([31, -31, 31, 0, 0]);
  // Refused texts give null, which `?.` turns into undefined. The prefix must be in lower case,
  // and it is refused beside an explicit radix.
  expect([value('0X1F'), value('0x1f', 16), value('12a'), value('1', 37)]).toEqual(Array(4).fill(undefined));
  expect([new Int64(255).toString(16), new Int64(35).toString(36), new Int64(35).toString(37)]).toEqual([
    'ff',
    'z',
    '',
  ]);
  expect(() => Int64.of('12a')).toThrow('12a');
});
