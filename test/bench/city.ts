import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { drawStrokes, opened, slowFrame, timeWork, usualFrame } from '#test/game/timeFrames';

const DRAGGING = 'a frame while the city is dragged, in 95 of 100';
const USUAL = 'the same, in half of them';

/** Frames count milliseconds of script. */
export const limits = { [DRAGGING]: 10, [USUAL]: 10 };

/** Runs in the client, whose player taps on start once `measure` has been called. */
export const atLogin = true;
export const start = 'late';

/** Ten seconds on a phone. They are counted in frames, since these take longer without a graphics card. */
const FRAMES = 300;
const FRAMES_A_STROKE = 7;
/** The middle of the strokes, and half their length. No event's icon ever lies there. */
const MIDDLE = { x: 260, y: 500 };
const REACH = 140;
/** Within this many pixels of a point of the tour, the finger heads for the next one. */
const NEAR = 600;
/** Points of the map that the finger makes for, one after the other: the town first, then all the land. */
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

/** The script time of each frame with its touches. The same way is gone twice, and only the second time counts. */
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
