import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { Timer } from '#core/time/Timer';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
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
    if (!SystemOpenManager.getInstance().isSystempOpen(ROYAL_IDLE)) return;
    const notice = GamePlayNoticeManager.getInstance().getConfigVoByType(GamePlayNoticeType.ROYAL_BATTLE);
    const state = notice?.state;
    if (!notice || state === undefined || state === this.royalState) return;
    this.royalState = state;
    if (state === GamePlayNoticeState.READY) this.callToBattle(notice.startTime - notice.nowTime, TO_START);
    else if (state === GamePlayNoticeState.IN_PROGRESS) this.callToBattle(notice.endTime - notice.nowTime, TO_END);
    else {
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON, ROYAL_CALL);
      this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON_COUNTDOWN, ROYAL_CALL);
      this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, ROYAL_IDLE);
    }
  }

  private callToBattle(seconds: number, state: number): void {
    const endTime = GameManager.getInstance().serverSec + seconds;
    this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, ROYAL_CALL);
    this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON_COUNTDOWN, { systemId: ROYAL_CALL, endTime, state });
    this.dispatcherEvent(EventName.REMOVE_RIGHT_TOP_ICON, ROYAL_IDLE);
  }
}
