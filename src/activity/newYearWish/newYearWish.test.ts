/*
 * Plays the wish event through the real panels against the sandbox server. The tests cover the
 * whole course from choice to purchase, the sale of knots, a second login and a late answer. Each
 * one starts with `openWish`, then taps by label or by component and lets the game run on, since
 * panels and answers take time to arrive.
 */
import { expect, test } from 'vitest';
import { nativeSdkLoginSuccess } from '#boot/page/nativeLogin';
import { page } from '#boot/page/page';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { changePlayer } from '#sandbox/game/player';
import { enterWorld, playGame } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { BuyCardPanel } from '../openCard/BuyCardPanel';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { ClaimState } from '../shared/ClaimState';
import {
  C_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH,
  C_AA_NEWYEAR_WISH_STAGE_DRAW,
  M_AA_NEWYEAR_WISH_INFO,
} from './messages';
import { NewYearWishAwardSelectPanel } from './NewYearWishAwardSelectPanel';
import { NewYearWishManager } from './NewYearWishManager';
import { NewYearWishPanel } from './NewYearWishPanel';

/**
 * Asks for the instance at each call, so nothing is held across the second login in one of the
 * tests.
 */
const wish = () => NewYearWishManager.getInstance();

async function openWish() {
  const game = await enterWorld({ start: 'late', gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.NEW_YEAR_WISH);
  await game.run(500);
  return { game, view: game.find(NewYearWishPanel) as NewYearWishPanel };
}

test('awards are picked, wished for, earned and claimed; then the pack is sold once', async () => {
  const { game, view } = await openWish();
  const payments = takePayments(game);
  // Waits for the display of a won award, dismisses it by its prompt, and waits again so that it
  // doesn't catch the next tap.
  const goOn = async () => {
    await game.run(1500);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  const pick = async (award: string) => {
    await game.run(400);
    await game.tap(award);
    await game.tap('选定');
    await game.run(400);
  };
  // No award is chosen yet, so this tap may only bring up the hint. The count of finish commands
  // below, which is 1, also shows that nothing was sent here.
  await game.tap(view.gBtnWish);
  expect(game.texts()).toContain('请先为每个心愿选定奖励');
  // Indices 0 to 3 are stages 1 to 4. Stage 5 has fixed awards, so there is nothing to choose.
  for (const [at, award] of ['白银宝箱', '涅槃丹', '求贤令', '招贤榜'].entries()) {
    await game.tap(view.gStages[at].gBtnAdd);
    await pick(award);
  }
  // An award that has been chosen can still be replaced by tapping it, as long as the wish isn't
  // made.
  await game.tap(view.gStages[0].gProp);
  await pick('将印·金');
  expect([wish().awardsOf(1)[0].tid, wish().isCanGet()]).toEqual([110043, false]);

  await game.tap(view.gBtnWish);
  await game.run(300);
  await game.tap('确定');
  await game.run(300);
  expect(game.server.sentOf(C_AA_NEWYEAR_WISH_AWARD_SELECT_FINISH)).toHaveLength(1);
  // The first stage can be claimed right after the wish. The others still lack knots, so
  // `isCanGet` is false again afterwards.
  await game.tap(view.gStages[0].gProp);
  await goOn();
  expect([view.gBtnWish.label, wish().isCanGet()]).toEqual(['心愿已许', false]);

  changePlayer(game.server, { chineseKnot: 300 });
  await game.run(300);
  expect(wish().isCanGet()).toBe(true);
  // Indices 1 to 4 are the remaining stages. Together with the claim above, that makes five draws.
  for (const at of [1, 2, 3, 4]) {
    await game.tap(view.gStages[at].gProp);
    await goOn();
  }
  expect(game.server.sentOf(C_AA_NEWYEAR_WISH_STAGE_DRAW)).toHaveLength(5);
  // With all stages claimed, the same button now sells the pack. After one payment it gives way to
  // the image that marks the pack as bought.
  await game.tap(view.gBtnWish);
  await goOn();
  expect([payments.length, view.gBtnWish.visible, view.gImgBought.visible]).toEqual([1, false, true]);
});

test('knots are sold on the last day, as many as are of use', async () => {
  const { game, view } = await openWish();
  await game.tap(view.gBtnAddKnot);
  expect(game.texts()).toContain('活动最后一天方可购买同心结');
  // Four days on, the event is in its last day, and the same tap opens the purchase.
  game.server.gm('skip days 4');
  await game.run(1000);
  await game.tap(view.gBtnAddKnot);
  await game.run(500);
  await game.tap('最大');
  await game.tap(game.find(BuyCardPanel)!.gBtnBuy);
  await game.run(500);
  // The panel limits the number to the goal less the knots already owned, so buying the maximum
  // ends at exactly 300.
  expect([game.server.player.chineseKnot, view.gTxtKnots.text]).toEqual([300, '300']);
});

test('the knots of whoever logs in next are heard too, even while the states are still to come', async () => {
  const { game } = await openWish();
  nativeSdkLoginSuccess(JSON.stringify({ uid: page.parameters?.user_name, key: '' }));
  await playGame(game);
  const reached = () =>
    wish()
      .getWishAwardInfoList()
      .filter(({ awardState }) => awardState === ClaimState.READY).length;
  // The change comes after the second login, so it counts only if the manager listens to the new
  // player. 120 knots are enough for three stages.
  changePlayer(game.server, { chineseKnot: 120 });
  await game.run(200);
  expect(reached()).toBe(3);
  // Takes the stage states away again, as if they had yet to arrive, before the knots change once
  // more.
  game.server.send(M_AA_NEWYEAR_WISH_INFO, {});
  changePlayer(game.server, { chineseKnot: 200 });
  await game.run(200);
  // With no states known, no stage may count as ready, and having none must not pass for having
  // claimed them all.
  expect([reached(), wish().isAllGot()]).toEqual([0, false]);
});

test('the late answer for one stage leaves the choice for the next one open', async () => {
  const { game, view } = await openWish();
  // Set after the panel is open, so that only the answers from here on are late.
  game.delay = 1500;
  await game.tap(view.gStages[0].gBtnAdd);
  await game.run(400);
  await game.tap('白银宝箱');
  await game.tap('选定');
  // Closes the choice for stage 1 while its answer is still on the way.
  game.find(NewYearWishAwardSelectPanel)?.close();
  await game.run(400);
  await game.tap(view.gStages[1].gBtnAdd);
  // Long enough for the first answer, due 1500 after its request, to arrive while the choice for
  // stage 2 is open.
  await game.run(2000);
  expect([wish().awardsOf(1).length, game.find(NewYearWishAwardSelectPanel)?.isPop]).toEqual([1, true]);
});
