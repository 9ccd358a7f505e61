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
 * The base of panels that show rewards. If new rewards come while the panel is open, they are shown after the player
 * has closed it.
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

  /** Opens the panel, or waits until the earlier rewards are closed. `fill` creates the content and sets the size. */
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
    // If all windows are being closed, a battle or another scene comes next. Further rewards are shown after that.
    const isCalledAway = PopPanelManager.getInstance().isClosingAll;
    Clock.getInstance().setTimeout(this.goOn, this, CALLBACK_DELAY, this.waiting, isCalledAway, done);
  }

  /** The rewards that wait until the panel is closed. */
  private get waiting(): (() => void)[] {
    const { byPanel } = WaitingRewards.getInstance();
    const waiting = byPanel.get(this) ?? [];
    byPanel.set(this, waiting);
    return waiting;
  }

  private goOn(waiting: (() => void)[], isCalledAway: boolean, done?: RewardCallBack): void {
    // After a logout there is a new list. Then the callback and the rewards of the last player are dropped.
    if (waiting !== this.waiting) return;
    done?.();
    const next = waiting.shift();
    if (next && isCalledAway) rewardQuestions.whenCalm(next);
    else next?.();
  }
}
