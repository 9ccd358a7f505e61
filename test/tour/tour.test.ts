// Checks that the tour still notices faults. If it didn't, all visits would pass.
import { expect, test } from 'vitest';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { GameSocket } from '#core/wire/GameSocket';
import { single } from '#engine/base/single';
import { Label } from '#ui/text/Label';
import { hasBeenParsed, hostileName } from './hostileName';
import { Tourist } from './Tourist';
import { Notes } from './Watch';
import { topWindow } from './windows';

/**
 * Doesn't extend `Manager`, so `isManager` in `leftovers` can recognise it only by the end of its
 * name. Renaming it would hide it from the search.
 */
class LetterManager {
  readonly letters = new Map<number, { title: string }>();
  /**
   * Stays empty, and `surplus` ignores empty lists, so only `letters` may be reported.
   */
  readonly read: number[] = [];
}

// Hiding the window's children keeps its own texts out of the results and leaves `waysOut` no
// button to find, while the window itself still counts as the topmost. The two short labels begin
// 8 pixels apart, less than a line's height, so they overlap by more than `TOLERANCE`.
test('what is planted in a window, on the wire and in a manager is found, and nothing else', async () => {
  const notes = new Notes();
  const tourist = await Tourist.enter({}, notes);
  await tourist.visit({ name: 'BagView', steps: ['@OPEN_BAG_VIEW'] });
  await expect(tourist.visit({ name: 'SalesView', steps: [] })).rejects.toThrow('no SalesView');
  const window = topWindow()!;
  for (const child of window.children) child.visible = false;
  const plant = (values: Partial<Label>) => window.addChild(Object.assign(new Label(), { x: 100 }, values));
  plant({ text: '一行放不下这些字', y: 100, width: 60, height: 24 });
  plant({ text: '上面', y: 200 });
  plant({ text: '下面', y: 208 });
  plant({ text: LanguageUtil.getLanguage(Number('987654')), y: 300 });
  window.addChild(new Image()).load('no_such_png');
  GameSocket.getInstance().sendCmd(65_000);
  GameDispatcher.getInstance().hasEventListener('OPEN_NOTHING');
  single(LetterManager).letters.set(7, { title: '战报' });
  await tourist.run(100);
  await tourist.lookAround();
  await tourist.goHome();
  await tourist.leave();

  expect([...notes.lines].filter((line) => /^cut|^overlap|^no way|NOTHING/.test(line)).sort()).toEqual([
    'cut: "一行放不下这些字" in BagView',
    'no way out: BagView',
    'nobody heard: OPEN_NOTHING',
    'overlap: "上面" and "下面" in BagView',
  ]);
  // Unlike the notes above, the failures aren't filtered, so one that nobody planted breaks the
  // test too.
  expect([...tourist.watch.failures.keys()].sort()).toEqual([
    'image load error --> no_such_png',
    'left after the logout: LetterManager.letters',
    'on the screen: "〔987654〕"',
    'the stand-in neither answers nor ignores command 65000',
  ]);
});

test('a hostile name may be shown whole or shortened, but not without its tags or tokens', () => {
  const name = hostileName(1);
  // The first six characters are `«<b>{0`. Without its ellipsis, the shortened name is still a
  // beginning of the whole one, so it passes.
  const sound = [`${name}来了`, `${name.slice(0, 6)}…`];
  const parsed = [name.replace(/<\/?b>/g, ''), name.replace('{1}', '5')];
  expect([sound.filter(hasBeenParsed), parsed.filter(hasBeenParsed)]).toEqual([[], parsed]);
});
