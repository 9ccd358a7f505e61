import { GameSocket } from '#core/wire/GameSocket';
import { FightManager, TOP_RATE } from '#fight/data/FightManager';
import { C_GM_COMMAND } from '#gm/messages';
import { opened, slowFrame, timeFrames, until, usualFrame } from '#test/game/timeFrames';
import { playStep } from '#test/tour/playStep';
import { topWindow } from '#test/tour/windows';

const CROWDED = 'a frame of twelve full squads at the top speed, in 95 of 100';
const USUAL = 'the same, in half of them';
const FIRST = 'in 95 of 100 frames of the first battle after the login';

/** In milliseconds of script time. */
export const limits = { [CROWDED]: 10, [USUAL]: 10 };
export const atLogin = true;
export const asMaster = true;
export const start = 'late';

/** The fight is over long before this. If it isn't, the bench fails. */
const MOST_FRAMES = 3000;

/**
 * The limits are for the second fight. During the first one, pictures are loaded, and the browser compiles the
 * functions that run most often.
 */
export async function measure(): Promise<Record<string, number>> {
  await opened();
  const first = await timeFight();
  await until(topWindow, 'its result');
  await playStep({ clear: true }, (time) => new Promise((go) => setTimeout(go, time)));
  const second = await timeFight();
  return { [CROWDED]: slowFrame(second), [USUAL]: usualFrame(second), [FIRST]: slowFrame(first) };
}

/** A fight from the march-in to the defeat of one side, with twelve skills that hit everybody. */
async function timeFight(): Promise<number[]> {
  const fights = FightManager.getInstance();
  GameSocket.getInstance().request(C_GM_COMMAND, { cmd: 'fight crowded' });
  await until(() => fights.livethingDic.size, 'the fight');
  fights.rate = TOP_RATE;
  return timeFrames((frame) => {
    if (frame > MOST_FRAMES) throw new Error('the fight never ended');
    return fights.livethingDic.size;
  });
}
