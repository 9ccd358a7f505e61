// For the benches that play for hours: the game's time passes as fast as client and server can follow.
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { C_PING, M_PING } from '#core/wire/messages';
import { Engine, FRAME_TIME } from '#engine/Engine';
import { ResourceManager } from '#engine/res/ResourceManager';
import { FightManager } from '#fight/data/FightManager';
import { C_GM_COMMAND } from '#gm/messages';
import { playStep } from '#test/tour/playStep';
import { closeWindows } from './allWindows';
import { isUncovered, until } from './timeFrames';

/** Lets this many milliseconds pass, in steps of a frame unless `step` is given. */
type Hurry = (milliseconds: number, step?: number) => Promise<void>;

const SCENES: readonly [Signal, Scene_Type][] = [
  [EventName.SHOW_CITY_MAP, Scene_Type.COPYCITY_MAP],
  [EventName.ENTER_WARFARE_MAP, Scene_Type.WARWORLD_MAP],
  [EventName.SHOW_ZHENGBA, Scene_Type.ZHENGBA],
  [EventName.SHOW_MAINCITY_MAP, Scene_Type.MAINCITY_MAP],
];
const LEAVE_FIGHT = [{ until: '跳过' }, '跳过', { until: '统计' }, { clear: true }] as const;
const LOOK = 3000;

export function hurry(): Hurry {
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

export function command(cmd: string): void {
  GameSocket.getInstance().request(C_GM_COMMAND, { cmd });
}

/** All scenes one after the other, the city last. */
export async function seeScenes(run: Hurry): Promise<void> {
  for (const [event, scene] of SCENES) {
    GameDispatcher.send(event);
    await arrival(scene);
    await run(LOOK);
  }
  // After a reconnection the window with the new day's gift may lie over everything.
  closeWindows();
}

/** A battle with everything that a battle can show. After `watch` the player leaves it for the city. */
export async function seeFight(run: Hurry, watch: () => Promise<void> = async () => {}): Promise<void> {
  command('fight rich');
  await until(() => FightManager.getInstance().livethingDic.size, 'the fight');
  await watch();
  for (const step of LEAVE_FIGHT) await playStep(step, run);
  await arrival(Scene_Type.MAINCITY_MAP);
}

/** Waits for a ping's answer. By then everything that was asked before it has been answered. */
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

function arrival(scene: Scene_Type): Promise<void> {
  return until(() => SceneManager.getInstance().sceneId === scene && isUncovered(), `scene ${scene}`);
}
