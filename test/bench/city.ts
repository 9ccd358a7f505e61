import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { drawStrokes, opened, slowFrame, timeWork, usualFrame } from '#test/game/timeFrames';

const DRAGGING = 'a frame while the city is dragged, in 95 of 100';
const USUAL = 'the same, in half of them';

/** In milliseconds of script time. */
export const limits = { [DRAGGING]: 10, [USUAL]: 10 };

/** The bench gets the whole client. The player taps on start as soon as `measure` runs. */
export const atLogin = true;
export const start = 'late';

/** Ten seconds on a phone. Here the frames take longer, since there is no graphics card. */
const FRAMES = 300;
const FRAMES_A_STROKE = 7;
/** The middle of each drag, and half of its length. No icon of an event is ever at this place. */
const MIDDLE = { x: 260, y: 500 };
const REACH = 140;
/** When the view is closer than this to a point of `TOUR`, in pixels, it is dragged to the next one. */
const NEAR = 600;
/**
 * The points of the map to which the view is dragged, one after the other: first in the town, then in the land around
 * it.
 */
const TOUR = [
  [2800, 900],
  [2600, 2000],
  [700, 1900],
  [1000, 3600],
  [4800, 3400],
  [4400, 1000],
  [1200, 900],
];

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  const times = await drag();
  return { [DRAGGING]: slowFrame(times), [USUAL]: usualFrame(times) };
}

/**
 * Drags the city to all points of `TOUR`, and returns the script time of each frame. This is done twice, and only the
 * second time counts.
 */
export async function drag(): Promise<number[]> {
  const { camera } = MainCitySceneController.getInstance();
  const { x, y } = camera;
  await dragAround();
  camera.setPos(x, y);
  return dragAround();
}

async function dragAround(): Promise<number[]> {
  const { camera } = MainCitySceneController.getInstance();
  let goal = 0;
  const aim = () => {
    const [x, y] = TOUR[goal % TOUR.length];
    const [dx, dy] = [x / camera.getFov() - camera.x, y / camera.getFov() - camera.y];
    const distance = Math.hypot(dx, dy);
    if (distance < NEAR) goal++;
    return { ...MIDDLE, dx: (dx * REACH) / distance, dy: (dy * REACH) / distance };
  };
  const times = await timeWork((frame) => frame < FRAMES, drawStrokes(aim, FRAMES_A_STROKE));
  if (goal < TOUR.length - 2) throw new Error(`the drag got no further than point ${goal} of its tour`);
  return times;
}
