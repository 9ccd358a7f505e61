/*
 * Plays the marches of the war map through a running test game, with a sandbox server in place of
 * a real one. A test enters the map, then puts a march on the server with `showMarch`, sends the
 * own army out with `setOut`, or sends events and messages itself. It then lets game time pass and
 * reads the result from the display tree and the shown texts. Server times are in seconds while
 * `game.run` takes milliseconds, so remaining times are multiplied by 1000. Some waits are tuned
 * to march times and must change together with them.
 */
import { expect, test } from 'vitest';
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { QueueSpeedUpItemView } from '#city/queue/QueueSpeedUpItemView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { Model } from '#core/model/Model';
import { ModelAction } from '#core/model/ModelAction';
import { ModelDir } from '#core/model/ModelDir';
import { GameManager } from '#core/state/GameManager';
import { questionShown, runAs } from '#core/wire/decisions';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { RoleManager } from '#player/role/RoleManager';
import { TalentManager } from '#player/talent/TalentManager';
import { make } from '#sandbox/game/records';
import { showMarch, WorldMap } from '#sandbox/game/warmap/tiles';
import { intercept } from '#test/game/otherFeatures';
import { enterWorld } from '#test/game/startClient';
import type { TestGame } from '#test/game/TestGame';
import { WarfareMap } from '../scene/WarfareMap';
import { MapAttackVo } from '../tile/MapAttackVo';
import { MapConst } from '../tile/MapConst';
import { M_MAP_LIST_UPDATE } from '../tile/messages';
import { MapAttackMsgVo } from '../tile/records';
import { MapAttackEffect } from './MapAttackEffect';
import { LineKind, MapAttackLine } from './MapAttackLine';
import { MapMarchDetailPanel } from './MapMarchDetailPanel';
import { MapMarchMenuView } from './MapMarchMenuView';
import { MapMarchRecallPanel } from './MapMarchRecallPanel';
import { MapOtherMarchInfoView } from './MapOtherMarchInfoView';
import { MapTeamItemView } from './MapTeamItemView';
import { MapTeamView } from './MapTeamView';
import type { March } from './March';

/**
 * Grid positions in the sandbox world. `HOME` is the player's city, so the key '120_160' in the
 * tests below stands for a march that ends at home.
 */
const HOME = { x: 120, y: 160 };
const MONSTER = { x: 122, y: 161 };
const FARM = { x: 125, y: 165 };

/**
 * Waits for the curtain twice: until loading has begun, then until it is over. With the second
 * wait alone, the finished state of an earlier load could let the test go on at once, in the old
 * scene.
 */
async function changeScene(game: TestGame, event: 'ENTER_WARFARE_MAP' | 'SHOW_MAINCITY_MAP'): Promise<void> {
  GameDispatcher.send(event);
  await game.until(() => !LoadingSceneView.getInstance().isFinish, 'the curtain');
  await game.until(() => LoadingSceneView.getInstance().isFinish, 'the scene');
  await game.run(100);
}

async function enterMap(): Promise<TestGame> {
  const game = await enterWorld();
  await changeScene(game, 'ENTER_WARFARE_MAP');
  return game;
}

/**
 * Searches the tree depth first, without looking inside a match, so nested instances of the same
 * class aren't found. The root itself isn't tested, and a null root gives an empty list.
 */
function allOf<T>(root: DisplayObject | null, Class: abstract new (...args: never[]) => T): T[] {
  return (root?.children ?? []).flatMap((child) => (child instanceof Class ? [child] : allOf(child, Class)));
}

/** Unused armies and lines are kept far outside the map. */
const isOnMap = ({ x }: DisplayObject) => x > 0;
const armiesOf = (game: TestGame) => allOf(game.find(WarfareMap), MapAttackEffect).filter(isOnMap);
const marchesOf = (game: TestGame) => armiesOf(game).map(({ march }) => march as March);
const linesOf = (game: TestGame) => allOf(game.find(WarfareMap), MapAttackLine).filter(isOnMap);

/** A march of another player, from the player's city to the nearest monster. */
function foreignMarch(game: TestGame, seconds: number, values = {}) {
  const startTime = game.server.now();
  const way = { startX: HOME.x, startY: HOME.y, endX: MONSTER.x, endY: MONSTER.y };
  // `values` is spread last and so can replace any default, including both times. The queue id
  // stays 7001 unless it is overridden, so repeated calls describe the same march.
  return { queueId: 7001, ...way, startTime, endTime: startTime + seconds, playerName: '<b>袁术', ...values };
}

/**
 * Sends out army 1 and returns its menu. The extra 700 ms give the menu time to settle before a
 * test taps it.
 */
async function setOut(game: TestGame, { x: posX, y: posY }: typeof HOME): Promise<MapMarchMenuView> {
  GameDispatcher.send(EventName.MAP_START_ATTACK, { embattleId: 1, posX, posY });
  await game.until(() => game.find(MapMarchMenuView), 'the menu');
  await game.run(700);
  return MapMarchMenuView.getInstance();
}

test("a rival's army walks by the server's time, tells whose it is, fights and vanishes", async () => {
  const game = await enterMap();
  showMarch(game.server, foreignMarch(game, 12));
  await game.run(5000);
  await changeScene(game, 'SHOW_MAINCITY_MAP');
  // The march has the same key as before but new times, and is changed while the city is shown.
  // Back on the map, the army must follow these: 40 seconds in all, of which 20 had passed at this
  // point.
  showMarch(
    game.server,
    foreignMarch(game, 40, { startTime: game.server.now() - 20, endTime: game.server.now() + 20 }),
  );
  await changeScene(game, 'ENTER_WARFARE_MAP');
  const [army] = armiesOf(game);
  const [march] = marchesOf(game);
  const [model] = allOf(army, Model);
  // The share of the way that is still ahead. With 10 of 40 seconds left it is 0.25, which puts
  // the army 25 of the 100 pixels left of the monster's centre. At 2.5 pixels a second, the
  // tolerance of 3 allows for little more than one second.
  const ahead = (march.attackVo.endTime - GameManager.getInstance().clientTime) / 40;
  expect(Math.abs(army.x - (MapConst.getCentreByGridPos(MONSTER.x, MONSTER.y).x - 100 * ahead))).toBeLessThan(3);
  expect([march.kind, model.modelDir, linesOf(game).length]).toEqual([LineKind.ENEMY, ModelDir.RIGHT_DOWN, 1]);

  await game.tap(army.toGlobal({ x: 0, y: -20 }));
  await game.run(200);
  expect(game.texts()).toEqual(expect.arrayContaining(['<b>袁术', '目标：(122,161)']));
  // Stops one second before the arrival. The army is at its target `ARRIVES_EARLY` (2) seconds
  // ahead of time, so it must stand there and fight by now. The next 1.6 seconds lead 0.6 seconds
  // past the end, when army, line and info box must be gone.
  await game.run((march.attackVo.endTime - GameManager.getInstance().clientTime - 1) * 1000);
  expect([model.modelAction, army.x]).toEqual([ModelAction.ATTACK, march.to.x]);
  await game.run(1600);
  expect([armiesOf(game), linesOf(game), game.find(MapOtherMarchInfoView)]).toEqual([[], [], null]);
});

test('a march waits at its start, leaves nothing behind when its end changes, and is not drawn once over', async () => {
  const game = await enterMap();
  const march = new MapAttackVo();
  const { campid } = RoleManager.getInstance().selfPlayerVo;
  const change = (values: object) => {
    // The same `MapAttackVo` is filled anew each time, so its key changes under the map when the
    // end changes. What was drawn under the old key must still be found and removed.
    march.setData(make(MapAttackMsgVo, foreignMarch(game, 60, { campId: campid, ...values })), HOME.x, HOME.y);
    GameDispatcher.send(EventName.SHOW_MAP_ATTACK_PATH, march);
  };
  // The start is 10 seconds ahead, so after one second the army must still stand exactly at its
  // start: the difference in x is 0.
  change({ startTime: game.server.now() + 10 });
  await game.run(1000);
  expect(armiesOf(game).map(({ x, march }) => [x - (march?.from.x ?? 0), march?.kind])).toEqual([[0, LineKind.FRIEND]]);
  change({ endX: 125 });
  expect([armiesOf(game).length, linesOf(game).length]).toEqual([1, 1]);
  // The key is made of the end tile and the queue id: end (125,161) and queue 7001. The march sent
  // after this has already ended and must not be drawn.
  GameDispatcher.send(EventName.REMOVE_MAP_ATTACK_PATH, '125_161_7001');
  change({ endTime: game.server.now() - 1 });
  expect([armiesOf(game), linesOf(game)]).toEqual([[], []]);
});

test('who goes elsewhere leaves the ring of his army behind, and his next tap reaches the land', async () => {
  const game = await enterMap();
  await setOut(game, MONSTER);
  const land = { x: 125, y: 160 };
  // The map is already shown, so this event only moves the view. The ring of the army must close
  // with it, or it could take the tap on the land.
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP, { pos: land });
  await game.run(500);
  await game.tap(game.find(WarfareMap)!.toGlobal(MapConst.getCentreByGridPos(land.x, land.y)));
  await game.run(500);
  expect(game.texts()).toContain('迁城');
});

test('an army is found from far away, and its ring stays while the tiles around it arrive', async () => {
  const game = await enterMap();
  await setOut(game, FARM);
  GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x: 60, y: 60 } });
  await game.run(2500);
  // From here the server's answers come late, so tiles arrive while the ring is already open. The
  // tap on '详情' works only if the ring has outlived them.
  game.delay = 1500;
  await game.tap((game.find(MapTeamItemView) as MapTeamItemView).gImgState);
  await game.run(3000);
  await game.tap('详情');
  await game.run(500);
  expect(game.find(MapMarchDetailPanel)).not.toBeNull();
});

test('an army that turns round or is gone while its target is out of sight walks on nowhere', async () => {
  const game = await enterMap();
  const outward = foreignMarch(game, 60, { endX: 136, endY: HOME.y });
  const goTo = async (x: number) => {
    GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: { x, y: HOME.y } });
    await game.run(1500);
  };
  const endsShown = () => marchesOf(game).map(({ attackVo }) => attackVo.posKey);
  showMarch(game.server, outward);
  await goTo(116);
  expect(endsShown()).toEqual(['136_160']);
  const now = game.server.now();
  // The way back has the same queue id but another end, and so another key. With 8 seconds left it
  // is still on the road when it is checked one second later, and the outward march to '136_160'
  // must be gone.
  showMarch(game.server, { ...outward, startX: 136, endX: HOME.x, startTime: now - 90, endTime: now + 8 });
  await game.run(1000);
  expect(endsShown()).toEqual(['120_160']);

  showMarch(game.server, outward);
  await goTo(HOME.x);
  // The server sends no news of tiles that are far from the player's view.
  game.server.state(WorldMap).marches.clear();
  // The march was removed on the server without any news to the client. Moving the view must make
  // the client drop it, though its own end time is still far off.
  await goTo(124);
  expect([endsShown(), linesOf(game)]).toEqual([[], []]);
});

test('many marches at once come over several frames, without those that are over by then', async () => {
  const game = await enterMap();
  const before = linesOf(game).length;
  // The 60 targets fill rows of 8, from (117,157) to (120,164) for the last one. Each has its own
  // queue id, so that no two marches share a key.
  const tiles = Array.from({ length: 60 }, (_, i) => {
    const [posX, posY] = [117 + (i % 8), 157 + Math.floor(i / 8)];
    const march = foreignMarch(game, 60, { queueId: 8000 + i, endX: posX, endY: posY });
    return { posX, posY, type: MapType.FARM, attackList: [march] };
  });
  game.server.send(M_MAP_LIST_UPDATE, { mapList: tiles });
  // This empties the list of the first tile right after the big message, before its marches are
  // all drawn. One march is over by then, which leaves 59 of 60.
  game.server.send(M_MAP_LIST_UPDATE, { mapList: [{ ...tiles[0], attackList: [] }] });
  await game.run(1500);
  expect(linesOf(game).length - before).toBe(59);
});

test('the own army sets out with its menu and its row, fights, and walks home', async () => {
  const game = await enterMap();
  const menu = await setOut(game, MONSTER);
  expect(game.texts()).toEqual(expect.arrayContaining(['召回', '进军(122,161)', '空闲x2　出征x1', '1/3']));
  await game.tap({ x: 70, y: 760 });
  expect(menu.isShow).toBe(false);

  // One second past the arrival the fight is over, and the same army must be on a march that ends
  // at home.
  await game.run((marchesOf(game)[0].attackVo.endTime - game.server.now() + 1) * 1000);
  expect(marchesOf(game).map(({ attackVo }) => attackVo.posKey)).toEqual(['120_160']);
  await game.tap((game.find(MapTeamItemView) as MapTeamItemView).gImgState);
  await game.run(700);
  // On the way home a speed-up is still offered, but no recall, since the army is already
  // returning.
  expect([menu.isShow, menu.gBtnOperation2.visible, menu.gBtnOperation3.visible]).toEqual([true, true, false]);
  await game.run((marchesOf(game)[0].attackVo.endTime - game.server.now() + 1) * 1000);
  expect([armiesOf(game), menu.isShow, game.find(MapTeamItemView)]).toEqual([[], false, null]);
});

test('details outlast the marches of others; a speed-up shows in the row; an item turns the army back', async () => {
  const game = await enterMap();
  const menu = await setOut(game, FARM);
  await game.tap('详情');
  // Another player's march comes and must not close the details of the own army.
  showMarch(game.server, foreignMarch(game, 2, { state: 1 }));
  await game.run(500);
  const details = game.find(MapMarchDetailPanel) as MapMarchDetailPanel;
  expect(details.gTxtTarget.text).toMatch(/^3级.+ \(125,165\)$/);
  details.close();

  const row = game.find(MapTeamItemView) as MapTeamItemView;
  // Reads a clock text of any number of parts as seconds: '1:02:05' gives 1, then 62, then 3725.
  const secondsShown = () => row.gTxtTime.text.split(':').reduce((sum, part) => sum * 60 + Number(part), 0);
  const before = secondsShown();
  GameDispatcher.send(EventName.QUEUE_SPEED_UP, {
    queueId: row.battleVo.queueId,
    propId: 111005,
    propCount: 1,
    addSpeedType: 1,
  });
  await game.run(300);
  // The 300 ms that passed take at most one second off the clock, so a drop of more than 3 must
  // come from the speed-up.
  expect(secondsShown()).toBeLessThan(before - 3);

  await game.run(3000);
  await game.tap(row.gImgState);
  await game.run(700);
  await game.tap(menu.gBtnOperation3);
  await game.run(300);
  const offer = allOf(game.find(MapMarchRecallPanel), QueueSpeedUpItemView)[0];
  // While the recall of another army is unanswered, this one can't be sent. The next tap sends it.
  game.delay = 1000;
  runAs(questionShown(), () => GameDispatcher.send(EventName.REQUEST_MAP_MARCH_RECALL, { embattleId: 2, type: 3 }));
  // This tap falls into the time when the other recall is still unanswered. The 1.5 seconds after
  // it outlast the delay of one second, so the second tap finds the way free.
  await game.tap(offer.gBtnUse);
  await game.run(1500);
  game.delay = 0;
  await game.tap(offer.gBtnUse);
  await game.run(300);
  expect([game.find(MapMarchRecallPanel), row.battleVo.isReturn]).toEqual([null, true]);
  // Exactly one line may be left. A second one would be the outward path, not removed when the
  // army turned back.
  expect([marchesOf(game).map(({ attackVo }) => attackVo.posKey), linesOf(game).length]).toEqual([['120_160'], 1]);
});

test('an army at the edge comes out from under the HUD; its free recall is sent only on a yes', async () => {
  const game = await enterMap();
  // With free recalls left, the button asks a question instead of opening the panel with items.
  // Both events are intercepted below, so an opened panel would show up in `sent` too.
  TalentManager.getInstance().mapRecallCount = 2;
  GameDispatcher.send(EventName.MAP_MOVE_TO_POINT, { pos: FARM });
  const menu = await setOut(game, FARM);
  await game.run(500);
  const sent = intercept(EventName.REQUEST_MAP_MARCH_RECALL, EventName.OPEN_MAP_MARCH_RECALL_PANEL);
  // First no, then yes. Exactly one request in `sent` proves that the refusal sent nothing.
  for (const reply of ['取消', '确定']) {
    await game.tap(menu.gBtnOperation3);
    await game.run(300);
    await game.tap(reply);
    await game.run(300);
  }
  expect(sent).toEqual([[EventName.REQUEST_MAP_MARCH_RECALL, { embattleId: 1, type: 3 }]]);
});

test('a gathering army is called home from its row, and the list stays where it was pushed', async () => {
  const game = await enterMap();
  await setOut(game, FARM);
  // One second past the arrival the army has begun to gather, and its row says so.
  await game.run((marchesOf(game)[0].attackVo.endTime - game.server.now() + 1) * 1000);
  expect(game.texts()).toContain('采集中(125,165)');
  await game.tap('召回');
  await game.run(300);
  await game.tap('确定');
  await game.until(() => game.texts().includes('返程(125,165)'), 'the way home');

  const list = game.find(MapTeamView) as MapTeamView;
  await game.tap(list.gBtnMini);
  await changeScene(game, 'SHOW_MAINCITY_MAP');
  await changeScene(game, 'ENTER_WARFARE_MAP');
  // The list is pushed 252 pixels to the left and must still be there after the scene was left and
  // entered again. Its small button is hidden as long as it is pushed aside.
  expect([list.x, list.gBtnMini.visible]).toEqual([-252, false]);
  await game.tap(list.gGroupmini);
  await game.run(500);
  expect([list.x, list.gBtnMini.visible]).toEqual([0, true]);
});
