/*
 * Runs the client's login and role code against the simulated server of a `TestGame`. Each test
 * builds its client with `begin` and then connects, either with `connect` alone or with `enter`,
 * which also waits for the player's data. From there the tests change the player on the server,
 * cut the connection or replace the server's answers. They check the values in the client's player
 * record, the events it dispatches and the commands that the server has received.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { SocketController } from '#boot/connection/SocketController';
import { ChangeReportType } from '#boot/host/ChangeReportType';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { ConfigManager } from '#boot/login/ConfigManager';
import { LoginContoller } from '#boot/login/LoginContoller';
import { LoginManager } from '#boot/login/LoginManager';
import { GameView } from '#core/app/GameView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { ResourceManager } from '#engine/res/ResourceManager';
import { MainCityPanelManager } from '#maincity/level/MainCityPanelManager';
import { changePlayer } from '#sandbox/game/player';
import { TestGame } from '#test/game/TestGame';
import { C_ACCOUNT_LOGIN, C_ACCOUNT_PLAYER_LIST, C_ACCOUNT_SELECT_VISITOR_PLAYER, M_ACCOUNT_LOGIN } from './messages';
import { RoleController } from './RoleController';
import { RoleManager } from './RoleManager';
import { SelfPlayerVo } from './SelfPlayerVo';

const bus = () => GameDispatcher.getInstance();

/** A client that has finished the login on the web, and now connects to the game server. */
async function begin(): Promise<TestGame> {
  const game = new TestGame();
  await ResourceManager.getInstance().loadConfig('default.res.json', 'resource/');
  LanguageUtil.initStaticLanguage();
  game.engine.stage.addChild(new GameView());
  // The first test gets this 360 back as `leftReplyTime`, after it has set `curPower` to 90.
  RoleManager.getInstance().parsePowerReplyCfg({ 1: { settlement_cycle: 360 } });
  const { world } = game.server;
  world.createRole('刘备', 1);
  ConfigManager.accid = world.accountId;
  ConfigManager.accname = world.account;
  RoleController.getInstance().init();
  SocketController.getInstance().init();
  return game;
}

const connect = () => bus().dispatchEvent(new LumEvent(EventName.CONNECT_SOCKET));

async function enter(game: TestGame): Promise<SelfPlayerVo> {
  connect();
  // The record is filled by the server's messages, so it is only handed out once the flag says
  // that the data has arrived.
  await game.until(() => GameManager.getInstance().isGotPlayerData, 'the player');
  return RoleManager.selfPlayerVo;
}

/** The names of the events that the record dispatches during this change. */
function heard(player: SelfPlayerVo, change: () => void): string[] {
  const events: string[] = [];
  // The event types are the static strings of the class, so a new one is heard without a change
  // here. Statics of other kinds are left out.
  const types = Object.values(SelfPlayerVo).filter((value) => typeof value === 'string');
  const listener = ({ type }: EngineEvent) => void events.push(type);
  for (const type of types) player.addEventListener(type, listener);
  change();
  // Without this, a second call for the same player would note its events in the list of the first
  // call too.
  for (const type of types) player.removeEventListener(type, listener);
  // Sorted, so that the expectations don't depend on the order of dispatch. Duplicates stay in: an
  // event that is dispatched twice is listed twice.
  return events.sort();
}

test('the player enters, follows the server, and does so again after the connection was lost', async () => {
  const game = await begin();
  // The server's clock stands still at 1000, so the times it sends don't depend on how long the
  // entry takes.
  game.server.clock = () => 1000;
  const reports = vi.spyOn(WebInterfaceUtil, 'callSdkRoleInfo');
  onTestFinished(() => reports.mockRestore());
  // With this flag the first entry reports `CREATE_ROEL` as well as `ENTER_SERVER`. The entry
  // after the lost connection adds just another `ENTER_SERVER`, which makes the three reports at
  // the end.
  LoginManager.getInstance().isCreatRole = true;
  const player = await enter(game);
  // The `userId` is compared as text. 4294977297 is 2^32 + 10001, more than 32 bits can hold.
  expect(player).toMatchObject({
    name: '刘备',
    userId: '4294977297',
    serverId: 1,
    campid: 1,
    goldCoin: 20_000,
    sexResId: 1,
    isGuideOver: true,
  });
  expect(player.powerVo.leftReplyTime).toBe(null);
  changePlayer(game.server, { curPower: 90 });
  expect(player.powerVo.leftReplyTime).toBe(360);
  expect(MainCityPanelManager.getInstance().mainCityInfoVo.mainCityLevel).toBe(10);

  // Three changed values give five events, so a single value can dispatch more than one.
  expect(heard(player, () => changePlayer(game.server, { goldCoin: 5, wood: 6, unionName: '桃园' }))).toEqual([
    'JIN_BI_CHANGE',
    'MONEY_UPDATE',
    'UNION_NAME_UPDATE',
    'UPDATE_FOUR_RESOURCE',
    'WOOD_CHANGE',
  ]);
  expect(heard(player, () => changePlayer(game.server, { arenaCoin: 7, camp: 2, cityWallIsAutoSup: 1 }))).toEqual([
    'CAMP_VALUE_UPDATE',
    'CITY_WALL_IS_AUTO_SUP_STATE_CHANGE',
    'MONEY_UPDATE',
  ]);
  // `goldCoin` is 5 already, so only the experience is heard: a value that stays the same
  // dispatches nothing.
  expect(heard(player, () => changePlayer(game.server, { heroExp: 8, goldCoin: 5 }))).toEqual(['UPDATE_HERO_EXP']);
  // The 1 that the server has for `cityWallIsAutoSup` is `false` in the record.
  expect(player).toMatchObject({
    goldCoin: 5,
    wood: 6,
    unionName: '桃园',
    arenaCoin: 7,
    campid: 2,
    cityWallIsAutoSup: false,
  });

  // The player's power changes on the server while the client isn't connected.
  game.server.drop();
  // `world.player` can be null, and the empty object satisfies the type in that case.
  Object.assign(game.server.world.player ?? {}, { fight: 99_000 });
  // The flag must fall with the connection. Otherwise the wait below would end at once on the old
  // data.
  expect(GameManager.getInstance().isGotPlayerData).toBe(false);
  await game.until(() => GameManager.getInstance().isGotPlayerData, 'the player again');
  // The same record is filled again after the reconnect, so code that still holds `player` sees
  // the new power, and the wood is still 6.
  expect([RoleManager.selfPlayerVo, player.fight, player.wood]).toEqual([player, 99_000, 6]);
  expect(game.server.sentOf(C_ACCOUNT_LOGIN)).toHaveLength(2);

  const { CREATE_ROEL, ENTER_SERVER } = ChangeReportType;
  const report = { userId: player.userId, userLv: 10, userName: '刘备' };
  const types = [CREATE_ROEL, ENTER_SERVER, ENTER_SERVER];
  expect(reports.mock.calls).toMatchObject(types.map((type) => [{ ...report, type }]));
});

test('a login is repeated while nobody answers, and never beyond its connection', async () => {
  const game = await begin();
  const { server } = game;
  const logins = () => server.sentOf(C_ACCOUNT_LOGIN).length;
  // The server takes the login and stays silent.
  server.instead(C_ACCOUNT_LOGIN, () => {});
  connect();
  await game.run(2000);
  server.drop();
  await game.run(3000);
  // Two logins in five seconds, with the drop between them. A repeat left over from the first
  // connection would raise the number.
  expect(logins()).toBe(2);

  // The second answer belongs to a repeated login.
  server.instead(C_ACCOUNT_LOGIN, () => {
    // Both answers go out for a single login. The first accepts it with the default `result` of 0,
    // the second refuses with 1.
    server.send(M_ACCOUNT_LOGIN);
    server.send(M_ACCOUNT_LOGIN, { result: 1 });
  });
  await game.run(10_000);
  // The accepted login is the third and last one, and the player list is requested once. The
  // refusal that follows starts neither of them again.
  expect([logins(), server.sentOf(C_ACCOUNT_PLAYER_LIST).length]).toEqual([3, 1]);

  server.instead(C_ACCOUNT_LOGIN, () => {});
  server.drop();
  await game.run(30_000);
  // Five more than the three before, all from the 30 seconds in which the server is silent again.
  expect(logins()).toBe(8);
});

test("who can't enter is told so and brought back to the login", async () => {
  const game = await begin();
  const { world } = game.server;
  // Replaces the real way back to the login and only closes the socket, so that the next round can
  // connect within the same game.
  const back = vi.spyOn(LoginContoller.getInstance(), 'refreshWebToLogin').mockImplementation(() => {
    SocketController.getInstance().closeSocket();
  });
  const refusals = [
    () => Object.assign(ConfigManager, { ticket: 'older' }),
    () => {
      // Repairs the ticket that the first round has spoilt, so that this round can only fail
      // because the account has no role.
      ConfigManager.ticket = world.token;
      world.player = null;
    },
    () => Object.assign(ConfigManager, { accid: '12ab' }),
  ];
  for (const refuse of refusals) {
    refuse();
    connect();
    await game.until(() => game.texts().some((text) => text.includes('请重新登录')), 'the refusal');
    await game.tap('确定');
    await game.run(1000);
  }
  // All three rounds lead back to the login, but only two commands were sent. An `accid` of `12ab`
  // isn't a number and can't become the command's 64-bit id, so that round ends before the login.
  expect([back.mock.calls.length, game.server.sentOf(C_ACCOUNT_LOGIN).length]).toEqual([3, 2]);
});

test('visitors enter without an account', async () => {
  const game = await begin();
  ConfigManager.zc = 2;
  await enter(game);
  // The extra five seconds would show a command that is wrongly repeated after the entry.
  await game.run(5000);
  expect(game.server.sentOf(C_ACCOUNT_SELECT_VISITOR_PLAYER)).toHaveLength(1);
  expect(game.server.sentOf(C_ACCOUNT_LOGIN)).toHaveLength(0);
});

test('the rest of the client hears of levels and powers', async () => {
  const game = await begin();
  const player = await enter(game);
  const events: unknown[] = [];
  const note = ({ type, data }: LumEvent) => void events.push([type, data]);
  for (const type of [
    EventName.VIP_LEVEL_CHANGE,
    EventName.ARENA_COIN_CHANGE,
    EventName.OPEN_FIGHTING_POWER_TIPS,
    EventName.UPDATE_FIGHTING_POWER_DIRECTLY,
  ]) {
    bus().addEventListener(type, note);
  }
  changePlayer(game.server, { vipIntegral: 10 });
  changePlayer(game.server, { vipLevel: 2 });
  // A rise and a fall in one change. The 500 more open the tip with `fValue` 500, while the 100
  // less only update the power directly.
  changePlayer(game.server, {
    arenaCoin: 1,
    buildingFightingPower: game.server.player.buildingFightingPower + 500,
    technologyFightingPower: game.server.player.technologyFightingPower - 100,
  });
  expect(events).toEqual([
    [EventName.VIP_LEVEL_CHANGE, undefined],
    [EventName.VIP_LEVEL_CHANGE, undefined],
    [EventName.OPEN_FIGHTING_POWER_TIPS, { fValue: 500, fType: 1 }],
    [EventName.UPDATE_FIGHTING_POWER_DIRECTLY, undefined],
    [EventName.ARENA_COIN_CHANGE, undefined],
  ]);
  expect([player.vipLevel, player.vipIntegral]).toEqual([2, 10]);

  // The new record is empty except for this value, which comes from a table that is read only once.
  player.powerVo.consumeReplyTime = 360;
  // This replaces the record, so `selfPlayerVo` has to be read again. `player` still refers to the
  // old one.
  RoleController.getInstance().clear();
  const next = RoleManager.selfPlayerVo;
  expect([next.userId, next.powerVo.consumeReplyTime]).toEqual(['', 360]);
  // Emptied in place, because `note` keeps adding to this same array.
  events.length = 0;
  // The first value in an empty record doesn't count as a gain, so going from nothing to 100 opens
  // no tip.
  next.buildingFightingPower = 100;
  expect(events).toEqual([]);
});
