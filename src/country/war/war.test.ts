/*
 * Plays the wars, the cities and the kingdom's contest with a whole client and a sandbox server. A
 * test prepares the server by commands or by changing its state, then acts through taps or events
 * on the bus. After that it compares three things where they matter: what the server holds, what
 * the client's managers know and what the screen shows. Messages and windows need time, so `run`
 * or `until` stands between an action on the client and the check of its result.
 */
import { expect, test, vi } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { MoneyId } from '#core/money/MoneyId';
import { registeredIcons } from '#guide/functionOpen/icons';
import { RoleManager } from '#player/role/RoleManager';
import { charge, owned } from '#sandbox/game/bag/items';
import { cityAt, handOver, RUN_FOR_SECONDS } from '#sandbox/game/countryCity/cities';
import { countDeeds, reportDeed } from '#sandbox/game/deeds';
import { Mailbox } from '#sandbox/game/mail/sendMail';
import type { Spot } from '#sandbox/game/warmap/Tile';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { SimpleButton } from '#ui/button/SimpleButton';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
import { ThingTipIcon } from '#ui/redTip/ThingTipIcon';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapEmbattlePanel } from '#warmap/army/MapEmbattlePanel';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapView } from '#warmap/scene/WarfareMapView';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { MapState } from '#warmap/tile/MapConst';
import { CapitalBuildPanel } from '../city/CityBuildPanel';
import { CountryCityItem } from '../city/CountryCityItem';
import { MapCityDetailPanel } from '../city/MapCityDetailPanel';
import { MapCityRebuildConfirmView } from '../city/MapCityRebuildConfirmView';
import { MapRunForPanel } from '../city/MapRunForPanel';
import { C_MAP_REBUILD_APPLY } from '../city/messages';
import { StrongestKingdomTargetItem } from '../kingdom/kingdomTabs';
import { M_STRONGEST_KINGDOM_RANK } from '../kingdom/messages';
import { StrongestKingdomManager } from '../kingdom/StrongestKingdomManager';
import { CountryManager } from '../nation/CountryManager';
import { CountryAwardState, CountryPanelType } from '../nation/constants';
import { M_COUNTRY_OFFICE_TIMES_INFO } from '../nation/messages';
import { CountryWarManager } from './CountryWarManager';
import { MapCountryWarPanel } from './MapCountryWarPanel';
import { C_MAP_DECLARE_WAR, M_MAP_NATION_DATA, M_NATION_QUN_INFO } from './messages';
import { WarTargetKind } from './records';
import { CountryWarTargetItem } from './warTabs';

const PASS = { x: 125, y: 155 };
const OTHER_PASS = { x: 125, y: 195 };
const CAPITAL = { posX: 151, posY: 175 };
const TOWN = { posX: 175, posY: 151 };

/**
 * This is the client's copy of a city, while `cityAt` gives the server's own record. A change to
 * the record shows up here only after the client has been told.
 */
const known = (x: number, y: number) => CountryManager.getInstance().cities.at(x, y);
const letters = ({ server }: TestGame, title: string) =>
  [...server.state(Mailbox).letters.values()].filter(({ mailTitle }) => mailTitle === title);
const screen = (game: TestGame) => game.texts().join('|');

/**
 * The commands wait until the client has its cities. They run in the given order, and the last
 * half second lets their results reach the client.
 */
async function begin(...commands: string[]): Promise<TestGame> {
  const game = await enterWorld({ start: 'late', gm: true });
  await game.until(() => known(PASS.x, PASS.y), 'the cities');
  for (const command of commands) game.server.gm(command);
  await game.run(500);
  return game;
}

const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 500);

async function openWar(game: TestGame, pos: Spot) {
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos, updatePos: true });
  const tile = () => WarfareMapManager.getInstance().getMapVo(pos.x, pos.y);
  // The event below carries the tile itself, so both the scene and the tile must be there first.
  // The `!` relies on this wait.
  await game.until(() => game.find(WarfareMapView) && tile());
  await game.run(500);
  GameDispatcher.send(EventName.OPEN_MAP_COUNTRY_WAR, tile()!);
  await game.run(500);
}

/**
 * Other windows are closed first, so the panel that is found belongs to this request.
 */
async function openDetails(game: TestGame, place: typeof TOWN): Promise<MapCityDetailPanel> {
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.REQUEST_CITY_DETAIL, place);
  await game.run(500);
  return game.find(MapCityDetailPanel)!;
}

test('a war is declared within the limit and won; its target and the preview pay once', async () => {
  const game = await begin();
  const { server } = game;
  // Both passes go to camp 2, while the player fights for camp 1. So the two declarations count
  // against the same limit, the one for wars on nations.
  for (const spot of [PASS, OTHER_PASS]) handOver(server, cityAt(server, spot), 2);
  // Hardly any strength is left, so a single expedition can take the pass.
  cityAt(server, PASS).strength = 0.01;
  for (const spot of [PASS, OTHER_PASS]) {
    await openWar(game, spot);
    await tap(game, game.find(MapCountryWarPanel)!.gBtnAct);
  }
  // The first declaration uses up the limit. The second is stopped in the client: just one command
  // has reached the server, and the player reads the message about the limit.
  expect([PASS, OTHER_PASS].map(({ x, y }) => known(x, y)?.isStartWar)).toEqual([1, 0]);
  expect(server.sentOf(C_MAP_DECLARE_WAR)).toHaveLength(1);
  expect(screen(game)).toContain('最多');

  cityAt(server, PASS).kills = 9000;
  await openWar(game, PASS);
  await tap(game, '出兵攻城');
  await tap(game, game.find(MapEmbattlePanel)!.gBtnExpedition);
  // The server's time jumps forward by 40 seconds, enough for the march and the fight.
  server.skip(40);
  await game.run(500);
  expect(countDeeds(server, 'nationWar')).toBe(1);
  expect(known(PASS.x, PASS.y)).toMatchObject({ campId: 1, cityState: MapState.RUN_FOR });
  // The map keeps its own tile apart from the list of cities, so the new owner is checked in both.
  expect(WarfareMapManager.getInstance().getMapVo(PASS.x, PASS.y)?.camp).toBe(1);
  expect(letters(game, '首占奖励')).toHaveLength(1);

  const gold = owned(server, MoneyId.GOLD_COIN);
  // Both awards are requested twice. The second round must change nothing.
  for (const _ of ['paid', 'refused']) {
    GameDispatcher.send(EventName.REQ_NATION_TASK, 101);
    GameDispatcher.send(EventName.REQUEST_COUNTRY_WARPRE_AWARD_GET, { id: 1 });
    await game.run(500);
  }
  // The goal and the preview pay 20 and 100 coins, 120 together. If the second round were paid
  // too, it would be 240.
  expect(owned(server, MoneyId.GOLD_COIN)).toBe(gold + 20 + 100);
  // Claimed goals go to the end of the list, so `pop` has to give the goal that was just paid.
  expect(CountryWarManager.getInstance().getTaskByLvAndType(1, WarTargetKind.OWN).pop()?.taskId).toBe(101);
});

test("the ranking of another group begins at the top, and a claimed target's awards fly to the bag", async () => {
  const game = await begin();
  // The spy counts the calls and still lets the real flight run.
  const flights = vi.spyOn(MoveMotionUtil, 'moveToBag');
  // The deed is reported straight to the server, so a goal can be claimed without a battle.
  reportDeed(game.server, 'nationWar', { of: 1 });
  GameDispatcher.send(EventName.OPEN_COUNTRY_WAR_PANEL, 0);
  await game.run(1000);
  await tap(game, '伤害排行', '郡城', '关隘');
  // The ranking of group 2 must have arrived by now, since the `!` doesn't wait for it.
  const { name } = CountryWarManager.getInstance().getRankListByLvl(2)![0].entry;
  // Each drag moves the list up by 400 pixels, from 900 to 500, and then gets a second to come to
  // rest.
  for (const _ of ['once', 'twice']) {
    await game.drag({ x: 320, y: 900 }, { x: 320, y: 500 });
    await game.run(1000);
  }
  // This is read before the next tap changes the screen. Without it, the test would also pass if
  // the list had never left the top.
  const isAway = !game.texts().includes(name);
  await tap(game, '郡城');
  expect([isAway, game.texts().includes(name)]).toEqual([true, true]);

  await tap(game, '个人目标', '关隘');
  await tap(game, game.find(CountryWarTargetItem)!.gBtnGet);
  expect(flights).toHaveBeenCalledTimes(1);
});

test('an army beats off the enemy who besieges a city of the nation', async () => {
  const game = await begin('win city', 'enemy nation war');
  await openWar(game, PASS);
  await tap(game, '出兵防守');
  await tap(game, game.find(MapEmbattlePanel)!.gBtnExpedition);
  game.server.skip(40);
  await game.run(500);
  // Both values are needed: a lost pass would also end the war, but with another camp as its
  // owner.
  expect(known(PASS.x, PASS.y)).toMatchObject({ campId: 1, isStartWar: 0 });
});

test('from the list the player runs for a city, repairs it and leaves it', async () => {
  const game = await begin('win city');
  // Running for a city and repairing it both go through `MapRunForPanel`, where the player has to
  // apply. Leaving needs only the button in the list, so that way ends early.
  const fromList = async (button: 'gBtnRunFor' | 'gBtnRepair' | 'gBtnMaster') => {
    GameDispatcher.send(EventName.OPEN_COUNTRY_CITY_VIEW, 1);
    await game.run(700);
    await tap(game, game.find(CountryCityItem)![button]);
    if (button === 'gBtnMaster') return;
    await game.until(() => game.find(MapRunForPanel));
    await game.run(700);
    await tap(game, game.find(MapRunForPanel)!.gBtnApply);
  };
  await fromList('gBtnRunFor');
  // The city gets its master when the time for candidates is over, so the server skips exactly
  // that time.
  game.server.skip(RUN_FOR_SECONDS);
  await game.run(500);
  expect(CountryManager.getInstance().checkHasMyCity()).toBe(true);
  await fromList('gBtnRepair');
  expect(cityAt(game.server, PASS).strength).toBe(0.75);
  await fromList('gBtnMaster');
  expect(CountryManager.getInstance().checkHasMyCity()).toBe(false);
});

test('a siege lights its button over the city as soon as the player may join in', async () => {
  const game = await begin();
  // The siege ends 600 seconds from now, so it is still going on when the list is sent for the
  // second time.
  const list = [{ fire_camp: RoleManager.selfPlayerVo.campid, fire_finish_time: game.server.now() + 600 }];
  const isLit = () => LayerManager.mainUILayer.children.some((child) => child instanceof SimpleButton);
  for (const level of [14, 15]) {
    // The same siege is sent at both levels, so only the level can make the difference: no button
    // at 14, a button at 15.
    game.server.gm(`set level ${level}`);
    game.server.send(M_NATION_QUN_INFO, { list });
    await game.run(1000);
    expect(isLit()).toBe(level === 15);
  }
});

test('the dot of the cities burns while a levy can be paid for', async () => {
  const game = await begin();
  const dot = () => CountryManager.getInstance().getRedIconDic().get(CountryPanelType.COUNTRY_CITY)?.redNumber;
  const isRowMarked = () =>
    game.find(CountryCityItem)!.gBtnLevy.children.some((child) => child instanceof ThingTipIcon);
  await tap(game, '国家', '城池', '本国城池');
  expect([dot(), isRowMarked()]).toEqual([38, true]);
  // This takes all the reputation that the player owns. Without it no levy can be paid, so the
  // number falls from 38 to 0 and the mark on the row goes out.
  charge(game.server, [{ tid: MoneyId.REPUTATION, count: owned(game.server, MoneyId.REPUTATION) }]);
  await game.run(500);
  expect([dot(), isRowMarked()]).toEqual([0, false]);
});

test('a rebuild is confirmed while the rights of the office are not in force; the king builds and gives up', async () => {
  const game = await begin('set office 1');
  const { server } = game;
  // With the time 0, the rights of the office aren't in force, and the client has to ask before it
  // sends the rebuild.
  server.send(M_COUNTRY_OFFICE_TIMES_INFO, { officegetTime: 0 });
  await tap(game, (await openDetails(game, TOWN)).gBtnControl);
  await tap(game, game.find(MapRunForPanel)!.gBtnApply);
  // Nothing may reach the server until the player has confirmed.
  expect(server.sentOf(C_MAP_REBUILD_APPLY)).toHaveLength(0);
  await tap(game, game.find(MapCityRebuildConfirmView)!.gBtnOk);
  expect(known(TOWN.posX, TOWN.posY)?.hasMaster).toBe(1);

  const gold = owned(server, MoneyId.GOLD_COIN);
  await tap(game, (await openDetails(game, CAPITAL)).gBtnBuild);
  const { gBtnBuild } = game.find(CapitalBuildPanel)!;
  // The level and the price are checked together: after three taps the capital is at level 2, and
  // 20 coins are gone in all.
  await tap(game, gBtnBuild, gBtnBuild, gBtnBuild);
  expect([known(CAPITAL.posX, CAPITAL.posY)?.capitalLevel, owned(server, MoneyId.GOLD_COIN)]).toEqual([2, gold - 20]);

  await tap(game, (await openDetails(game, TOWN)).gBtnGiveUp, '确定');
  // Camp 0 means that the city belongs to no nation after it was given up.
  expect(known(TOWN.posX, TOWN.posY)?.campId).toBe(0);
});

test("the kingdom takes the war's icon on its days; a goal is claimed, and no rank keeps another's awards", async () => {
  const game = await begin();
  const icons = () =>
    [SystemIconID.COUNTRYWAR, SystemIconID.STRONGEST_COUNTRY].map((id) => registeredIcons().get(id)?.());
  expect(icons()).toEqual([true, false]);
  game.server.gm('skip days 4');
  // The day is the same for both levels. At 14 the war keeps its icon, and at 15 the kingdom takes
  // the place, so the day alone doesn't decide.
  for (const level of [14, 15]) {
    game.server.gm(`set level ${level}`);
    await game.run(1000);
    expect(icons()).toEqual([level === 14, level === 15]);
  }

  reportDeed(game.server, 'buildNation');
  PopPanelManager.closeAll();
  GameDispatcher.send(EventName.RIGHT_TOP_ICON_CLICK, SystemIconID.STRONGEST_COUNTRY);
  await game.run(1000);
  await tap(game, game.find(StrongestKingdomTargetItem)!.gBtnGet);
  expect(StrongestKingdomManager.getInstance().getStageInfoVo(1)?.own.goals[0].status).toBe(CountryAwardState.CLAIMED);

  GameDispatcher.send(EventName.OPEN_STRONGEST_KINGDOM_RANK_AWARD_PANEL);
  await game.run(500);
  // The order matters: rank 2 has awards and comes first, so awards that wrongly stayed on the
  // screen would be noticed at rank 900.
  for (const [rank, isPaid] of [
    [2, true],
    [900, false],
  ] as const) {
    game.server.send(M_STRONGEST_KINGDOM_RANK, { myRank: { rank } });
    await game.run(300);
    expect(screen(game).includes('保持排名')).toBe(isPaid);
  }

  game.server.gm('skip days 7');
  // The letters are read from the server's own state, so the client needs no time to catch up.
  expect(letters(game, '最强王国奖励')).toHaveLength(2);

  game.server.gm('merge server');
  await game.run(500);
  expect(icons()).toEqual([false, false]);
});

test("a war shows the player's own camp, else whoever strikes first", async () => {
  const game = await enterWorld();
  const own = RoleManager.getInstance().selfPlayerVo.campid;
  // `left` is the number of seconds until the war ends. A negative number makes a war that is
  // already over.
  const attacker = (campId: number, left: number) => ({ campId, fightTime: game.server.now() + left });
  // Camp 7 has the earliest end, but that was 5 seconds ago. Of the others, camp 9 with 20 seconds
  // comes before camp 8 with 50, so 9 is expected.
  const others = [attacker(8, 50), attacker(9, 20), attacker(7, -5)];
  // In the first case the player's own camp stands last in the list and has the latest end, 80
  // seconds, and must still be shown.
  for (const [attackerVoArray, shown] of [
    [[...others, attacker(own, 80)], own],
    [others, 9],
  ] as const) {
    game.server.send(M_MAP_NATION_DATA, { attackerVoArray });
    await game.run();
    expect(WarfareManager.getInstance().countryWarVo.attackerVo.campId).toBe(shown);
  }
});
