/*
 * Shows an event's targets as a list of rows that can be claimed. A `TargetKind` supplies the
 * manager, the player's value and the texts. A row turns its target into a `Claim` and starts the
 * claim; the page listens to the manager and to the player's value, and redraws the tip and the
 * sorted list when either changes.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { BaseHallTabView } from '../../hall/BaseHallTabView';
import { type Claim, ClaimRow } from '../ClaimRow';
import type { Standing, Target } from './Target';
import type { ClaimEvent } from './TargetController';
import type { TargetManager } from './TargetManager';

/** What differs between the pages of targets. */
export interface TargetKind {
  readonly manager: () => TargetManager;
  readonly standing: Standing;
  readonly claim: ClaimEvent;
  readonly goal: (need: number) => string;
  /** Markup beside the countdown, made from the player's own value. */
  readonly tip: (own: number) => string;
  /** Leads to the place where the target is reached. */
  readonly go?: () => void;
  readonly lockedText?: number;
  readonly claimedText?: number;
}

export abstract class TargetItem extends ClaimRow<Target> {
  /**
   * It has to use the same manager as the kind given to the page, or the page would miss the
   * events of its rows' claims.
   */
  protected abstract readonly kind: TargetKind;

  protected describe(target: Target): Claim {
    const { manager, standing, claim, goal, go, lockedText } = this.kind;
    return {
      title: goal(target.need),
      awards: target.awards,
      state: manager().stateOf(target),
      go,
      progress: [standing.value(), target.need],
      lockedHint: lockedText ? LanguageUtil.getLanguage(lockedText) : undefined,
      // The attempt waits for the claimed event with this target's own id, so the claim of another
      // target doesn't complete it. The awards are shown as won only after that.
      claim: () =>
        attempt(claim, target.id)
          .until(manager(), manager().claimedEvent, ({ data }) => data === target.id)
          .done(() => this.tellWon(target.awards)),
    };
  }
}

export class TargetPage extends BaseHallTabView {
  readonly gList: LumScroller;

  constructor(
    private readonly kind: TargetKind,
    Row: new () => TargetItem,
  ) {
    super(undefined, true);
    this.gList = this.addList(Row);
  }

  override active(): void {
    super.active();
    const { standing } = this.kind;
    const manager = this.kind.manager();
    this.listen(manager, manager.claimedEvent, this.onClaimed);
    // The claimed awards fly to the bag before the list gives their row to another target.
    for (const event of [manager.claimedEvent, manager.changedEvent]) this.listenPerFrame(manager, event, this.refresh);
    for (const change of standing.changes) this.listenPerFrame(standing.source(), change, this.refresh);
    // Draws at once from what the manager already holds, as changes made before the page began to
    // listen bring no event.
    this.updateView(true);
  }

  private refresh(): void {
    this.updateView(false);
  }

  private updateView(isFirst: boolean): void {
    const { manager, standing, tip } = this.kind;
    this.setTipContent(tip(standing.value()));
    // Only the first drawing moves the list to its start; a refresh passes false.
    this.gList.updateData(manager().sorted(), isFirst);
  }

  private onClaimed(): void {
    const { claimedText } = this.kind;
    if (claimedText) Message.say(claimedText);
  }
}
