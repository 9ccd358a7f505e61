/*
 * Plays the pub's main paths in a started game with a sandbox server: buying and recruiting, the
 * change of guests by time and by payment, a slow answer, and the window of a camp's pool. The
 * tests tap buttons or visible texts as a player would, let the game run for a while, and then
 * check texts, managers and open windows. Times given to `run` have to cover the answer and the
 * redrawing.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MoneyId } from '#core/money/MoneyId';
import { MoneyUtil } from '#core/money/MoneyUtil';
import { Pub } from '#sandbox/game/heroPub/pub.answers';
import { enterWorld } from '#test/game/startClient';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { HeroDetailsView } from '../details/HeroDetailsView';
import { HeroManager } from '../own/HeroManager';
import { HeroPictureView } from './HeroPictureView';
import { HeroPubManager } from './HeroPubManager';
import { HeroPubOfferItem } from './HeroPubOfferItem';

const ZHANG_BAO = 4015;
const guests = () => HeroPubManager.getInstance().heroPubInfoVo.heroList.map(({ heroId }) => heroId);

test('debris is bought until it recruits a guest; others come with time, or for gold', async () => {
  const game = await enterWorld({ start: 'late' });
  const tap = async (what: Parameters<typeof game.tap>[0] = '') => {
    await game.tap(what);
    await game.run(300);
  };
  // One guest, who leaves 20 seconds from now, makes the first offer predictable and the later
  // change quick to reach.
  Object.assign(game.server.state(Pub), { guests: [ZHANG_BAO], leaveAt: game.server.now() + 20 });
  GameDispatcher.send(EventName.OPEN_HEROPUB_PANEL);
  await game.run(300);
  const offer = game.find(HeroPubOfferItem);
  await tap(offer?.gBtnBuy);
  // The first purchase brings 5 of the 10 pieces, and the message names the same gain.
  expect(game.texts()).toEqual(expect.arrayContaining(['碎片 5/10', '10/100', expect.stringMatching(/^获得.*×5$/)]));
  // The second purchase completes the 10 pieces, so the recruit button takes the place of the buy
  // button.
  await tap(offer?.gBtnBuy);
  await tap(offer?.gBtnRecruit);
  expect([HeroManager.getInstance().checkHasHeroId(ZHANG_BAO), offer?.gImgHad.visible]).toEqual([true, true]);

  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.OPEN_HEROPUB_PANEL);
  // Runs past the 20 seconds, so the countdown in the open window ends and asks for the new
  // guests.
  await game.run(21_000);
  // Remembered before the refresh, to compare the guests and the 20 gold it costs.
  const [seated, gold] = [guests(), MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)];
  expect(seated).toHaveLength(6);
  await tap('换一批');
  expect(guests()).not.toEqual(seated);
  expect(MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)).toBe(gold - 20);
});

test('no guest is paid while others may be on their way, and the player is told to wait', async () => {
  const game = await enterWorld({ start: 'late' });
  GameDispatcher.send(EventName.OPEN_HEROPUB_PANEL);
  await game.run(300);
  const [seated, gold] = [guests(), MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)];
  // Longer than the time between the two taps, so the purchase is tried while the refresh is still
  // unanswered.
  game.delay = 800;
  await game.tap('换一批');
  await game.tap(game.find(HeroPubOfferItem)?.gBtnBuy ?? '');
  expect(game.texts()).toContain('网络缓慢，正在等待回应…');
  await game.run(1000);
  // The text stays after the answer, until it can be read.
  expect(game.texts()).toContain('网络缓慢，正在等待回应…');
  // The guests have changed, and the gold fell by the refresh price alone.
  expect([guests().join() === seated.join(), MoneyUtil.getItemCountbytid(MoneyId.GOLD_COIN)]).toEqual([
    false,
    gold - 20,
  ]);
});

test("a camp's pool stands in blocks by grade, and a hero in it leads to his details", async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.SHOW_HEROPICTURE_PANEL);
  await game.run(300);
  await game.tap('群雄');
  const grades = game.texts().filter((text) => text.endsWith('色武将'));
  expect(grades.slice(0, 3)).toEqual(['金色武将', '红色武将', '橙色武将']);
  // Taps a hero by the percentage shown with him.
  await game.tap('1.00%');
  await game.run(300);
  // The details open and the pool's window closes.
  expect([game.find(HeroPictureView), game.find(HeroDetailsView) !== null]).toEqual([null, true]);
});
