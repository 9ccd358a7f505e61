import { shared } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';
import { LoginManager } from '../login/LoginManager';
import { ReportLoadingType } from './ReportLoadingType';
import { ReportStep } from './ReportStep';

class Statistics {
  /** Only new accounts report their loading times. */
  NO_REPORT = false;
  /** What is being timed. */
  LOADING_TYPE: number = ReportLoadingType.LOGIN;
  /** When that began, on the engine's clock. */
  LOADING_START_TIME = 0;

  /** Reports a `ReportStep`. */
  reportStep(step: number): void {
    const serverId = step >= ReportStep.GET_ACCOUNT_INFO ? ConfigManager.serverID : 0;
    WebInterfaceUtil.reportStep(step, LoginManager.getInstance().gameUserId, serverId);
  }

  /** Begins to time a `ReportLoadingType`. */
  startLoading(kind: number): void {
    this.LOADING_TYPE = kind;
    this.LOADING_START_TIME = Clock.getInstance().now;
  }

  /** Reports how long it took, unless something else has been timed since. */
  reportLoadingTime(kind: number): void {
    if (this.NO_REPORT || kind !== this.LOADING_TYPE) return;
    WebInterfaceUtil.reportLoadingTime(kind, Clock.getInstance().now - this.LOADING_START_TIME);
  }
}

/** Tells the operator how players get into the game, and how long they wait. */
export const ReportStatisticsUtil = shared(Statistics);
