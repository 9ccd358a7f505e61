/*
 * Turns events of the client into commands for the server, and the server's messages into updates
 * of the map store and further events. Entering and leaving the map is left to the entrance, which
 * shares the map file with this class. A search goes in a circle: it looks in the store, asks the
 * server if nothing is known there, and looks again once the answer has come. Two fields remember
 * which answers are awaited, a search's and the radar's. They are emptied when the player leaves
 * the map, when the game starts and on `clear`.
 */
import { Controller } from '#core/bus/Controller';
import { type BusData, type BusEvent, EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { type Attempt, attempt } from '#core/wire/Attempt';
import { sumAwards } from '#items/prop/sumAwards';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '../army/WarfareManager';
import { NOTHING_FOUND } from '../store/PointSearch';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapCheckVo } from '../tile/MapCheckVo';
import type { MapPoint } from '../tile/MapConst';
import * as wire from '../tile/messages';
import type { SpecialResourceMsgVo } from '../tile/records';
import { showSpecialGain } from './awards';
import { MapEntrance } from './MapEntrance';
import { MapFile } from './MapFile';

const TEXT_NOTHING_FOUND = 5101;
const TEXT_UNKNOWN_RESOURCE = 1000479;

/**
 * Looked up at each use, so no reference to the player's record is kept from the time the module
 * was loaded.
 */
const player = () => RoleManager.getInstance().selfPlayerVo;
/**
 * Points have `x` and `y`, but the commands about tiles name them `posX` and `posY`.
 */
const at = ({ x, y }: MapPoint) => ({ posX: x, posY: y });

/**
 * Leads the player into the world map, sends the commands about tiles, and handles the server's messages about them.
 * `WarfareController` does the same for armies.
 */
export class WarfareMapController extends Controller {
  private readonly store = WarfareMapManager.getInstance();
  readonly file = new MapFile();
  readonly entrance = new MapEntrance(this.file);
  /** The search whose answer is awaited. */
  private search: Attempt<unknown> | null = null;
  /**
   * Set while `searchOtherPlayerCity` waits for the radar. Without it, a radar answer only updates
   * the store and doesn't move the view.
   */
  private awaitsRadar = false;

  override listNotification(): void {
    const { socket, entrance } = this;
    this.on(EventName.ENTER_WARFARE_MAP, (jump) => entrance.enter(jump));
    this.on(EventName.LEAVE_WARFARE_MAP, () => {
      // The answer to a search that is still running would lead the player back to the map.
      this.forgetRequests();
      entrance.leave();
    });
    this.on(EventName.EXIT_FIGHT, () => this.showAfterFight());
    this.on(EventName.OPEN_MOVE_POINT_PANEL, (tile) => this.openMovePoint(tile));
    this.on(EventName.MOVE_AND_OPEN_SEARCH_POINT_RES_PANEL, (type) => this.openSearch(type));

    this.on(EventName.MAP_CENTER_CHANGE, (centre) => this.askTiles(centre));
    // This event may come without a point. An undefined argument makes `askTiles` use its default,
    // the view's centre.
    this.on(EventName.REQUEST_MAP_DATA_LIST, (centre) => this.askTiles(centre));
    this.on(EventName.REQUEST_MAP_DATA_AROUND_CUR_POSITION, () => this.askTiles());
    for (const type of [EventName.REQUEST_LOOK_OVER_MAP_DATA, EventName.COUNTRY_BATTLE_POS]) {
      this.on(type, (tile) => socket.request(wire.C_LOOK_OVER_MAP_DATA, at(tile)));
    }
    this.on(EventName.MAP_CHECK_VIEW_SEND, (target) => socket.request(wire.C_MAP_VIEW, target));
    this.on(EventName.MAP_COLLECT_CHANGE, (change) => socket.request(wire.C_BOOKMARK_CHANGE, change));
    this.on(EventName.MAP_COLLECTS_SEND, () => socket.request(wire.C_BOOKMARK_LIST));
    this.on(EventName.MAP_SEARCH_POINT_RES, ({ searchType, level }) => this.searchPointRes(searchType, level, true));
    // `searchPointRes` names this event in its attempt, so the command goes out here, while the
    // answer is handled there. The levels are copied, since the event's array is read-only.
    this.on(EventName.MAP_POINT_RES_SEARCH_SEND, ({ searchType, level }) =>
      socket.request(wire.C_MAP_SEARCH, { searchType, levelList: [...level] }),
    );

    this.on(EventName.REQUEST_SWEEP_BATTLE_COUNT, (sweep) =>
      attempt(wire.C_MAP_MONSTER_SWEEP, sweep).until(wire.M_MAP_MONSTER_SWEEP),
    );
    this.on(EventName.REQUEST_TREASUREBOX_SHARE, (tile) => socket.request(wire.C_TREASUREBOX_SHARE, at(tile)));
    // The update message can be about another resource. It counts as the answer only if it names
    // the one that is being collected.
    this.on(EventName.REQUEST_COLLECT_SPECIAL_RESOURCE, (resourceId) =>
      attempt(wire.C_COLLECT_SPECIAL_RESOURCE, { resourceId }).until(
        wire.M_UPDATE_SPECIAL_RESOURCE,
        ({ resource }) => resource.resourceId === resourceId,
      ),
    );
    this.on(EventName.REQUEST_RECEIVE_SPECIAL_RESOURCE, (resourceId) =>
      socket.request(wire.C_RECEIVE_SPECIAL_RESOURCE, { resourceId }),
    );
    // The event says whether the supply is on, the command whether it is off. So true is sent as 0
    // and false as 1.
    this.on(EventName.CITY_WALL_AUTO_SUP_CHANGE, (isOn) =>
      socket.request(wire.C_CITY_WALL_AUTO_SUP, { isOff: isOn ? 0 : 1 }),
    );
    this.on(EventName.MAP_MOVE_CITY, ({ propId, posX, posY, areaId, otherArg = '0' }) => {
      const order = attempt(wire.C_MOVE_CITY, { propTid: propId, posX, posY, areaId, otherArg });
      // The mark is set only if the command has gone out. An order that wasn't sent must not look
      // like a move in progress.
      if (order.until(wire.M_MAP_POS_UPDATE).isSent) WarfareManager.getInstance().isMoveCity = true;
    });
    // The file is read now, since the player is still at the login. Reading it later would delay his city.
    this.file.loadMapXX();
  }

  override registerMsgHandler(): void {
    const { socket, store } = this;
    // The store's methods are passed unbound, so the store goes along as the object to call them
    // on.
    socket.addMsgListener(wire.M_MAP_LIST, store.updateMapListAfterRequest, store);
    socket.addMsgListener(wire.M_MAP_LIST_UPDATE, store.activeUpdateMapList, store);
    socket.addMsgListener(wire.M_UNLOCK_AREA, store.updateUnlockAreas, store);
    socket.addMsgListener(wire.M_LOOK_OVER_MAP_DATA, ({ tile }) => store.updateOneMapVo(tile));
    socket.addMsgListener(wire.M_BOOKMARK_LIST, ({ list }) => store.updateCollects(list));
    socket.addMsgListener(wire.M_MAP_SEARCH, store.updatePointResPositionArray, store);
    socket.addMsgListener(wire.M_MAP_RADAR, this.onRadar, this);
    socket.addMsgListener(wire.M_MAP_VIEW, ({ detail }) =>
      this.dispatcherEvent(EventName.MAP_CHECK_VO_UPDATE, new MapCheckVo(detail)),
    );
    socket.addMsgListener(wire.M_MAP_POS_UPDATE, ({ posX, posY }) => {
      // The whole point is replaced at once, so a listener can't meet a new x with an old y.
      player().mapCenterPt = { x: posX.value, y: posY.value };
    });
    socket.addMsgListener(wire.M_MONSTER_MAX_LV, ({ level }) => {
      // The level is stored before the event is sent, since listeners may read it from the store.
      store.monsterMaxLv = level.value;
      store.dispatchEventWith(EventName.MONSTER_MAX_LV_UPDATE);
    });

    socket.addMsgListener(wire.M_MAP_MONSTER_SWEEP, ({ lvl, count, itemList }) => {
      // Each entry of `itemList` has its own awards. They are joined first, so that the sum covers
      // the whole sweep instead of one entry.
      const awards = sumAwards(itemList.flatMap(({ awardList }) => awardList));
      this.dispatcherEvent(EventName.OPEN_MONSTER_SWEEP_AWARD_PANEL, { lvl: lvl.value, count: count.value, awards });
    });
    socket.addMsgListener(wire.M_MANOR_BOX_AWARD, ({ level, awardList }) =>
      this.dispatcherEvent(EventName.OPEN_TREASURE_BOX_AWARD_PANEL, {
        level: level.value,
        awards: sumAwards(awardList),
      }),
    );

    socket.addMsgListener(wire.M_SPECIAL_RESOURCE_LIST, ({ list }) => {
      // The store takes the whole list before the check, so a resource of an unknown kind is still
      // stored. The player gets one message for each such resource.
      store.updateSpecialResourceList(list);
      for (const resource of list) this.tellIfUnknown(resource);
    });
    // Both messages carry one resource and are handled alike, so the store's method must also cope
    // with a resource that it doesn't hold yet.
    for (const Class of [wire.M_ADD_SPECIAL_RESOURCE, wire.M_UPDATE_SPECIAL_RESOURCE]) {
      socket.addMsgListener(Class, ({ resource }) => {
        store.updateSpecialResource(resource);
        this.tellIfUnknown(resource);
      });
    }
    socket.addMsgListener(wire.M_REMOVE_SPECIAL_RESOURCE, ({ resourceId }) =>
      store.removeSpecialResourceData(resourceId),
    );
    socket.addMsgListener(wire.M_RECEIVE_SPECIAL_RESOURCE, showSpecialGain);
  }

  override gameStartCallBack(): void {
    this.forgetRequests();
    // The download was begun in `listNotification`. This call does nothing if the file is parsed,
    // joins a download that is still running, and starts a new one if the first has failed.
    this.file.loadMapXX();
    player().addEventListener(SelfPlayerVo.MAP_CENTER_POINT_CHANG, this.store.followCity, this.store);
    // Sends a command only if the player is on the map already. Elsewhere there is no centre to
    // ask for.
    this.askTiles();
    // The star in a tile's menu shows whether the tile has a bookmark, so the client needs the list.
    this.socket.request(wire.C_BOOKMARK_LIST);
  }

  override clear(): void {
    this.entrance.clear();
    this.forgetRequests();
  }

  /**
   * Forgets the requests of the last connection, which are never answered. Otherwise the next answer would count as
   * theirs.
   */
  private forgetRequests(): void {
    this.search = null;
    this.awaitsRadar = false;
  }

  /** Leads to the next tile that a search has found. Asks the server if none is known or `forceSend` is set. */
  searchPointRes(type: number, levels: readonly number[], showMenu = false, forceSend = false): void {
    // There are three results. Null means that the store knows no answer yet, `NOTHING_FOUND` that
    // there is an answer without a tile, and otherwise it is the tile's position.
    const found = forceSend ? null : this.store.getPointResPosition(type, levels);
    if (found === null) {
      // Noted before the request, since a search may be started from an open window. In that case
      // an open window doesn't stop the jump later.
      const hadWindow = PopPanelManager.hasOpenView();
      // The type is written out because the callback refers to the constant in its own
      // initializer. The callback compares it with the field to see whether this search is still
      // the awaited one.
      const search: Attempt<unknown> = attempt(EventName.MAP_POINT_RES_SEARCH_SEND, { searchType: type, level: levels })
        .until(wire.M_MAP_SEARCH)
        .done(({ levelList: [level = 0] }) => {
          // The player may have begun another search meanwhile, have left the map, or have opened a window, which would
          // be closed. The store keeps an answer for several levels under the first one.
          const isElsewhere = !hadWindow && PopPanelManager.hasOpenView();
          // This call doesn't force a request, so it reads the answer from the store. After a
          // search for levels 3 and 4 that is answered with `[3, 4]`, it looks under level 3. An
          // empty list gives level 0.
          if (this.search === search && !isElsewhere) this.searchPointRes(type, [level], showMenu);
        });
      // If nothing was sent, an earlier search stays the awaited one.
      if (search.isSent) this.search = search;
      return;
    }
    // A result is at hand, so the answer to an older search must not move the view again later.
    this.search = null;
    if (found === NOTHING_FOUND) Message.say(TEXT_NOTHING_FOUND);
    else this.dispatcherEvent(EventName.ENTER_WARFARE_MAP, { pos: found, showMenu, updatePos: true });
  }

  /**
   * Leads to another player's city at once if the radar's list has entries. Otherwise it asks for
   * the radar of the area in view, or of the area with the player's own city if the store's
   * `mapAreaId` is 0, and `onRadar` finishes the job.
   */
  searchOtherPlayerCity(): void {
    const { store } = this;
    this.awaitsRadar = !store.mapRadarArr.length;
    if (!this.awaitsRadar) this.leadToOtherCity();
    else
      this.onMapRadarSendHandler(
        store.mapAreaId || SelfPlayerVo.areaOf(player().mapCenterPt.x, player().mapCenterPt.y),
      );
  }

  onMapRadarSendHandler(areaId: number): void {
    this.socket.request(wire.C_MAP_RADAR, { areaId });
  }

  sendCancelProtectTime(): void {
    this.socket.request(wire.C_CANCEL_PROTECT_TIME);
  }

  /** Asks for the tiles around `centre`. Without one, for those around the view, if the player is on the map. */
  private askTiles(centre = this.viewCentre): void {
    if (centre) this.socket.request(wire.C_MAP_LIST, at(centre));
  }

  /**
   * An existing view isn't enough. Off the map the result is undefined, even if the entrance still
   * holds a view.
   */
  private get viewCentre(): MapPoint | undefined {
    return this.store.inMap ? this.entrance.view?.gMap.centre : undefined;
  }

  private onRadar({ list }: wire.M_MAP_RADAR): void {
    // The store must have the list first, because `leadToOtherCity` picks the city from it. The
    // answer ends the waiting even if the list is empty, so the search isn't repeated endlessly.
    this.store.updateRadar(list);
    if (this.awaitsRadar) this.leadToOtherCity();
    this.awaitsRadar = false;
  }

  private leadToOtherCity(): void {
    // If no other city is known, the event goes out without data, which leads to the player's own
    // city.
    const pos = this.store.getOtherPlayerCityPos();
    this.dispatcherEvent(EventName.ENTER_WARFARE_MAP, pos ? { pos, showMenu: true } : undefined);
  }

  /**
   * With a tile, the window for moving the city there opens. Without one, the player enters a
   * point himself, starting from the view's centre if he is on the map.
   */
  private openMovePoint(tile: MapPoint | undefined): void {
    if (tile) this.dispatcherEvent(EventName.OPEN_MAP_MOVE_CITY_VIEW, tile);
    else PopPanelManager.creatPanel('warMap.MovePointPanel')?.show(this.viewCentre);
  }

  /**
   * Off the map, the opening is handed to the entrance as a callback, together with a jump to no
   * particular place.
   */
  private openSearch(type?: number): void {
    const open = () => this.dispatcherEvent(EventName.OPEN_SEARCH_POINT_RES_PANEL, { type });
    if (this.store.inMap) open();
    else this.entrance.enter(undefined, open);
  }

  /** Shows the scene again after a battle, since the window that had hidden it may have closed meanwhile. */
  private showAfterFight(): void {
    const { view } = this.entrance;
    // A view that is no longer on the stage has been left, so it isn't touched.
    if (view?.stage) view.visible = true;
  }

  private tellIfUnknown({ resourceTId: { value } }: SpecialResourceMsgVo): void {
    if (!this.store.getSpecialResourceConfig(value)) Message.say(TEXT_UNKNOWN_RESOURCE, value);
  }

  /**
   * Unwraps the event's data and ties its type to the event's name. The handler's result is
   * dropped, so a handler may return an attempt or a promise, but nobody waits for it.
   */
  private on<Name extends BusEvent>(type: Name, handler: (data: BusData[Name]) => unknown): void {
    this.dispatcher.addEventListener<string>(type, ({ data }: LumEvent<BusData[Name]>) => void handler(data), this);
  }
}
