/*
 * Runs a small state machine for video recording: IDLE, then RECORDING, then RECORDED, from where
 * a new recording can start. The start and stop buttons change the state, and updateRecordView
 * derives all that is visible from it. While a recording runs, a timer repeats that update to move
 * the time on.
 */
import { TimeUtil } from '#core/date/TimeUtil';
import { Timer } from '#core/time/Timer';
import { Clock } from '#engine/time/Clock';
import { HudPart } from './HudPart';
import { hudQuestions } from './hudQuestions';
import type { MainUI } from './MainUI';

enum RecordState {
  IDLE,
  RECORDING,
  RECORDED,
}

const SHARE = '分享视频';

/** The buttons for recording a video of the game, if the host can do that. */
export class HudRecording extends HudPart {
  private gRecordState = RecordState.IDLE;
  private startTime = 0;

  constructor(hud: MainUI) {
    super(hud);
    hud.buttons.add(hud.gBtnRecord, () => this.start());
    hud.buttons.add(hud.gBtnRecording, () => this.stop());
    hud.buttons.add(hud.gTxtRecordTime, () => {
      // The same label shows the running time during a recording, and a tap must do nothing then.
      if (this.gRecordState === RecordState.RECORDED) hudQuestions.recorder()?.share();
    });
    this.updateRecordView();
  }

  show(shown: boolean): void {
    this.hud.gGroupRecord.visible = shown && hudQuestions.recorder() !== null;
  }

  override dispose(): void {
    // Ends the recording and also removes the timer, which would otherwise go on updating this
    // part after the logout.
    if (this.gRecordState === RecordState.RECORDING) this.stop();
    super.dispose();
  }

  private start(): void {
    hudQuestions.recorder()?.start();
    this.gRecordState = RecordState.RECORDING;
    this.startTime = Clock.getInstance().now;
    Timer.add(1, 0, this, this.updateRecordView);
    this.updateRecordView();
  }

  private stop(): void {
    hudQuestions.recorder()?.stop();
    this.gRecordState = RecordState.RECORDED;
    // Names the same owner and method as Timer.add in start, so the two have to change together.
    Timer.remove(this, this.updateRecordView);
    this.updateRecordView();
  }

  private updateRecordView(): void {
    const { gBtnRecord, gBtnRecording, gTxtRecordTime } = this.hud;
    const running = this.gRecordState === RecordState.RECORDING;
    // Whole seconds since the start, rounded down: a difference of 65400 gives 65. Used only while
    // recording.
    const seconds = Math.floor((Clock.getInstance().now - this.startTime) / 1000);
    gBtnRecord.visible = !running;
    gBtnRecording.visible = running;
    gTxtRecordTime.visible = this.gRecordState !== RecordState.IDLE;
    gTxtRecordTime.text = running ? TimeUtil.getTimeStrBySeconds(seconds, '{1}:{0}') : SHARE;
  }
}
