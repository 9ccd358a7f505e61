/*
 * Plays through the game master's console with a test game and its server. One test checks that
 * ordinary players neither request the commands nor see the button. The other drags and taps the
 * button, sends commands and checks which of them reach the server and which act on this client
 * alone.
 */
import { expect, test, vi } from 'vitest';
import { App } from '#core/app/App';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { TextInput } from '#engine/text/TextInput';
import { tutorial } from '#guide/tutorial/tutorial';
import { HeroManager } from '#hero/own/HeroManager';
import { playGame, startClient } from '#test/game/startClient';
import { TestGame } from '#test/game/TestGame';
import { GmView } from './GmView';
import { C_GM_COMMAND, C_GM_LIST } from './messages';

/**
 * The flag has to be set before the game is played, since GmController reads it when the game
 * starts.
 */
const game = async (isGM: number) => {
  const started = new TestGame();
  startClient(started);
  started.server.world.player!.isGM.value = isGM;
  await playGame(started);
  return started;
};

test('players know nothing of the console', async () => {
  const { server } = await game(0);
  expect([server.sentOf(C_GM_LIST), LayerManager.gmLayer.numChildren]).toEqual([[], 0]);
});

test('game masters pick a command, change it and send it; some concern this client alone', async () => {
  const master = await game(1);
  const sent = () => master.server.sentOf(C_GM_COMMAND).map(({ cmd }) => cmd);
  // This goes beyond the few pixels that still count as a tap, so the console must stay closed.
  // The following tap begins with a new touch, which resets the drag.
  await master.drag('GM', { x: 300, y: 300 });
  expect(master.find(GmView)).toBeNull();
  await master.tap('GM');
  await master.tap('物品');
  await master.tap('获得金币');
  expect(master.texts()).toContain('add gold 数量');
  await master.tap('发送');
  expect(sent()).toEqual(['add gold 10000']);
  expect(master.texts()).toContain('已执行：add gold 10000');

  const guides: unknown[] = [];
  App.GameDispatcher.addEventListener(EventName.UPLOAD_GUIDE_DATA, ({ data }: LumEvent) => guides.push(data));
  // Collects the arguments in the same array as the events, so that the order of both can be
  // checked.
  const record = vi.spyOn(tutorial, 'recordGuideData').mockImplementation((...place) => void guides.push(place));
  for (const text of ['new 3 2', 'new 3', 'setnew 3 2', 'sb_eff 5', 'skill_offset 1 2']) {
    master.find(TextInput)!.text = text;
    await master.tap('发送');
  }
  await master.tap('武将');
  await master.tap('Go');
  record.mockRestore();
  // Index 0 is the gold command from above. "new 3 2" is missing because it is handled locally,
  // whereas "new 3" without a second number goes to the server. "sb_eff" and "skill_offset" stay
  // local too, so the first hero follows directly.
  expect(sent().slice(1, 4)).toEqual(['new 3', 'setnew 3 2', 'add hero 1003']);
  expect(HeroManager.getInstance().heroAllIds).toHaveLength(60);
  expect(guides).toEqual([{ stage: '3', step: 2 }, ['3', 2]]);
  expect([App.testParam, App.skillEffectOffSetX, App.skillEffectOffSetY]).toEqual([5, 1, 2]);
});
