import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { MoveMotionUtil } from '#ui/motion/MoveMotionUtil';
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
      claim: () => this.appDispatcher(claim, target.id),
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
    this.listen(manager, manager.changedEvent, this.refresh);
    for (const change of standing.changes) this.listenPerFrame(standing.source(), change, this.refresh);
    this.updateView(true);
  }

  private refresh(): void {
    this.updateView(false);
  }

  private updateView(isFirst: boolean): void {
    const { manager, standing, tip } = this.kind;
    this.setTipContent(tip(standing.value()));
    this.gList.updateData(manager().sorted(), isFirst);
  }

  /** The claimed awards fly to the bag now, as the list gives the row to another target afterwards. */
  private onClaimed({ data: id }: EngineEvent): void {
    const { claimedText } = this.kind;
    const row = (this.gList.shownCells as TargetItem[]).find(({ data }) => data.id === id);
    if (row) MoveMotionUtil.moveToBag(row.gAwards.cells);
    if (row && claimedText) Message.say(claimedText);
    this.refresh();
  }
}
