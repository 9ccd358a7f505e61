import { Manager } from '#core/state/Manager';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { Clock } from '#engine/time/Clock';
import { Effect } from '../effect/Effect';
import { Frame, MAIN_SIZE } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';
import { PopPanelManager } from '../window/PopPanelManager';
import { rewardQuestions } from './rewardQuestions';

const BORDER_EFFECT = 5011;
const CALLBACK_DELAY = 300;

export type RewardCallBack = (() => void) | null;

class WaitingRewards extends Manager {
  readonly byPanel = new Map<RewardPanel, (() => void)[]>();
}

/**
 * Shows what the player has received. Rewards that come while others are on the screen wait until he has seen
 * those.
 */
export abstract class RewardPanel extends PopPanel {
  gScroll: Scroller;
  gGroup: Group;
  private gEffect?: Effect | null;
  private done?: (() => void) | null;
  /** Shows the same rewards again. */
  private repeat: () => void;

  constructor(skinName: string) {
    super(skinName, Frame.BARE);
    this.setSize(MAIN_SIZE.width, MAIN_SIZE.height);
  }

  override get isNews(): boolean {
    return true;
  }

  /** Opens the panel as soon as it is free; `fill` puts the cells into it and gives it its size. */
  protected present(fill: () => void, callBack: RewardCallBack, owner: unknown): void {
    if (this.isPop) {
      this.waiting.push(() => this.present(fill, callBack, owner));
      return;
    }
    this.done = callBack && (() => callBack.call(owner));
    this.repeat = () => this.present(fill, null, null);
    this.gScroll.stopAnimation();
    this.gScroll.scrollV = 0;
    fill();
    this.open();
  }

  override tellLater(): void {
    this.waiting.unshift(this.repeat);
  }

  override active(): void {
    super.active();
    this.gEffect = Effect.createEffect(BORDER_EFFECT);
    this.gEffect.showEffect(320, 10, this, 1);
  }

  override deActive(): void {
    super.deActive();
    this.gEffect?.reset();
    this.gEffect = null;
    const { done } = this;
    this.done = null;
    // Where all windows close, a battle or another scene follows.
    const isCalledAway = PopPanelManager.getInstance().isClosingAll;
    Clock.getInstance().setTimeout(this.goOn, this, CALLBACK_DELAY, this.waiting, isCalledAway, done);
  }

  /** The rewards that came while others were on the screen. */
  private get waiting(): (() => void)[] {
    const { byPanel } = WaitingRewards.getInstance();
    const waiting = byPanel.get(this) ?? [];
    byPanel.set(this, waiting);
    return waiting;
  }

  private goOn(waiting: (() => void)[], isCalledAway: boolean, done?: RewardCallBack): void {
    // After a logout there is another list, and nothing of the last player's goes on.
    if (waiting !== this.waiting) return;
    done?.();
    const next = waiting.shift();
    if (next && isCalledAway) rewardQuestions.whenCalm(next);
    else next?.();
  }
}
