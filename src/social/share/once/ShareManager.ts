/*
 * Holds the two one-time rewards, for sharing and for following. Both use the same class and
 * differ in the event that announces a new state. The server's messages fill in awards and state
 * separately, and views read them from here.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Manager } from '#core/state/Manager';
import { type ShareAwardVo, ShareState } from '../messages';

/** A reward that can be claimed once. */
export class ShareReward {
  awards: { tid: number; count: number }[] = [];
  state: number = ShareState.NOT_YET;

  /**
   * The event to send when this reward's state is set, so that a view can listen to one reward
   * without hearing the other.
   */
  constructor(readonly changed: 'GAME_SHARE_STATE_CHANGE' | 'WECHAT_ATTENTION_STATE_CHAGE') {}

  get isClaimable(): boolean {
    return this.state === ShareState.CLAIMABLE;
  }

  setAwards(entries: readonly ShareAwardVo[]): void {
    // Renames the wire's id and num to the tid and count that the item displays expect.
    this.awards = entries.map(({ id, num }) => ({ tid: id, count: num }));
  }

  /**
   * The state is stored before the event goes out, as listeners read it back from this object. The
   * event is sent even if the state is the same as before.
   */
  setState(state: number): void {
    this.state = state;
    GameDispatcher.send(this.changed);
  }
}

export class ShareManager extends Manager {
  readonly share = new ShareReward(EventName.GAME_SHARE_STATE_CHANGE);
  readonly follow = new ShareReward(EventName.WECHAT_ATTENTION_STATE_CHAGE);
}
