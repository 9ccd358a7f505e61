/*
 * Plays the army window like a user, with taps and drags on a running client, and compares the
 * result with the sandbox server. Each test enters a fresh world, prepares heroes or soldiers on
 * the server, opens the window and then checks the texts, the commands sent and the state of the
 * armies. Raising `game.delay` slows the line, so that several commands overlap. Where another
 * feature would take over, the test catches the event and checks its data instead.
 */
import { expect, test } from 'vitest';
import { goBack } from '#boot/host/goBack';
import { TRUCE_BUFF } from '#city/buff/buffIds';
import { C_CAMP_FILL_HEROES, TroopsType } from '#city/camp/messages';
import { C_QUEUE_SPEED } from '#city/queue/messages';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FightState } from '#core/const/FightState';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { MapType } from '#core/const/MapType';
import { GameSocket } from '#core/wire/GameSocket';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HeroFormationManager } from '#hero/collection/HeroFormationManager';
import { HeroManager } from '#hero/own/HeroManager';
import { OWN_HOMES } from '#hero/team/place/field';
import { setBuffEnd, truceEndOf } from '#sandbox/game/buff/buffs';
import { campAt, setTroops, stockOf, tellCamp } from '#sandbox/game/camp/soldiers';
import { Heroes } from '#sandbox/game/hero/Heroes';
import { changePlayer } from '#sandbox/game/player';
import { armyOf } from '#sandbox/game/warmapArmy/Armies';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame, Touchable } from '#test/game/TestGame';
import { CityWarManager, CityWarParam } from '../cityWar/CityWarManager';
import { MapVo } from '../tile/MapVo';
import { MapBattleTeamItemType, WALL_ARMY } from './armyRules';
import { MapEmbattleDistributeSoldierView } from './armyViews';
import { MapEmbattlePanel } from './MapEmbattlePanel';
import { C_MAP_BATTLE } from './messages';
import { WarfareManager } from './WarfareManager';

// On the start `middle` the first army has two riders and a bowman, and HUANG stands on the wall.
const [ZHAO, LIAO, ZHOU, HUANG, DIAN] = [2010, 1005, 3010, 2006, 1002];
const STABLES = MainCityMapId.CAVALRY_CAMP;
const MONSTER = { posX: 122, posY: 161, type: MapType.MONSTER, level: 1 };
const RIVAL = { posX: 9, posY: 8, type: MapType.PLAYER, level: 7, userId: '77', userName: '<b>甲' };

/**
 * Only for an open window. Tests that expect it to be closed call `game.find` themselves and
 * compare with null.
 */
const panel = (game: TestGame) => game.find(MapEmbattlePanel)!;
/**
 * Reads the client's record of the hero, while `saved` reads the server's record of the army.
 */
const hero = (id: number) => HeroManager.getInstance().getOneHeroInfoMsg(id)!;
/**
 * Empty places are dropped, so this shows the order of the heroes but not the gaps between them.
 */
const saved = (game: TestGame, id: number) => armyOf(game.server, id).heroIds.filter(Boolean);
/**
 * A point inside a place, in global coordinates. Places count from 1, so place 4 reads
 * `OWN_HOMES[3]`.
 */
const spot = (game: TestGame, place: number) =>
  panel(game).toGlobal({ x: OWN_HOMES[place - 1].x + 115, y: OWN_HOMES[place - 1].y + 98 });

async function open(game: TestGame, target?: Partial<MapVo>, choice?: { embattleId?: number; type?: number }) {
  // Set before the event, because the window reads its target from the manager. Without a target,
  // null clears an earlier one.
  WarfareManager.getInstance().targetMapVo = target ? Object.assign(new MapVo(), target) : null;
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL, choice);
  await game.run(400);
}

/**
 * A place may be a text on the screen, a view or a point.
 */
const tap = (game: TestGame, ...places: Touchable[]) => game.tapAll(places, 500);

/**
 * `lost` is how many soldiers the hero lacks, and `stock` replaces what the stables hold instead
 * of adding to it. The run at the end lets the news reach the client before the test goes on.
 */
async function wound(game: TestGame, heroId: number, lost: number, stock: number) {
  const { server } = game;
  setTroops(server, server.state(Heroes).owned.get(heroId)!, TroopsType.WORLD, hero(heroId).totalHp - lost);
  tellCamp(server, Object.assign(campAt(server, STABLES), { stock }));
  await game.run();
}

test('heroes are picked, dragged and swapped with the wall, and each change is saved', async () => {
  const game = await enterWorld();
  await open(game);
  await tap(game, '部队四');
  expect(game.texts()).toContain('部队四尚未解锁');
  // Place 4 is empty, so the tap offers heroes. HUANG is refused because he stands on the wall.
  await tap(game, spot(game, 4), '黄忠');
  expect(game.texts()).toContain('该武将已在城防部队1中');
  await tap(game, '全部阵营', '魏国');
  expect(game.texts()).not.toContain('黄忠');
  await tap(game, '典韦');
  // Dragging onto a taken place swaps the two heroes: DIAN goes to place 1 and ZHAO to place 4.
  await game.drag(spot(game, 4), spot(game, 1));
  await game.run(300);
  expect(saved(game, 1)).toEqual([DIAN, LIAO, ZHOU, ZHAO]);

  await tap(game, panel(game).gBtnSwitch);
  expect(game.texts()).toEqual(expect.arrayContaining(['黄忠', '已与城防部队互换']));
  await game.run(1000);
  // The window closes before the answer. Its places still show the old army, and saving that would undo the swap.
  panel(game).gBtnSwitch.dispatchEventWith(EngineTouchEvent.TOUCH_TAP);
  panel(game).close();
  await game.run(300);
  // The two swaps cancel each other, so the field army has its four heroes again and HUANG is
  // alone on the wall.
  expect([saved(game, 1), saved(game, WALL_ARMY)]).toEqual([[DIAN, LIAO, ZHOU, ZHAO], [HUANG]]);
});

test('on a slow line, the answer to a change undoes none of the later ones', async () => {
  const game = await enterWorld();
  await open(game);
  // Longer than the pauses between the next steps, so changes are made and the window is reopened
  // while answers are still on their way.
  game.delay = 1500;
  await game.tap(spot(game, 3));
  await game.run(600);
  await game.tap(spot(game, 2));
  await game.run(200);
  panel(game).close();
  await game.run(600);
  await open(game);
  panel(game).close();
  await game.run(5000);
  // ZHOU and LIAO were taken out one after the other. If an old answer were shown and saved again,
  // one of them would be back.
  expect(saved(game, 1)).toEqual([ZHAO]);

  await open(game);
  await game.drag(spot(game, 1), spot(game, 5));
  await game.run(1000);
  await game.tap(panel(game).gBtnSwitch);
  // Waits for the notice itself, since the moment of the swap depends on the slow line.
  await game.until(() => game.texts().includes('已与城防部队互换'), 'the swap');
  panel(game).close();
  await game.run(5000);
  // ZHAO was dragged to place 5 before the swap, so he must stand at index 4 on the wall. `saved`
  // would hide the empty places before him.
  expect([saved(game, 1), armyOf(game.server, WALL_ARMY).heroIds[4]]).toEqual([[HUANG], ZHAO]);
});

test('the top-up takes what the barracks has, and the button offers to recruit the rest', async () => {
  const game = await enterWorld();
  await open(game);
  await tap(game, '补兵');
  expect(game.texts()).toContain('武将的兵力已满');
  await wound(game, ZHAO, 500, 300);
  const heard = intercept(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP);
  await tap(game, '补兵');
  // ZHAO lacks 500 and the stables hold 300, so 200 are still missing after the tap.
  expect(hero(ZHAO).totalHp - hero(ZHAO).leftBingli).toBe(200);
  // The same tap also offers to recruit, and the offer names the whole army, not just ZHAO.
  expect(heard[0][1]).toEqual({ buildId: STABLES, heroIdList: [ZHAO, LIAO, ZHOU], type: TroopsType.WORLD });
});

test('two riders share one barracks, and what was shared out by hand is not topped up again', async () => {
  const game = await enterWorld();
  await wound(game, ZHAO, 100, 0);
  // Set before the window opens; the row must add it to the hero's own strength.
  HeroFormationManager.getInstance().gFormationFight = 7;
  await open(game);
  await tap(game, panel(game).gBtnDistribute);
  const [zhao, liao] = game.find(MapEmbattleDistributeSoldierView)!.rows;
  expect(zhao.gTxtFight.text).toBe(`${hero(ZHAO).fight + 7}`);
  const heard = intercept(EventName.OPEN_CAMP_RECRUIT_SOLDIERS_TIP);
  await tap(game, zhao.gBtnPlus);
  // The stables are empty, so the plus button moves nobody and offers to recruit instead.
  expect([zhao.freed, heard.length]).toEqual([0, 1]);

  const minus = liao.gBtnMinus.toGlobal({ x: 20, y: 20 });
  // A drag that ends where it began is a long press, and the button repeats while it is held. The
  // exact number depends on timing, hence the range below.
  await game.drag(minus, minus, 2500);
  const given = liao.freed;
  expect(given).toBeGreaterThan(25);
  expect(given).toBeLessThan(36);
  await game.drag(zhao.gKnob, { x: 630, y: 300 });
  // A negative number means soldiers taken. ZHAO lacks 100, but can get no more than LIAO has
  // given up.
  expect(zhao.freed).toBe(-given);
  await tap(game, zhao.gBtnMinus, '完成');
  // Turning to another army and back gives the window a chance to top up, which must not happen
  // here.
  await tap(game, '部队二', '部队一');
  // If LIAO gave 30, ZHAO took 30 and returned one, so he lacks 100 - 29 = 71, which is 101 - 30.
  // The returned soldier is the 1 left in the stables.
  expect(hero(ZHAO).totalHp - hero(ZHAO).leftBingli).toBe(101 - given);
  expect([hero(LIAO).totalHp - hero(LIAO).leftBingli, stockOf(game.server, STABLES)]).toEqual([given, 1]);
});

test('an army is topped up, marches, and can then only be watched', async () => {
  const game = await enterWorld();
  changePlayer(game.server, { curPower: 0 });
  await open(game, MONSTER, { embattleId: 2 });
  await tap(game, '出征');
  expect(game.texts()).toContain('部队没有武将或兵力不足，无法出征');
  const heard = intercept(EventName.OPEN_POWER_BUY_VIEW);
  await tap(game, '部队一', '出征');
  // The offer to buy orders replaces the march: no battle command has been sent.
  expect([heard.length, game.server.sentOf(C_MAP_BATTLE).length]).toEqual([1, 0]);

  changePlayer(game.server, { curPower: 5 });
  await wound(game, ZHAO, 100, 100);
  await tap(game, '出征');
  expect([game.find(MapEmbattlePanel), armyOf(game.server, 1).state]).toEqual([null, FightState.GO_ATTACK]);
  // The stock of 100 was just what ZHAO lacked, so he set out with full troops.
  expect(hero(ZHAO).leftBingli).toBe(hero(ZHAO).totalHp);

  await open(game);
  // With the first army out, the window opens on another one.
  expect(game.texts()).not.toContain('赵云');
  await tap(game, '部队一');
  // The place can still be tapped, but the hero stays and a notice explains why.
  await tap(game, spot(game, 1));
  expect(game.texts()).toEqual(expect.arrayContaining(['赵云', '加速', '部队在外，无法调整']));
  const before = panel(game).gTxtTime.text;
  await game.run(2000);
  expect(panel(game).gTxtTime.text).not.toBe(before);
});

test('the truce is given up only after the last question, and the order of a city war goes with the army', async () => {
  const game = await enterWorld();
  setBuffEnd(game.server, TRUCE_BUFF, game.server.now() + 9000);
  await wound(game, ZHAO, 100, 0);
  const heard = intercept(EventName.REQUEST_CITYWAR_JOIN);
  // A waiting order for a city war; the window has to pass its attacker on with the army.
  CityWarManager.getInstance().sendCityWarParam = Object.assign(new CityWarParam(), { isjoin: true, atkId: '5' });
  await open(game, RIVAL);
  // The name contains a tag and must appear letter by letter, not as markup.
  expect(game.texts()).toContain('7级<b>甲(9,8)');
  await tap(game, '出征', '确定', '取消');
  // Cancelling the second question must leave the truce in force and send nothing, although the
  // first was confirmed.
  expect([truceEndOf(game.server) > game.server.now(), heard]).toEqual([true, []]);
  await tap(game, '出征', '确定', '确定');
  expect(truceEndOf(game.server) > game.server.now()).toBe(false);
  expect(heard[0][1]).toEqual({ embattleId: 1, posX: 9, posY: 8, atkId: '5' });
  // The order is used up, so it can't go along with a later army.
  expect(CityWarManager.getInstance().sendCityWarParam).toBeNull();
});

test('help for an ally goes to the owner of the city, and leaves the window open for the answer', async () => {
  const game = await enterWorld();
  const heard = intercept(EventName.CO_DEFENSE_GO);
  await open(game, RIVAL, { type: MapBattleTeamItemType.CO_DEFENSE });
  await tap(game, '出征');
  // No army was named, so the first one goes. The owner's `userId` becomes the `playerId`, and the
  // window stays until success is reported.
  expect([heard[0][1], panel(game).isPop]).toEqual([{ embattleId: 1, playerId: '77' }, true]);
  GameDispatcher.send(EventName.CO_DEFENSE_GO_SUCCESS);
  expect(game.find(MapEmbattlePanel)).toBeNull();
});

test('an army that is out counts down from the new time after a speed-up, and gets no soldiers', async () => {
  const game = await enterWorld();
  await wound(game, ZHAO, 100, 500);
  // Sent past the window, so ZHAO marches without being topped up and still lacks 100.
  GameDispatcher.send(EventName.MAP_START_ATTACK, { embattleId: 1, posX: 125, posY: 165 });
  await open(game);
  await tap(game, panel(game).gBtnSpeed, '使用');
  expect(panel(game).gTxtTime.text).toMatch(/^00:1\d$/);
  // Asks the server directly. It must refuse to fill a hero who is out, so the stock stays at 500.
  GameSocket.getInstance().request(C_CAMP_FILL_HEROES, { type: TroopsType.WORLD, heroList: [ZHAO] });
  await game.run();
  expect(stockOf(game.server, STABLES)).toBe(500);
});

test('no army leaves for what has taken the place of its target', async () => {
  const game = await enterWorld();
  // The test keeps this tile to change it while the window is open, which the `open` helper
  // wouldn't allow, since it makes a tile of its own.
  const tile = Object.assign(new MapVo(), MONSTER);
  WarfareManager.getInstance().targetMapVo = tile;
  GameDispatcher.send(EventName.OPEN_MAP_EMBATTLE_PANEL);
  await game.run(400);
  tile.level = 9;
  await tap(game, '出征');
  expect([game.server.sentOf(C_MAP_BATTLE), game.texts().includes('目标已消失')]).toEqual([[], true]);
});

test('an army leaves although the player looks for another one meanwhile, and he reads that he has to wait', async () => {
  const game = await enterWorld();
  await open(game, MONSTER);
  game.delay = 800;
  await game.tap('出征');
  // The second tap of a double tap isn't answered.
  await game.tap('出征');
  expect(game.texts().join()).not.toContain('网络缓慢');
  await game.run(400);
  // Late enough not to count as a double tap, so the player is told that the line is slow.
  for (const place of ['出征', '部队二']) await game.tap(place);
  await game.run(100);
  expect(game.texts().join()).toContain('网络缓慢');
  await game.run(2500);
  // Exactly one command, and for the first army, although the second was tapped in the meantime.
  expect(game.server.sentOf(C_MAP_BATTLE).map(({ embattleId }) => embattleId.value)).toEqual([1]);
});

test('an army leaves although the player turns away before it is topped up or saved', async () => {
  // Each pair has the soldiers lost and the pause before turning away. A pause of 100 is far below
  // the delay of 1200, while 1300 is just above it.
  for (const [lost, pause] of [
    [0, 100],
    [100, 100],
    [100, 1300],
  ]) {
    const game = await enterWorld();
    if (lost) await wound(game, ZHAO, lost, 100);
    await game.tap('世界');
    await game.run(3000);
    await open(game, MONSTER);
    game.delay = 1200;
    await game.tap('出征');
    await game.run(pause);
    goBack();
    await game.run(5000);
    // Turning away must neither stop the march nor send it twice, and the player stays in the
    // city.
    expect([armyOf(game.server, 1).state, game.server.sentOf(C_MAP_BATTLE).length]).toEqual([FightState.GO_ATTACK, 1]);
    expect(SceneManager.getInstance().inMainCityMap()).toBe(true);
  }
});

test('an army waits for the soldiers of the hero who came last, and leaves without a question', async () => {
  const game = await enterWorld();
  await wound(game, ZHAO, 100, 1000);
  await wound(game, DIAN, 100, 1000);
  game.delay = 1500;
  await open(game, MONSTER);
  // The taps follow each other much faster than the answers, so the march is ordered before DIAN
  // is saved and topped up.
  await game.tapAll([spot(game, 4), '典韦', '出征'], 250);
  await game.run(6000);
  // Nothing is tapped after the march, so a question would have left this list empty.
  expect(game.server.sentOf(C_MAP_BATTLE)).toHaveLength(1);
});

test('each tap uses an item on a march, also on a slow line', async () => {
  const game = await enterWorld();
  GameDispatcher.send(EventName.MAP_START_ATTACK, { embattleId: 1, posX: 125, posY: 165 });
  await open(game);
  await tap(game, panel(game).gBtnSpeed);
  game.delay = 800;
  // The second tap comes before the first is answered, and both must be sent.
  await tap(game, '使用', '使用');
  await game.run(1000);
  expect(game.server.sentOf(C_QUEUE_SPEED)).toHaveLength(2);
});
