/*
 * Plays the arena through a running client against a sandbox server: the tests tap buttons or
 * captions, let game time pass and check what is shown, stored or sent. enterArena opens the
 * window and returns the helpers from which the tests build their steps. Where a test changes the
 * arena's state on the server directly, it does so before the window opens or has the client ask
 * for the data again afterwards.
 */
import { expect, test } from 'vitest';
import { goBack } from '#boot/host/goBack';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { EmbattleId } from '#core/const/EmbattleId';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { HeroManager } from '#hero/own/HeroManager';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { RoleManager } from '#player/role/RoleManager';
import { Arena } from '#sandbox/game/arena/Arena';
import { changePlayer } from '#sandbox/game/player';
import { Refused, refuse } from '#sandbox/game/refusal';
import { seeFightOut } from '#test/game/challenges';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { Touchable } from '#test/game/TestGame';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { hegemony } from '../hegemony/HegemonyManager';
import { ArenaCoinBuyView } from '../shared/ArenaCoinBuyView';
import { FightDrawLotteryPanel } from '../shared/FightDrawLotteryPanel';
import { C_ARENA_BUY } from '../shared/messages';
import { ArenaBattleListPanel } from './ArenaBattleListPanel';
import { ArenaEnemyItem } from './ArenaEnemyItem';
import { ArenaManager } from './ArenaManager';
import { ArenaPanel } from './ArenaPanel';
import { ArenaTabView } from './ArenaTabView';
import { FightArenaResultView } from './FightArenaResultView';
import { C_ARENA_BATTLE, C_ARENA_REFRESH } from './messages';

const arena = () => ArenaManager.getInstance();

async function enterArena(start: 'middle' | 'late', score?: number) {
  const game = await enterWorld({ start, gm: true });
  // Must happen before the window opens, so that the page's first request already meets this score
  // and the emptied list of opponents.
  if (score) Object.assign(game.server.state(Arena), { score, opponentIds: [] });
  GameDispatcher.send(EventName.OPEN_ARENA_PANEL);
  await game.run(800);
  const tap = (...places: Touchable[]) => game.tapAll(places, 600);
  // Waits up to 40 * 300 = 12000 for the caption that skips the battle, since the time until it
  // appears varies. The last wait gives the result time to open.
  const watch = async () => {
    for (let i = 0; i < 40 && !game.texts().includes('跳过'); i++) await game.run(300);
    await tap('跳过');
    await game.run(4000);
    return game.find(FightArenaResultView)!;
  };
  const fight = async () => {
    const team = game.find(ArenaBattleListPanel)!;
    // From the middle start the team has to be filled first; from the late start it can fight at
    // once.
    if (start === 'middle') await tap(team.gBtnOneKey);
    await tap(team.gBtnBattle);
    return watch();
  };
  return { game, tap, watch, fight, page: game.find(ArenaTabView)! };
}

test('a win moves the score, a draw follows over the arena, and the challenge earns a reach reward', async () => {
  const { game, tap, fight } = await enterArena('late', 1200);
  await tap(game.find(ArenaEnemyItem)!.gBtnFight);
  const result = await fight();
  const { myScore, myRank, leftCount } = arena().arenaVo!;
  expect(leftCount).toBe(4);
  // The gain is worked out from the starting score of 1200. A new score of 1215 would have to read
  // 1215(+15).
  expect(game.texts()).toEqual(expect.arrayContaining([`${myScore}(+${myScore - 1200})`, `当前排名：${myRank}`]));

  await tap(result.gBtnSure);
  const draw = game.find(FightDrawLotteryPanel)!;
  await tap(draw.gCard2);
  // Just the card that was tapped shows the prize.
  expect([draw.gCard1.gTxtWon.visible, draw.gCard2.gTxtWon.visible]).toEqual([false, true]);
  await tap(draw.gBtnSure, '达标奖励');
  // The building has a dot if any mode has one, so the other mode's is switched off.
  hegemony().isOpenHegemony = true;
  const dot = () => MainCityManager.getInstance().getMapRedBubble(MainCityMapId.ARENA);
  const honour = RoleManager.selfPlayerVo.arenaScore;
  // The window has been opened, so free challenges no longer cause a dot. What is left is the
  // reward that this one battle has earned.
  expect(dot()).toBe(1);
  await tap('领取');
  expect(game.find(GetRewardTipsPanel)).toBeTruthy();
  // The honour was noted before the claim, so the difference of 100 is the reward alone, and with
  // it the dot goes out.
  expect([RoleManager.selfPlayerVo.arenaScore - honour, dot()]).toEqual([100, 0]);
});

test('the card of a won challenge can still be turned after the connection was lost', async () => {
  const { game, tap, fight } = await enterArena('late');
  await tap(game.find(ArenaEnemyItem)!.gBtnFight);
  await tap((await fight()).gBtnSure);
  // The connection breaks between the result and the choice of a card, so the first tap meets a
  // dropped connection. The second one, after the wait, has to bring the prize.
  game.server.drop();
  await tap(game.find(FightDrawLotteryPanel)!.gCard2);
  await game.run(4000);
  await tap(game.find(FightDrawLotteryPanel)!.gCard2);
  expect(game.texts()).toContain('奖励已收入囊中');
});

test('without free challenges a coin is offered, and only a purchase that went through is reported', async () => {
  const { game, tap } = await enterArena('late');
  changePlayer(game.server, { arenaCoin: 0 });
  // Together with the empty purse this leaves no way to pay, so the button for the fight has to
  // lead to the purchase of a coin and not to the team.
  game.server.gm('set arena 0');
  await game.run(300);
  const buy = async () => {
    await tap(game.find(ArenaEnemyItem)!.gBtnFight);
    await tap(game.find(ArenaCoinBuyView)!.gBtnBuy);
    return game.texts().includes('成功购买竞技币×1');
  };
  // The elements are evaluated in order, so the coins are read after the purchase has finished.
  expect([await buy(), RoleManager.selfPlayerVo.arenaCoin]).toEqual([true, 1]);
  changePlayer(game.server, { arenaCoin: 0 });
  // Lets the notice of the first purchase disappear, which the second check would otherwise still
  // find.
  await game.run(5000);
  // The server now refuses the purchase, and the notice of success mustn't appear.
  game.server.instead(C_ARENA_BUY, () => refuse(Refused.BUSY));
  expect(await buy()).toBe(false);
});

test('a refresh has its cool-down, and a shorter list leaves no old opponent', async () => {
  const { game, tap, page } = await enterArena('middle');
  // The second tap falls into the cool-down, which is why a single request is expected.
  await tap(page.gBtnRefresh, page.gBtnRefresh);
  expect(game.server.sentOf(C_ARENA_REFRESH)).toHaveLength(1);
  // Shortens the server's list in place. The client learns of it through the request that follows.
  game.server.state(Arena).opponentIds.length = 2;
  GameDispatcher.send(EventName.SEND_ARENA_VO_CMD);
  await game.run(10_000);
  // Two of the four rows must be hidden, so their captions no longer count.
  expect(game.texts().filter((text) => text === '免费挑战')).toHaveLength(2);
  // After this wait the cool-down is over and the button has its usual caption again.
  expect(game.texts()).toContain('刷新对手');
});

test('the defence team changes only by its button', async () => {
  const { game, tap, page } = await enterArena('middle');
  const defends = () => HeroManager.getInstance().checkCanFight(EmbattleId.ARENA_DEFENCE);
  await tap(page.gBtnEmbattle);
  const team = game.find(ArenaBattleListPanel)!;
  // Fills the team but leaves without saving, so the defence must still be unable to fight.
  await tap(team.gBtnOneKey);
  team.close();
  expect(defends()).toBe(false);
  await tap(page.gBtnEmbattle, team.gBtnOneKey, '保存');
  expect([defends(), game.texts().includes('阵容已保存')]).toEqual([true, true]);
});

test('an attack is news, its replay shows the attacker, and it is avenged once', async () => {
  const { game, tap, watch, fight } = await enterArena('middle');
  // Has a rival attack the player, who loses, as the caption of the failed defence below confirms.
  game.server.gm('arena attack 1');
  await game.run(300);
  expect(arena().checkHasNewLog()).toBe(true);
  await tap('战报');
  // Opening the log page moves logTime, so the same entry stops being news while it is listed.
  expect([arena().checkHasNewLog(), game.texts().includes('防守失败')]).toEqual([false, true]);

  await tap('回放');
  const replay = await watch();
  const heard = intercept(EventName.OPEN_FIGHT_STATISTICS_PANEL);
  await tap('统计');
  // In this battle the rival was the attacker, so the statistics must show his level on the
  // attacking side and not the player's.
  expect(heard).toMatchObject([[expect.anything(), { attHeadVo: { level: game.server.world.rivals[0].level } }]]);
  await tap(replay.gBtnSure);
  // A replay leads back to the arena's window and offers no cards.
  expect([!!game.find(ArenaPanel), !!game.find(FightDrawLotteryPanel)]).toEqual([true, false]);

  // No tab is tapped before this, so the button is found on the log page to which the replay
  // returns.
  await tap('免费挑战');
  await tap((await fight()).gBtnSure, '战报');
  // The logId of 1 proves that the challenge came from the log entry; one from the arena page
  // would carry 0. The replay sent no challenge.
  expect(game.server.sentOf(C_ARENA_BATTLE).map(({ logId }) => logId)).toEqual([1]);
  // The avenged entry no longer offers a revenge.
  expect(game.texts()).not.toContain('免费挑战');
});

test('a revenge whose opponent comes late changes nothing for a player who is about to challenge another one', async () => {
  const { game, tap } = await enterArena('middle');
  await tap(game.find(ArenaEnemyItem)!.gBtnFight);
  const team = game.find(ArenaBattleListPanel)!;
  // The team is arranged beforehand, so that the later tap on the battle button can send its
  // challenge without further steps.
  await tap(team.gBtnOneKey);
  team.close();
  game.server.gm('arena attack 1');
  await tap('战报');
  // Holds back the record of the rival whom the revenge asks for, while the player returns to the
  // arena page and picks somebody else.
  game.delay = 1500;
  await tap('免费挑战', '竞技场');
  const { gBtnFight, playerInfo } = game.find(ArenaEnemyItem)!;
  await game.tap(gBtnFight);
  await game.run(250);
  await game.tap(team.gBtnBattle);
  await game.run(3000);
  // One challenge went out, and it names the opponent of the row. The late record must neither
  // open a panel nor replace him.
  expect(game.server.sentOf(C_ARENA_BATTLE).map(({ playerId }) => `${playerId}`)).toEqual([playerInfo?.playerId]);
});

test('a battle that comes on the way from the world map into the city is shown, and leads there', async () => {
  const { game, tap } = await enterArena('late');
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  // Gives the client time to reach the world map before the arena is opened again there.
  await game.run(5000);
  GameDispatcher.send(EventName.OPEN_ARENA_PANEL);
  await game.run(800);
  await tap(game.find(ArenaEnemyItem)!.gBtnFight);
  // The battle's message is delayed by 1500 and the way back starts after 1300, so it arrives
  // while the scene is changing.
  game.delay = 1500;
  await game.tap(game.find(ArenaBattleListPanel)!.gBtnBattle);
  await game.run(1300);
  goBack();
  await seeFightOut(game);
  // The player was still leaving the world map when the battle began, so its end must take him to
  // the city and not back to the map.
  expect(SceneManager.getInstance().inMainCityMap()).toBe(true);
});

test('the page of reach rewards that stays open begins the new season with the server', async () => {
  const { game, tap } = await enterArena('late');
  // One battle short of a goal of five, which gives the page a count that the new season has to
  // clear.
  game.server.state(Arena).attackCount = 4;
  GameDispatcher.send(EventName.SEND_ARENA_VO_CMD);
  await tap('达标奖励');
  expect(game.texts()).toContain('4/5');
  game.server.gm('skip days 14');
  // The page isn't reopened, so the count of 0/5 has to reach it while it is on display.
  await game.run(600);
  expect(game.texts()).toEqual(expect.arrayContaining(['0/5', expect.stringContaining('距离重置')]));
});
