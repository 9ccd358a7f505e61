/*
 * Checks how texts are looked up, filled and shortened, and what comes back when a table, a text
 * or valid JSON is missing. The tables are shared through a single, so each test starts by
 * forgetting them.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { LanguageUtil } from './LanguageUtil';
import { StringUtil } from './StringUtil';

beforeEach(forgetSingles);

test('texts are found by id and filled; without their table they are empty, or the id', () => {
  expect([LanguageUtil.getLanguage(5, 1), LanguageUtil.getStaticLanguage(47)]).toEqual(['', '47']);
  LanguageUtil.putLanguage({ 5: { word: '需要{0}金，拥有{1}' }, 6: { word: '' }, 8: { word: 100 as never } });
  LanguageUtil.initStaticLanguage();
  expect(LanguageUtil.getLanguage(5, 30, 12.5)).toBe('需要30金，拥有12.5');
  // Without values the placeholders stay. Id 7 gives an empty text because this table has no
  // `missing` entry.
  expect([5, 7].map((id) => LanguageUtil.getLanguage(id))).toEqual(['需要{0}金，拥有{1}', '']);
  expect([6, 8].map((id) => LanguageUtil.getLanguage(id, 1))).toEqual(['', '100']);
  expect([LanguageUtil.getStaticLanguage(61, 1, 2, 3), LanguageUtil.getStaticLanguage(4)]).toEqual([
    '1天2小时3分钟',
    '',
  ]);
});

test.each([
  ['{0}{0}{1}', ['a', 'b'], 'aab'],
  ['{0}/{1}', [3, null], '3/{1}'],
  ['{0}', [], '{0}'],
  ['{0}来了', ["$&$'"], "$&$'来了"],
])('%s filled with %j', (text, values, filled) => {
  expect(StringUtil.substitute(text, ...values)).toBe(filled);
});

// Digits are cut and not rounded: 2.96 becomes 2.9. The last difference is about -5.6e-17, whose
// text has an exponent, so it gives 0.0.
test.each([
  [2.96, 1, '2.9'],
  [1.999, 2, '1.99'],
  [5, 1, '5'],
  [7.5, 0, '7'],
  [0.3 - 0.1 * 3, 1, '0.0'],
])('%d with %d decimals is %s', (value, decimals, text) => {
  expect(StringUtil.getNumberDecimals(value, decimals)).toBe(text);
});

test('only valid JSON has a value', () => {
  expect(['[1]', '', '{broken', null].map((text) => StringUtil.jsonToObj(text))).toEqual([[1], null, null, null]);
});
