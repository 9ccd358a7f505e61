/*
 * Covers the text helpers in three steps: the exact strings that `HtmlUtil` writes, the runs and
 * links that a `Label` makes of them, and the life of a `countDown` on game time that the test
 * advances itself.
 */
import { expect, test } from 'vitest';
import { GameManager } from '#core/state/GameManager';
import { EngineEvent } from '#engine/events/EngineEvent';
import { escapeMarkup } from '#engine/text/markup';
import { TestGame } from '#test/game/TestGame';
import { countDown } from './countDown';
import { HtmlUtil } from './HtmlUtil';
import { Label } from './Label';

// A numeric colour is padded to six digits: 0x00ff0a is 'ff0a' in hexadecimal and becomes
// '#00ff0a'. A colour given as a string stays as it is.
test.each([
  [HtmlUtil.color('甲', 0x00ff0a), "<font color='#00ff0a'>甲</font>"],
  [HtmlUtil.sizeColor('甲'), '<font >甲</font>'],
  [HtmlUtil.sizeColor('甲', null, 18), "<font size='18' >甲</font>"],
  [HtmlUtil.sizeColor('甲', '0x00ff00', 18), "<font size='18' color='0x00ff00' >甲</font>"],
  [HtmlUtil.MakeLeading('甲'), "<textformat leading='5'>甲</textformat>"],
  [HtmlUtil.letterspacing(2, '甲'), "<font LETTERSPACING='2'>甲</font>"],
  [HtmlUtil.pStr('甲'), "<p align='left'>甲</p>"],
  [HtmlUtil.img('a'), "<img src = 'a' hspace = '0' vspace = '0' align = 'right' width = '65' height = '65'>"],
  [HtmlUtil.hrefAndU('甲', ''), '<u><a href="event:"><font color=\'#ff3636\'>甲</font></a></u>'],
  [
    HtmlUtil.hrefAndUWithBold('甲', 'x,1', '#fff000'),
    '<u><a href="event:x,1"><font color=\'#fff000\'><b>甲</b></font></a></u>',
  ],
])('markup %#', (markup, expected) => {
  expect(markup).toBe(expected);
});

test('styles nest, and a name that looks like markup forges no link', async () => {
  const game = new TestGame();
  const label = game.engine.stage.addChild(new Label());
  const links: unknown[] = [];
  label.addEventListener(EngineEvent.LINK, ({ data }: EngineEvent) => links.push(data));
  const name = '<a href="event:SELL">张飞</a>';
  // Only the name is escaped, and before the styles are added, since their own tags must remain
  // markup.
  label.htmlText = HtmlUtil.bold(HtmlUtil.color(escapeMarkup(name), '0x00FF00')) + HtmlUtil.hrefAndU('查看', '');
  expect(label.runs).toEqual([
    { text: name, bold: true, color: 0x00ff00 },
    { text: '查看', underline: true, link: '', color: 0xff3636 },
  ]);
  await game.run();
  // The first tap hits the name and the second the end of the line, where the real link is. A
  // single entry in `links` means that the name sent nothing.
  await game.tap({ x: 10, y: 10 });
  await game.tap({ x: label.width - 10, y: 10 });
  expect(links).toEqual(['']);
});

test('a countdown ends once, and rests with the view that shows it', async () => {
  const game = new TestGame();
  GameManager.getInstance().serverDate = 1000;
  const label = game.engine.stage.addChild(new Label());
  const other = game.engine.stage.addChild(new Label());
  let over = 0;
  countDown(other, 1010, String, () => over++);
  countDown(label, 1100, String);
  // The same label gets a second countdown, which must replace the one to 1100.
  countDown(
    label,
    1003,
    (seconds) => HtmlUtil.color(`还剩${seconds}秒`, '#ffffff'),
    () => over++,
  );
  expect(label.text).toBe('还剩3秒');
  await game.run(1600);
  other.removeFromParent();
  // The last tick was at 1.5 seconds, with 1.5 left until 1003, which is rounded up to 2.
  expect([label.text, over]).toEqual(['还剩2秒', 0]);
  await game.run(15_000);
  // `other` left the stage at 9, so it keeps that text and never calls back, although its end at
  // 1010 has passed. The one call comes from `label`.
  expect([label.text, other.text, over]).toEqual(['还剩0秒', '9', 1]);
});
