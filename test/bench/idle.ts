import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { isUncovered, opened, slowFrame, timeFrames, until } from '#test/game/timeFrames';

const MARCH = "a frame of the campaign's march, in 95 of 100";

/** In milliseconds of script time. */
export const limits = { [MARCH]: 10 };
export const atLogin = true;
export const start = 'late';

/** Frames for the march-in and two waves of enemies, until these are defeated. */
const FRAMES = 550;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  GameDispatcher.send(EventName.SHOW_CITY_MAP);
  await until(() => SceneManager.getInstance().sceneId === Scene_Type.COPYCITY_MAP && isUncovered(), 'the campaign');
  const times = await timeFrames((frame) => frame < FRAMES);
  return { [MARCH]: slowFrame(times) };
}
