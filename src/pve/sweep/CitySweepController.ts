/*
 * Connects the sweep windows with the server. Bus events open the windows or become commands on
 * the socket, and the answers come back as further events, so that the windows never handle a
 * message class themselves. Sweep results and the count of power purchases arrive through message
 * listeners, while the two purchase answers are read from the attempt that asked for them, just
 * for the text about what was added.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { ComPropNumVo } from '#items/prop/ComPropNumVo';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { MapManager } from '../campaign/data/MapManager';
import {
  C_CITY_BUY_SWEEP_POWER,
  C_CITY_SWEEP,
  C_CITY_SWEEP_BUY,
  M_CITY_BUY_SWEEP_POWER,
  M_CITY_SWEEP,
  M_CITY_SWEEP_BUY,
  M_CITY_SWEEP_POWER_BUY_COUNT,
} from './messages';
import { TEXT_POWER_BOUGHT } from './texts';

const TEXT_SWEEPS_BOUGHT = 7212001;

export class CitySweepController extends Controller {
  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CITY_SWEEP_DETAILS_PANEL, ({ data: city }) =>
      PopPanelManager.creatPanel('map.CitySweepDetailsPanel')?.showPanel(city),
    );
    this.addEventListener(EventName.OPEN_CITY_SWEEP_PANEL, ({ data: { cityVo, requestSweepCount, targetId } }) =>
      PopPanelManager.creatPanel('map.CitySweepPanel')?.showPanel(cityVo, requestSweepCount, targetId),
    );
    this.addEventListener(EventName.OPEN_CITY_SWEEP_POWER_BUY_PANEL, () =>
      PopPanelManager.creatPanel('map.CitySweepPowerBuyPanel')?.open(),
    );
    this.addEventListener(EventName.REQUEST_CITY_SWEEP, ({ data: { cityId, sweepCount } }) =>
      attempt(C_CITY_SWEEP, { id: cityId, count: sweepCount }).until(M_CITY_SWEEP),
    );
    this.addEventListener(EventName.REQUEST_BUY_CITY_SWEEP_COUNT, ({ data: id }) =>
      attempt(C_CITY_SWEEP_BUY, { id })
        .until(M_CITY_SWEEP_BUY)
        .done(({ added }) => Message.say(TEXT_SWEEPS_BOUGHT, added)),
    );
    this.addEventListener(EventName.REQUEST_BUY_CITY_SWEEP_POWER, () =>
      attempt(C_CITY_BUY_SWEEP_POWER)
        .until(M_CITY_BUY_SWEEP_POWER)
        .done(({ added }) => Message.say(TEXT_POWER_BOUGHT, added)),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CITY_SWEEP, this.takeResults, this);
    this.socket.addMsgListener(M_CITY_SWEEP_POWER_BUY_COUNT, this.takeBuyCount, this);
  }

  /**
   * Turns the message into plain data for the windows: the id is unwrapped, and each sweep is
   * numbered by its place in the list, so a list of 3 gives the indexes 1, 2 and 3.
   */
  private takeResults({ id, list }: M_CITY_SWEEP): void {
    const results = list.map(({ awardList }, at) => ({
      index: at + 1,
      awardVoArray: awardList.map(({ tid, count }) => new ComPropNumVo(tid, count)),
    }));
    this.dispatcherEvent(EventName.UPDATE_CITY_SWEEP_DATA, { cityId: id.value, results });
  }

  private takeBuyCount({ count }: M_CITY_SWEEP_POWER_BUY_COUNT): void {
    // Stored before the event goes out, since the event carries no data and its listener reads the
    // count from MapManager.
    MapManager.getInstance().sweepPowerBuyCount = count;
    this.dispatcherEvent(EventName.UPDATE_SWEEP_POWER_BUY_COUNT);
  }
}
