/*
 * Follows links and shared places from their text to their effect. Taps run through the test game,
 * and jumps, the row and the chat event write what they receive into `heard`, which starts empty
 * for each test. Link areas are compared by position, so these numbers depend on the font size and
 * line spacing that `LinkText` sets.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { UBBParser } from '#core/link/UBBParser';
import { StringUtil } from '#core/text/StringUtil';
import { escapeMarkup } from '#engine/text/markup';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { registerJump } from '#guide/functionOpen/jumps';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { furnishGame } from '#test/game/furnish';
import { TestGame } from '#test/game/TestGame';
import { LinkText } from './LinkText';
import { LinkTextArea } from './LinkTextArea';
import { SharePos } from './SharePos';

let game: TestGame;
let heard: unknown[];

beforeEach(async () => {
  heard = [];
  game = new TestGame();
  await furnishGame(game);
});

test('a link has its place on every line that it stands on, and a tap follows only the link', async () => {
  registerJump(912, (params) => heard.push(params));
  const row = LayerManager.popLayer;
  row.addEventListener(EngineTouchEvent.TOUCH_TAP, () => heard.push('row'));
  const text = row.addChild(new LinkText(200));
  const areas = () =>
    text.children.filter((child) => child instanceof LinkTextArea).map(({ x, y, width }) => [x, y, width]);
  // At size 20, ten characters fill the width of 200. Eight stand before the link, so two of its
  // four end the first line at x 160 and two begin the next. `{1x}` has no `$` and stays plain
  // text.
  text.setText('零一二三四五六七{912$八九十甲$305$乙}丙{1x}');
  expect(text.text).toBe('零一二三四五六七八九十甲丙{1x}');
  // Each area starts half the line spacing of 8 above its line: 0 - 4, then 28 - 4.
  expect(areas()).toEqual([
    [160, -4, 40],
    [0, 24, 40],
  ]);
  await game.run();
  await game.tap({ x: 20, y: 38 });
  // No 'row' is heard, because the area stops the tap before it reaches the parent.
  expect(heard).toEqual([[305, '乙']]);
  text.setText('零一二三四五六七八九{912$甲$1}');
  expect(areas()).toEqual([[20, 24, 20]]);
  // A text without links must also remove the areas of the text before.
  text.setText('零');
  expect(areas()).toEqual([]);
});

test("a player's name is neither tag, link nor placeholder, and reads as he wrote it", () => {
  // The name holds a piece of each syntax that the text passes through. It is escaped before it is
  // put in, and stands both inside and outside the link.
  const name = '{912$点我$1}{1}<b>[u]&lt;';
  const text = new LinkText(2000);
  text.setText(UBBParser.inst.parse(StringUtil.substitute('{0}攻打{912$城{0}$7}{1}', escapeMarkup(name), '洛阳')));
  expect(text.text).toBe(`${name}攻打城${name}洛阳`);
  // The width of 2000 keeps the text on one line, so the one real link has exactly one area.
  expect(text.children.filter((child) => child instanceof LinkTextArea)).toHaveLength(1);
});

test('a place goes to the channel that was chosen, once the city is large enough', async () => {
  GameDispatcher.getInstance().addEventListener(EventName.SEND_CHAT_MSG, ({ data }: LumEvent) => heard.push(data));
  const share = LayerManager.popLayer.addChild(new SharePos());
  share.setData('黄巾营寨', 5, 120, 87);
  const choose = async (channel: string) => {
    await game.tap(share);
    await game.tap(channel);
  };
  await game.run();
  await choose('世界');
  // The city is still too small for this channel, so `share` shows a message and sends nothing.
  expect(heard).toEqual([]);
  MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel = 99;
  await choose('世界');
  await choose('国家');
  // One entry, although two channels were chosen: the nation channel also asks for a `campid`, and
  // nothing is sent to it here.
  expect(heard).toEqual([{ channel: 1, content: '黄巾营寨5级(120,87)' }]);
});
