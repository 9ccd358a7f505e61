import { Engine, FRAME_TIME } from '#engine/Engine';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { opened } from '#test/game/timeFrames';

const OPENING = 'seconds from the tap on start to the open city';
const DRAGGING = 'a frame while the city is dragged, in 95 of 100';
const USUAL = 'the same, in half of them';

/** Frames count milliseconds of script. */
export const limits = { [OPENING]: 4, [DRAGGING]: 10, [USUAL]: 10 };

/** Runs in the client, whose player taps on start once `measure` has been called. */
export const atLogin = true;
export const start = 'late';

/** Ten seconds as a phone has them; without a graphics card they take longer, and would else be fewer. */
const FRAMES = 300;
const FRAMES_A_STROKE = 7;
/** Phones report touches faster than the game draws. */
const MOVES_A_FRAME = 2;
/** The middle of the strokes and the pixels to their ends: no icon comes there, of whatever event. */
const MIDDLE = [260, 500];
const REACH = 140;
/** So many pixels from a point of the tour, the finger makes for the next. */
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
const FINGER = 1;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  const opening = await timeOpening();
  const times = (await drag()).sort((a, b) => a - b);
  return { [OPENING]: opening, [DRAGGING]: times[Math.floor(FRAMES * 0.95)], [USUAL]: times[FRAMES >> 1] };
}

async function timeOpening(): Promise<number> {
  const start = await new Promise<number>((tapped) => {
    window.addEventListener('pointerup', ({ timeStamp }) => tapped(timeStamp), { once: true, capture: true });
  });
  await opened();
  return (performance.now() - start) / 1000;
}

/** The script of each frame, its touches included. */
export async function drag(): Promise<number[]> {
  const engine = Engine.getInstance();
  const { touch } = engine;
  const { camera } = MainCitySceneController.getInstance();
  const times: number[] = [];
  let goal = 0;
  let [dx, dy] = [0, 0];
  /** From 1, ahead of the middle, to −1. */
  const at = (along: number) => [MIDDLE[0] + dx * along, MIDDLE[1] + dy * along, FINGER] as const;
  const aim = () => {
    const [x, y] = TOUR[goal % TOUR.length];
    [dx, dy] = [x / camera.getFov() - camera.x, y / camera.getFov() - camera.y];
    const distance = Math.hypot(dx, dy);
    if (distance < NEAR) goal++;
    [dx, dy] = [(dx * REACH) / distance, (dy * REACH) / distance];
  };
  engine.pause();
  for (let n = 0, start = 0; n < FRAMES; n++) {
    // At the game's own pace, so that the browser draws, loads and collects in between as it does in play.
    do await new Promise(requestAnimationFrame);
    while (performance.now() - start < FRAME_TIME - 2);
    engine.resume();
    start = performance.now();
    const step = n % FRAMES_A_STROKE;
    if (step === 0) {
      touch.touchEnd(...at(-1));
      aim();
      touch.touchBegin(...at(1));
    }
    for (let move = 1; move <= MOVES_A_FRAME; move++) {
      touch.touchMove(...at(1 - (2 * (step + move / MOVES_A_FRAME)) / FRAMES_A_STROKE));
    }
    engine.frame(FRAME_TIME);
    times.push(performance.now() - start);
    engine.pause();
  }
  touch.touchCancel(FINGER);
  engine.resume();
  if (goal < TOUR.length - 2) throw new Error(`the drag got no further than point ${goal} of its tour`);
  return times;
}
