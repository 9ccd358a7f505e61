/*
 * Plays the two kinds of awards through the client against a game server that the tests control.
 * City awards are claimed by the tutorial's tap and by the button; chapter awards are paid,
 * refused or still locked. The last test checks which chapter award the map chooses to open.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { type GuidePoint, tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { Refused, refuse } from '#sandbox/game/refusal';
import { answer } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { ChapterAwardState } from '../campaign/data/awards';
import { MapManager } from '../campaign/data/MapManager';
import { CityPassAwardView } from './CityPassAwardView';
import { C_CHAPTER_AWARD_GET } from './messages';

/**
 * Reads the gold after the cities are passed, so `gained` leaves out whatever the player had
 * before the test's own claims.
 */
async function conquer(cities: number) {
  const game = await enterWorld({ gm: true });
  game.server.gm(`pass cities ${cities}`);
  await game.run(300);
  const before = RoleManager.selfPlayerVo.goldCoin;
  return { game, gained: () => RoleManager.selfPlayerVo.goldCoin - before };
}

test('a pass-count award is paid once, by a tap or by the tutorial, and a locked one leads back to the map', async () => {
  const { game, gained } = await conquer(4);
  const points: GuidePoint[] = [];
  answer(tutorial, { pointAt: (point) => void points.push(point), checkIsInGuide: (stage) => stage === 'BATTLE_BOX' });
  const open = async () => {
    // Closes the reward window of the claim before, or the next wait for that window would end at
    // once.
    GetRewardTipsPanel.getInstance().close();
    GameDispatcher.send(EventName.OPEN_CITY_PASS_AWARD_PANEL);
    await game.run(500);
  };
  await open();
  points.find(({ stage, step }) => stage === 'BATTLE_BOX' && step === 3)?.tap();
  await game.until(() => game.find(GetRewardTipsPanel));
  expect([gained(), game.find(CityPassAwardView)]).toEqual([50, null]);

  await open();
  expect(game.texts()).toContain('累计攻下3座城池(4/3)');
  await game.tap('领取');
  await game.until(() => game.find(GetRewardTipsPanel));
  await open();
  // The 150 includes the 50 from the tutorial's tap, so this claim paid 100. No claim button is
  // left, which shows that neither award is offered twice.
  expect([gained(), game.texts().includes('领取')]).toEqual([150, false]);
  await game.tap('前往');
  expect(game.find(CityPassAwardView)).toBeNull();
});

test.each([
  ['paid', 4, false, 200],
  ['refused', 4, true, 0],
  ['not reached', 3, false, 0],
])('a chapter award is announced only when it is paid: %s', async (_, cities, isRefused, gold) => {
  const { game, gained } = await conquer(cities);
  if (isRefused) game.server.instead(C_CHAPTER_AWARD_GET, () => refuse(Refused.BUSY));
  const map = MapManager.getInstance();
  GameDispatcher.send(EventName.OPEN_CHAPTERAWARD_VIEW, map.getChapterAwards()[0]);
  await game.run(300);
  await game.tap('领取');
  await game.run(500);
  // `hasAwardReceive` stays true only after a refusal: a paid award is no longer claimable, and
  // with 3 cities it never became so.
  expect([gained(), game.texts().includes('领取成功'), map.hasAwardReceive]).toEqual([gold, gold > 0, isRefused]);
});

test('the map opens the chapter award that can be claimed, although an earlier one is still locked', async () => {
  await conquer(0);
  const map = MapManager.getInstance();
  const [first, second] = map.getChapterAwards();
  expect(map.getNextChapterAward()).toEqual(first);
  // The state is set in the client alone; the first award keeps its locked state.
  map.updateChapterAward([{ id: second.id, state: ChapterAwardState.CLAIMABLE }]);
  expect(map.getNextChapterAward()).toEqual(second);
});
