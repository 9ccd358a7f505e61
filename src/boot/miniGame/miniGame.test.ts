/*
 * Plays the mini game in a test game and checks its levels, its controls and its end. A search
 * over the same map class that the game uses finds a way through each layout, and one test then
 * taps these ways from the rules to the last cover. The others restart a level during a push, let
 * the pictures fail, and clear the game while the rules are open.
 */
import { expect, test } from 'vitest';
import { EnterGameEventName } from '#core/bus/EnterGameEventName';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { ResourceManager } from '#engine/res/ResourceManager';
import { furnishGame } from '#test/game/furnish';
import { fetchContent } from '#test/game/network';
import { TestGame } from '#test/game/TestGame';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { MiniGameCnf } from './MiniGameCnf';
import { MiniGameCover } from './MiniGameCover';
import { type GridCell, isExit, MiniGameMap } from './MiniGameMap';
import { MiniGameRole } from './MiniGameRole';
import { MiniGameDirection } from './MiniGameRoleCoordinate';
import { MiniGameView } from './MiniGameView';

const { Up, Down, Left, Right } = MiniGameDirection;

/** The shortest way from the start to the exit. */
function solve(layout: readonly (readonly number[])[]): MiniGameDirection[] | null {
  const start = {
    map: new MiniGameMap(layout),
    at: { i: MiniGameCnf.DefaultI, j: MiniGameCnf.DefaultJ } as GridCell,
    way: [] as MiniGameDirection[],
  };
  const seen = new Set<string>();
  // The loop below also visits entries pushed while it runs. So this is a queue, shorter ways come
  // first, and the first one to reach the exit is a shortest one.
  const open = [start];
  for (const { map, at, way } of open) {
    if (isExit(at)) return way;
    for (const direction of [Up, Down, Left, Right]) {
      const step = map.step(direction, at);
      if (!step) continue;
      // Each branch gets its own copy, since a push would otherwise change the map for the other
      // directions too.
      const next = new MiniGameMap(map.cells);
      if (step.push) next.moveBox(step.to, step.push);
      // The same cell with boxes elsewhere is a different state, so the key holds both. Directions
      // are left out, since turns don't count as steps.
      const key = `${step.to.i},${step.to.j} ${next.cells}`;
      if (seen.has(key)) continue;
      seen.add(key);
      open.push({ map: next, at: step.to, way: [...way, direction] });
    }
  }
  return null;
}

test('every level can be won', () => {
  // The exit is six rows above the start in the same column, so a way of 8 has two extra steps. A
  // layout without a way would give undefined here.
  expect(MiniGameCnf.mapConf.map((layout) => solve(layout)?.length)).toEqual([8, 8, 8, 8, 14]);
});

/**
 * Opens the mini game as the loading screen does. The returned list gets an entry each time that the loading may go on.
 */
async function open(missing = /^$/) {
  const game = new TestGame();
  await furnishGame(game);
  ResourceManager.getInstance().setFetch((url) =>
    missing.test(url) ? Promise.resolve(new Response('', { status: 404 })) : fetchContent(url),
  );
  const ends: unknown[] = [];
  // Listens before the game is called, so that no report is missed.
  GameDispatcher.getInstance().addEventListener(EventName.PLAY_MINIGAME_COMPLETE, () => ends.push(1));
  WebInterfaceUtil.callPlayMiniGame();
  return { game, ends };
}

function view(game: TestGame): MiniGameView {
  const found = game.find(MiniGameView);
  if (!found) throw new Error('the mini game is not on the screen');
  return found;
}

async function tapCover(game: TestGame) {
  await game.until(() => game.find(MiniGameCover), 'the cover');
  await game.tap({ x: 320, y: 900 });
}

/** Leads the figure. While it walks, the buttons do nothing, so a second press doesn't lead it too far. */
async function walk(game: TestGame, way: readonly MiniGameDirection[]) {
  const { gBtnUp, gBtnDown, gBtnLeft, gBtnRight } = view(game);
  const buttons = { [Up]: gBtnUp, [Down]: gBtnDown, [Left]: gBtnLeft, [Right]: gBtnRight };
  const role = game.find(MiniGameRole);
  // Each level starts with the figure facing up, and only a step up leads out of the start. So a
  // way never begins with a turn.
  let facing = Up;
  for (const direction of way) {
    // This press only turns the figure.
    if (direction !== facing) await game.tap(buttons[direction]);
    facing = direction;
    // The first press starts the step, and the second must be ignored because the figure is
    // already moving.
    for (let press = 0; press < 2; press++) await game.tap(buttons[direction]);
    // A step takes half a second, and one with a box a second. On a slow phone, that is only a few frames.
    while (!role?.canCtrl()) game.engine.frame(250);
  }
}

test('a player who taps faster than the figure walks plays all levels, and the loading goes on', async () => {
  const { game, ends } = await open();
  const skips: boolean[] = [];
  for (const layout of MiniGameCnf.mapConf) {
    await tapCover(game);
    skips.push(view(game).gBtnSkip.visible);
    await walk(game, solve(layout) ?? []);
    // Winning a level must not report the end. Only the tap on the last cover does.
    expect(ends).toEqual([]);
  }
  expect(skips).toEqual([false, false, false, true, true]);
  await tapCover(game);
  expect([ends.length, game.find(MiniGameView)]).toEqual([1, null]);
  // The controller keeps its view after the end, so a second call neither shows the game nor
  // reports again.
  WebInterfaceUtil.callPlayMiniGame();
  await game.run(500);
  expect([ends.length, game.find(MiniGameView)]).toEqual([1, null]);
});

test('a level begins anew in the middle of a push, as it was', async () => {
  const { game } = await open();
  await tapCover(game);
  const look = () => {
    const boxes = view(game).gBoard.children[0].children;
    return [...boxes, game.find(MiniGameRole)].map((object) => [object?.x, object?.y]);
  };
  const before = look();
  // Leads from row 5 to row 2, right below a box. The next press begins to push it.
  await walk(game, [Up, Up, Up]);
  await game.tap(view(game).gBtnUp);
  // Less than the 500 milliseconds of a push, so the box is still on its way.
  await game.run(200);
  expect(look()).not.toEqual(before);
  await game.tap(view(game).gBtnReplay);
  // Longer than push, step and pause together, so a tween left over from before the replay would
  // show.
  await game.run(3000);
  expect(look()).toEqual(before);
});

test('nobody waits for a mini game whose pictures never come, or finds it over the login', async () => {
  const broken = await open(/miniGame/);
  await broken.game.until(() => broken.ends.length, 'the rest of the loading');
  expect(broken.game.find(MiniGameView)).toBe(null);
  // The failed loads must have been recorded. `splice` also empties the list.
  expect(broken.game.faults.splice(0)).not.toEqual([]);
  const { game } = await open();
  await game.until(() => game.find(MiniGameCover), 'the rules');
  GameDispatcher.send(EnterGameEventName.CLEAR_GAME);
  expect(game.find(MiniGameView)).toBe(null);
});
