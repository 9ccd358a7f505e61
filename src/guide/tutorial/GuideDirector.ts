import { LayerManager } from '#core/app/LayerManager';
import { SceneManager } from '#core/app/SceneManager';
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { FrameTimer } from '#core/time/FrameTimer';
import { GuideManager } from './GuideManager';
import type { GuideRow } from './GuideRow';
import { GuideView } from './GuideView';
import { isCalm, isCurtained, isFighting } from './screen';

/** Times in frames, which stand still with the app. */
const Frames = {
  /** A reward or a level-up comes a moment after what has earned it. */
  SETTLE: 6,
  /** Screens are asked again, since they can't know when the way to their control has become free. */
  ASK_AGAIN: 60,
  GIVE_UP: 300,
  /** Nothing tells when a function opens. */
  LOOK_FOR_STAGE: 15,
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
  /** Frames since the player was last led, and how many of the last of them were calm. */
  private waited = 0;
  private calm = 0;

  constructor(private readonly presenter: Presenter) {}

  /** Called whenever the tutorial has moved. */
  watch(): void {
    const { guide } = this;
    FrameTimer.remove(this);
    if (guide.isStageRunning) FrameTimer.add(1, 0, this, this.lead);
    else {
      this.stop();
      if (!guide.isAllGuideEnd) FrameTimer.add(Frames.LOOK_FOR_STAGE, 0, this, this.startDueStage);
    }
  }

  stop(): void {
    FrameTimer.remove(this);
    this.cover?.removeFromParent();
    this.cover = null;
    this.newStep();
  }

  newStep(): void {
    this.waited = this.calm = 0;
  }

  private startDueStage(): void {
    if (isCalm()) this.guide.startDueStage();
  }

  private lead(): void {
    const row = this.guide.getCurrentGuideConfig();
    this.layCover();
    if (!row || this.presenter.isLeading() || isCurtained() || isFighting()) {
      this.newStep();
      return;
    }
    this.waited++;
    this.calm = isCalm() ? this.calm + 1 : 0;
    if (this.calm === Frames.SETTLE && (this.setScene(row) || this.presenter.present(row))) this.newStep();
    else if (this.calm >= Frames.GIVE_UP) this.guide.recordGuideStageEnd();
    else if (this.calm === Frames.SETTLE || this.waited % Frames.ASK_AGAIN === 0) {
      GameDispatcher.send(EventName.DO_NEXT_GUIDE);
    }
  }

  private layCover(): void {
    this.cover ??= new GuideView();
    // Just after a step it lies over the windows too, so that a double tap doesn't close the next one.
    const layer = this.guide.checkGameClickEnable() ? LayerManager.guideLayer : LayerManager.subPopGuideLayer;
    if (this.cover.parent !== layer) layer.addChildAt(this.cover, 0);
    this.cover.visible = !isFighting();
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
