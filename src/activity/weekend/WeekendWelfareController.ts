/*
 * Links the weekend event's messages and bus events to its manager. After an info message or a new
 * day it also checks whether the event has begun or ended, so that the hall can update its list.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { attempt } from '#core/wire/Attempt';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import {
  C_WEEKEND_WELFARE_GET,
  M_WEEKEND_WELFARE_CDG,
  M_WEEKEND_WELFARE_GET,
  M_WEEKEND_WELFARE_INFO,
} from './messages';
import { WeekendWelfareManager } from './WeekendWelfareManager';

const weekend = () => WeekendWelfareManager.getInstance();

export class WeekendWelfareController extends Controller {
  private wasInWindow?: boolean;

  override listNotification(): void {
    this.addEventListener(EventName.REQUEST_WEEKEND_WEFARE_DRAW, () =>
      attempt(C_WEEKEND_WELFARE_GET).until(M_WEEKEND_WELFARE_GET),
    );
    this.addEventListener(EventName.NEW_DAY, () => {
      weekend().showToday();
      this.followWindow();
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_WEEKEND_WELFARE_CDG, (message) => weekend().onItemCfgHandler(message));
    this.socket.addMsgListener(M_WEEKEND_WELFARE_GET, (message) => weekend().onStageDrawHandler(message));
    this.socket.addMsgListener(M_WEEKEND_WELFARE_INFO, (message) => {
      weekend().onBaseInfoHandler(message);
      this.followWindow();
    });
  }

  /**
   * Forgets the last value, so that the first one after a clear isn't taken for a change.
   */
  override clear(): void {
    this.wasInWindow = undefined;
  }

  /** Updates the hall when the weekend starts or ends, as the entry is listed only during it. */
  private followWindow(): void {
    const { isInWindow } = weekend();
    // `undefined` equals neither true nor false, so the first value is only stored. Later, false
    // followed by true gives `false === !true`, and the hall is told.
    if (this.wasInWindow === !isInWindow) CampaignHallManager.getInstance().listChanged();
    this.wasInWindow = isInWindow;
  }
}
