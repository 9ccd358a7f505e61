/*
 * Drives the event's page in a simulated game and checks what the player sees against what the
 * server has been sent. `openRoad` enters the world, notes whether the top icon has its dot,
 * clicks the icon and hands back functions that look up the page and its rows anew at each call.
 * The tests then tap, change the server's state and compare rows and dots, letting the game run in
 * between so that answers and redraws can arrive.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { SceneTopIconBarView } from '#maincity/iconBar/SceneTopIconBarView';
import { reportDeed } from '#sandbox/game/deeds';
import { Refused, refuse } from '#sandbox/game/refusal';
import { DAY, midnightOf } from '#sandbox/game/time';
import { enterWorld } from '#test/game/startClient';
import { Effect } from '#ui/effect/Effect';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { MonarchAward } from './MonarchAward';
import { MonarchRoadManager } from './MonarchRoadManager';
import { MonarchRoadView } from './MonarchRoadView';
import { C_ACTIVITY_KING_ROAD_GET, MonarchRoadTaskState } from './messages';

const dots = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.MONARCH);

async function openRoad() {
  const game = await enterWorld({ start: 'late', gm: true });
  await game.run(1500);
  const hasDot = () => !!game.find(SceneTopIconBarView)?.getSceneIcon(SystemIconID.MONARCH)?.gBubble;
  // Read before the click, so it tells whether the dot shows without the page having been opened.
  const isLit = hasDot();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.MONARCH);
  await game.run(1500);
  const page = () => game.find(MonarchRoadView)!;
  const rows = () => page().gList.shownCells as MonarchAward[];
  return { game, page, rows, hasDot, isLit };
}

test('a task is done, claimed and sinks to the end; enough of them open a box', async () => {
  const { game, page, rows, isLit } = await openRoad();
  expect([isLit, page().gDays.index]).toEqual([true, 2]);
  await game.tap('第1天');
  await game.tap('初入乱世');
  await game.run(300);
  // The counts are kept so that the test can check differences and needn't know how many dots and
  // finished tasks the `late` start has.
  const before = [dots()!, MonarchRoadManager.getInstance().fshTask];
  reportDeed(game.server, 'cityWin', { count: 2 });
  game.server.gm('set level 50');
  await game.run(300);
  expect([dots()! - before[0], MonarchRoadManager.getInstance().fshTask - before[1]]).toEqual([1, 1]);
  const win = () => rows().find(({ data }) => data.actDescription.startsWith('征战'))!;
  expect(win().gTxtProgress.text).toBe('进度：2/2');
  expect(win().gBtnGet.children.some((part) => part instanceof Effect && part.hasAsset)).toBe(true);
  await game.tap(win().gBtnGet);
  await game.run(600);
  // The claimed row is marked as taken, the first row is one that can still be claimed, and the
  // dot gained by finishing the task is gone again.
  expect([win().gImgTaken.visible, rows()[0].data.state, dots()]).toEqual([
    true,
    MonarchRoadTaskState.REACH,
    before[0],
  ]);

  await game.tap(page().gStages.gPoints[0]);
  await game.run(400);
  await game.tap('领取');
  await game.run(600);
  expect([game.texts().includes('点击任意处继续'), dots()]).toEqual([true, before[0] - 1]);
});

test('a refused claim can be made again, and tomorrow is locked until tomorrow', async () => {
  const { game, page, rows } = await openRoad();
  game.server.instead(C_ACTIVITY_KING_ROAD_GET, () => refuse(Refused.BUSY));
  // The second tap has to send a second command. If the refusal left the row blocked, the count
  // below would be 1.
  for (let i = 0; i < 2; i++) {
    await game.tap(rows()[0].gBtnGet);
    await game.run(300);
  }
  expect([game.server.sentOf(C_ACTIVITY_KING_ROAD_GET).length, rows()[0].data.state]).toEqual([
    2,
    MonarchRoadTaskState.REACH,
  ]);

  // `index` counts from 0, so day 3 is 2. Tapping the locked day 4 shows the notice and leaves the
  // index at 2, while the same tap after midnight gives 3.
  await game.tap('第4天');
  expect([game.texts().includes('活动第4天开启'), page().gDays.index]).toEqual([true, 2]);
  const waiting = dots()!;
  const { server } = game;
  // Stops 2 short of the next midnight, so that the day changes while the game is running and not
  // within the skip.
  server.skip(midnightOf(server.now()) + DAY - server.now() - 2);
  await game.run(4000);
  expect(dots()).toBeGreaterThan(waiting);
  await game.tap('第4天');
  await game.run(300);
  expect([page().gDays.index, game.texts().includes('广纳群英')]).toEqual([3, true]);
});

test('a player who taps on after his last claim stays on the page', async () => {
  const { game, page, rows } = await openRoad();
  const { touch } = game.engine;
  // The point on the screen is taken once. Later taps land there whatever has happened to the row
  // in the meantime.
  const { x, y } = rows()[0].gBtnGet.toGlobal({ x: 20, y: 20 });
  const isOpenAfter = async (pause: number) => {
    await game.run(pause);
    touch.touchBegin(x, y, 1);
    touch.touchEnd(x, y, 1);
    await game.run(400);
    return !!page();
  };
  // The calls run one after another. Taps in quick succession leave the page open, and the one
  // after a pause of 900 closes it.
  const tapped = [await isOpenAfter(0), await isOpenAfter(0), await isOpenAfter(0), await isOpenAfter(900)];
  expect(tapped).toEqual([true, true, true, false]);
});

test('a place in a ranking is better the lower it is', async () => {
  const { rows } = await openRoad();
  const [row] = rows();
  // With 10 as the place asked for, 5 is better and shows as 10/10, whereas 15 stays 15/10. A 0
  // stays 0 and doesn't pass for the best place.
  const shown = [0, 5, 15].map((reachNum) => {
    row.data = { ...row.data, avtType: 13, actCondition: 10, reachNum, state: MonarchRoadTaskState.UNABLE };
    return row.gTxtProgress.text;
  });
  expect(shown).toEqual(['排名：0/10', '排名：10/10', '排名：15/10']);
});
