/*
 * Plays city battles from end to end: a client is started against a sandbox server, and the tests
 * compare the map, the windows and the managers with the server's own state. `enterMap` leads to a
 * map with a city in battle, and the small helpers count what lies on the map's layers. Time moves
 * on through `game.run` and `game.until`, so the order of the steps matters and later checks rest
 * on what earlier steps left behind.
 */
import { expect, test } from 'vitest';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { parseMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import { battlesOf, frontOf } from '#sandbox/game/zhengba/battle/Battles';
import { armiesIn, mapOf } from '#sandbox/game/zhengba/ContestMap';
import { seeFightOut, tapAll } from '#test/game/challenges';
import { enterWorld } from '#test/game/startClient';
import { ZhengbaCityBattleCallUpItem } from '../callUp/ZhengbaCityBattleCallUpItem';
import { ZhengbaMyArmyItem } from '../callUp/ZhengbaMyArmyItem';
import { M_ZHENGBA_BATTLE_CITY_COUNTER } from '../data/battleMessages';
import { ZhengbaBattleCityLogVo } from '../data/battleRecords';
import { ContestCityState, ZhengbaCityBattleLogType } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaEmbattlePanel } from '../formation/ZhengbaEmbattlePanel';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { generateTextFlow } from './panel/flyingLog';
import { analysisLogInfo } from './panel/ZhengbaCityBattleInfoPanel';
import { ZhengbaCityBattleArmyHeadItem } from './video/ZhengbaCityBattleArmyHeadItem';
import { ZhengbaCityBattleTroopUnit } from './video/ZhengbaCityBattleTroopUnit';
import { ZhengbaCityBattleVideoManager } from './video/ZhengbaCityBattleVideoManager';
import { ZhengbaCityBattleManager } from './ZhengbaCityBattleManager';

const map = () => ZhengbaManager.getInstance();
const battles = () => ZhengbaCityBattleManager.getInstance();
const videosOf = (cityId: number) => ZhengbaCityBattleVideoManager.getInstance().videosOf(cityId);
const gold = () => RoleManager.selfPlayerVo.goldCoin;
const countOf = (layer: DisplayObject, Class: new () => unknown) =>
  layer.children.filter((child) => child instanceof Class).length;
const heads = () => countOf(mapLayers().sceneTroopUILayer, ZhengbaCityBattleArmyHeadItem);
const soldiers = () => countOf(mapLayers().sceneTroopLayer, ZhengbaCityBattleTroopUnit);

async function enterMap(command = 'contest battle') {
  const game = await enterWorld({ start: 'late', gm: true });
  game.server.gm('join contest');
  await game.run(1500);
  // On a new day, a window with a gift opens first.
  if (game.texts().includes('领取')) await tapAll(game, '领取');
  await game.run(3000);
  game.server.gm(command);
  GameDispatcher.send(EventName.SHOW_ZHENGBA);
  await game.run(3000);
  // The command must have put a city in battle, since `find` would otherwise give undefined and
  // the destructuring would throw.
  const { cityId } = mapOf(game.server).cities.find(({ state }) => state === ContestCityState.BATTLE)!;
  const openPanel = async () => {
    GameDispatcher.send(EventName.OPEN_ZHENGBA_BATTLE_CITY_INFO_PANEL, cityId);
    await game.run(600);
  };
  return { game, cityId, openPanel };
}

test('fight follows fight until the city falls; log, score and troops agree, and nothing is left on the map', async () => {
  const { game, cityId } = await enterMap();
  const troops = () => map().getArmyTroops(1) + map().getArmyTroops(2);
  const before = troops();
  expect([heads(), soldiers()]).toEqual([2, 6]);
  await game.until(() => heads() === 4, 'the split head');

  // At most 120 game seconds, so a battle that doesn't end fails the checks below and doesn't hang
  // the test. The limit of 6 shows that one fight's soldiers are gone before the next fight's
  // come.
  for (let second = 0; second < 120 && battles().checkIsStillCanBattle(cityId); second++) {
    await game.run(1000);
    expect(soldiers()).toBeLessThanOrEqual(6);
  }
  const season = ZhengbaSeasonManager.getInstance();
  const own = frontOf(game.server, cityId).battleLog.filter(
    ({ attacker }) => attacker?.playerId === RoleManager.selfPlayerVo.userId,
  );
  const lost = own.reduce((sum, { attacker }) => sum + Number(attacker?.deadNum), 0);
  expect([map().getCityCamp(cityId), heads(), soldiers()]).toEqual([season.camp, 0, 0]);
  // The losses must agree in three places: the deaths in the server's log, the season's `lostNum`
  // and the troops missing from armies 1 and 2. If the log has 30 dead, the other two must be 30
  // as well.
  expect([own.length > 0, season.score > 0, season.lostNum, before - troops()]).toEqual([true, true, lost, lost]);
});

test('duels are free at first and then cost, a battle is inspired once, and a duel that is cut off frees its slot', async () => {
  const { game, cityId, openPanel } = await enterMap();
  // One free duel is left, so the first tap costs nothing and the second costs 20.
  battlesOf(game.server).free.pkTimes = 1;
  await openPanel();
  const before = gold();
  await tapAll(game, '单挑');
  expect(gold()).toBe(before);
  await tapAll(game, '单挑');
  expect([before - gold(), videosOf(cityId).map(({ index }) => index)]).toEqual([20, [0, 1, 2]]);

  await tapAll(game, '鼓舞', '确定', '鼓舞');
  // 120 is the 20 for the duel and 100 for the one inspiration; the second try is refused and adds
  // nothing.
  expect([before - gold(), game.texts().includes('本场战斗已经鼓舞过了')]).toEqual([120, true]);

  GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
  // Asking for a slot also takes it, and with both taken the answer falls back to 1. So 1 and then
  // 2 shows that both were freed; slots still held would give 1 and 1.
  expect([1, 2].map(() => battles().getAndSetSinglePickIndex(cityId))).toEqual([1, 2]);
});

test('an ally is followed from his icon; the own call brings allies, and cannot be made twice', async () => {
  const { game, cityId, openPanel } = await enterMap('contest call');
  await tapAll(game, game.find(ZhengbaCityBattleCallUpItem)!, '布阵');
  expect(game.find(ZhengbaMyArmyItem)).toBeNull();
  game.find(ZhengbaEmbattlePanel)!.close();
  await tapAll(game, game.find(ZhengbaCityBattleCallUpItem)!, '驰援');
  expect(game.texts()).toContain('没有可以调动的部队');
  await tapAll(game, game.find(ZhengbaMyArmyItem)!, '驰援');
  expect(map().armies.armyInfoList.filter(({ destination }) => destination === cityId)).toHaveLength(1);

  // Moves the server's clock far enough for the ally's call to vanish, so the player's own call
  // below is the only one left to count.
  game.server.skip(125);
  await game.run(1500);
  expect(game.find(ZhengbaCityBattleCallUpItem)).toBeNull();
  const army = armiesIn(game.server, cityId).find(({ owner }) => !owner);
  expect(army).toBeDefined();
  await openPanel();
  await tapAll(game, '召集', '召集');
  expect(game.texts().join()).toContain('召集令尚未结束');
  await game.run(3000);
  expect(
    battles()
      .getAllCallInfo()
      .map(({ count }) => count > 0),
  ).toEqual([true]);
});

test('a replay names both sides and leads back to a living map, but not once the competition is over', async () => {
  const { game, cityId, openPanel } = await enterMap();
  // Long enough for a fight to end, since the log's first entry is read below.
  await game.run(9000);
  await openPanel();
  GameDispatcher.send(EventName.OPEN_ZHENGBA_BATTLE_CITY_BATTLE_LOG_PANEL, cityId);
  await game.run(600);
  const { attacker, defender } = battles().battleLogList[0];
  await tapAll(game, '回放');
  expect(soldiers()).toBe(0);
  expect(await seeFightOut(game)).toEqual(
    expect.arrayContaining([attacker, defender].map((side) => `[s${side.serverId}]${side.playerName}`)),
  );
  await game.run(3000);
  expect([SceneManager.getInstance().inZhengbaMap(), soldiers()]).toEqual([true, 6]);

  GameDispatcher.send(EventName.OPEN_ZHENGBA_BATTLE_CITY_BATTLE_LOG_PANEL, cityId);
  await game.run(600);
  await tapAll(game, '回放');
  // The stage changes while the replay runs, so the way back now leads to the main city and no
  // soldiers may remain.
  game.server.gm('next contest stage');
  await seeFightOut(game);
  await game.run(3000);
  expect([SceneManager.getInstance().inMainCityMap(), soldiers()]).toEqual([true, 0]);
});

test('counts behind a city at peace are kept, and a video with nothing to show blocks no other', async () => {
  const { game, cityId } = await enterMap();
  // The first city isn't in battle and has no counts, yet the loop has to go on to the third,
  // whose 7 armies for `wu` land at index 3.
  game.server.send(M_ZHENGBA_BATTLE_CITY_COUNTER, {
    counter: [{ city_id: 20101 }, { city_id: cityId }, { city_id: 20130, wu: 7 }],
  });
  await game.run(200);
  expect(battles().getCityBaseInfo(20130)?.countList[3]).toBe(7);

  GameDispatcher.send(EventName.REMOVE_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
  // `overTime` counts in seconds, so this takes 100,000 ms off the time left and the report is
  // over when the city is shown again. No video may start, and the expired one mustn't hold up the
  // next fight.
  battles().getArmyReport(cityId)!.overTime -= 100;
  GameDispatcher.send(EventName.SHOW_ZHENGBA_CITYBATTLE_HEAD_INFO, cityId);
  expect(videosOf(cityId)).toEqual([]);
  await game.until(() => soldiers() === 6, 'the next fight');
});

test('a flying line has segments, and a name in it starts none and is no markup', async () => {
  await enterWorld();
  // Holds the characters that split segments and set styles, a tag and a placeholder, to show that
  // a name passes through as plain text.
  const name = '<b>a|S:90&T:b{1}';
  const line = Object.assign(new ZhengbaBattleCityLogVo(), {
    type: ZhengbaCityBattleLogType.BATTLE,
    result: 1,
    defenderPlayerName: name,
  });
  const runs = parseMarkup(generateTextFlow(analysisLogInfo(line)));
  expect(runs.map(({ text }) => text).join('')).toContain(`${name}获胜`);
  expect(runs.filter(({ size, bold }) => size || bold)).toEqual([]);
  // With styles meant as such, 24.5 is cut to 24, and of two texts in a segment the first, `b`,
  // counts.
  expect(parseMarkup(generateTextFlow('a|T&S:24.5&C:255&T:b&T:c'))).toMatchObject([
    { text: 'a' },
    { text: 'b', size: 24, color: 255, underline: true },
  ]);
});
