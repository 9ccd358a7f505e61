/*
 * Plays the war token through a started client and its test server, from earning points to the end
 * of the run. Each test begins with `openToken`, which earns points and opens the hall by its
 * icon. After that the tests tap buttons or send server messages, let the game run, and read the
 * panel's rows and the manager's state.
 */
import { expect, test } from 'vitest';
import { CampaignHallManager } from '#activity/hall/CampaignHallManager';
import { HallWindow } from '#activity/hall/HallWindow';
import { ClaimState } from '#activity/shared/ClaimState';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CampaignType } from '#core/const/CampaignType';
import { SystemIconID } from '#core/const/SystemIconID';
import { RoleManager } from '#player/role/RoleManager';
import { reportDeed } from '#sandbox/game/deeds';
import { enterWorld } from '#test/game/startClient';
import { takePayments } from '#test/game/takePayments';
import { type KingDomWarRewardItem, KingdomWarRewardPanel } from './KingdomWarRewardPanel';
import { kingdomWarTokenManager } from './kingdomWarTokenManager';
import { C_COUNTRY_ORDER_DRAW, M_COUNTRY_ORDER_CFG, M_COUNTRY_ORDER_MY_INFO } from './messages';

const token = () => kingdomWarTokenManager.getInstance();

async function openToken() {
  const game = await enterWorld({ gm: true });
  const orders = takePayments(game);
  for (let fight = 0; fight < 10; fight++) reportDeed(game.server, 'nationWar');
  await game.run(200);
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.KINGDOM_CELEBRATION_ICON);
  await game.run(800);
  // Looks the row up anew at each call, so it must be called while the panel is open.
  const row = (at: number) => game.find(KingdomWarRewardPanel)?.gList.getItemByIndex(at) as KingDomWarRewardItem;
  return { game, orders, row };
}

test('a stage whose free reward was claimed is ready again once the token is advanced', async () => {
  const { game, orders, row } = await openToken();
  const gold = () => RoleManager.selfPlayerVo.goldCoin;
  const dot = () => CampaignHallManager.getInstance().getHadllIconRedVo(CampaignType.KINGDON_WAR_TOKEN);
  const confirm = async () => {
    await game.until(() => game.texts().includes('点击任意处继续'), 'the reward');
    await game.run(1000);
    await game.tap('点击任意处继续');
    await game.run(1000);
  };
  // Gold is compared with this starting value, so the sums below hold whatever the player owns at
  // first.
  const begin = gold();
  // Ten fights bring 200 points, which reach the first two stages; the dot counts both.
  expect([token().points, dot()]).toEqual([200, 2]);
  const { gBtnGet, gBtnGo } = row(0);
  // Two taps at once must send only one claim, as the count of sent commands shows.
  await Promise.all([game.tap(gBtnGet), game.tap(gBtnGet)]);
  await confirm();
  expect([game.server.sentOf(C_COUNTRY_ORDER_DRAW).length, gold() - begin, dot()]).toEqual([1, 0, 1]);

  await game.tap(gBtnGo);
  await game.run(600);
  await game.tap('68元');
  await confirm();
  // The payment brings 680 gold. The dot rises from 1 to 2 because the first stage now has its
  // senior award to claim, beside the untouched second stage.
  expect([orders.length, gold() - begin, dot()]).toEqual([1, 680, 2]);
  await game.tap(row(0).gBtnGet);
  await confirm();
  await game.tap(row(1).gBtnGet);
  await confirm();
  // The two claims add 50 and 60 gold and leave nothing to claim; the third stage is still out of
  // reach.
  expect([gold() - begin, dot()]).toEqual([680 + 50 + 60, 0]);
  expect(
    token()
      .levels.slice(0, 3)
      .map((level) => token().stateOf(level)),
  ).toEqual([ClaimState.TAKEN, ClaimState.TAKEN, ClaimState.LOCKED]);
});

test('the bar reaches a mark with its points, however unevenly the stages lie', async () => {
  const { game, row } = await openToken();
  const stageList = [100, 200, 1000].map((gradeNum) => ({
    id: gradeNum,
    gradeNum,
    awardList: [],
    seniorAwardList: [],
  }));
  game.server.send(M_COUNTRY_ORDER_CFG, { stageList });
  const filled = async (score: number) => {
    game.server.send(M_COUNTRY_ORDER_MY_INFO, { score, claimList: [] });
    await game.run(100);
    // The height becomes a share of a full row: 1 is a filled row, and 0.5 ends at the stage's
    // mark in the middle.
    return [0, 1, 2].map((at) => row(at).gImgFilling.height / 142);
  };
  expect(await filled(0)).toEqual([0, 0, 0]);
  expect(await filled(200)).toEqual([1, 0.5, 0]);
  // 600 lies halfway between 200 and 1000, so the bar ends on the border of the second and third
  // rows.
  expect(await filled(600)).toEqual([1, 1, 0]);
  // Points beyond the last stage don't carry the bar past its mark.
  expect(await filled(5000)).toEqual([1, 1, 0.5]);
});

test('the hall closes when the celebration ends', async () => {
  const { game } = await openToken();
  // Leaves 5 seconds of the run: the hall is still there after 2 of them and gone 6 seconds later.
  game.server.skip(token().getSurplusTime() - 5);
  await game.run(2000);
  expect(game.find(HallWindow)).toBeTruthy();
  await game.run(6000);
  expect(game.find(HallWindow)).toBeNull();
});
