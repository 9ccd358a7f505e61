/*
 * Translates between events and server messages for the nation's cities. Requests come in as
 * events and go out through the socket, all but the data request as an `attempt` that names the
 * answer ending it. Answers either update the shared `WarfareManager`, from which the windows
 * read, or go out as events with the city's position, while errors are shown to the player.
 * `application` links the two directions for the answer to an application.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import type { MessageClass } from '#core/wire/BaseMsg';
import { Message } from '#ui/message/Message';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { WarfareMapManager } from '#warmap/store/WarfareMapManager';
import type { MapPoint } from '#warmap/tile/MapConst';
import type { CityApplication } from './cityRecords';
import { RebuildType } from './cityRecords';
import {
  C_COUNTRY_CITY_GIVE_UP,
  C_MAP_CITY_EVACUATE,
  C_MAP_REBUILD_APPLY,
  C_MAP_REBUILD_DATA,
  C_MAP_REPAIR,
  type CityResultMsg,
  M_CAPITAL_BUILD,
  M_CAPITAL_INFO,
  M_COUNTRY_CITY_GIVE_UP,
  M_FAMOUS_CITY_BUILD,
  M_FAMOUS_CITY_GIVE_UP,
  M_FAMOUS_CITY_INFO,
  M_MAP_CITY_EVACUATE,
  M_MAP_REBUILD_APPLY,
  M_MAP_REBUILD_DATA,
  M_SEIZE_POS_CHECK_REACH,
} from './messages';

const TEXT_APPLIED = 5119;
const TEXT_REBUILT = 32513;
/** The text for each error, from error 1 on. */
const TEXT_APPLICATION_ERRORS = [5111, 5112, 5113, 5112, 5114, 5115, 5116, 32512];

/** Sends and receives the messages about the nation's cities: who governs them, and how they are built up. */
export class NationCityController extends Controller {
  private readonly warfare = WarfareManager.getInstance();
  /**
   * The last application or repair that was sent. `onApplied` reads only the error number from the
   * answer, so it needs this to know what was asked for. If it is null, the text for a plain
   * application is used.
   */
  private application: CityApplication | null = null;

  override listNotification(): void {
    const { socket } = this;
    this.addEventListener(EventName.REQUEST_CITY_REBUILD_DATA, ({ data }) => socket.request(C_MAP_REBUILD_DATA, data));
    this.addEventListener(EventName.MAP_APPLY_FUN_FOR, ({ data }) => {
      // Stored before sending, so that it is in place when the answer arrives.
      this.application = data;
      attempt(C_MAP_REBUILD_APPLY, data).until(M_MAP_REBUILD_APPLY);
    });
    this.addEventListener(EventName.MAP_APPLY_REPAIR, ({ data }) => {
      this.application = data;
      // A repair is answered with the city's data, so the listener for `M_MAP_REBUILD_DATA` below
      // also brings `runforVo` up to date after it.
      attempt(C_MAP_REPAIR, data).until(M_MAP_REBUILD_DATA);
    });
    this.addEventListener(EventName.REQUEST_MAP_CITY_EVACUATE, ({ data }) =>
      attempt(C_MAP_CITY_EVACUATE, data).until(M_MAP_CITY_EVACUATE),
    );
    this.addEventListener(EventName.SEND_COUNTRY_CITY_GIVE_UP, ({ data }) =>
      attempt(C_COUNTRY_CITY_GIVE_UP, data).until(M_COUNTRY_CITY_GIVE_UP),
    );
  }

  override registerMsgHandler(): void {
    const { socket, warfare } = this;
    // Nothing is dispatched here because `setData` sends its own event once the record is
    // complete.
    socket.addMsgListener(M_MAP_REBUILD_DATA, (city) => warfare.runforVo.setData(city));
    socket.addMsgListener(M_MAP_REBUILD_APPLY, this.onApplied, this);
    socket.addMsgListener(M_FAMOUS_CITY_INFO, ({ freeCount, buyCount, nextFreeTime }) => {
      warfare.famousFreeCount = freeCount;
      warfare.famousBuyCount = buyCount;
      warfare.famousNextFreeTime = nextFreeTime;
    });
    socket.addMsgListener(M_CAPITAL_INFO, ({ freeCount, buyCount, todayCount }) => {
      warfare.capitalFreeCount = freeCount;
      warfare.capitalBuyCount = buyCount;
      warfare.capitalTodayCount = todayCount;
    });
    // An evacuation has no success event of its own here; it leads to a request for the map data
    // at the city's position.
    this.onSuccess(M_MAP_CITY_EVACUATE, (city) => this.dispatcherEvent(EventName.REQUEST_LOOK_OVER_MAP_DATA, city));
    this.onSuccess(M_COUNTRY_CITY_GIVE_UP, (city) =>
      this.dispatcherEvent(EventName.COUNTRY_CITY_GIVE_UP_SUCCESS, city),
    );
    this.onSuccess(M_FAMOUS_CITY_BUILD, (city) => this.dispatcherEvent(EventName.FAMOUS_CITY_BUILD_SUCCESS, city));
    this.onSuccess(M_FAMOUS_CITY_GIVE_UP, (city) => this.dispatcherEvent(EventName.FAMOUS_CITY_GIVE_UP_SUCCESS, city));
    this.onSuccess(M_CAPITAL_BUILD, (city) => this.dispatcherEvent(EventName.CAPITAL_BUILD_SUCCESS, city));
    this.onSuccess(M_SEIZE_POS_CHECK_REACH, (tile) => this.dispatcherEvent(EventName.SEIZE_POS_REACHED, tile));
  }

  /**
   * Forgets the application, so an answer that arrives afterwards isn't taken for a rebuild.
   */
  override clear(): void {
    this.application = null;
  }

  /**
   * Registers a listener for one type of answer. An `errorCode` of 0 means success; any other code
   * is itself the id of the text to show, and `act` isn't called. The position is unpacked from
   * its `.value` wrappers, so listeners get plain numbers as `x` and `y`.
   */
  private onSuccess(Answer: MessageClass<CityResultMsg>, act: (city: MapPoint) => void): void {
    this.socket.addMsgListener(Answer, ({ errorCode, posX, posY }) =>
      errorCode ? Message.say(errorCode) : act({ x: posX.value, y: posY.value }),
    );
  }

  private onApplied({ errorId }: M_MAP_REBUILD_APPLY): void {
    if (errorId.value) {
      // Here the error isn't a text id but a position in the list: error 1 reads index 0 and shows
      // 5111, error 8 reads index 7 and shows 32512.
      Message.say(TEXT_APPLICATION_ERRORS[errorId.value - 1]);
      return;
    }
    const { application: city } = this;
    // Only a rebuild names the city. If the map has no tile for the position, the name is left
    // empty.
    if (city?.type === RebuildType.REBUILD)
      Message.say(TEXT_REBUILT, WarfareMapManager.getInstance().getMapVo(city.posX, city.posY)?.mapName ?? '');
    else Message.say(TEXT_APPLIED);
  }
}
