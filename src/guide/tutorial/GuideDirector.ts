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

/** Milliseconds, since a slow phone has few frames. */
const Times = {
  /** A reward or a level-up comes a moment after what has earned it. */
  SETTLE: 200,
  /** Screens are asked again, since they can't know when the way to their control has become free. */
  ASK_AGAIN: 2000,
  /** So long the player is kept from a calm screen on which no finger comes. */
  COVER: 2000,
  /** He has closed the window that the step had opened. */
  LEFT: 1500,
  /** The server's answer would have come by then. */
  GIVE_UP: 6000,
  /** Nothing tells when a function opens. */
  LOOK_FOR_STAGE: 500,
};

/** What the director needs of whoever has the tutorial's views. */
export interface Presenter {
  /** The player has a finger or words before him. */
  isLeading(): boolean;
  /** Shows the step's own words; false if it has none. */
  present(row: GuideRow): boolean;
}

/** Keeps the tutorial going between its steps: starts what is due, sets the scene, and gives up what can't go on. */
export class GuideDirector {
  private readonly guide = GuideManager.getInstance();
  /** Keeps the scene and the HUD from the player while no finger does. */
  private cover: GuideView | null = null;
  /** How long it is since the player was last led, and for how much of that, up to now, the screen has been calm. */
  private waited = 0;
  private calm = 0;
  /** What lay in front when the step began, and whether another window has come since. */
  private before: DisplayObject | null = null;
  private hasOpened = false;

  constructor(private readonly presenter: Presenter) {}

  /** Called whenever the tutorial has moved. */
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
    const settles = calm < Times.SETTLE && this.calm >= Times.SETTLE;
    const asksAgain = Math.floor(waited / Times.ASK_AGAIN) < Math.floor(this.waited / Times.ASK_AGAIN);
    if (settles && (this.setScene(row) || this.presenter.present(row))) this.rest();
    else if (this.calm >= (this.hasOpened ? Times.LEFT : Times.GIVE_UP)) {
      // What the step waits for may still come, once the network moves again.
      if (!Pings.getInstance().isAwaited) this.guide.recordGuideStageEnd();
    } else if (settles || asksAgain) GameDispatcher.send(EventName.DO_NEXT_GUIDE);
  }

  private layCover(): void {
    this.cover ??= new GuideView();
    // Just after a step it lies over the windows too, so that a double tap doesn't close the next one.
    const layer = this.guide.checkGameClickEnable() ? LayerManager.guideLayer : LayerManager.subPopGuideLayer;
    if (this.cover.parent !== layer) layer.addChildAt(this.cover, 0);
    this.cover.visible = !isFighting() && this.calm < Times.COVER;
  }

  /** Whether the player had to be taken elsewhere. */
  private setScene({ scene }: GuideRow): boolean {
    const scenes = SceneManager.getInstance();
    if (scene === 'city' && !scenes.inMainCityMap()) GameDispatcher.send(EventName.SHOW_MAINCITY_MAP);
    else if (scene === 'campaign' && !scenes.inCopyCityMap()) GameDispatcher.send(EventName.SHOW_CITY_MAP);
    else return false;
    // A scene that refuses him brings no curtain, and then the stage runs out of time.
    return isCurtained();
  }
}
