/*
 * Puts the world map on the stage as a camera that holds the map, with the HUD above both. Each
 * showing starts the listeners and a load of resources, and closing undoes this in reverse for the
 * camera, the map and the touch layer. On entry, the place is dropped first and a later move sets
 * a new one; until then the map builds no tiles. Requests to move come in as events or direct
 * calls and end in the map's own `moveTo`, whose result decides whether the player is told that
 * the view is there already.
 */
import { LayerManager } from '#core/app/LayerManager';
import { Scene_Type, SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { SysParamManager } from '#core/config/SysParamManager';
import { GameUtil } from '#core/util/GameUtil';
import { ResourceManager } from '#engine/res/ResourceManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/message/Message';
import { HintUtil } from '#ui/widget/HintUtil';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst } from '../tile/MapConst';
import { nationOfMap } from '../tile/questions';
import { MapHud } from './MapHud';
import { isAt } from './TileSelection';
import { type MoveOptions, WarfareMap } from './WarfareMap';
import { ZoomGroup } from './ZoomGroup';

const TEXT_AT_HOME = 5104;
const TEXT_THERE = 59065;
/** The system parameters of the map's zoom, in percent. */
const PARAM_ZOOM = { entry: 967, least: 968, most: 969 };
/** The HUD's bar covers the bottom of the screen. */
const BAR_HEIGHT = 90;
/**
 * The entry begins at this share of its final zoom and lasts this many milliseconds.
 */
const ENTRY_FROM = 0.85;
const ENTRY_TIME = 400;

/** The step of the tutorial that leads to the nation's capital. */
export const CAPITAL_GUIDE = { stage: 'COUNTRYWAR', step: 3 } as const;

/**
 * Turns percent into a scale, so 85 gives 0.85. Only a missing parameter falls back to 1; a zero
 * stays zero.
 */
const zoomOf = (parameter: number) => (SysParamManager.getInstance().getSysParameter(parameter) ?? 100) / 100;
const player = () => RoleManager.getInstance().selfPlayerVo;

/**
 * The room is in screen pixels, while the camera's size is in its own unscaled pixels. Callers
 * therefore divide by `least`: a room 720 wide at a least zoom of 0.5 needs a camera 1440 wide,
 * which just fills the room when zoomed out fully.
 */
const roomOfMap = () => ({
  least: zoomOf(PARAM_ZOOM.least),
  width: GameUtil.stageWidth,
  height: GameUtil.stageHeight - BAR_HEIGHT,
});

/** The scene of the world map. */
export class WarfareMapView extends BaseContainer {
  /** The data is the share that has been loaded. */
  static readonly RES_LOAD_PROGRESS = 'RES_LOAD_PROGRESS';
  static readonly RES_LOAD_COMPLETED = 'RES_LOAD_COMPLETED';
  static readonly CLOSE = 'CLOSE';

  gMapZoomGroup: ZoomGroup;
  gMap: WarfareMap;
  private gMapUILayer: MapHud;
  /**
   * A new object for each time that the map is shown, so that late callbacks can tell whether it was closed in between.
   * Null while it isn't shown.
   */
  private visit: object | null;

  /**
   * The map takes the camera in its constructor because it reads the camera's scale and size, and
   * `init` then makes the map the camera's content. The HUD is added last so that it lies above
   * the map.
   */
  protected override configUI(): void {
    const { least, width, height } = roomOfMap();
    const camera = this.addChild(new ZoomGroup());
    this.gMapZoomGroup = camera;
    this.gMap = new WarfareMap(camera);
    camera.init(this.gMap, width / least, height / least, least, zoomOf(PARAM_ZOOM.most));
    this.gMapUILayer = this.addChild(new MapHud(this.gMap));
  }

  /**
   * The camera's pivot is its middle, so it is placed at the middle of the room. The position
   * comes first because a real change of size sends `CHANGE`, and the map then works out its
   * visible area from the camera's position.
   */
  override fitStage(): void {
    const { least, width, height } = roomOfMap();
    this.gMapZoomGroup.position.set(width / 2, height / 2);
    this.gMapZoomGroup.resize(width / least, height / least);
  }

  override active(): void {
    super.active();
    // A window may have hidden the scene before the player left it.
    this.visible = true;
    // Stays off while the map is shown; `deActive` turns it on again.
    LayerManager.sceneDragLayer.touchChildren = false;
    SceneManager.getInstance().sceneId = Scene_Type.WARWORLD_MAP;
    this.gMapZoomGroup.active();
    this.gMap.active();
    this.listen(player(), SelfPlayerVo.MAP_SELF_POS_CHANGE, this.onCityMoved);
    // If the event leaves out `selectGrid`, the undefined value lets the default in `moveTo`
    // apply, and the tile is selected.
    this.listen(EventName.MAP_MOVE_TO_POINT, ({ data: { pos, isTween, selectGrid } }) =>
      this.moveToPoint(pos.x, pos.y, { animate: isTween, select: selectGrid }),
    );
    this.listen(EventName.SHOW_World_MAP_STATES, ({ data }) => data && this.gMap.unselect());
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    this.listen(EventName.VISIBLE_SCENE_VIEW, ({ data }) => {
      this.visible = data;
    });
    this.appDispatcher(EventName.ENTER_WARFARE_MAP_COMPLETE);
    this.loadMapRes();
  }

  /**
   * Clearing `visit` silences a load that is still running. `CLOSE` is sent last, when the camera
   * and the map have already stopped.
   */
  override deActive(): void {
    super.deActive();
    this.visit = null;
    this.gMapZoomGroup.deActive();
    this.gMap.deActive();
    LayerManager.sceneDragLayer.touchChildren = true;
    this.dispatchEventWith(WarfareMapView.CLOSE);
  }

  moveToPoint(x: number, y: number, options: MoveOptions = {}): void {
    // False means that the view was centred there already. The map has run its arrival steps even
    // so, and only the hint and the message remain.
    if (this.gMap.moveTo(x, y, options)) return;
    HintUtil.light(this.gMapUILayer.gBtnGo);
    Message.say(isAt(player().mapCenterPt, x, y) ? TEXT_AT_HOME : TEXT_THERE);
  }

  /**
   * Prepares the scene behind the loading screen. The view has no place yet, and has the zoom at which the entry
   * begins.
   */
  prepareEntry(): void {
    const zoom = zoomOf(PARAM_ZOOM.entry) * ENTRY_FROM;
    this.gMapZoomGroup.scale.set(zoom, zoom);
    this.gMap.forgetPlace();
  }

  playMapEnterEffect(): void {
    const zoom = zoomOf(PARAM_ZOOM.entry);
    // Starts from the same scale that `prepareEntry` set, so the picture doesn't jump.
    this.gMapZoomGroup.zoomIn(zoom * ENTRY_FROM, zoom, ENTRY_TIME);
    this.addGuide();
  }

  /**
   * If the map is closed and opened again during a load, `visit` holds another object. The old
   * load then fails the comparison and stays silent, while the new one reports. A plain flag
   * couldn't tell the two apart.
   */
  private async loadMapRes(): Promise<void> {
    const visit = {};
    this.visit = visit;
    const files = WarfareMapManager.getInstance().getWarfareMapAsyncRes();
    await ResourceManager.getInstance().loadScene(files, (share) => {
      if (this.visit === visit) this.dispatchEventWith(WarfareMapView.RES_LOAD_PROGRESS, false, share);
    });
    if (this.visit === visit) this.dispatchEventWith(WarfareMapView.RES_LOAD_COMPLETED);
  }

  private onCityMoved(): void {
    const home = player().mapCenterPt;
    // Calls the map directly, so no message appears if the view is there already. Without
    // `animate` the view jumps.
    this.gMap.moveTo(home.x, home.y, {});
    this.gMapUILayer.showPlace();
    this.appDispatcher(EventName.MAP_CENTER_CHANGE, home);
  }

  private addGuide(): void {
    this.gMapUILayer.pointAtSearch();
    if (!tutorial.checkIsInGuide(CAPITAL_GUIDE.stage, CAPITAL_GUIDE.step)) return;
    const capital = nationOfMap.getHuoCampPosByCampId(player().campid);
    if (!capital) {
      // Without a capital there is nothing to point at, so the stage is recorded as ended.
      tutorial.recordGuideStageEnd(CAPITAL_GUIDE.stage);
      return;
    }
    // The centre is in the map's pixels, which is why the map itself is passed as the view.
    const place = { view: this.gMap, ...MapConst.getCentreByGridPos(capital.x, capital.y) };
    const tap = () => this.gMap.selection.tap(capital.x, capital.y);
    tutorial.pointAt({ ...CAPITAL_GUIDE, ...place, tap });
  }
}
