/*
 * Holds the last known state of one activity and derives from it whether its icon is due.
 * `setData` fills the record and then tells its listeners. The getters compute their answer at
 * each call, so it can change as time passes or functions open, without any event from here.
 */
import { SystemIconID } from '#core/const/SystemIconID';
import { WarActivityId } from '#core/const/WarActivityId';
import { GameManager } from '#core/state/GameManager';
import { EventDispatcher } from '#engine/events/EventDispatcher';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import type { WarActivityMsgVo } from './messages';

export const ActivtiyState = { READY: 1, START: 2, END: 3 } as const;

/**
 * Both hunts depend on the same function, so they open to the player together.
 */
const FUNCTIONS: Readonly<Record<number, number>> = {
  [WarActivityId.ROYAL_BATTLE]: SystemIconID.ROYAL_BATTLE,
  [WarActivityId.NANBAN_INVASION]: SystemIconID.NANBAN_INVASION,
  [WarActivityId.FAMOUS_BOSS]: SystemIconID.FAMOUS_BOSS,
  [WarActivityId.FAMOUS_BOSS2]: SystemIconID.FAMOUS_BOSS,
};

/** A timed activity of the world map. */
export class WarActivityVo extends EventDispatcher {
  static readonly ACITIVTY_UPDATE = 'ACITIVTY_UPDATE';

  activityId = 0;
  state = 0;
  /** When the present state ends: for an activity that is ready, this is its start. */
  endTime = 0;

  setData({ activityId, state, endTime }: WarActivityMsgVo): void {
    this.activityId = activityId.value;
    this.state = state.value;
    this.endTime = endTime;
    this.dispatchEventWith(WarActivityVo.ACITIVTY_UPDATE);
  }

  get leftTime(): number {
    // Rounded, and never below 0: with 0.4 left the result is already 0, so `isShowIcon` turns
    // false slightly before `endTime`.
    return Math.max(0, Math.round(this.endTime - GameManager.getInstance().clientTime));
  }

  get isReady(): boolean {
    return this.state === ActivtiyState.READY;
  }

  get isStart(): boolean {
    return this.state === ActivtiyState.START;
  }

  get isEnd(): boolean {
    return this.state === ActivtiyState.END;
  }

  get isShowIcon(): boolean {
    return (this.isReady || this.isStart) && this.leftTime > 0 && this.isFunctionOpen();
  }

  isFunctionOpen(): boolean {
    const id = FUNCTIONS[this.activityId];
    // An activity without an entry in `FUNCTIONS` counts as open.
    return !id || SystemOpenManager.getInstance().isSystempOpen(id);
  }
}
