import { shared } from '#engine/base/single';
import { Clock } from '#engine/time/Clock';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';
import { ConfigManager } from '../login/ConfigManager';
import { LoginManager } from '../login/LoginManager';
import { ReportLoadingType } from './ReportLoadingType';
import { ReportStep } from './ReportStep';

class Statistics {
  /** True for accounts that have a role already. Only new ones report their loading times. */
  NO_REPORT = false;
  /** The kind of loading that is being measured. */
  LOADING_TYPE: number = ReportLoadingType.LOGIN;
  /** When the measurement began, on the engine's clock. */
  LOADING_START_TIME = 0;

  /** Reports a `ReportStep`. */
  reportStep(step: number): void {
    const serverId = step >= ReportStep.GET_ACCOUNT_INFO ? ConfigManager.serverID : 0;
    WebInterfaceUtil.reportStep(step, LoginManager.getInstance().gameUserId, serverId);
  }

  /** Starts to measure a `ReportLoadingType`. */
  startLoading(kind: number): void {
    this.LOADING_TYPE = kind;
    this.LOADING_START_TIME = Clock.getInstance().now;
  }

  /** Reports the measured time, unless another measurement has begun since. */
  reportLoadingTime(kind: number): void {
    if (this.NO_REPORT || kind !== this.LOADING_TYPE) return;
    WebInterfaceUtil.reportLoadingTime(kind, Clock.getInstance().now - this.LOADING_START_TIME);
  }
}

/** Reports to the operator how far players get into the game, and how long they wait. */
export const ReportStatisticsUtil = shared(Statistics);
