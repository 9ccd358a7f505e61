/*
 * Plays the recharge ranking from the player's side: gm commands make payments and move the days
 * on, taps work the panel, and the sandbox server answers. openRace() brings each test to an open
 * panel after a first payment and returns helpers bound to that panel's board. The tests compare
 * what is drawn with the state in RechargeRankManager, and replace or send server messages
 * themselves where the usual answer is not wanted. The waits after the taps matter, since the
 * checks read the screen as it stands at that moment.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import { Refused, refuse } from '#sandbox/game/refusal';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import type { RaceRow } from '../shared/race/RaceRow';
import { C_ACT_PAY_RANK_DRAW, M_ACT_PAY_RANK_DRAW, M_ACT_PAY_RANK_LIST } from './messages';
import { RechargeRankManager } from './RechargeRankManager';
import { RechargeRankPanel } from './RechargeRankPanel';

/**
 * The number that the campaign hall shows for this ranking. In the first test it falls from 3 to 2
 * when one of three closed boxes is claimed.
 */
const dots = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.RECHARGE_RANK);

/**
 * The payment comes first, so that the panel opens with boxes already earned. The tap in between
 * dismisses the window that asks for a tap to continue, before the hall is opened.
 */
async function openRace(paid: number) {
  const game = await enterWorld({ gm: true });
  game.server.gm(`pay 1 ${paid}`);
  await game.run(1000);
  await game.tap('点击任意处继续');
  await game.run(600);
  GameDispatcher.send(EventName.OPEN_CAMPAIGNHALL_VIEW, CampaignType.RECHARGE_RANK);
  await game.run(1500);
  const board = (game.find(RechargeRankPanel) as RechargeRankPanel).gBoard;
  // The look is the third part of the image's name between underscores, so a source of the form
  // a_b_closed gives 'closed'.
  const looks = () => board.gStages.gPoints.map(({ gImgBox }) => `${gImgBox.source}`.split('_')[2]);
  const claim = async (box: number) => {
    await game.tap(board.gStages.gPoints[box]);
    await game.run(400);
    await game.tap('领取');
    await game.run(600);
  };
  return { game, board, looks, claim };
}

test('a payment raises the player in the ranking and opens boxes, each of which is claimed once', async () => {
  const { game, board, looks, claim } = await openRace(98);
  expect([looks(), dots(), board.gList.dataProvider.length]).toEqual([
    ['closed', 'closed', 'closed', 'grey', 'grey'],
    3,
    50,
  ]);
  // Kept for the comparison at the end: a better place is a smaller number, so a further payment
  // must bring it below this one.
  const place = RechargeRankManager.getInstance().ownPlace;
  await claim(2);
  await game.run(600);
  expect(game.texts()).toContain('点击任意处继续');
  await game.tap('点击任意处继续');
  await game.run(600);
  expect([looks()[2], dots()]).toEqual(['open', 2]);
  game.server.gm('pay 1 648');
  await game.run(1500);
  expect(RechargeRankManager.getInstance().ownPlace).toBeLessThan(place);
});

test('a refused claim wins nothing, and a hidden name is hidden in the list', async () => {
  const { game, board, looks, claim } = await openRace(648);
  // The request itself is refused here, so no draw message arrives and the box has to stay closed.
  game.server.instead(C_ACT_PAY_RANK_DRAW, () => refuse(Refused.BUSY));
  await claim(0);
  expect([looks()[0], game.texts().includes('点击任意处继续')]).toEqual(['closed', false]);
  // Now the server does answer, but with a succ that is not 0. That code is also the id of the
  // text the player must see.
  game.server.instead(C_ACT_PAY_RANK_DRAW, ({ stageId }) =>
    game.server.send(M_ACT_PAY_RANK_DRAW, { succ: Refused.CLAIMED, stageId }),
  );
  await claim(0);
  expect([looks()[0], game.texts().includes(LanguageUtil.getLanguage(Refused.CLAIMED))]).toEqual(['closed', true]);
  // Rows hold the player's id as a string, so the own id is converted before comparing. The result
  // is undefined if the player is not listed.
  const ownName = () =>
    (board.gList.dataProvider as { playerId?: string; name: string }[]).find(
      ({ playerId }) => playerId === game.server.player.id.toString(),
    )?.name;
  expect(ownName()).toBe(game.server.player.name);
  await game.tap(board.gCheckName);
  await game.run(300);
  expect([ownName(), board.gCheckName.selected]).toEqual(['神秘豪客', false]);

  const cards = intercept(EventName.OPEN_OTHER_PLAYER_INFO_PANEL);
  const rows = () => board.gList.shownCells as RaceRow[];
  await game.tap(rows()[0].gTxtName);
  // The list has cells only for the rows in view, so place 5, at index 4, is scrolled to before
  // its cell is looked up.
  board.gList.scrollToIndex(4);
  await game.run(300);
  await game.tap(rows().find(({ data }) => data.place === 5)!.gTxtName);
  // Two names were tapped but one card was asked for: the first row's. The tap on place 5 must
  // send nothing.
  expect(cards.map(([, id]) => id)).toEqual([RechargeRankManager.getInstance().getRank()[0].playerId]);
});

test('who has paid too little has no place, though a server lists him', async () => {
  const { game, board } = await openRace(6);
  const { id, name } = game.server.player;
  // The server's list puts the player at rank 1, and the panel must still say that he has no
  // place.
  game.server.send(M_ACT_PAY_RANK_LIST, { list: [{ id, isShowName: 0, name, num: 60, rank: 1 }] });
  await game.run(300);
  expect(board.gTxtOwnPlace.text).toBe('我的排名：未上榜');
});

test('the prize of the place comes by mail when the race is over, and the next begins at nothing', async () => {
  const { game } = await openRace(98);
  await game.tap((game.find(RechargeRankPanel) as RechargeRankPanel).gDesBtn);
  await game.run(300);
  expect(game.texts().join()).toMatch(/活动时间：\d+.*-\d+/);
  // Six days take the game past the end of the race, which brings the prize mail and sets score
  // and dots back to 0.
  game.server.gm('skip days 6');
  await game.run(600);
  const titles = [...game.server.state(Mailbox).letters.values()].map(({ mailTitle }) => mailTitle);
  expect(titles).toContain('充值排行奖励');
  expect([RechargeRankManager.getInstance().score, dots()]).toEqual([0, 0]);
});
