/*
 * Logs in, enters the war map and times two drags: a sideways one over the map while city messages
 * keep arriving, then a vertical one over the list of cities. Both use the same 200 generated
 * cities.
 */
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { GameSocket } from '#core/wire/GameSocket';
import { CountryManager } from '#country/nation/CountryManager';
import { M_COUNTRY_CITY_INFO } from '#country/nation/messages';
import { make } from '#sandbox/game/records';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { drawStrokes, opened, sceneMiddle, timeScene } from '../game/timeFrames';

const DRAGGING = 'a frame of dragging the map while 200 cities come each second, in 95 of 100';
const SCROLLING = 'a frame of scrolling through their list, in 95 of 100';

/** In milliseconds of script time. */
export const limits = { [DRAGGING]: 10, [SCROLLING]: 10 };
export const atLogin = true;

const OTHER_AREAS_TAB = 2;

const nextFrame = () => new Promise(requestAnimationFrame);
/**
 * A grid of 20 columns and 10 rows: city 0 is at 10, 10 and city 199 at 333, 316. Levels run from
 * 51 to 88, and the camps 0 to 3 take turns.
 */
const cityList = Array.from({ length: 200 }, (_, n) => ({
  cityId: n + 1,
  cityName: `城${n}`,
  cityX: 10 + (n % 20) * 17,
  cityY: 10 + Math.floor(n / 20) * 34,
  cityType: MapType.CITY_RES,
  cityLV: 51 + (n % 38),
  campId: n % 4,
}));

/**
 * The stroke is drawn before `beforeFrame` runs, so the work of both belongs to the same frame
 * callback.
 */
async function drag(dx: number, dy: number, beforeFrame: (frame: number) => void = () => {}): Promise<number> {
  const draw = drawStrokes(() => ({ ...sceneMiddle(), dx, dy }));
  return timeScene((frame) => {
    draw(frame);
    beforeFrame(frame);
  });
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  const country = CountryManager.getInstance();
  const message = make(M_COUNTRY_CITY_INFO, { cityList });
  // The stand-in would replace these cities with its own.
  GameSocket.getInstance().removeMsgListener(M_COUNTRY_CITY_INFO, country.parseCountryCityInfo, country);
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  // Both conditions are needed: the map must have a position, and the loading view must be done.
  while (!WarfareMapManager.getInstance().currentPosition || !LoadingSceneView.getInstance().isFinish)
    await nextFrame();
  // The handler is called directly with the same message in frames 0, 30, 60 and so on.
  const dragging = await drag(150, 0, (n) => n % 30 === 0 && country.parseCountryCityInfo(message));
  GameDispatcher.send(EventName.OPEN_COUNTRY_CITY_VIEW, OTHER_AREAS_TAB);
  await new Promise((done) => setTimeout(done, 1000));
  return { [DRAGGING]: dragging, [SCROLLING]: await drag(0, 200) };
}
