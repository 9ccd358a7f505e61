/*
 * Checks how a text field measures, wraps, shrinks and cuts its text, and how it reports taps on
 * links. Each test builds a field, reads its sizes or its layout straight after a change, and
 * compares them with sums done by hand. Those sums rest on Chinese characters being as wide as the
 * font size, so 20 units each by default.
 */
import '#test/environment';
import { expect, test } from 'vitest';
import { EngineEvent } from '../events/EngineEvent';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { TextField } from './TextField';

function field(text: string, look: Partial<TextField> = {}): TextField {
  return Object.assign(new TextField(text), { size: 20, ...look });
}

function linesOf({ layout }: TextField): string[] {
  return layout.lines.map(({ spans }) => spans.map(({ characters }) => characters.join('')).join(''));
}

test('sizes are right at once and follow the text until they are set', () => {
  const label = field('粮草');
  expect([label.width, label.height]).toEqual([expect.closeTo(40), 20]);
  label.text = '粮草三千\n兵马五百石';
  label.lineSpacing = 4;
  expect([label.width, label.height]).toEqual([expect.closeTo(100), 44]);
  label.width = 60;
  // Three characters fit in 60, so the two lines become four: 4 × 20 + 3 × 4 = 92.
  expect([label.width, label.textWidth, label.height]).toEqual([60, expect.closeTo(60), 92]);
  label.height = 50;
  // Two lines need 44 and a third would need 68, so only two are laid out, while `textHeight`
  // still counts all four.
  expect([label.height, label.textHeight, linesOf(label)]).toEqual([50, 92, ['粮草三', '千']]);
  // `NaN` takes back a set size, so the field follows its text again.
  label.width = label.height = Number.NaN;
  label.text = '';
  expect([label.width, label.height]).toEqual([0, 0]);
});

test.each([
  ['two characters short of a stop', '合久必分。周末', 80, ['合久必', '分。周末']],
  ['an opening bracket', '攻打「洛阳」', 70, ['攻打', '「洛', '阳」']],
  ['words and numbers', '共12,500石 of fine rice', 90, ['共12,500', '石 of fine', 'rice']],
  ['a word longer than the line', 'Commanderinchief', 60, ['Com', 'mand', 'erinc', 'hief']],
  ['accents, pairs and families', '𠮷👨‍👩‍👧e\u0301', 1, ['𠮷', '👨‍👩‍👧', 'e\u0301']],
  ['one character too many', '合久必分，周末。', 125, ['合久必分，', '周末。']],
  ['line breaks', '一\n\n二\n', 90, ['一', '', '二']],
])('a line breaks well: %s', (_, text, width, lines) => {
  expect(linesOf(field(text, { width }))).toEqual(lines);
});

test('what must stay on one line is cut off', () => {
  expect(linesOf(field('一二三四\n五六', { width: 65, multiline: false }))).toEqual(['一二三']);
  expect(linesOf(field('一二三四\n五六', { width: 65, wordWrap: false }))).toEqual(['一二三', '五六']);
});

test('a text that may get smaller does so only until it fits', () => {
  const name = { width: 65, wordWrap: false, leastSize: 12 };
  const shown = [
    field('一二三', name),
    field('一二三四', name),
    field('一二三四五六七', name),
    field('一二三四', { ...name, width: 79.5 }),
  ];
  // Four characters fit in 65 at size 16 (64 wide). Seven stop at the least size, 12, and stay too
  // wide. In 79.5 the result is 19, not 19.875. `size` itself keeps the value that was set.
  expect(shown.map(({ textWidth, size }) => [Math.round(textWidth), size])).toEqual([
    [60, 20],
    [64, 20],
    [84, 20],
    [76, 20],
  ]);
  const lines = field('一二三四五六', { width: 60, height: 34, leastSize: 12 });
  expect(linesOf(lines)).toEqual(['一二三', '四五六']);
  expect(lines.textHeight).toBeLessThan(40);
});

test('a link that goes on below is one on both lines, and nowhere else', () => {
  const label = field('', { width: 100 });
  label.runs = [{ text: '前往' }, { text: '地图坐标', link: 'MAP,3,5', size: 24 }, { text: '。' }];
  expect(label.text).toBe('前往地图坐标。');
  const places = label.places.filter(({ run }) => run.link);
  expect(places.map(({ x, y, width, height }) => [x, y, width, height].map(Math.round))).toEqual([
    [40, 0, 48, 24],
    [0, 24, 48, 24],
  ]);
  const heard: unknown[] = [];
  label.addEventListener(EngineEvent.LINK, ({ data }: EngineEvent) => heard.push(data));
  // The link covers x 40 to 88 on the first line and 0 to 48 on the second, so the second and
  // fourth points miss it.
  for (const [x, y] of [
    [60, 10],
    [20, 10],
    [20, 30],
    [70, 30],
    // This point is just below the text, but a finger there still touches it.
    [20, 55],
  ]) {
    label.dispatchEvent(new EngineTouchEvent(EngineTouchEvent.TOUCH_TAP, x, y, 1));
  }
  expect(heard).toEqual(['MAP,3,5', 'MAP,3,5', 'MAP,3,5']);
  label.text = '没有链接';
  expect(label.touchEnabled).toBe(false);
});
