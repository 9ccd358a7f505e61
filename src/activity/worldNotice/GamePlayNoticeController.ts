import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { TimeUtil } from '#core/date/TimeUtil';
import { Timer } from '#core/time/Timer';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { GamePlayNoticeState, GamePlayNoticeType } from './GamePlayNoticeConfigVo';
import { GamePlayNoticeManager } from './GamePlayNoticeManager';

const { GAME_PLAY_NOTICE, ROYAL_BATTLE_RIGHT_TOP_1: ROYAL_IDLE, ROYAL_BATTLE_RIGHT_TOP_2: ROYAL_CALL } = SystemIconID;
const TO_START = 1;
const TO_END = 2;
const NONE_SEEN = -1;

/** Opens the window with the notices, and shows the icon of the royal battle at the right times. */
export class GamePlayNoticeController extends Controller {
  private royalState = NONE_SEEN;
  /** The time to which the royal battle's icon counts down, or 0. */
  private royalEnd = 0;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_GAME_PLAY_NOTICE_PANEL, ({ data: index }) => this.openPanel(index));
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data: id }) => {
      if (id === GAME_PLAY_NOTICE) this.openPanel();
      if (id === ROYAL_IDLE || id === ROYAL_CALL) this.dispatcherEvent(EventName.OPEN_ROYAL_BATTLE_PANEL);
    });
    // This icon is added as soon as the HUD exists and the function is open, so the timer can start.
    this.addEventListener(EventName.ADD_RIGHT_TOP_ICON_COMPLETE, ({ data: id }) => {
      if (id === GAME_PLAY_NOTICE) this.checkOpen();
    });
  }

  /** The next login creates a new HUD without these icons, so they have to be added again. */
  override clear(): void {
    Timer.remove(this, this.onTimerHandler);
    this.royalState = NONE_SEEN;
  }

  private openPanel(index = 0): void {
    PopPanelManager.creatPanel('gamePlayNotice.GamePlayNoticePanel')?.showPanel(index);
  }

  private checkOpen(): void {
    Timer.add(2, 0, this, this.onTimerHandler);
    this.onTimerHandler();
  }

  private onTimerHandler(): void {
    const notice = GamePlayNoticeManager.getInstance().getConfigVoByType(GamePlayNoticeType.ROYAL_BATTLE);
    if (!notice) return;
    const { state } = notice;
    const isReady = state === GamePlayNoticeState.READY;
    const isCalling = isReady || state === GamePlayNoticeState.IN_PROGRESS;
    const end = isCalling ? TimeUtil.getZeroTimeToday() + (isReady ? notice.startTime : notice.endTime) : 0;
    // While the phone slept, one battle may have ended and the next one begun.
    if (state === this.royalState && end === this.royalEnd) return;
    this.royalState = state;
    this.royalEnd = end;
    if (isCalling) this.callToBattle(end, isReady ? TO_START : TO_END);
    else {
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON, ROYAL_CALL);
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_COUNTDOWN, ROYAL_CALL);
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, ROYAL_IDLE);
    }
  }

  private callToBattle(endTime: number, state: number): void {
    this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, ROYAL_CALL);
    this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: ROYAL_CALL, endTime, state });
    this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON, ROYAL_IDLE);
  }
}
