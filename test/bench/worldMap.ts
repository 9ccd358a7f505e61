/*
 * Times the dragging of a crowded world map. `measure` puts itself between the socket and the
 * store: answers with map tiles are filled by `fill` on arrival and wait in a queue, which
 * `takeAnswers` empties once per frame, so that their handling is part of the frame's time. After
 * entering and zooming the map, it drags along a square. At the end it checks that the map moved
 * and was crowded, since an idle or empty map would give times that mean nothing.
 */
import { LoadingSceneView } from '#boot/loading/LoadingSceneView';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MapType } from '#core/const/MapType';
import { GameManager } from '#core/state/GameManager';
import { GameSocket } from '#core/wire/GameSocket';
import { make } from '#sandbox/game/records';
import { drawStrokes, opened, sceneMiddle, slowFrame, timeStage, usualFrame } from '#test/game/timeFrames';
import { WarfareMapController } from '#warmap/control/WarfareMapController';
import type { WarfareMap } from '#warmap/scene/WarfareMap';
import { SERVER_REACH, WarfareMapManager } from '#warmap/store/WarfareMapManager';
import { M_MAP_LIST, M_MAP_RADAR } from '#warmap/tile/messages';
import { MapAttackMsgVo, MapMsgVo, MapRadarVo } from '#warmap/tile/records';

const DRAGGING = 'a frame while a full world map with 300 marches and 500 radar points is dragged, in 95 of 100';
const USUAL = 'the same, in half of them';

/** In milliseconds of script time, including the handling of the server's answers. */
export const limits = { [DRAGGING]: 10, [USUAL]: 10 };
export const atLogin = true;

/** Half of each drag, in pixels of the stage. Together, the drags move the map around a square. */
const STROKES = [
  [150, 0],
  [0, 150],
  [-150, 0],
  [0, -150],
];
const STROKES_A_SIDE = 6;
const TYPES = [MapType.FARM, MapType.MONSTER, MapType.WOOD, MapType.PLAYER, MapType.ORE];
const MARCH_TIME = 600;
const RADAR_POINTS = 500;

const nextFrame = () => new Promise(requestAnimationFrame);
const pause = () => new Promise((done) => setTimeout(done, 2000));

/** Puts something on every tile of the answer. A march leads to 5 of 16 tiles, which makes 300 marches. */
function fill(answer: M_MAP_LIST, startTime: number): M_MAP_LIST {
  answer.mapList = [];
  for (let posX = answer.posX.value - SERVER_REACH; posX <= answer.posX.value + SERVER_REACH; posX++) {
    for (let posY = answer.posY.value - SERVER_REACH; posY <= answer.posY.value + SERVER_REACH; posY++) {
      // A tile gets the same content whenever it is asked for again. At 10, 4 the lot is 82: type
      // 2 (`WOOD`), level 3, and a march from 7, 7, since 82 % 16 is 2.
      const lot = posX * 7 + posY * 3;
      const type = TYPES[lot % TYPES.length];
      const owner = type === MapType.PLAYER ? { userId: `${lot}`, userName: `主公${lot}`, camp: 1 + (lot % 3) } : {};
      const way = { startX: posX + (lot % 9) - 4, startY: posY + 3, endX: posX, endY: posY };
      // The id is made from the tile's place, so a repeated answer brings the same march and not
      // another one.
      const march = { ...way, queueId: posX * 1000 + posY, startTime, endTime: startTime + MARCH_TIME, campId: 2 };
      const attackList = lot % 16 < 5 ? [make(MapAttackMsgVo, march)] : [];
      answer.mapList.push(make(MapMsgVo, { posX, posY, type, level: 1 + (lot % 8), ...owner, attackList }));
    }
  }
  return answer;
}

/** Spreads the radar's points over the area of the map that is shown. */
function crowdRadar(store: WarfareMapManager): void {
  const { x1 = 0, y1 = 0 } = store.getMapAreaConfById(store.mapAreaId) ?? {};
  // Puts 23 points in a row, three tiles apart. The last one, 499, is in column 16 of row 21, at
  // 48, 63 from the area's corner.
  const pointOf = (n: number) => ({ posX: x1 + (n % 23) * 3, posY: y1 + Math.floor(n / 23) * 3, campid: 1 + (n % 3) });
  store.updateRadar(
    Array.from({ length: RADAR_POINTS }, (_, n) => make(MapRadarVo, { ...pointOf(n), cityLv: n % 40 })),
  );
}

export async function measure(): Promise<Record<keyof typeof limits, number>> {
  await opened();
  const store = WarfareMapManager.getInstance();
  const socket = GameSocket.getInstance();
  // Marches began half their time ago, so they are on their way throughout the measurement.
  const startTime = GameManager.getInstance().serverSec - MARCH_TIME / 2;
  const answers: M_MAP_LIST[] = [];
  const takeAnswers = () => {
    // `splice(0)` empties the queue while it hands over the answers, so each one reaches the store
    // once.
    for (const answer of answers.splice(0)) store.updateMapListAfterRequest(answer);
  };
  // The store's own listener has to go first. Otherwise it would also take answers directly,
  // outside `takeAnswers`.
  socket.removeMsgListener(M_MAP_LIST, store.updateMapListAfterRequest, store);
  socket.addMsgListener(M_MAP_LIST, (answer) => answers.push(fill(answer, startTime)));
  socket.addMsgListener(M_MAP_RADAR, () => crowdRadar(store));
  GameDispatcher.send(EventName.ENTER_WARFARE_MAP);
  // The queue has to be emptied here too, since the store no longer hears these answers itself.
  while (!store.currentPosition || !LoadingSceneView.getInstance().isFinish) {
    await nextFrame();
    takeAnswers();
  }
  await pause();
  GameDispatcher.send(EventName.MOUSEWHEEL_SCALE, 0.6);
  // The map has to be full before the drag begins.
  await pause();
  const map = WarfareMapController.getInstance().entrance.view?.gMap;
  const first = store.currentPosition;
  const draw = drawStrokes((stroke) => {
    // Six strokes go in each direction, so strokes 0 to 5 use the first entry, 6 to 11 the second,
    // and stroke 24 starts the square again.
    const [dx, dy] = STROKES[Math.floor(stroke / STROKES_A_SIDE) % STROKES.length];
    return { ...sceneMiddle(), dx, dy };
  });
  const times = await timeStage((frame) => {
    draw(frame);
    takeAnswers();
  });
  const shown = map ? tilesAround(map) : 0;
  // `first` is compared by identity, so this relies on the store replacing `currentPosition` when
  // the map moves. If there is no map, `shown` is 0 and this throws as well.
  if (store.currentPosition === first || shown < 180) throw new Error(`the map stood still, or has ${shown} tiles`);
  if (store.mapRadarArr.length !== RADAR_POINTS) throw new Error('the radar was not crowded');
  return { [DRAGGING]: slowFrame(times), [USUAL]: usualFrame(times) };
}

/** How many tiles around the middle of the view are loaded. */
function tilesAround({ centre, tiles }: WarfareMap): number {
  // Runs from `-SERVER_REACH` to `SERVER_REACH - 1`, so the square that is counted is one tile
  // narrower than an answer.
  const steps = Array.from({ length: 2 * SERVER_REACH }, (_, i) => i - SERVER_REACH);
  return steps.flatMap((x) => steps.filter((y) => tiles.getCurMapGridByPos(centre.x + x, centre.y + y))).length;
}
