/*
 * Connects the contest's map with the bus and the server. Bus events become camera moves, socket
 * requests or calls of ContestEntrance, and messages about cities and armies are stored in
 * ZhengbaManager. A march order runs through findCityPath, is sent with the whole route and is
 * remembered in marches until its answer arrives. Saved formations are remembered too, because
 * army messages can arrive while a save is still open. The buttons around a city depend on the
 * map: they are hidden when it is.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, EventName } from '#core/bus/EventName';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import { type Attempt, attempt, attemptFreely, tellToWait } from '#core/wire/Attempt';
import { filled } from '#core/wire/values';
import { ArmySaves } from '#hero/army/ArmySaves';
import { MainCitySceneController } from '#maincity/scene/MainCitySceneController';
import { MapEmbattleCmdVo } from '#warmap/army/messages';
import { cityAStar } from '../data/AStarCityPath';
import { M_ZHENGBA_BATTLE_CITY_PANEL } from '../data/battleMessages';
import { ContestCityState, DispatchResult, ZhengbaCityType } from '../data/constants';
import * as wire from '../data/messages';
import { refusal } from '../data/refusal';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { mapLayers } from '../map/mapLayers';
import { ZhengbaCityOpView } from '../map/ZhengbaCityOpView';
import { ZhengbaCityOpVo } from '../map/ZhengbaCityOpVo';
import { ZhengbaSeasonManager } from '../season/ZhengbaSeasonManager';
import { ContestEntrance } from './ContestEntrance';

const TEXT_FOREIGN_CAPITAL = 1020020;
const TEXT_NO_ROUTE = 1020021;
const TEXT_BESIEGED = 1020023;
/**
 * A result without an entry here shows no text in onDispatchArmyMsgHandler.
 */
const REFUSAL_TEXTS: Readonly<Record<number, number>> = {
  [DispatchResult.NO_ROUTE]: TEXT_NO_ROUTE,
  [DispatchResult.CANNOT_MARCH]: 1020022,
  [DispatchResult.CLOSED]: 1020120,
  [DispatchResult.BESIEGED]: TEXT_BESIEGED,
};
const PAN_TIME = 500;
/**
 * How the camera shows a city through its window. The city is always `top` pixels below the screen's upper edge, as the
 * window is.
 */
const CAPITAL_VIEW = { fov: 1, zoomTime: 200, top: 368 };

const scene = () => MainCitySceneController.getInstance();
const ownCamp = () => ZhengbaSeasonManager.getInstance().camp;

export class ZhengbaController extends Controller {
  mapEmbattleAutoAddSoldier = false;
  /** The place in the formation for which a hero is being chosen. */
  mapEmbatteSelectItemIndex = 0;
  private readonly map = ZhengbaManager.getInstance();
  /**
   * Holds the orders that save a formation, so that army messages can be applied with regard to
   * saves that are unanswered or outdated.
   */
  private readonly saves = new ArmySaves();
  /** The last march order of each army. */
  private readonly marches = new Map<number, { readonly cityId: number; readonly order: Attempt<unknown> }>();
  /**
   * The entrance reports the tapped city; an id of 0 closes the buttons instead.
   */
  private readonly entrance = new ContestEntrance((cityId) =>
    cityId ? this.openCityBtnOpView(cityId) : this.opView?.hide(),
  );
  /**
   * Made when buttons are first shown, then reused until clear.
   */
  private opView: ZhengbaCityOpView | null = null;
  /** The zoom before the capital's window was opened; 0 while it is closed. */
  private oldFov = 0;

  /**
   * The id is kept in ZhengbaManager. openCityBtnOpView takes any value but 0 to mean that buttons
   * are open.
   */
  get opCityId(): number {
    return this.map.opCityId;
  }

  override listNotification(): void {
    const { socket, entrance } = this;
    this.addEventListener(EventName.SHOW_ZHENGBA, entrance.enter, entrance);
    this.addEventListener(EventName.HIDE_ZHENGBA, entrance.leave, entrance);
    this.addEventListener(EventName.CAMERA_DRAG_END, entrance.watchCities, entrance);
    this.addEventListener(EventName.ZHENGBA_MAP_HIDDEN, () => this.opView?.hide());
    this.addEventListener(EventName.ZHENGBA_SEASON_COMPETITION_STAGE_END, entrance.end, entrance);
    this.addEventListener(EventName.ZHENGBA_CAMERA_MOVE_TO_CAPITAL, this.onCameraMoveToCapitalHandler, this);
    this.addEventListener(EventName.ZHENGBA_CAPITAL_INFO_PANEL_OPENED, ({ data }) =>
      this.onCaptialInfoPanelOpenedHandler(data),
    );
    this.addEventListener(EventName.ZHENGBA_CAPITAL_INFO_PANEL_CLOSED, () => {
      // If the map is no longer shown, the zoom is not restored, but the stored value is still
      // dropped, so the next opening notes a fresh one.
      if (this.oldFov && entrance.isShown) scene().cameraFovTo(this.oldFov, CAPITAL_VIEW.zoomTime);
      this.oldFov = 0;
    });
    this.addEventListener(EventName.OPEN_ZHENGBA_CAPITAL_INFO_PANEL, ({ data: cityId }) =>
      socket.request(wire.C_ZHENGBA_CAPITAL_ARMY_LIST, { cityId }),
    );
    this.addEventListener(EventName.OPEN_ZHENGBA_CAPITAL_ARMY_DETAIL_PANEL, ({ data }) =>
      socket.request(wire.C_ZHENGBA_ARMY_DEPLOY_DETAIL, data),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_DISPATCH_ARMY, ({ data }) =>
      this.onSendDispatchArmyHandler(data.cityId, data.formationId),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_SET_AFK, ({ data }) => socket.request(wire.C_ZHENGBA_SET_AFK, data));
    this.addEventListener(EventName.SEND_ZHENGBA_HP_AUTO_RECOVER, ({ data: state }) =>
      socket.request(wire.C_ZHENGBA_HP_AUTO_RECOVER, { state }),
    );
    this.addEventListener(EventName.SEND_ZHENGBA_EMBATTLE, ({ data }) => this.saveArmy(data));
  }

  override registerMsgHandler(): void {
    const { socket, map } = this;
    socket.addMsgListener(wire.M_ZHENGBA_CITY_LIST, map.updateCityList, map);
    socket.addMsgListener(wire.M_ZHENGBA_UPDATE_CITY, map.updateCities, map);
    // The unanswered saves are read when the list arrives, not when this listener is registered.
    socket.addMsgListener(wire.M_ZHENGBA_ARMY_LIST, (list) =>
      map.armies.updateArmyInfoList(list, this.saves.unanswered),
    );
    // This message comes before the one that ends the save.
    socket.addMsgListener(wire.M_ZHENGBA_UPDATE_ARMY, (update) => map.armies.updateArmies(update, this.saves.outdated));
    socket.addMsgListener(wire.M_ZHENGBA_UNLOCK_DEPLOY_IDS, map.armies.updateUnlockDeployIds, map.armies);
    socket.addMsgListener(wire.M_ZHENGBA_OTHERS_ARMY_MOVE, map.updateOthersArmyMoveInfo, map);
    socket.addMsgListener(wire.M_ZHENGBA_CAPITAL_ARMY_LIST, map.updateCapitalArmyList, map);
    socket.addMsgListener(wire.M_ZHENGBA_ARMY_DEPLOY_DETAIL, map.updateArmyDeployDetail, map);
    socket.addMsgListener(M_ZHENGBA_BATTLE_CITY_PANEL, map.updateFreeTimes, map);
    socket.addMsgListener(wire.M_ZHENGBA_DISPATCH_ARMY, this.onDispatchArmyMsgHandler, this);
    socket.addMsgListener(wire.M_ZHENGBA_HP_AUTO_RECOVER, ({ state }) => {
      // State 0 means on, so the value can't be used as a truth value directly.
      this.mapEmbattleAutoAddSoldier = state.value === 0;
    });
  }

  override gameStartCallBack(): void {
    // This has no effect unless the map is on the stage, since catchUp returns at once without it.
    this.entrance.catchUp();
  }

  override clear(): void {
    // The entrance goes first: taking down its map sends ZHENGBA_MAP_HIDDEN, and that handler
    // still needs opView to hide the buttons.
    this.entrance.clear();
    this.opView = null;
    this.oldFov = 0;
    this.mapEmbattleAutoAddSoldier = false;
  }

  /**
   * Opens the buttons around a city. If a city's buttons are open already, they are closed instead, unless `force` is
   * set.
   */
  openCityBtnOpView(cityId: number, camp = this.map.getCityCamp(cityId), force = false): void {
    const city = this.map.getCityCfgById(cityId);
    // A capital is judged by the camp it has in the configuration, not by the camp that was passed
    // in.
    if (city?.type === ZhengbaCityType.Capital && city.initCamp !== ownCamp()) {
      refusal(true, TEXT_FOREIGN_CAPITAL);
      return;
    }
    const vo = new ZhengbaCityOpVo();
    vo.setData(cityId, camp);
    // A world granary gets no buttons; the camera just moves to it. For other cities, if the
    // buttons of city 5 are open, a tap on city 8 closes them and opens none. A city whose buttons
    // would not be visible also closes what is open.
    if (city?.type === ZhengbaCityType.WorldGranary) scene().cameraMoveTo(vo.getX(), vo.getY(), PAN_TIME);
    else if ((this.opCityId && !force) || !vo.getVisible()) this.opView?.hide();
    else this.showOpView(vo);
  }

  /**
   * The cities on the way from `start` to `target`, both included. Those in between must belong to the player's camp.
   */
  findCityPath(start: number, target: number): number[] {
    // Start and target are let through whatever their camp, so a foreign city can be a target but
    // not a stop on the way. If 3 and 9 are foreign, a way from 1 to 9 has 3 blocked and 9 free.
    const isBarred = (id: number) => id !== start && id !== target && this.map.getCityCamp(id) !== ownCamp();
    const blocked = this.map.cityCfgList.map(({ cityId }) => cityId).filter(isBarred);
    // The path finder is a shared object, so it is given the map's data before each search.
    return cityAStar
      .init(this.map)
      .findPath(start, target, blocked)
      .map(({ node }) => node.cityId);
  }

  private saveArmy({ embattleId, heroIds, godWeaponId = 0, petlist }: BusData['SEND_ZHENGBA_EMBATTLE']): void {
    // Places count from 1, so the hero at index 0 is sent with place 1.
    const order = attemptFreely(wire.C_ZHENGBA_ARMY_DEPLOY, {
      embattleId,
      godWeaponId,
      heroList: heroIds.map((heroId, at) => filled(MapEmbattleCmdVo, { place: at + 1, heroId })),
      petPosList: petlist.map((pet) => pet.toCommand()),
    }).until(wire.M_ZHENGBA_ARMY_DEPLOY);
    // The order is added at once, so that army messages which arrive before its answer can be
    // checked against it.
    this.saves.add(embattleId, order);
    // The window has already changed the army's record, so the real one is asked for.
    order.failed(() => this.entrance.catchUp());
  }

  private showOpView(vo: ZhengbaCityOpVo): void {
    this.opView ??= new ZhengbaCityOpView();
    this.opView.open(vo);
    const { camera } = scene();
    // The shifts are worked out from a global position, so the city's place on the layer is
    // converted first.
    const { x, y } = mapLayers().scenePopUILayer.toGlobal({ x: vo.getX(), y: vo.getY() });
    const dx = ZhengbaCityOpView.getOpDx(x);
    const dy = ZhengbaCityOpView.getOpDy(y);
    // Camera positions are divided by the zoom, while cameraMoveTo takes map coordinates, hence
    // the factor. With camera.x at 500, a shift of 40 and a zoom of 2, the camera goes to (500 -
    // 40) * 2 = 920. If both shifts are 0, it stays where it is.
    if (dx || dy) scene().cameraMoveTo((camera.x - dx) * camera.getFov(), (camera.y - dy) * camera.getFov());
  }

  private onSendDispatchArmyHandler(cityId: number, formationId: number): void {
    const army = this.map.getArmyInfo(formationId);
    if (!army) return;
    const last = this.marches.get(formationId);
    // Each army has at most one open march order. A repeated order for the same city is dropped
    // silently; one for another city tells the player to wait.
    if (last?.order.isWaiting) {
      // The new way would begin where the army no longer is.
      if (last.cityId !== cityId) tellToWait();
      return;
    }
    const { curCity, nextCity } = army.moveInfo;
    // An army on the march is between two cities, so the search starts at the one it reaches next.
    const route = this.findCityPath(army.isMarching ? nextCity : army.cityId, cityId);
    if (route.length) {
      // The city it has left goes in front again. An army between 3 and 4 that is sent to 7
      // through 6 gets the route [4, 6, 7] and the path [3, 4, 6, 7]; one standing in 4 sends [4,
      // 6, 7] as it is.
      const path = army.isMarching ? [curCity, ...route] : route;
      const order = attempt(wire.C_ZHENGBA_DISPATCH_ARMY, { cityId, formationId, path });
      // The answer must name the same army, or an answer for army 2 would end the wait of army 1.
      this.marches.set(formationId, {
        cityId,
        order: order.until(wire.M_ZHENGBA_DISPATCH_ARMY, (answer) => answer.formationId === formationId),
      });
    } else {
      // The siege is given as the reason only for an army at leisure in a city with a battle;
      // otherwise the text says that there is no route.
      const isBesieged = army.isLeisure && this.map.getCityStateById(army.cityId) === ContestCityState.BATTLE;
      refusal(true, isBesieged ? TEXT_BESIEGED : TEXT_NO_ROUTE, this.map.getCityCfgNameById(cityId));
    }
  }

  private onDispatchArmyMsgHandler({ result, cityId, formationId }: wire.M_ZHENGBA_DISPATCH_ARMY): void {
    const textId = REFUSAL_TEXTS[result.value];
    if (textId) refusal(true, textId, this.map.getCityCfgNameById(cityId));
    // This is sent for each answer, a refused one included, so it marks the end of an order and
    // not a departure.
    this.dispatcherEvent(EventName.ZHENGBA_DISPATCH_ARMY_SUCCESS, { cityId, formationId });
  }

  private onCaptialInfoPanelOpenedHandler(cityId: number): void {
    const point = this.map.tables.getCityPoint(cityId);
    if (!point || !this.entrance.isShown) return;
    // Only the first opening stores the zoom. If the event came again while the window is open,
    // the camera would already be at or near 1, and the player's own zoom would be lost.
    this.oldFov ||= scene().camera.getFov();
    scene().cameraFovTo(CAPITAL_VIEW.fov, CAPITAL_VIEW.zoomTime);
    // The camera centres on its target, so it aims below the city to raise it. On a stage 1280
    // high with an offset of 40, rise is 640 - 368 - 40 = 232, which puts the city 408 pixels
    // below the upper edge, or 368 below the offset. No factor for the zoom is needed, as this
    // view has a zoom of 1.
    const rise = GameUtil.stageHeight / 2 - CAPITAL_VIEW.top - GameManager.getInstance().topOffsetY;
    scene().cameraMoveTo(point.posX, point.posY + rise, PAN_TIME);
  }

  private onCameraMoveToCapitalHandler(): void {
    // A camp without a capital gives 0. If that has no point on the map, the camera stays and no
    // event is sent.
    const city = this.map.getCapitalCity(ownCamp())?.cityId ?? 0;
    const point = this.map.tables.getCityPoint(city);
    if (!point || !this.entrance.isShown) return;
    // The result of the move goes along with the event, which ties the effect to this camera move.
    const wait = scene().cameraMoveTo(point.posX, point.posY);
    this.dispatcherEvent(EventName.ZHENGBA_SHOW_SELECT_ARMY_EFFECT, { city, wait });
  }
}
