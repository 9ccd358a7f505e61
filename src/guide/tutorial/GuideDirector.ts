import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Pings } from '#core/wire/Pings';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Clock } from '#engine/time/Clock';
import { GuideManager } from './GuideManager';
import type { GuideRow } from './GuideRow';
import { GuideView } from './GuideView';
import { frontWindow, isCalm, isCurtained, isFighting } from './screen';

/** In milliseconds and not in frames, since slow phones have fewer frames. */
const Times = {
  /**
   * How long the screen has to be calm before a step is shown. Rewards and level-ups appear a moment after the action
   * that caused them.
   */
  SETTLE: 200,
  /** How often screens are asked again to point at their control. They don't know when it is no longer covered. */
  ASK_AGAIN: 2000,
  /** How long a calm screen without a finger is blocked. */
  COVER: 2000,
  /** After this time on a calm screen the stage ends, if the player has closed the window that the step had opened. */
  LEFT: 1500,
  /** After this time on a calm screen the stage ends in any case. The server would have answered by then. */
  GIVE_UP: 6000,
  /** How often the next stage's condition is checked. There is no event when a function opens. */
  LOOK_FOR_STAGE: 500,
};

/** What `GuideDirector` needs from `GuideController`, which has the tutorial's views. */
export interface Presenter {
  /** Whether the player sees a finger or a text of the tutorial. */
  isLeading(): boolean;
  /** Shows the dialogue or text of a step. Returns false if it has none. */
  present(row: GuideRow): boolean;
}

/**
 * Keeps the tutorial going between its steps. It starts the next stage, leads the player to the right scene, and ends
 * stages that can't continue.
 */
export class GuideDirector {
  private readonly guide = GuideManager.getInstance();
  /** An invisible view that blocks the scene and the HUD while no finger is shown. */
  private cover: GuideView | null = null;
  /** The time since the player last saw a finger or a text, and for how long the screen has been calm since. */
  private waited = 0;
  private calm = 0;
  /** The front window at the start of the step, and whether another window has opened since. */
  private before: DisplayObject | null = null;
  private hasOpened = false;
  /** Whether the server has dealt with everything that was sent before the screen became calm. */
  private isDealtWith = () => false;

  constructor(private readonly presenter: Presenter) {}

  /** Call this after each change of the tutorial's place. */
  watch(): void {
    const { guide } = this;
    const clock = Clock.getInstance();
    if (guide.isStageRunning) {
      clock.removeFrame(this.lookForStage, this);
      clock.addFrame(this.lead, this);
    } else {
      this.stop();
      if (!guide.isAllGuideEnd) clock.addFrame(this.lookForStage, this);
    }
  }

  stop(): void {
    const clock = Clock.getInstance();
    clock.removeFrame(this.lead, this);
    clock.removeFrame(this.lookForStage, this);
    this.cover?.removeFromParent();
    this.cover = this.before = null;
    this.hasOpened = false;
    this.rest();
  }

  newStep(): void {
    this.before = frontWindow();
    this.hasOpened = false;
    this.rest();
  }

  private rest(): void {
    this.waited = this.calm = 0;
  }

  private lookForStage(elapsed: number): void {
    this.waited += elapsed;
    if (this.waited < Times.LOOK_FOR_STAGE) return;
    this.waited = 0;
    if (isCalm()) this.guide.startDueStage();
  }

  private lead(elapsed: number): void {
    const row = this.guide.getCurrentGuideConfig();
    this.layCover();
    const front = frontWindow();
    this.hasOpened ||= front !== null && front !== this.before;
    if (!row || this.presenter.isLeading() || isCurtained() || isFighting()) {
      this.rest();
      return;
    }
    const { waited, calm } = this;
    this.waited += elapsed;
    this.calm = isCalm() ? calm + elapsed : 0;
    const pings = Pings.getInstance();
    const settles = calm < Times.SETTLE && this.calm >= Times.SETTLE;
    if (settles) this.isDealtWith = pings.mark();
    const asksAgain = Math.floor(waited / Times.ASK_AGAIN) < Math.floor(this.waited / Times.ASK_AGAIN);
    if (settles && (this.setScene(row) || this.presenter.present(row))) this.rest();
    else if (this.calm >= (this.hasOpened ? Times.LEFT : Times.GIVE_UP)) {
      // While an answer is missing because of the network, the step may still continue.
      if (!pings.isAwaited || this.isDealtWith()) this.guide.recordGuideStageEnd();
    } else if (settles || asksAgain) GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  }

  private layCover(): void {
    this.cover ??= new GuideView();
    // Just after a step, the cover is also above the windows. Otherwise the second tap of a double tap could close the
    // next window.
    const layer = this.guide.checkGameClickEnable() ? LayerManager.guideLayer : LayerManager.subPopGuideLayer;
    if (this.cover.parent !== layer) layer.addChildAt(this.cover, 0);
    this.cover.visible = !isFighting() && this.calm < Times.COVER;
  }

  /** Returns true if the player is being led to another scene. */
  private setScene({ scene }: GuideRow): boolean {
    const scenes = SceneManager.getInstance();
    if (scene === 'city' && !scenes.inMainCityMap()) GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
    else if (scene === 'campaign' && !scenes.inCopyCityMap()) GameDispatcher.send(EventName.SHOW_CITY_MAP);
    else return false;
    // If the scene can't be entered, no loading screen appears. The stage then ends after `GIVE_UP`.
    return isCurtained();
  }
}
