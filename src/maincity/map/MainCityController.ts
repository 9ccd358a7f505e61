/*
 * Connects the event bus to the city: entering and leaving go to the entrance, and leading to
 * buildings or plots goes to the usher, which works through the same entrance. Detail, queue and
 * buff windows are opened directly from here. Some actions can be reached both by event and by
 * method call, and both ways end in the same usher method.
 */
import { SceneManager } from '#core/app/SceneManager';
import { Controller } from '#core/bus/Controller';
import { type BusData, type BusEvent, EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MainCityMapId } from '#core/const/MainCityMapId';
import { GameManager } from '#core/state/GameManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MainCityManager } from '../city/MainCityManager';
import type { MainCityMapConfigVo } from '../city/MainCityMapConfigVo';
import type { DetailKind } from '../detail/levelTables';
import { CityEntrance } from './CityEntrance';
import { CityUsher } from './CityUsher';
import { showDetails, showResBuildSelect } from './cityWindows';

/** The events that ask for a suggestion, each with its kind of building. */
const SUGGESTIONS = [
  [EventName.OPEN_MIN_BUILDING_UPGRADE, undefined],
  [EventName.OPEN_MIN_FOOD_UPGRADE, MainCityMapId.PRODUCE_FOOD],
  [EventName.OPEN_MIN_WOOD_UPGRADE, MainCityMapId.PRODUCE_WOOD],
  [EventName.OPEN_MIN_STONE_UPGRADE, MainCityMapId.PRODUCE_STONE],
  [EventName.OPEN_MIN_COPPER_COIN_MINE_UPGRADE, MainCityMapId.PRODUCE_COPPER],
] as const;

/**
 * Fixes the kind now and takes the building's id later, so each field below is a plain function
 * that doesn't depend on `this`.
 */
const details = (kind: DetailKind) => (buildId: number) => showDetails(kind, buildId);

/** Leads into the city, to its buildings and to their windows. `BuildingController` sends the commands. */
export class MainCityController extends Controller {
  readonly showResBuildSelectBuild = showResBuildSelect;
  readonly showResBuildDetailViewHandler = details('Res');
  readonly showCampBuildDetailView = details('Camp');
  readonly showStorehouseBuildDetailView = details('Storehouse');
  readonly showAlterBuildDetailView = details('Alter');
  readonly showMainBuildDetailView = details('Main');
  readonly showWallBuildDetailView = details('Wall');
  readonly showScienceBuildDetailView = details('Science');
  readonly showForgeBuildDetailView = details('Forge');
  private readonly entrance = new CityEntrance();
  /**
   * Has to come after the entrance, because field initializers run in order and this one reads it.
   */
  private readonly usher = new CityUsher(this.entrance);

  /**
   * The flag is kept in the city manager, where the usher sets it too, so there is no second copy
   * that could differ.
   */
  get isLeftTopClick(): boolean {
    return MainCityManager.getInstance().isLeftTopClick;
  }

  set isLeftTopClick(value: boolean) {
    MainCityManager.getInstance().isLeftTopClick = value;
  }

  /**
   * Handlers look up the map when an event arrives, not at registration, since there may be no map
   * yet; the optional chaining then drops the event.
   */
  override listNotification(): void {
    const { entrance, usher } = this;
    this.on(EventName.SHOW_MAINCITY_MAP, (target) => entrance.enter(target));
    this.on(EventName.HIDE_MAINCITY_MAP, () => entrance.leave());
    this.on(EventName.START_GAME_VIEW, () => this.dispatcherEvent(EventName.SHOW_MAINCITY_MAP));
    this.on(EventName.SOCKET_RECONNECT, () => entrance.map?.askData());
    this.on(EventName.CAMERA_DRAG_MOVE, (place) => entrance.remember(place));

    // An event without data is ignored, whereas an empty object is a valid request and leads to
    // the building with the lowest level.
    this.on(EventName.MAINCITY_MOVE_TO_BUILD, (move) => move && usher.moveToBuild(move));
    this.on(EventName.MOVE_TO_BUILD_BY_BUILDID, ({ buildId, needTween }) =>
      entrance.shownMap?.moveToPointByBuildId(buildId, undefined, null, needTween),
    );
    this.on(EventName.MOVE_TO_BUILD_BY_TASK, (values) => usher.moveToTask(values));
    this.on(EventName.LEFT_TOP_ICON_CLICK, (tap) => tap && usher.onQueueIcon(tap));
    this.on(EventName.OPEN_BUILD_UP_GRADE, ({ id }) => usher.openUpgrade(id));
    // Turns null into undefined, because only undefined makes the method fall back to its default
    // kind.
    this.on(EventName.FIND_PLACE_AND_OPEN_BUILD_PANEL, (kind) => this.findPlaceAndOpenBuildPanel(kind ?? undefined));
    // The first entry has no kind, which makes the usher choose among all buildings.
    for (const [type, kind] of SUGGESTIONS) this.on(type, () => usher.suggest(kind));

    this.on(EventName.OPEN_BUILDVIEW, openUpgradeWindow);
    this.on(EventName.CLOSE_BUILDVIEW, () => PopPanelManager.closePanel('mainCity.BuildDetailsView'));
    this.on(EventName.OPEN_BUILD_QUEUE_VIEW, () => PopPanelManager.creatPanel('mainCity.BuildVipQueueCountView', true));
    this.on(EventName.OPEN_MAIN_CITY_BUFF_PANEL, () => PopPanelManager.creatPanel('mainCity.MainCityBuffPanel', true));
  }

  /** Enters the city. A new player sees the prelude first, at whose end `START_GAME_VIEW` is sent. */
  override gameStartCallBack(): void {
    // Does nothing if the city is already open or a fight is on screen, so that the start of the
    // game doesn't pull the player out of it.
    if (GameManager.getInstance().isOpenMainCityMap || SceneManager.getInstance().inFightMap()) return;
    if (!tutorial.checkIsInGuide('PRELUDE', 1)) this.dispatcherEvent(EventName.SHOW_MAINCITY_MAP);
  }

  override clear(): void {
    this.entrance.clear();
  }

  /**
   * Opens the upgrade of a building, or of the highest one of a kind. While it is being upgraded, opens the window that
   * speeds this up.
   */
  openBuildUpgradeHandler(id: number, _isMax = true): void {
    // An id counts as a kind if it belongs to a resource building and equals its own `kindOf`; the
    // usher then picks the highest building of that kind, or looks for an empty plot if none
    // stands.
    this.usher.openUpgrade(id);
  }

  /**
   * Farms are the default. If no plot is free, the usher shows a message instead of the selection
   * window.
   */
  findPlaceAndOpenBuildPanel(kind: number = MainCityMapId.PRODUCE_FOOD): void {
    this.usher.findPlot(kind);
  }

  /**
   * Ties the handler's parameter to the event's own data type and unwraps the data, so handlers
   * never see the event object. What a handler returns is dropped, so a promise from it would not
   * be awaited.
   */
  private on<Name extends BusEvent>(type: Name, handler: (data: BusData[Name]) => unknown): void {
    this.dispatcher.addEventListener<string>(type, ({ data }: LumEvent<BusData[Name]>) => void handler(data), this);
  }
}

/**
 * The row is set before the window opens, so that it has its building by then. If no window comes
 * back, nothing happens.
 */
function openUpgradeWindow(row: MainCityMapConfigVo): void {
  const window = PopPanelManager.creatPanel('mainCity.BuildDetailsView');
  window?.setMapItemVo(row);
  window?.open();
}
