/*
 * Checks links in braces with LinkTextManager and tags in square brackets with UBBParser. Both
 * turn text into markup, so most cases compare whole strings, including malformed input that must
 * stay as it is.
 */
import { beforeEach, expect, test } from 'vitest';
import { forgetSingles } from '#engine/base/single';
import { parseMarkup } from '#engine/text/markup';
import { ColorUtil } from '../color/ColorUtil';
import { LinkTextManager } from './LinkTextManager';
import { UBBParser } from './UBBParser';

beforeEach(forgetSingles);

const shown = (words: string) => `<u><font color='#8BFF00'>${words}</font></u>`;

test.each([
  ['{12$abc}和{12$abc}', `${shown('abc')}和${shown('abc')}`],
  ['{5$}', shown('')],
  ['{1$a{b}', shown('a{b')],
  ["{7$$&$'$3}", shown('')],
  ['{123$x$1}{ab$x}{$x}{12x}{7$a$b', '{123$x$1}{ab$x}{$x}{12x}{7$a$b'],
])('the links of %s are shown', (text, markup) => {
  // A link needs one or two digits and a "$" after the brace, so "{123$x$1}" stays plain text. An
  // opening brace inside the visible text is allowed.
  expect(LinkTextManager.getSysNoParamStr(text)).toBe(markup);
});

test('a link to a tile can be read again', () => {
  const link = LinkTextManager.getMapMoveToPointLinkStr('(3,007)', 3, 7);
  // `matchAll` works on a copy of the shared global pattern, so its `lastIndex` doesn't change.
  const inner = [...link.matchAll(LinkTextManager.PATTERN)][0][1];
  expect(LinkTextManager.parseLinkVo(inner)).toMatchObject({ descript: '(3,007)', params: ['3', '7'] });
  expect(LinkTextManager.parseLinkVo('')).toBeNull();
});

test.each([
  ['[B ]x[/b][x]', '<b>x</b>[x]'],
  ['[color=3]x[/color]', `<font color="${ColorUtil.getPropColorStr(3)}">x</font>`],
  ['[color=8]x[/color]', '<font color="8">x</font>'],
  ['[size=large][size=+2][size=-2][size=20]', '<font size="16"><font size="14"><font size="10"><font size="20">'],
  ['[img]pic[/img][img][/img]', '<img src="pic"/>'],
  ['[url=page]text[/url]', '<a href="page" target="_blank">text</a>'],
  ['[url]page[/url]', '<a href="page" target="_blank">page</a>'],
  ['[font= Arial]x[/font] [b', '<font face=" Arial">x</font> [b'],
])('%s becomes %s', (text, markup) => {
  // Relative sizes start from the small size: "+2" gives 12 + 2 = 14. An address without a value
  // is read but not consumed, so "page" is both target and visible text.
  expect(UBBParser.inst.parse(text)).toBe(markup);
});

test('a value neither leaves its attribute nor is read for ever', () => {
  expect(parseMarkup(UBBParser.inst.parse('[font=a"><b>]x[/font]'))).toEqual([{ text: 'x', face: 'a"><b>' }]);
  expect(UBBParser.inst.parse('[url=[url=[url]x')).toBe('<a href="[url=[url" target="_blank">x');
});
