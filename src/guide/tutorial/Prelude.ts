/*
 * Runs the opening, the choice and the start of the battle as a chain of CLOSE events. The end of
 * the opening shows the choice, or starts the battle at once if a partner is already known; the
 * end of the choice starts the battle. Two timers prepare what comes later while the opening
 * plays, and `end` breaks off the chain at any point.
 */
import { ReportStatisticsUtil } from '#boot/report/ReportStatisticsUtil';
import { ReportStep } from '#boot/report/ReportStep';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { GameSocket } from '#core/wire/GameSocket';
import { EngineEvent } from '#engine/events/EngineEvent';
import { Clock } from '#engine/time/Clock';
import { FightController } from '#fight/control/FightController';
import { FightManager } from '#fight/data/FightManager';
import { GuideManager } from './GuideManager';
import { GuidePreludePanel } from './GuidePreludePanel';
import { C_GUIDE_BATTLE_DATA } from './messages';
import { SelectPartnerView } from './SelectPartnerView';

/**
 * Milliseconds between the start of the opening and the request for the battle's data.
 */
const ASK_AFTER = 30;
/** Milliseconds after which the partners' pictures are loaded. The opening's own pictures have arrived by then. */
const PREPARE_AFTER = 3000;

/** Leads a new player through the opening, the choice of his partner, and the first battle. */
export class Prelude {
  private readonly guide = GuideManager.getInstance();
  private readonly panel = new GuidePreludePanel();
  private partnerView: SelectPartnerView | null = null;
  private readonly timers: number[];

  constructor() {
    const clock = Clock.getInstance();
    this.panel.addEventListener(EngineEvent.CLOSE, this.onOpeningEnd, this);
    this.panel.showPanel();
    GameDispatcher.send(EventName.SHOWED_GUIDE_PRELUDE);
    // The second timer creates the choice invisibly. If the player has skipped the opening sooner,
    // the view already exists, and without the check this call would hide it again.
    this.timers = [
      clock.setTimeout(() => GameSocket.getInstance().request(C_GUIDE_BATTLE_DATA), this, ASK_AFTER),
      clock.setTimeout(() => !this.partnerView && this.openSelectPartnerPanel(false), this, PREPARE_AFTER),
    ];
  }

  /** Removes the prelude's views, and ends its battle if that is still running. */
  end(): void {
    // A timer that is still running would otherwise send the request or add the partners' view
    // after the end.
    for (const timer of this.timers) Clock.getInstance().clearTimeout(timer);
    // Removing the views directly dispatches no CLOSE, so the chain doesn't go on to the battle.
    this.panel.removeFromParent();
    this.partnerView?.removeFromParent();
    FightController.getInstance().clear();
    FightManager.getInstance().isFight = false;
  }

  private openSelectPartnerPanel(visible = true): void {
    if (this.guide.beautyHeroId) return;
    // The view is created once, by the timer or by the end of the opening, whichever comes first.
    // Later calls only change its visibility.
    if (!this.partnerView) {
      this.partnerView = new SelectPartnerView();
      this.partnerView.addEventListener(EngineEvent.CLOSE, this.startBattle, this);
      this.partnerView.showPanel();
    }
    this.partnerView.visible = visible;
    // The hidden preparation isn't reported, only the moment at which the player sees the choice.
    if (visible) ReportStatisticsUtil.reportStep(ReportStep.ENTER_SELECT_BEAUTY);
  }

  private onOpeningEnd(): void {
    if (this.guide.beautyHeroId) this.startBattle();
    else this.openSelectPartnerPanel();
  }

  private startBattle(): void {
    this.guide.recordNextGuideStep();
    GameDispatcher.send(EventName.ENTER_PRELUDE_GUIDE_BATTLE);
  }
}
