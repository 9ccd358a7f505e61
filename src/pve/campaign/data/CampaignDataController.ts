/*
 * Carries campaign data between the socket and `MapManager`. Two bus events become requests to the
 * server; incoming messages are written into the manager or simply passed on as events. Handlers
 * store first and dispatch afterwards, so listeners can read the new values straight from the
 * manager.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { CityAttacHerokDataVo, MapManager } from './MapManager';
import {
  C_PASS_HERO_AWARD,
  C_PASS_HERO_INFO,
  M_CITY_DATA,
  M_CITY_PANEL,
  M_CITY_SWEEP_POWER_TIME,
  M_CITY_UPDATE,
  M_PASS_HERO_INFO,
} from './messages';

/** Keeps the cities as the server has them. */
export class CampaignDataController extends Controller {
  private readonly manager = MapManager.getInstance();

  override listNotification(): void {
    this.addEventListener(EventName.SEND_MONSTOR_GETSTATE, () => this.socket.request(C_PASS_HERO_INFO));
    this.addEventListener(EventName.SEND_MONSTOR_GETAWARD, ({ data: id }) =>
      this.socket.request(C_PASS_HERO_AWARD, { id }),
    );
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CITY_DATA, this.takeEnemies, this);
    this.socket.addMsgListener(M_CITY_PANEL, this.takeAllCities, this);
    this.socket.addMsgListener(M_CITY_UPDATE, this.takeCity, this);
    this.socket.addMsgListener(M_CITY_SWEEP_POWER_TIME, this.takePowerTime, this);
    this.socket.addMsgListener(M_PASS_HERO_INFO, () => this.dispatcherEvent(EventName.UPDATE_MONSTER_STATE), this);
  }

  private takeEnemies({ id, heroList }: M_CITY_DATA): void {
    // The id and the list change together before the event goes out, because
    // `CityEnemyEmbattlePanel` uses the id to decide whether the list is about its city.
    this.manager.enemyCityId = id.value;
    this.manager.currentCityEnemyList = heroList.map(({ tid, lv, pos, hp, maxHp, fight }) =>
      Object.assign(new CityAttacHerokDataVo(), { tid, lv: lv.value, pos: pos.value, hp, maxHp, fight }),
    );
    this.dispatcherEvent(EventName.CITY_ENEMY_DATA_CALLBACK, id.value);
  }

  private takeAllCities({ list }: M_CITY_PANEL): void {
    // Must be read before the loop, as `updateCityData` adds newly passed cities to the list being
    // counted.
    const passed = this.manager.getAllPassCityCount();
    for (const city of list) this.manager.updateCityData(city);
    // The ids were added in order of arrival. The comparer is needed because a plain `sort()`
    // compares as text and would put 103 before 99.
    this.manager.passCityId.sort((a, b) => a - b);
    this.dispatcherEvent(EventName.UPDATE_RAGIONCITY_DATA);
    this.announce(passed);
  }

  private takeCity(city: M_CITY_UPDATE): void {
    const passed = this.manager.getAllPassCityCount();
    this.manager.updateCityData(city);
    this.announce(passed);
  }

  private takePowerTime({ nextTime }: M_CITY_SWEEP_POWER_TIME): void {
    this.manager.sweepPowerTime = nextTime;
  }

  /**
   * If 4 cities were passed before and 5 are now, the pass awards are worked out again and
   * announced. If only stars changed, the count stays equal and that part is skipped, while the
   * milestones and `CITY_UPDATE` follow either way.
   */
  private announce(passedBefore: number): void {
    if (this.manager.getAllPassCityCount() !== passedBefore) {
      this.manager.makePassAwardListState();
      this.manager.dispatchEventWith(MapManager.PASS_CITY_NUM_UPDATE);
      this.dispatcherEvent(EventName.UPDATE_CITY_PASS_AWARD_PANEL);
    }
    // Rebuilds the milestone list that the next event's listeners will look at.
    this.manager.setPreState();
    this.dispatcherEvent(EventName.UPDATE_BATTELE_PRE_VIEW);
    this.dispatcherEvent(EventName.CITY_UPDATE);
  }
}
