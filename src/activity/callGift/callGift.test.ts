/*
 * Plays the summon rewards from the player's side: summons are reported to the sandbox server, and
 * rows are tapped to claim or to visit the tavern. The rows are read anew for each step, because a
 * claim reorders them and a finished cycle replaces them. The last test sends its own config and
 * progress to set up cycles of unequal size.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampCallTabView } from '#hero/party/CampCallTabView';
import { HeroPartyPanel } from '#hero/party/HeroPartyPanel';
import { HeroPartyPanelTab } from '#hero/party/summons';
import { reportDeed } from '#sandbox/game/deeds';
import { refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { ClaimState } from '../shared/ClaimState';
import { type CallGiftItem, CallGiftView } from './CallGiftView';
import { C_CALL_GIFT_GET, M_CALL_GIFT_CFG, M_CALL_GIFT_UPDATE } from './messages';

/**
 * The kind of summon that counts for this event; the gold one is reported to show that others
 * don't.
 */
const CAMP_SUMMON = 4;
const GOLD_SUMMON = 2;

/**
 * The cast hides that this is undefined while the page is closed, so call it only with the page
 * open.
 */
const rows = (game: TestGame) => game.find(CallGiftView)?.gList.shownCells as CallGiftItem[];
const cycle = (game: TestGame) => game.find(CallGiftView)?.gTxtTip?.text;

async function openGifts(): Promise<TestGame> {
  const game = await enterWorld();
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.CALL_GIFT);
  await game.run(300);
  return game;
}

test('a player goes to the camps, comes back, and claims cycle after cycle', async () => {
  const game = await openGifts();
  await game.tap(rows(game)[0].gBtnGo);
  await game.run(600);
  // Going to the camps closes the event page and opens the tavern at the right tab.
  expect([!!game.find(CallGiftView), !!game.find(CampCallTabView)]).toEqual([false, true]);
  // Were these ten counted, the total would be 22 instead of 12, and the second cycle couldn't
  // stand at 2/10 in the end.
  reportDeed(game.server, 'summon', { of: GOLD_SUMMON, count: 10 });
  reportDeed(game.server, 'summon', { of: CAMP_SUMMON, count: 12 });
  // Closed at the camps, the tavern leads back to the event, so the page is there again for the
  // next lines.
  game.find(HeroPartyPanel)?.close();
  await game.run(600);
  expect([cycle(game), rows(game).map(({ gTxtProgress }) => gTxtProgress.text)]).toEqual([
    '轮次：1/2',
    ['1/1', '3/3', '6/6', '10/10'],
  ]);

  const gold = game.server.player.goldCoin.value;
  // A claimed reward sinks below those that are ready, so the next one to claim is in the first
  // row each time.
  for (let i = 0; i < 4; i++) {
    await game.tap(rows(game)[0].gBtnGet);
    await game.until(() => game.texts().includes('点击任意处继续'), 'the awards');
    await game.run(500);
    await game.tap('点击任意处继续');
    await game.run(1000);
  }
  expect(game.server.player.goldCoin.value - gold).toBe(500);
  // The fourth claim completes the first cycle. It took 10 of the 12 summons, which leaves 2 for
  // the second.
  expect([cycle(game), rows(game)[0].gTxtProgress.text, rows(game)[0].gBtnGo.visible]).toEqual([
    '轮次：2/2',
    '2/10',
    true,
  ]);
});

test('the way back ends with the visit: a later one leads nowhere', async () => {
  const game = await openGifts();
  await game.tap(rows(game)[0].gBtnGo);
  await game.run(600);
  const { PARTY_TAB, CAMPCALL_TAB } = HeroPartyPanelTab;
  // The first round leaves the tavern from another tab, which uses up the flag without leading
  // back. The second closes it at the camps and must lead nowhere either.
  for (const tab of [PARTY_TAB, CAMPCALL_TAB]) {
    GameDispatcher.send(EventName.OPEN_HEROPARTY_PANEL, tab);
    await game.run(600);
    game.find(HeroPartyPanel)?.close();
    await game.run(600);
  }
  expect(game.find(CallGiftView)).toBeNull();
});

test('a refused claim shows no reward and can be made again', async () => {
  const game = await openGifts();
  // A single summon is enough for the first reward, whose progress ends at 1/1.
  reportDeed(game.server, 'summon', { of: CAMP_SUMMON });
  await game.run(100);
  game.server.instead(C_CALL_GIFT_GET, () => refuse());
  // The second tap sends a command only if the refusal has made the button usable again.
  for (let i = 0; i < 2; i++) {
    await game.tap(rows(game)[0].gBtnGet);
    await game.run(600);
  }
  expect(game.server.sentOf(C_CALL_GIFT_GET)).toHaveLength(2);
  expect([game.texts().includes('点击任意处继续'), rows(game)[0].gBtnGet.enabled]).toEqual([false, true]);
});

test('a cycle stays until all of its rewards are claimed, also if it has more than the first one', async () => {
  const game = await openGifts();
  // Gives the second cycle two rewards, ids 2 and 3, where the first has one. Id 2 is claimed and
  // id 3 is ready, so the page has to stay at cycle 2 although the reward of cycle 3 is ready too.
  const cfgList = [1, 2, 2, 3].map((cycle, i) => ({ id: i + 1, needNum: i + 1, desc: '', awardList: [], cycle }));
  const { TAKEN, READY } = ClaimState;
  const stageList = [TAKEN, TAKEN, READY, READY].map((status, i) => ({ id: i + 1, status }));
  game.server.send(M_CALL_GIFT_CFG, { cfgList });
  game.server.send(M_CALL_GIFT_UPDATE, { totalCount: 4, stageList });
  await game.run(100);
  expect([cycle(game), rows(game)[0].gBtnGet.enabled]).toEqual(['轮次：2/3', true]);
});
