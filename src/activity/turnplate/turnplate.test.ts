/*
 * Plays the wheel page in a started game against the test's server. Each test opens the page
 * afresh, then taps buttons, replaces server answers or sets the manager's fields directly. The
 * results are read from the commands sent, the texts on screen and the manager's state.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { enterWorld } from '#test/game/startClient';
import { OPERATE_ACTIVITY_TYPE } from '../operate/OPERATE_ACTIVITY_TYPE';
import { HappyTurnplateMainView } from './HappyTurnplateMainView';
import { HappyTurnplateManager } from './HappyTurnplateManager';
import {
  C_AA_HAPPY_TURNPLATE_HISTORY,
  C_AA_HAPPY_TURNPLATE_LOTTERY,
  M_AA_HAPPY_TURNPLATE_HISTORY,
  M_AA_HAPPY_TURNPLATE_LOTTERY,
} from './messages';

const GO_ON = '点击任意处继续';
const turnplate = () => HappyTurnplateManager.getInstance();

async function openPage() {
  const game = await enterWorld({ gm: true });
  GameDispatcher.send(EventName.OPEN_OPERATE_ACTIVITY_PANEL, OPERATE_ACTIVITY_TYPE.HAPPT_TURNPLATE);
  await game.run(1500);
  const page = game.find(HappyTurnplateMainView) as HappyTurnplateMainView;
  // Waits for the text that asks for a tap before it taps, because the prizes appear only after
  // the answer and the wheel. The runs around the tap leave time for the window to open and close.
  const goOn = async () => {
    await game.until(() => game.texts().includes(GO_ON));
    await game.run(600);
    await game.tap(GO_ON);
    await game.run(1200);
  };
  const sent = () => game.server.sentOf(C_AA_HAPPY_TURNPLATE_LOTTERY).length;
  return { game, page, goOn, sent };
}

test('a free turn, ten for the score, and a box for them; then payments bring more', async () => {
  const { game, page, goOn, sent } = await openPage();
  page.gCheckBox.selected = true;
  await game.tap(page.gBtnApply_1);
  await goOn();
  // The free turn has cost nothing: the 100 points are still there, and the countdown has replaced
  // the free mark. The ten turns that follow use the points up.
  expect([turnplate().vo?.score, page.gTxtFree_1.visible, page.gTxtFreeTime.text]).toEqual([
    100,
    false,
    expect.stringContaining('后免费'),
  ]);
  await game.tap(page.gBtnApply_2);
  await goOn();
  await game.tap(page.gBtnApply_1);
  await game.run(300);
  // Two commands, not three: the last tap finds no points and no free turn, so the page refuses it
  // before anything is sent.
  expect([sent(), page.gScoreTxt.text, game.texts()]).toEqual([2, 'x0', expect.arrayContaining(['转盘积分不足'])]);

  // The turns so far have filled a stage, so its box is ready. Once it is opened, isCanGet() is
  // false, since no free turn is left either.
  expect(turnplate().isCanGet()).toBe(true);
  await game.tap(page.gStages.gPoints[0]);
  await game.run(400);
  await game.tap('领取');
  await goOn();
  expect(turnplate().isCanGet()).toBe(false);

  game.server.gm('pay 1 98');
  await game.run(1000);
  expect(turnplate().vo?.score).toBeGreaterThan(0);
});

test('the day has its limit, and a turn that is refused can be asked for again', async () => {
  const { game, page, sent } = await openPage();
  // Changes the limit in the manager alone, so it tests the page's own checks. The wait is longer
  // than the page's pause of 1000, so that the guard lets the next tap through.
  const limit = async (maxLotteryNum: number, button: 'gBtnApply_1' | 'gBtnApply_2') => {
    turnplate().maxLotteryNum = maxLotteryNum;
    await game.tap(page[button]);
    await game.run(1100);
  };
  // With 15 turns made, a limit of 20 leaves 5, too few for ten, and a limit of 15 leaves none.
  // Both taps are refused on the page, so no command goes out.
  Object.assign(turnplate().vo!, { todayLotteryNum: 15 });
  await limit(20, 'gBtnApply_2');
  expect(game.texts()).toContain('今日剩余次数不足十次');
  await limit(15, 'gBtnApply_1');
  expect([sent(), game.texts()]).toEqual([0, expect.arrayContaining(['今日转动次数已用完'])]);

  // From here on each request for a turn is answered with a refusal. The limit of 0 lets both taps
  // through: the second command shows that the refusal ended the first attempt, and the wheel
  // stays still because the manager drops refused answers.
  game.server.instead(C_AA_HAPPY_TURNPLATE_LOTTERY, () =>
    game.server.send(M_AA_HAPPY_TURNPLATE_LOTTERY, { succ: 996003 }),
  );
  await limit(0, 'gBtnApply_1');
  await limit(0, 'gBtnApply_1');
  expect([sent(), page.gWheel.isPlaying]).toEqual([2, false]);
});

test('a name in the log is no markup', async () => {
  const { game, page } = await openPage();
  const name = "<font color='#ff0000'>甲</font>";
  game.server.instead(C_AA_HAPPY_TURNPLATE_HISTORY, ({ type }) =>
    game.server.send(M_AA_HAPPY_TURNPLATE_HISTORY, { type, list: [{ name, tid: 110053, num: 2 }] }),
  );
  await game.tap(page.gBtnLog);
  await game.run(500);
  // The tags must appear letter for letter. If the log took the name for markup, they would be
  // missing from the text.
  expect(game.texts()).toContain(`${name} 获得白银宝箱×2`);
});
