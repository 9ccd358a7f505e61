/*
 * Checks the masking of WordList with small packed lists, then the loading and retrying of
 * FilterDirtyUtil with prepared answers. The second test replaces the fetch function and advances
 * the clock by hand, so no real waiting is needed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { packWords } from '#content/tables';
import { forgetSingles } from '#engine/base/single';
import { deflate } from '#engine/bytes/zlib';
import { ResourceManager } from '#engine/res/ResourceManager';
import { Clock } from '#engine/time/Clock';
import { collectFaults } from '#test/faults';
import { FilterDirtyUtil } from './FilterDirtyUtil';
import { WordList } from './WordList';

beforeEach(forgetSingles);

const pack = (...words: string[]) => {
  // An entry is a two-byte length, low byte first, and the UTF-8 bytes. The high byte is fixed at
  // 0, so a word can have at most 255 bytes here.
  const bytes = words.flatMap((word) => {
    const text = new TextEncoder().encode(word);
    return [text.length, 0, ...text];
  });
  return deflate(new Uint8Array(bytes));
};

test.each([
  ['abc', 'xabcx ABC a b c', 'x***x *** * * *'],
  ['abab', 'Ha-b-a-b', 'H*-*-*-*'],
  ['笨蛋', '大笨1x蛋 Ok', '大*1x* Ok'],
  ['加qq', '加，Q q', '*，* *'],
  ['a.c', 'abc a.c', 'abc ***'],
  ['ix', 'İ-i-X', 'İ-*-*'],
  ['', '<好>', '<好>'],
])('with %s forbidden, %s becomes %s', (word, text, masked) => {
  // The empty entry in front must be skipped without ending the reading of the list.
  expect(new WordList(pack('', word)).mask(text)).toBe(masked);
});

test('a list that is missing or damaged is asked for again; until it comes only tags go', async () => {
  const faults = collectFaults();
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const words = new Uint8Array(packWords());
  const answers = [null, words.slice(0, -6), words];
  const resources = ResourceManager.getInstance();
  const config = { resources: [{ name: 'simple_data_filter_xmlbak', type: 'bin', url: 'words.bin' }] };
  resources.setFetch(async (url) => {
    if (url === 'config') return new Response(JSON.stringify(config));
    const answer = answers.shift();
    return new Response(answer, { status: answer ? 200 : 404 });
  });
  await resources.loadConfig('config');
  FilterDirtyUtil.getInstance().loadFilterData(resources);
  // The second call returns at once because loading is under way. Otherwise it would use up an
  // answer.
  FilterDirtyUtil.getInstance().loadFilterData(resources);
  const texts: string[] = [];
  for (let i = 0; i < 3; i++) {
    for (let turn = 0; turn < 20; turn++) await new Promise(setImmediate);
    // The damaged list is only noticed here, since filtering unpacks it. That round still returns
    // the text without tags, and schedules the next request.
    texts.push(FilterDirtyUtil.filterDirty('<b>笨蛋</b>1>0'));
    Clock.getInstance().advance(10_000);
  }
  warn.mockRestore();
  expect([texts, answers.length, faults.length]).toEqual([['笨蛋10', '笨蛋10', '**10'], 0, 1]);
  expect(FilterDirtyUtil.isInitFilter).toBe(true);
});
