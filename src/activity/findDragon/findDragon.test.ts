/*
 * Plays the race in a sandbox world, from turning the wheel to the prize in the mail. Each test
 * enters through `openSearch`, which opens the celebration hall on the race's page. The starts
 * differ in whether the second wheel may be turned: 'late' may, 'middle' may not.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { Refused, refuse } from '#sandbox/game/refusal';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { HallWindow } from '../hall/HallWindow';
import { LotteryDrawPanel } from '../lotteryDraw/LotteryDrawPanel';
import { FindDragonManager } from './FindDragonManager';
import { FindDragonPanel } from './FindDragonPanel';
import { C_ACT_TREASURE_RANK_DRAW } from './messages';

/**
 * The hint on the reward display. The tests use it to see that a reward is shown, and tap it to go
 * on.
 */
const GO_ON = '点击任意处继续';
const race = () => FindDragonManager.getInstance();
/**
 * The count on the race's entry in the hall, as `stagesChanged` set it.
 */
const dots = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.FIND_DRAGON);

async function openSearch(start: 'middle' | 'late') {
  const game = await enterWorld({ start, gm: true });
  // Returned as well, so that a test can try to open the hall a second time.
  const open = async () => {
    GameDispatcher.send(EventName.OPEN_KINGDOM_CELEBRATION_PANEL, CampaignType.FIND_DRAGON);
    await game.run(1000);
  };
  await open();
  const { gBoard } = game.find(FindDragonPanel) as FindDragonPanel;
  return { game, board: gBoard, open };
}

test('turns of the second wheel raise the score and the place, and open boxes that are claimed once', async () => {
  const { game, board } = await openSearch('late');
  // Without a turn there is neither a score nor a place: `ownPlace` is 0 for a player who isn't
  // ranked.
  expect([race().score, race().ownPlace, dots()]).toEqual([0, 0, 0]);
  await game.tap('前往寻龙');
  await game.run(1000);
  const wheel = game.find(LotteryDrawPanel) as LotteryDrawPanel;
  await game.tap(wheel.gBtnTen);
  // The wheel's animation has no fixed length here, so the test waits for the hint instead of a
  // set time.
  await game.until(() => game.texts().includes(GO_ON));
  await game.run(600);
  await game.tap(GO_ON);
  await game.run(600);
  wheel.close();
  await game.run(1500);
  // Ten turns give 100 points, which is enough for two boxes. The exact place depends on the
  // rivals, so it need only be above 0.
  expect([race().score, race().ownPlace > 0, dots()]).toEqual([100, true, 2]);

  const claim = async (box: number) => {
    await game.tap(board.gStages.gPoints[box]);
    await game.run(400);
    await game.tap('领取');
    await game.run(600);
  };
  await claim(0);
  // One of the two boxes is claimed, which leaves one dot, and the reward is on show.
  expect([dots(), game.texts().includes(GO_ON)]).toEqual([1, true]);
  await game.tap(GO_ON);
  await game.run(600);
  // From here the server refuses each draw, so the second claim must change nothing: the dot stays
  // at 1 and no reward appears.
  game.server.instead(C_ACT_TREASURE_RANK_DRAW, () => refuse(Refused.BUSY));
  await claim(1);
  expect([dots(), game.texts().includes(GO_ON)]).toEqual([1, false]);
});

test('who may not turn the second wheel yet is told when he may', async () => {
  const { game } = await openSearch('middle');
  await game.tap('前往寻龙');
  await game.run(300);
  // The tap gives the message with the levels, and the wheel's panel isn't opened.
  expect([game.texts(), game.find(LotteryDrawPanel)]).toEqual([
    expect.arrayContaining(['主城30级或贵族7级后开启']),
    null,
  ]);
});

test('the end closes the whole hall, whichever page is shown, and the prize of the place comes by mail', async () => {
  const { game, open } = await openSearch('late');
  // Sends a turn directly, without the wheel's panel, so that the player has a score and thus a
  // place when the race ends.
  GameDispatcher.send(EventName.SEND_LOTTERYDRAW_REQ, { type: 2, op_type: 2 });
  await game.run(600);
  // Another page is put in front, to show that the hall closes even when the race's page is
  // hidden.
  game.find(HallWindow)?.showTabView(CampaignType.CELEBRATION_SHOP);
  // One more than the time left puts the server just past the end.
  game.server.skip(race().getSurplusTime() + 1);
  await game.run(2000);
  expect(game.find(HallWindow)).toBeNull();
  await open();
  // `openHall` in CampaignHallController refuses the second attempt with this message.
  expect([game.find(HallWindow), game.texts()]).toEqual([null, expect.arrayContaining(['活动已结束'])]);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  expect(titles).toContain('寻龙探宝奖励');
});
