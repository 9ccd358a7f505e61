import { QueueManager } from '#city/queue/QueueManager';
import { freeFinish } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { CountryManager } from '#country/nation/CountryManager';
import { HelpType } from '#country/nation/constants';
import { tutorial } from '#guide/tutorial/tutorial';
import { Message } from '#ui/message/Message';
import { openUpgrade } from '../building/openUpgrade';
import { isResBuild, kindOf } from '../city/buildingIds';
import type { MainCityBuildLvVo } from '../city/MainCityBuildLvVo';
import { MainCityManager } from '../city/MainCityManager';
import { BuildQueueStatus } from '../iconBar/BuildQueueIcon';
import type { CityEntrance } from './CityEntrance';
import { siteMiddle } from './CitySites';
import { showResBuildSelect } from './cityWindows';

const TEXT_NOTHING_TO_UPGRADE = 65913;
const TEXT_NO_FREE_PLOT = 32190;
const QUEUE_ICONS: readonly number[] = [SystemIconID.BUILD_QUEUE_1, SystemIconID.BUILD_QUEUE_2];
const FOR_SALE: readonly number[] = [BuildQueueStatus.NOT_HIRED, BuildQueueStatus.HIRE_OVER];
const BUILT = 1;

/** The data of `MAINCITY_MOVE_TO_BUILD`. */
export interface MoveRequest {
  readonly targetID?: number;
  readonly queueID?: number;
  readonly isLeftTopClick?: boolean;
}

/** The data of `LEFT_TOP_ICON_CLICK`. */
export interface QueueIconTap {
  readonly systemId: number;
  readonly status: number;
  readonly queueId: number;
}

const { send } = GameDispatcher;

/** Leads the player to a building, for a task, an icon or a requirement. */
export class CityUsher {
  private readonly city = MainCityManager.getInstance();

  constructor(private readonly entrance: CityEntrance) {}

  /** Leads to a building; by default to the one with the lowest level. */
  moveToBuild({ targetID, queueID, isLeftTopClick }: MoveRequest): void {
    const { city } = this;
    const id = city.getBuildLvVoByQueueID(queueID ?? 0)?.buildID || targetID || city.getMinLvBuildId();
    if (!id) {
      Message.say(TEXT_NOTHING_TO_UPGRADE);
      return;
    }
    if (isLeftTopClick) city.isLeftTopClick = true;
    this.goTo(id);
  }

  /**
   * Leads to the building of a task. The task has a building's id, or a kind of building and the level that another one
   * of this kind has to reach.
   */
  moveToTask([id, level]: readonly (number | string)[]): void {
    const target = level === undefined ? Number(id) : this.nearestBelow(Number(id), Number(level));
    if (target > 0) this.goTo(target);
  }

  onQueueIcon({ systemId, status, queueId }: QueueIconTap): void {
    if (!QUEUE_ICONS.includes(systemId) || !tutorial.checkGameClickEnable()) return;
    if (FOR_SALE.includes(status)) send(EventName.OPEN_BUILD_QUEUE_VIEW);
    else if (queueId > 0) this.hurry(queueId);
    else this.moveToBuild({ isLeftTopClick: true });
  }

  /**
   * Leads to the building that should be upgraded next, of one kind or of all. If no queue is free, leads to an upgrade
   * to speed up.
   */
  suggest(kind?: number): void {
    const { city } = this;
    const upgrading = city.getBulidListInQueue();
    if (!city.hasFreeQueue()) {
      if (upgrading.length) this.openWindowOf(upgrading[0]);
      return;
    }
    const id = city.getMinLvBuildId(kind);
    const busy = upgrading.find(({ buildID }) => kindOf(buildID) === kind);
    if (!kind) {
      if (id) this.openUpgrade(id);
      else Message.say(TEXT_NOTHING_TO_UPGRADE);
    } else if (id) this.entrance.inCity((map) => map.moveToPoint(id));
    else if (busy) this.openWindowOf(busy);
    else this.openUpgrade(kind);
  }

  /** Opens the upgrade of a building. For a kind, this is its highest building, or an empty plot if there is none. */
  openUpgrade(id: number): void {
    this.entrance.inCity((map) => {
      const isKind = isResBuild(id) && id === kindOf(id);
      const building = isKind ? this.city.getResBuildMaxLvByBuildType(id) : this.city.getBuildLvById(id);
      if (building) {
        this.openWindowOf(building);
        map.moveToPoint(building.buildID, true);
      } else if (isResBuild(id)) this.findPlot(kindOf(id));
    });
  }

  findPlot(kind: number): void {
    this.entrance.inCity((map) => {
      const site = map.sites.ofPlot(map.sites.freePlotId);
      if (!site) {
        Message.say(TEXT_NO_FREE_PLOT);
        return;
      }
      const { x, y } = siteMiddle(site);
      map.moveToPointByPos(x, y);
      showResBuildSelect(site.row.resBuildPosId, kind);
    });
  }

  private goTo(id: number): void {
    const map = this.entrance.shownMap;
    if (isResBuild(id) && !this.city.getResBuildMaxLvByBuildType(id)) this.findPlot(kindOf(id));
    else if (map) map.moveToPoint(id);
    else send(EventName.SHOW_MAINCITY_MAP, { id });
  }

  /** Shortens the upgrade in a queue in the cheapest way. */
  private hurry(queueId: number): void {
    const building = this.city.getBuildLvVoByQueueID(queueId);
    if (!building) return;
    const helpId = building.buildID;
    this.entrance.shownMap?.moveToPointByBuildId(helpId);
    if (!QueueManager.getInstance().getQueueVo(queueId)?.leftTime) return;
    if (building.isFreeSpeedUp) send(EventName.QUEUE_SPEED_UP, freeFinish(queueId));
    else if (CountryManager.getInstance().help.canAskHelp(helpId))
      send(EventName.SEND_COUNTRY_HELP, { helpType: HelpType.BUILD, helpId });
    else send(EventName.OPEN_SPEED_UP_PANEL_NEW, queueId);
  }

  private openWindowOf({ buildID }: MainCityBuildLvVo): void {
    const row = this.city.getMainCityMapConfigVoById(buildID);
    if (row) openUpgrade(row);
  }

  /** The building of a kind that is closest below a level; 0 for none. */
  private nearestBelow(kind: number, level: number): number {
    const { city } = this;
    const below = city
      .getMapConfigVoArrByType(kind)
      .flatMap(({ id }) => city.getBuildLvById(id) ?? [])
      .filter((building) => building.status === BUILT && building.level > 0 && building.level < level);
    return below.sort((a, b) => b.level - a.level || a.buildID - b.buildID)[0]?.buildID ?? 0;
  }
}
