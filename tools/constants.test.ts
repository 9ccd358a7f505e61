/*
 * Passes four small sources to `constantsIn` and compares the complete list, so a changed order,
 * number format or selection of members fails the test.
 */
import { expect, test } from 'vitest';
import { constantsIn } from './constants';

test('the numbers that a server needs are listed, however a constant is written', () => {
  const sources = [
    "export const FIELDS = {\n  111: 'fight',\n  [Kind.WOOD]: 'wood',\n} as const;",
    'export const Kind = { GOLD: 1, /** Counts, too. */ WOOD: 1_000, SIZES: [5, 6, 7], LEVELS } as const;',
    'export enum State {\n  IDLE,\n  BUSY, // has no end\n  DONE = -1,\n}',
    'export const Mark = { SEEN: State.BUSY, opened: EventName.OPEN } as const;',
  ];
  // `WOOD` gets its number although `Kind` comes later, because names are looked up after all
  // sources are read. `SIZES`, `LEVELS` and `opened` yield no number and drop out.
  expect(constantsIn(sources)).toEqual([
    'FIELDS: 111 fight, 1000 wood',
    'Kind: GOLD 1, WOOD 1000',
    'State: IDLE 0, BUSY 1, DONE -1',
    'Mark: SEEN 1',
  ]);
});
