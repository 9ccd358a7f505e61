import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { C_PING, M_PING } from '#core/wire/messages';
import { onFault } from '#engine/base/fault';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { FightManager } from '#fight/data/FightManager';
import { C_GM_COMMAND } from '#gm/messages';
import { closeWindows, openAtOnce, waysToWindows } from '#test/game/allWindows';
import { type Held, held } from '#test/game/held';
import { isUncovered, opened, until } from '#test/game/timeFrames';
import { playStep } from '#test/tour/playStep';
import type { Run } from '#test/tour/touches';

/** Percent by which a round leaves more than the one before it. */
const GROWTH = {
  memory: 'growth of the memory from round to round, in percent',
  textures: 'of the textures on the graphics card',
  pictures: 'of their bytes',
  listeners: 'of the listeners',
  waiting: 'of what waits on the clocks',
  objects: 'of the display objects that are off the stage',
};

export const limits = Object.fromEntries(Object.values(GROWTH).map((name) => [name, 5]));
export const atLogin = true;
export const isTimed = false;
export const start = 'late';
export const asMaster = true;

/** The first one loads what stays. */
const ROUNDS = 3;
const SCENES: readonly [Signal, Scene_Type][] = [
  [EventName.SHOW_CITY_MAP, Scene_Type.COPYCITY_MAP],
  [EventName.ENTER_WARFARE_MAP, Scene_Type.WARWORLD_MAP],
  [EventName.SHOW_ZHENGBA, Scene_Type.ZHENGBA],
  [EventName.SHOW_MAINCITY_MAP, Scene_Type.MAINCITY_MAP],
];
const FIGHT = [{ until: '跳过' }, '跳过', { until: '统计' }, { clear: true }] as const;
const LOOK = 3000;
/** Milliseconds after which all that is kept for a while has been let go of. */
const RELEASE = 240_000;
const SECOND = 1000;
const NAMED = 10;

export async function measure(): Promise<Record<string, number>> {
  await opened();
  const run = hurry();
  // Some windows are of no use without what others open them with, and say so.
  const before = onFault(() => {});
  command('join contest');
  // The login comes to its end.
  await run(LOOK);
  const rounds: Held[] = [];
  while (rounds.length < ROUNDS) {
    await seeScenes(run);
    for (const step of waysToWindows()) {
      openAtOnce(step);
      await run(2 * FRAME_TIME);
      closeWindows();
    }
    await run(RELEASE, SECOND);
    rounds.push(await held());
  }
  onFault(before);
  const [, first, last] = rounds;
  return { ...growth(first, last), ...grown(first.offStage, last.offStage), ...grown(first.files, last.files) };
}

/** Lets the game's time pass as fast as the client and the server can follow. */
function hurry(): (milliseconds: number, step?: number) => Promise<void> {
  const now = performance.now.bind(performance);
  let ahead = 0;
  performance.now = () => now() + ahead;
  return async (milliseconds, step = FRAME_TIME) => {
    for (let left = milliseconds; left > 0; left -= step) {
      ahead += step;
      Engine.getInstance().frame(step);
      await answered();
      await ResourceManager.getInstance().settled();
    }
  };
}

/** Whatever was asked before has been answered by then. */
function answered(): Promise<void> {
  const socket = GameSocket.getInstance();
  return new Promise((done) => {
    const hear = () => {
      socket.removeMsgListener(M_PING, hear);
      done();
    };
    socket.addMsgListener(M_PING, hear);
    socket.sendCmd(C_PING.CMD);
  });
}

async function seeScenes(run: Run): Promise<void> {
  const arrival = (scene: Scene_Type) =>
    until(() => SceneManager.getInstance().sceneId === scene && isUncovered(), `scene ${scene}`);
  for (const [event, scene] of SCENES) {
    GameDispatcher.send(event);
    await arrival(scene);
    await run(LOOK);
  }
  // Where the connection had to come back, the new day's gift may lie over all.
  closeWindows();
  command('fight rich');
  await until(() => FightManager.getInstance().livethingDic.size, 'the fight');
  for (const step of FIGHT) await playStep(step, run);
  await arrival(Scene_Type.MAINCITY_MAP);
}

function command(cmd: string): void {
  GameSocket.getInstance().request(C_GM_COMMAND, { cmd });
}

function growth(first: Held, last: Held): Record<string, number> {
  const objects = ({ offStage }: Held) => Object.values(offStage).reduce((sum, count) => sum + count, 0);
  const from = { ...first, objects: objects(first) };
  const to = { ...last, objects: objects(last) };
  const kinds = Object.keys(GROWTH) as (keyof typeof GROWTH)[];
  return Object.fromEntries([
    ...kinds.map((kind) => [GROWTH[kind], 100 * (to[kind] / from[kind] - 1)]),
    ...kinds.map((kind) => [`${kind} after the last round`, to[kind]]),
  ]);
}

/** Where to look for the cause. */
function grown(before: Held['files'], after: Held['files']): Record<string, number> {
  return Object.fromEntries(
    Object.entries(after)
      .map(([name, count]) => [`more of ${name}`, count - (before[name] ?? 0)] as const)
      .filter(([, more]) => more > 0)
      .sort(([, a], [, b]) => b - a)
      .slice(0, NAMED),
  );
}
