/*
 * Plays the event through the real client and a test server, once to its last award and once to
 * the end of its time. Both tests begin with receiveKings, which opens the window by the icon's
 * click event. The manager's state, the icon and the requests sent are then checked together.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameSocket } from '#core/wire/GameSocket';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { C_DUP_STAGE_AWARD_DRAW } from '#pve/awards/messages';
import { enterWorld } from '#test/game/startClient';
import { KingsComeManager } from './KingsComeManager';
import { type KingsComeFinalItem, KingsComePanel } from './KingsComePanel';
import type { KingsComeTaskItem } from './KingsComeTaskItem';
import * as wire from './messages';

const kings = () => KingsComeManager.getInstance();

async function receiveKings() {
  const game = await enterWorld({ start: 'late', gm: true });
  await game.run(600);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.KINGS_COME);
  await game.run(600);
  const icon = () => game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.KINGS_COME);
  return { game, icon, panel: game.find(KingsComePanel)! };
}

test('the icon goes once the final award and each task are claimed, one of them on the campaign map', async () => {
  const { game, icon, panel } = await receiveKings();
  // The double tap is deliberate: the count of requests below holds only if two quick taps send
  // one claim. The last tap dismisses the reward's display.
  const claim = async ({ gBtnGet }: KingsComeTaskItem | KingsComeFinalItem) => {
    await Promise.all([game.tap(gBtnGet), game.tap(gBtnGet)]);
    await game.run(800);
    await game.tap('点击任意处继续');
    await game.run(800);
  };
  const rows = () => panel.gTasks.shownCells as KingsComeTaskItem[];
  // One task is left out, the one whose award is claimed on the campaign map.
  const others = kings().getTaskInfoList().length - 1;
  // The rows are looked up anew on each turn, since a claim makes the panel sort its list again.
  for (let i = 0; i < others; i++) await claim(rows().find(({ data }) => data.realAward)!);
  await claim(panel.gFinal);
  expect(game.server.sentOf(wire.C_KINGS_COME_AWARD_GET)).toHaveLength(others);
  // The final award is already taken here, yet the campaign task still keeps the icon and its
  // bubble alive.
  expect([kings().isAllGot(), !!icon()?.gBubble]).toEqual([false, true]);

  const [{ data: conquest, gTxtTitle, gBtnGet }] = rows();
  expect(gTxtTitle.text).toMatch(/\d+\/3/);
  // This tap claims nothing. It follows the jump to the campaign, whose callback closes the
  // window.
  await game.tap(gBtnGet);
  await game.run(800);
  expect(game.find(KingsComePanel)).toBeNull();
  // The task's param is the id of the campaign award, so this request claims it without going
  // through the awards' window.
  GameSocket.getInstance().request(C_DUP_STAGE_AWARD_DRAW, { id: conquest.param });
  await game.run(600);
  GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
  await game.run(2000);
  expect([kings().isAllGot(), icon()]).toEqual([true, null]);
});

test('with the end of its time the icon goes and the window closes', async () => {
  const { game, icon } = await receiveKings();
  game.server.gm('skip days 5');
  await game.run(1500);
  expect([icon(), game.find(KingsComePanel)]).toEqual([null, null]);
});
