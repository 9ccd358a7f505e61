/*
 * Checks how markup becomes styled runs of text, and that escaped text survives that reading
 * unchanged.
 */
import { expect, test } from 'vitest';
import { escapeMarkup, parseMarkup } from './markup';

// The inner font gives only a colour, so 丙 keeps size 30 from the outer one. A "<" that begins no
// complete known tag stays text, and the surplus "</b>" vanishes.
test.each([
  ["<font color='#ff0000'>红</font>", [{ text: '红', color: 0xff0000 }]],
  ['<font size = "18" COLOR="0x00FF00">绿</font>', [{ text: '绿', size: 18, color: 0x00ff00 }]],
  ['<font >素</font>', [{ text: '素' }]],
  [
    "甲<font color='#ff0000' size='30'>乙<font color='#00ff00'><b>丙</b></font></font>丁",
    [
      { text: '甲' },
      { text: '乙', color: 0xff0000, size: 30 },
      { text: '丙', color: 0x00ff00, size: 30, bold: true },
      { text: '丁' },
    ],
  ],
  [
    `<u><a href="event:MAP,3,5"><font color='#ff0000'>去</font></a></u><a href="event:">空</a>`,
    [
      { text: '去', underline: true, link: 'MAP,3,5', color: 0xff0000 },
      { text: '空', link: '' },
    ],
  ],
  [
    "<img src = 'sheet.a' hspace = '2' vspace = '0' align = 'right' width = '65' height = '60'>",
    [{ text: '', picture: { source: 'sheet.a', width: 65, height: 60, marginX: 2, marginY: 0 } }],
  ],
  [
    "上<p align='center'>中</p>下",
    [{ text: '上' }, { text: '\n' }, { text: '中', align: 'center' }, { text: '\n', align: 'center' }, { text: '下' }],
  ],
  ['HP<100 && a<b>粗</b> <3', [{ text: 'HP<100 && a' }, { text: '粗', bold: true }, { text: ' <3' }]],
  ['<b>粗</b></b>常<font color="#ff0000', [{ text: '粗', bold: true }, { text: '常<font color="#ff0000' }]],
])('%s', (markup, runs) => {
  // `toEqual` ignores members that are undefined, so a run with such an extra member still passes.
  expect(parseMarkup(markup)).toEqual(runs);
});

// The name holds both kinds of quotes and a ready-made entity. Its "&" becomes "&#38;", and
// decoding runs once, so "&amp;" comes back as typed and not as "&".
test('what a player wrote stays text, also within quotes', () => {
  const name = `<b>"小乔'&amp;</b>`;
  expect(parseMarkup(`<a href="event:${escapeMarkup(name)}">${escapeMarkup(name)}</a>`)).toEqual([
    { text: name, link: name },
  ]);
});
