/*
 * Times the frames of a dragged city while the client has a lot to do. `measure` waits for the
 * start, lets `keepBusy` set up the work, waits for the overview and only then calls the `drag` of
 * the plain city bench. This order matters, since an earlier drag would time a city with less to
 * draw.
 */
import { HousekeeperStates, HousekeeperType, Manner } from '#city/housekeeper/HousekeeperType';
import {
  C_AUTO_CHAMBERLAIN_SETTING,
  C_AUTO_CHAMBERLAIN_STATES_CHANG,
  HousekeeperSettingMsgVo,
} from '#city/housekeeper/messages';
import { PandectPanel } from '#city/pandect/PandectPanel';
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { CAMP_BUILDING_ID_ARRAY, MainCityMapId as Id } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { filled } from '#core/wire/values';
import { MainCityManager } from '#maincity/city/MainCityManager';
import { opened, slowFrame, until, usualFrame } from '#test/game/timeFrames';
import { drag } from './city';

/**
 * Both texts are keys of `limits` and of the result, which is how a measured time finds its limit.
 */
const DRAGGING =
  'a frame while the city is dragged with the overview, five work bars and the housekeeper, in 95 of 100';
const USUAL = 'the same, in half of them';

/** In milliseconds of script time. */
export const limits = { [DRAGGING]: 10, [USUAL]: 10 };
export const atLogin = true;
export const start = 'late';

/**
 * The buildings that must be at work before the drag begins.
 */
const WORKPLACES = [...CAMP_BUILDING_ID_ARRAY, Id.SCIENCE, Id.FORGE];
const HOUR = 3600;

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  await keepBusy();
  // A function, since the overview appears some time after its event, and each try of `until` has
  // to look again.
  const overview = () => LayerManager.mainUILayer.children.find((child) => child instanceof PandectPanel);
  await until(overview, 'the overview');
  // The overview covers the middle of the screen. It ignores touches here, so that they reach the city.
  Object.assign(overview() ?? {}, { touchEnabled: false, touchChildren: false });
  const times = await drag();
  // Both figures come from the same drag, so they can be compared.
  return { [DRAGGING]: slowFrame(times), [USUAL]: usualFrame(times) };
}

/**
 * The barracks train soldiers, and the housekeeper starts them again. The other two buildings only show a work bar,
 * which takes as much time as one for a real job.
 */
async function keepBusy(): Promise<void> {
  // Each step stands for one source of load: soldiers in each camp building, the housekeeper, an
  // upgrade of the main building, two work bars and the overview.
  const socket = GameSocket.getInstance();
  const type = HousekeeperType.RECRUIT;
  const list = CAMP_BUILDING_ID_ARRAY.map((id) => filled(HousekeeperSettingMsgVo, { id, manner: Manner.ALL }));
  for (const buildId of CAMP_BUILDING_ID_ARRAY) {
    GameDispatcher.send(EventName.SEND_CAMPQUEUE_ACTION, { buildId, queueId: 1, count: 500 });
  }
  // The list of buildings is sent before the housekeeper is told to run, so that he has his
  // settings by then.
  socket.request(C_AUTO_CHAMBERLAIN_SETTING, { type, list });
  socket.request(C_AUTO_CHAMBERLAIN_STATES_CHANG, { type, states: HousekeeperStates.RUNNING });
  GameDispatcher.send(EventName.SEND_MAINCITY_BUILD_UPLV, { id: Id.MAINCITY, type: 0 });
  // The jobs start now and last an hour, far longer than the drag, so that no bar runs out while
  // frames are timed.
  const startTime = GameManager.getInstance().serverSec;
  const work = [{ id: 0, queueId: 0, isWoorking: true, startTime, endTime: startTime + HOUR }];
  // Goes over the client's own bus and not to the server, which knows nothing of these two jobs.
  GameDispatcher.send(EventName.BUILD_WORK_UPDATE, { [Id.SCIENCE]: work, [Id.FORGE]: work });
  GameDispatcher.send(EventName.SHOW_PANDECT_VIEW);
  // Holds back the measurement until each bar has its work. A missing one would make the frames
  // look cheaper.
  await until(
    () => WORKPLACES.every((id) => MainCityManager.getInstance().getBuildWorking(id)),
    'work in all buildings',
  );
}
