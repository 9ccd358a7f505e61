import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName, type Signal } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { MainCityMapId as Id } from '#core/const/MainCityMapId';
import { Clock } from '#engine/time/Clock';
import { tutorial } from '#guide/tutorial/tutorial';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { type Site, siteMiddle } from './CitySites';
import { showResBuildSelect } from './cityWindows';
import type { MainCityMap } from './MainCityMap';

/** Milliseconds for which the player can't drag the map, while the tutorial moves the camera. */
const LOCK_TIME = 2500;

/** A step of the tutorial that takes place on the map. */
interface Stop {
  readonly stage: string;
  readonly step: number;
  /** The building or plot at which the finger points. Without either, the camera only shows a place. */
  readonly building?: number;
  readonly plot?: number;
  /** Where the camera goes, if not to the middle of the building or plot. */
  readonly look?: readonly [x: number, y: number];
  /** What a tap does. By default it opens the building's menu, which has the next step. */
  readonly tap?: (site: Site) => void;
}

const opens = (event: Signal) => () => GameDispatcher.send(event);
const finishFree = ({ sprite }: Site) => sprite.onFreeHandler();
const offerWood = ({ row }: Site) => showResBuildSelect(row.resBuildPosId, Id.PRODUCE_WOOD);

function firstParty(): void {
  GameDispatcher.send(EventName.OPEN_HEROPARTY_PANEL);
  ReportStatisticsUtil.reportStep(ReportStep.CLICK_HERO_PARTY);
}

const STOPS: readonly Stop[] = [
  { stage: 'HERO_PARTY', step: 1, building: Id.HEROPUB, tap: firstParty },
  { stage: 'HERO_PARTY', step: 4, building: Id.HEROPUB, tap: opens(EventName.OPEN_HEROPARTY_PANEL) },
  { stage: 'HERO_PARTY_2', step: 1, building: Id.HEROPUB, tap: opens(EventName.OPEN_HEROPARTY_PANEL) },
  { stage: 'NATIONAL_CALL', step: 2, building: Id.HEROPUB, tap: opens(EventName.OPEN_HEROPARTY_PANEL) },
  { stage: 'BUILD_FARM', step: 2, plot: 106, look: [890, 1700], tap: offerWood },
  { stage: 'BUILD_WOOD', step: 2, plot: 104, tap: offerWood },
  { stage: 'BUILD_WOOD', step: 5, plot: 101, tap: offerWood },
  { stage: 'BATTLE_2', step: 2, look: [880, 1850] },
  { stage: 'MAINCITY_UPGRADE_1', step: 2, building: Id.MAINCITY },
  { stage: 'MAINCITY_UPGRADE_1', step: 6, building: Id.MAINCITY, look: [1388, 689], tap: finishFree },
  { stage: 'MAIN_CITY_SPEED_UP', step: 1, building: Id.MAINCITY },
  { stage: 'AFFAIR', step: 2, building: Id.MAINCITY },
  { stage: 'TRAINING_UPGRADE', step: 1, building: Id.PRODUCE_TRAINING },
  { stage: 'TRAINING_UPGRADE', step: 4, building: Id.PRODUCE_TRAINING, look: [1407, 1463], tap: finishFree },
  { stage: 'INFANTRY_RECRUIT', step: 1, building: Id.INFANTRY_CAMP },
  { stage: 'ALTAR', step: 2, building: Id.ALTAR },
  { stage: 'SCIENCE_UPGRADE', step: 2, building: Id.SCIENCE },
  { stage: 'WALL_DEFECNCE', step: 2, building: Id.WALL },
  { stage: 'ARENA', step: 2, building: Id.ARENA, tap: opens(EventName.OPEN_ARENA_ENTRANCE_PANEL) },
  { stage: 'ARENA_2', step: 1, building: Id.ARENA, tap: opens(EventName.OPEN_ARENA_ENTRANCE_PANEL) },
  { stage: 'RANDOM_MARKET', step: 3, building: Id.MARKET, tap: opens(EventName.OPEN_RANDOM_SHOP_PANEL) },
  { stage: 'EXPEDITION', step: 2, building: Id.EXPEDITION, tap: opens(EventName.OPEN_EXPEDITION_PANEL) },
  { stage: 'CELL_ROOM', step: 3, building: Id.PRISON, tap: opens(EventName.OPEN_PRISON_PANEL) },
  { stage: 'BEAUTY_HOME', step: 2, building: Id.BEAUTYHOME, tap: opens(EventName.OPEN_BEAUTY_HOME_PANEL) },
];

/** The steps of the tutorial on the city's map. The camera moves there, and the finger points at the building. */
export class CityTutorial {
  /** The timer that allows dragging again; 0 if it isn't locked. */
  private gGuideTimeOut = 0;

  constructor(private readonly map: MainCityMap) {}

  checkShowGuide(): void {
    const stop = STOPS.find(({ stage, step }) => tutorial.checkIsInGuide(stage, step));
    if (!stop) return;
    const { sites } = this.map;
    const site = stop.plot ? sites.ofPlot(stop.plot) : sites.ofBuilding(stop.building ?? 0);
    const place = stop.look ? { x: stop.look[0], y: stop.look[1] } : site && siteMiddle(site);
    if (!place) return;
    this.setSceneDragLayerDisable();
    this.map.moveToPointByPos(place.x, place.y, () => site && this.point(stop, site));
  }

  /** Locks dragging for a while. Buildings can still be tapped. */
  setSceneDragLayerDisable(milliseconds = LOCK_TIME): void {
    this.unlock();
    if (MainCityPanelManager.getInstance().isGuideEndByLv()) return;
    LayerManager.sceneDragLayer.touchChildren = false;
    this.gGuideTimeOut = Clock.getInstance().setTimeout(this.unlock, this, milliseconds);
  }

  unlock(): void {
    if (!this.gGuideTimeOut) return;
    Clock.getInstance().clearTimeout(this.gGuideTimeOut);
    this.gGuideTimeOut = 0;
    // The world map switches this layer off, since it has dragging of its own.
    if (!SceneManager.getInstance().inWarWorldMap()) LayerManager.sceneDragLayer.touchChildren = true;
  }

  private point({ stage, step, tap }: Stop, site: Site): void {
    tutorial.pointAt({
      stage,
      step,
      view: this.map,
      ...siteMiddle(site),
      tap: () => (tap ? tap(site) : site.sprite.setSelectEffect()),
    });
  }
}
