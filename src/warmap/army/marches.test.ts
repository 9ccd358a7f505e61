/*
 * Plays whole marches against a sandbox server: a test sends the events, moves the server's time
 * on, and reads the outcome from the client's managers or from the server's own stock. Each test
 * enters a world of its own, but the steps within one build on each other, so their order matters.
 * Most go through `onTheMap`, which supplies the helpers for marching, waiting and looking at a
 * tile. Those helpers let the client run after each step, since the managers change only once the
 * answers have come in.
 */
import { expect, test } from 'vitest';
import { CampManager } from '#city/camp/CampManager';
import { TroopsType } from '#city/camp/messages';
import { AddSpeedType } from '#city/queue/QueueType';
import { HOME } from '#content/features/warmap/land';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MailPanelTabType as Tab } from '#core/const/MailPanelTabType';
import { MapType } from '#core/const/MapType';
import { MoneyId } from '#core/money/MoneyId';
import { GameSocket } from '#core/wire/GameSocket';
import { M_SYSTEM_ERROR } from '#core/wire/messages';
import { HeroManager } from '#hero/own/HeroManager';
import { BagManager } from '#items/bag/BagManager';
import { RoleManager } from '#player/role/RoleManager';
import { charge, owned } from '#sandbox/game/bag/items';
import { setBuffEnd } from '#sandbox/game/buff/buffs';
import { countDeeds } from '#sandbox/game/deeds';
import { Refused } from '#sandbox/game/refusal';
import { Talents } from '#sandbox/game/talent/Talents';
import { ArmyRefused } from '#sandbox/game/warmapArmy/ArmyRefused';
import { enterWorld } from '#test/game/startClient';
import { OperationType } from '../menu/OperationType';
import { OPERATIONS } from '../menu/operations';
import { operationsOf } from '../menu/tileOffers';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import type { MapPoint } from '../tile/MapConst';
import { RecallType, WALL_ARMY } from './armyRules';
import { WarfareManager } from './WarfareManager';

/**
 * Taken off its class, `send` is called without `this`, so it must not depend on it.
 */
const { send } = GameDispatcher;
/**
 * Offsets from the home city: negative values lead left and up, so `near(-3, -2)` is three to the
 * left and two up.
 */
const near = (right: number, down: number) => ({ x: HOME.x + right, y: HOME.y + down });
const [WEAK, NEXT_LEVEL, TOO_STRONG] = [near(2, 1), near(-3, -2), near(5, 2)];
const [FARM, VILLAGE, BOX, EMPTY] = [near(-1, -2), near(2, 3), near(-3, -4), near(0, 1)];
const [BOOK, RECALL, QUICK_MARCH] = [110031, 116001, 111005];
const RICHER_TRIBUTES = 304;

const warfare = () => WarfareManager.getInstance();
/**
 * Looked up anew at each call, so that an assertion reads the present state and not an object kept
 * from before a message.
 */
const army = (id = 1) => warfare().getEmbattleVoById(id)!;
const player = () => RoleManager.getInstance().selfPlayerVo;
const tileAt = ({ x, y }: MapPoint) => WarfareMapManager.getInstance().getMapVo(x, y)!;
const marchesTo = (spot: MapPoint) => [...tileAt(spot).attackList.values()];
const inBag = (tid: number) => BagManager.getInstance().getPropCountByTid(tid);
const troopsOf = (heroId: number) => HeroManager.getInstance().getOneHeroInfoMsg(heroId)!.leftBingli;
/**
 * Places without a hero count as 0.
 */
const troops = () => army().heroList.reduce((sum, { heroVo }) => sum + (heroVo?.leftBingli ?? 0), 0);

async function onTheMap() {
  const game = await enterWorld();
  const refusals: number[] = [];
  // Listens before the first march, so the refusals stand complete and in the order in which they
  // came.
  GameSocket.getInstance().addMsgListener(M_SYSTEM_ERROR, ({ textId }) => refusals.push(textId));
  send(EventName.ENTER_WARFARE_MAP);
  await game.until(() => tileAt(WEAK), 'the tiles');
  // Skipping moves the server's time only; the run afterwards lets its messages reach the client.
  const wait = (seconds: number) => {
    game.server.skip(seconds);
    return game.run(100);
  };
  const march = ({ x: posX, y: posY }: MapPoint, embattleId = 1) => {
    send(EventName.MAP_START_ATTACK, { embattleId, posX, posY });
    return game.run(100);
  };
  const lookAt = async ({ x: targetX, y: targetY }: MapPoint) => {
    // Each call collects into its own array, so the first entry is the first answer since this
    // call, not one from an earlier look.
    const seen: MapCheckVo[] = [];
    GameDispatcher.getInstance().addEventListener(EventName.MAP_CHECK_VO_UPDATE, ({ data }) => seen.push(data));
    send(EventName.MAP_CHECK_VIEW_SEND, { targetX, targetY });
    await game.run(100);
    return seen[0];
  };
  // The time left is read when `arrive` is called, so it serves the way out as well as the way
  // home, but only for army 1.
  return { game, refusals, wait, march, lookAt, arrive: () => wait(army().leftTime) };
}

/** Leaves out the log of the field boss that the player has from the start. */
const logsOf = (tab: number) =>
  warfare()
    .getFightLogs(tab)
    .filter((log) => !log.isFieldBossType);

test('a monster is beaten and vanishes, and the army comes home with its loot and fewer soldiers', async () => {
  const { game, march, arrive } = await onTheMap();
  const before = { troops: troops(), orders: player().curPower, books: inBag(BOOK) };
  await march(NEXT_LEVEL);
  // The marching order is paid at departure, not at the fight.
  expect([army().isAttack, army().totalTime, player().curPower]).toEqual([true, 20, before.orders - 1]);
  expect(marchesTo(NEXT_LEVEL)).toMatchObject([{ queueId: army().queueId, state: 0 }]);
  expect(warfare().mapExpeditionData).toBeNull();

  await arrive();
  // The monster is already gone, yet the books are not in the bag: loot travels with the army and
  // is credited at home.
  expect([army().isReturn, tileAt(NEXT_LEVEL).type, inBag(BOOK)]).toEqual([true, MapType.SPACE, before.books]);
  // The march to the target has given way to one towards home; state 0 is the way out, 1 the way
  // back.
  expect([marchesTo(NEXT_LEVEL).length, marchesTo(HOME)[0].state]).toEqual([0, 1]);
  await arrive();
  expect([army().isLeisure, marchesTo(HOME).length, inBag(BOOK)]).toEqual([true, 0, before.books + 10]);
  expect(troops()).toBeLessThan(before.troops);
  expect([WarfareMapManager.getInstance().monsterMaxLv, countDeeds(game.server, 'beatMonster')]).toEqual([5, 1]);
  const logs = () => logsOf(Tab.MONSTER);
  // The log must agree with the army: what is left equals the soldiers now at home, and the deaths
  // equal the difference. If 1000 left and 940 came back, that is 940 and 60. The match also
  // demands exactly one log.
  expect(logs()).toMatchObject([{ result: 0, leftHp: troops(), attackKDA: [{ deaths: before.troops - troops() }] }]);

  // This target is open only because the monster before it was beaten; without that victory the
  // march is refused, as the test of refusals shows.
  await march(TOO_STRONG);
  const { queueId } = army();
  game.server.drop();
  // The march has to outlast this run, as the army must still be on its way out afterwards, in the
  // same queue and without a second copy of the log.
  await game.run(8000);
  expect([army().isAttack, army().queueVo?.queueId, logs().length]).toEqual([true, queueId, 1]);
});

test('a farm counts up, and what was gathered comes home after a recall; a full load comes by itself', async () => {
  const { game, march, arrive, wait, lookAt } = await onTheMap();
  const food = () => owned(game.server, MoneyId.FOOD);
  const before = food();
  await march(FARM);
  await arrive();
  await wait(20);
  expect([army().isCollecting, tileAt(FARM).isMine]).toEqual([true, true]);
  // A precision of -2 allows a difference of less than 50, so anything between 550 and 650 passes.
  // 600 in 20 seconds is 30 per second.
  expect((await lookAt(FARM)).getCollectionNumber()).toBeCloseTo(600, -2);
  send(EventName.REPATRIATE_TEAM, 1);
  await game.run(100);
  // The tile is given up at once, but the food is credited only when the army is home.
  expect([army().isReturn, tileAt(FARM).isHeld, food()]).toEqual([true, false, before]);
  await arrive();
  const [{ awards }] = warfare().getFightLogs(Tab.COLLECT);
  expect(awards).toMatchObject([{ propId: MoneyId.FOOD, count: food() - before }]);
  expect((await lookAt(FARM)).outputAwards[0].leftCount).toBe(10_000 - awards[0].count);

  // The buffs have to last through the march and the gathering that follow.
  for (const buff of [2, 3]) setBuffEnd(game.server, buff, game.server.now() + 3600);
  await march(FARM);
  expect(army().totalTime).toBe(10);
  await arrive();
  // Read per hour, the 30 per second from before are 108,000; this is half as much again, or 45
  // per second.
  expect((await lookAt(FARM)).collectSpeed).toBe(162_000);
  await wait(3600);
  // Both trips together bring the farm's whole stock of 10,000. If the first took 600, the
  // remaining 9,400 need about 209 seconds at 45 per second, so the hour also covers the way home.
  expect([army().isLeisure, food() - before]).toEqual([true, 10_000]);
});

test('a village is among the lands while it pays its tributes; a box is fetched', async () => {
  const { game, march, arrive, wait, lookAt } = await onTheMap();
  const copper = () => owned(game.server, MoneyId.COPPER_COIN);
  const lands = async () => {
    send(EventName.MAP_MY_LANDS_SEND);
    await game.run(100);
    return [...warfare().getSortLevelLands()].map(([level, tiles]) => [level, tiles.map(({ type }) => type)]);
  };
  const before = copper();
  await march(VILLAGE);
  await arrive();
  expect(await lands()).toEqual([[1, [MapType.VILLAGE]]]);
  expect((await lookAt(VILLAGE)).tributeTime).toBe(army().collectStartTime + 30);
  await wait(30);
  // The first tribute is paid while the army stays there, and four of five are left.
  expect([copper() - before, tileAt(VILLAGE).villageLeftCount]).toEqual([800, 4]);
  // Set after the first tribute, so that only the other four are raised: from 800 to 840 each,
  // 4160 in all.
  game.server.state(Talents).inUse.set(RICHER_TRIBUTES, 5);
  // Four tributes at intervals of 30 seconds take 120; the other 30 are for the way home.
  await wait(150);
  expect([copper() - before, army().isLeisure, await lands()]).toEqual([800 + 4 * 840, true, []]);
  // One stay at the village leaves two logs, one under each tab.
  expect([Tab.MONSTER, Tab.COLLECT].map((tab) => logsOf(tab).length)).toEqual([1, 1]);

  const had = inBag(QUICK_MARCH);
  await march(BOX);
  await arrive();
  // Unlike the monster's loot, the box's content is in the bag on arrival, before the army is
  // home.
  expect([inBag(QUICK_MARCH), tileAt(BOX).type]).toEqual([had + 1, MapType.SPACE]);
});

test('a march is sped up, and turns where it is when it is recalled', async () => {
  const { game, march, arrive, wait } = await onTheMap();
  const [orders, recalls] = [player().curPower, inBag(RECALL)];
  await march(NEXT_LEVEL);
  await wait(4);
  const left = army().leftTime;
  const { queueId } = army();
  send(EventName.QUEUE_SPEED_UP, { queueId, propId: QUICK_MARCH, propCount: 1, addSpeedType: AddSpeedType.ITEM });
  await game.run(100);
  // The item halves the time that is left: after 4 of 20 seconds about 16 remain, so about 8 are
  // expected, give or take one for rounding and the time of the run.
  expect(Math.abs(army().leftTime - left / 2)).toBeLessThanOrEqual(1);
  const ahead = marchesTo(NEXT_LEVEL)[0].getShareAhead(game.server.now())!;

  send(EventName.REQUEST_MAP_MARCH_RECALL, { embattleId: 1, type: RecallType.PLAIN_ITEM });
  await game.run(100);
  const [back] = marchesTo(HOME);
  // The way back is recorded as starting at the target, although the army never reached it; only
  // its times put it at the turning point.
  expect([back.startX, back.state, marchesTo(NEXT_LEVEL).length]).toEqual([NEXT_LEVEL.x, 1, 0]);
  // With 0.4 of the way still ahead on the way out, 0.6 lies ahead on the way back. A precision of
  // 0.7 allows a difference of about 0.1.
  expect(back.getShareAhead(game.server.now())).toBeCloseTo(1 - ahead, 0.7);
  await arrive();
  // The recall gives the marching order back and uses up one item.
  expect([army().isLeisure, player().curPower, inBag(RECALL)]).toEqual([true, orders, recalls - 1]);
  expect(tileAt(NEXT_LEVEL).type).toBe(MapType.MONSTER);
});

test('heroes change armies, and soldiers are shared out and topped up', async () => {
  const { game } = await onTheMap();
  const ids = () => [1, 2, WALL_ARMY].map((id) => warfare().getBattleHeroIds(id));
  // The index is the place in the army and 0 leaves it empty; `getBattleHeroIds` then returns only
  // the heroes.
  send(EventName.SEND_MAP_EMBATTLE, { embattleId: 2, heroIds: [0, 1005, 0, 0, 1002, 0] });
  send(EventName.MAP_DEPLOY_SWITCH, { embattleId1: 1, embattleId2: WALL_ARMY });
  await game.run(100);
  expect(ids()).toEqual([[2006], [1005, 1002], [2010, 3010]]);
  expect(warfare().getEmbattleAllHeroList(2, 2)).toEqual([]);
  expect(
    warfare()
      .getTeamListByState(0)
      .map(({ openState }) => openState),
  ).toEqual([1, 1, 1, 0]);

  // Read after the swap, when hero 2006 stands alone in army 1, so that his soldiers alone decide
  // whether it can fight. He must be full here, since the top-up below is expected to end at this
  // number.
  const [full, stock] = [troopsOf(2006), CampManager.getInstance().getCurrentSoldier()];
  send(EventName.REQUEST_SAVE_SOLDIER_DISTRIBUTE, { list: [{ heroId: 2006, soldierCount: 1 }] });
  await game.run(100);
  // Soldiers taken from a hero return to the camp: with 500 before and 1 now, the stock grows by
  // 499.
  expect([warfare().checkCanFight(1), CampManager.getInstance().getCurrentSoldier()]).toEqual([
    false,
    stock + full - 1,
  ]);
  send(EventName.SEND_CAMP_ADDSOLDIERTOHERO, { heroList: [2006], type: TroopsType.WORLD });
  await game.run(100);
  expect([warfare().checkCanFight(1), troopsOf(2006)]).toEqual([true, full]);
});

test('what may not march is refused, and costs nothing', async () => {
  const { game, march, refusals } = await onTheMap();
  const orders = player().curPower;
  // Prepares army 3 with a single hero who has a single soldier, while army 2 stays empty and army
  // 4 is not yet open.
  send(EventName.SEND_MAP_EMBATTLE, { embattleId: 3, heroIds: [1002, 0, 0, 0, 0, 0] });
  send(EventName.REQUEST_SAVE_SOLDIER_DISTRIBUTE, { list: [{ heroId: 1002, soldierCount: 1 }] });
  for (const id of [2, 3, 4]) await march(WEAK, id);
  for (const target of [EMPTY, TOO_STRONG]) await march(target);
  expect(player().curPower).toBe(orders);
  // Takes away all orders, but only after the check that the refused marches have cost none.
  charge(game.server, [{ tid: MoneyId.MARCHING_ORDERS, count: orders }]);
  // The monster is refused for want of orders, the first march to the farm leaves without any, and
  // the second fails because army 1 is already out.
  for (const target of [WEAK, FARM, FARM]) await march(target);
  send(EventName.SEND_MAP_EMBATTLE, { embattleId: 2, heroIds: [2010, 0, 0, 0, 0, 0] });
  await game.run(100);
  // Renamed because `WEAK` and `EMPTY` are already tiles in this file.
  const { WEAK: FEW, EMPTY: NOBODY, TARGET_GONE, NO_ORDERS, AWAY, HERO_AWAY } = ArmyRefused;
  // In the order of the attempts: armies 2, 3 and 4, the empty tile, the strong monster, no
  // orders, the army away, and last hero 2010, who is out with army 1.
  expect(refusals).toEqual([NOBODY, FEW, Refused.LEVEL, TARGET_GONE, Refused.NOT_MET, NO_ORDERS, AWAY, HERO_AWAY]);
});

test('land around the royal city is seized, whatever stands on it, and costs no orders', async () => {
  const game = await enterWorld({ start: 'late', gm: true });
  // Must come before the offer is checked, since land can be seized on merged servers only.
  game.server.gm('merge server');
  const around = { x: 173, y: 185 };
  send(EventName.ENTER_WARFARE_MAP, { pos: around, updatePos: true });
  await game.until(() => tileAt(around), 'the farm');
  const farm = tileAt(around);
  const orders = player().curPower;
  // Only `campId` is filled in; any other field read from it would be undefined.
  const details = { campId: 0 } as MapCheckVo;
  expect(operationsOf(farm, details)).toContain(OperationType.SEIZE);

  OPERATIONS[OperationType.SEIZE](farm, details);
  await game.run(600);
  // This march starts through the interface instead of `march`; the button is found by its
  // caption, so a new wording there has to be followed here.
  await game.tap('出征');
  await game.run(300);
  expect([army().isSeizeGo, player().curPower]).toEqual([true, orders]);
  // Does by hand what `arrive` does, as this test enters the world without `onTheMap`.
  game.server.skip(army().leftTime);
  await game.run(100);
  // Seizing changes the nation of the land, not the owner of what stands on it.
  expect([army().isReturn, tileAt({ x: farm.posX, y: farm.posY }).userId]).toEqual([true, farm.userId]);
  expect(operationsOf(farm, details)).not.toContain(OperationType.SEIZE);
});
