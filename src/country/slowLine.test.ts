/*
 * Checks how the nation's windows behave when the server's answers come late. The tests set
 * `game.delay`, act while an answer is still under way, and advance the game's time to look before
 * or after it arrives. The durations belong together with the delays: changing one alone can move
 * a check to the other side of an answer.
 */
import { expect, test } from 'vitest';
import { StageStrip } from '#activity/contest/StageStrip';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { reportDeed } from '#sandbox/game/deeds';
import { playLate } from '#test/game/playLate';
import type { TestGame } from '#test/game/TestGame';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CountryHelpView } from './help/CountryHelpView';
import { StrongestKingdomTargetItem } from './kingdom/kingdomTabs';
import { C_STRONGEST_KINGDOM_STAGE_RANK, M_STRONGEST_KINGDOM_STAGE_RANK } from './kingdom/messages';
import { StrongestKingdomManager } from './kingdom/StrongestKingdomManager';
import { CountryController } from './nation/CountryController';
import { CountryManager } from './nation/CountryManager';
import { C_ORDER_OFFICIAL } from './nation/messages';
import { OfficalAbdicationPanel, OfficalOrderPanel } from './office/OfficalOrderPanel';
import { CountryWarTargetItem } from './war/warTabs';

const { send } = GameDispatcher;
/**
 * Looks the office up at each call, so a check after an answer reads the present holder.
 */
const office = (id: number) => CountryManager.getInstance().getCurOfficeConfigVo(id)!;

test('a late appointment closes only its own window, and an abdication that must wait stays open', async () => {
  const { game, tap } = await playLate('set office 1');
  game.delay = 1500;
  send(EventName.OPEN_ORDER_PANEL, office(4));
  await game.run(300);
  await game.type('锦帆游侠');
  await tap(game.find(OfficalOrderPanel)!.gBtnOk);
  // Closed while the appointment is still unanswered, so that its answer later meets other
  // windows.
  game.find(OfficalOrderPanel)!.close();
  CountryController.getInstance().openAbdicationView();
  await game.run(100);
  await game.type('卧龙岗主');
  await game.tap(game.find(OfficalAbdicationPanel)!.gBtnOk);
  await game.run(100);
  // One order was sent, and the abdication tapped during the wait has not closed its window.
  expect([game.server.sentOf(C_ORDER_OFFICIAL).length, !!game.find(OfficalAbdicationPanel)]).toEqual([1, true]);

  game.find(OfficalAbdicationPanel)!.close();
  // This order window belongs to another office. The answer for office 4 arrives while it is open
  // and must leave it so.
  send(EventName.OPEN_ORDER_PANEL, office(6));
  await game.run(2000);
  expect([office(4).playerName, !!game.find(OfficalOrderPanel)]).toEqual(['锦帆游侠', true]);
});

test('a comrade counts as helped once the server says so, and not when the list comes', async () => {
  const { game } = await playLate();
  const isThanked = () => game.texts().some((text) => text.includes('已帮助同袍'));
  game.delay = 1500;
  send(EventName.OPEN_COUNTRY_HELP_VIEW);
  await game.run(700);
  await game.tap('帮助');
  // About 1800 ms after opening, a list asked for at the start has had its 1500 ms, while the help
  // tapped at 700 is due at about 2200.
  await game.run(1100);
  expect(isThanked()).toBe(false);
  await game.until(isThanked, 'the thanks');
});

test('all comrades are helped who are tapped one after another, since no row moves under the finger', async () => {
  const { game } = await playLate();
  send(EventName.OPEN_COUNTRY_HELP_VIEW);
  await game.run(400);
  // Measured once before the taps. Rows are 144 high, so the middle of row 2 lies 144 * 2 + 72 =
  // 360 below the top.
  const rows = game.find(CountryHelpView)!.gListPlace.toGlobal({ x: 0, y: 0 });
  game.delay = 1200;
  // The taps fall at about 0, 500, 1000 and 1500 ms, so the first answer, at 1200, arrives before
  // the last tap.
  for (const row of [0, 1, 2, 3]) {
    await game.tap({ x: 530, y: rows.y + 144 * row + 72 });
    await game.run(500);
  }
  // At about 2000 ms the first two taps are answered, at 1200 and 1700, and the other two are
  // still waiting; hence two thanks.
  const thanks = game.texts().filter((text) => text.includes('已帮助同袍'));
  await game.run(2000);
  expect([thanks.length, CountryManager.getInstance().getHelpNum()]).toEqual([2, 0]);
});

test('the chosen stage of the strongest kingdom stays chosen, and no ranking of another stage stands under it', async () => {
  const { game, tap } = await playLate('skip days 5');
  const kingdom = StrongestKingdomManager.getInstance();
  // The answer puts the number of the requested stage into the player's name, so the text on the
  // screen tells whose ranking it is.
  game.server.instead(C_STRONGEST_KINGDOM_STAGE_RANK, ({ stageId }) =>
    game.server.send(M_STRONGEST_KINGDOM_STAGE_RANK, {
      rankList: [{ rank: 1, playerName: `第${stageId.value}阶段的头名` }],
    }),
  );
  game.delay = 1500;
  send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.STRONGEST_COUNTRY);
  await game.run(300);
  const running = kingdom.selectStage;
  await tap('阶段排行', game.find(StageStrip)!.gGroupIcon.children[0]);
  await game.run(900);
  // Stage 2 was running and stage 1 is now chosen. Its ranking is still on the way, so none is
  // held.
  expect([running, kingdom.selectStage, kingdom.stageRanking]).toEqual([2, 1, null]);
  await game.run(1500);
  expect([kingdom.selectStage, game.texts()]).toEqual([1, expect.arrayContaining(['第1阶段的头名'])]);

  // From here the command gets no answer by itself; the ranking comes when the test sends it, 10
  // seconds after the tap.
  game.server.instead(C_STRONGEST_KINGDOM_STAGE_RANK, () => {});
  await tap(game.find(StageStrip)!.gGroupIcon.children[1]);
  await game.run(10_000);
  game.server.send(M_STRONGEST_KINGDOM_STAGE_RANK, { rankList: [{ rank: 1, playerName: '迟来的头名' }] });
  // Just longer than the delay of 1500 ms.
  await game.run(1600);
  expect(game.texts()).toContain('迟来的头名');
});

// The rows are given as functions, because they can be found only once the window is open.
test.each([
  ['the nation war', [], SystemIconID.COUNTRYWAR, (game: TestGame) => game.find(CountryWarTargetItem)],
  [
    'the strongest kingdom',
    ['skip days 4'],
    SystemIconID.STRONGEST_COUNTRY,
    (game: TestGame) => game.find(StrongestKingdomTargetItem),
  ],
] as const)('who leaves a goal of %s before the answer is told what he has won', async (_, gm, icon, rowOf) => {
  const { game } = await playLate(...gm);
  reportDeed(game.server, 'nationWar', { of: 1 });
  reportDeed(game.server, 'buildNation');
  game.delay = 500;
  send(EventName.RIGHT_TOP_ICON_CLICK, icon);
  await game.run(1500);
  await game.tap(rowOf(game)!.gBtnGet);
  // The windows are closed right after the tap, ahead of the answer that takes 500 ms, so the
  // awards have to appear without the goal's row.
  PopPanelManager.closeAll();
  await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
});
