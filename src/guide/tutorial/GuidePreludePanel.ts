/*
 * Plays three painted chapters as one film. `showPanel` starts the tweens of all chapters
 * together, and each waits for its own start time. The film ends in `hide`, either when its time
 * is over or when the player taps the jump button, and `hide` dispatches CLOSE. All tweens are
 * started through `move`, which remembers their targets so that `deActive` can stop them.
 */
import { LoadingView } from '#boot/loading/LoadingView';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { GuideView } from './GuideView';

/**
 * The film stops at 20500 ms, before the third chapter would hide itself at 13600 + 800 + 6800 =
 * 21200 ms. The last painting therefore stays until the panel closes.
 */
const FILM = { width: 720, height: 1280, time: 20500 };
const CHAPTER_TIME = 6800;
const FADE = 800;
const TITLE_TEXTS = [7601021, 7601022, 7601023];
const STORY_TEXTS = [7601031, 7601032, 7601033];
/** The heroes in each chapter and their places. The last one stands in front. */
const CAST: readonly (readonly (readonly [heroId: number, x: number, y: number])[])[] = [
  [[4003, 240, 330]],
  [
    [4001, 330, 290],
    [4004, 50, 350],
  ],
  [
    [2002, -10, 310],
    [2003, 320, 310],
    [2001, 150, 370],
  ],
];

/** The opening scene with three paintings, whose layers move slowly. */
export class GuidePreludePanel extends GuideView {
  [part: `g${'Chapter' | 'Cast'}${number}`]: Group;
  [part: `g${'Sky' | 'Host'}${number}`]: Image;
  [part: `gTxt${'Title' | 'Story'}${number}`]: Label;
  gAnim: Group;
  gBtnJump: SimpleButton;
  private taps = 0;
  private readonly moving: DisplayObject[] = [];

  constructor() {
    super('skins.guidePreludePanel');
    this.onTap(this.gAnim, () => {
      // The first tap only counts, so a single accidental touch doesn't bring up the button.
      if (++this.taps === 2) this.gBtnJump.visible = true;
    });
    this.onTap(this.gBtnJump, this.hide);
  }

  showPanel(): void {
    LayerManager.guideLayer.addChild(this);
    LoadingView.hide(true);
    for (const at of CAST.keys()) this.stageChapter(at);
    // The tween on the panel changes nothing and serves as the film's clock. It is remembered like
    // the others, so `deActive` stops it too.
    this.move(this).wait(FILM.time).call(this.hide, this);
  }

  hide(): void {
    // The button and the clock can both call this. Only the call that finds the panel on the stage
    // dispatches CLOSE.
    if (!this.stage) return;
    this.removeFromParent();
    this.dispatchEventWith(EngineEvent.CLOSE);
  }

  override deActive(): void {
    super.deActive();
    // `splice(0)` empties the list while handing over its parts, so a second call has nothing left
    // to stop.
    for (const part of this.moving.splice(0)) stopTweens(part);
  }

  override fitStage(): void {
    super.fitStage();
    // The larger ratio makes the film cover the whole stage, and the overhang is cut equally on
    // both sides. On a stage of 1080 × 1280 the scale is max(1.5, 1) = 1.5, the film is 1920 high,
    // and y becomes -320.
    const scale = Math.max(this.width / FILM.width, this.height / FILM.height);
    this.gAnim.scale.set(scale);
    this.gAnim.position.set(
      Math.floor((this.width - FILM.width * scale) / 2),
      Math.floor((this.height - FILM.height * scale) / 2),
    );
  }

  private stageChapter(at: number): void {
    // The parts of the skin and the pictures count from 1, the arrays from 0.
    const number = at + 1;
    const [chapter, cast] = [this[`gChapter${number}`], this[`gCast${number}`]];
    const [sky, host] = [this[`gSky${number}`], this[`gHost${number}`]];
    this[`gTxtTitle${number}`].textId = TITLE_TEXTS[at];
    this[`gTxtStory${number}`].textId = STORY_TEXTS[at];
    sky.loadByURL(UrlManager.getPreludeSkyUrl(number));
    host.loadByURL(UrlManager.getPreludeHostUrl(number));
    for (const [heroId, x, y] of CAST[at]) {
      const figure = cast.addChild(new Image());
      figure.loadByURL(UrlManager.getHeroTransParentImageUrl(heroId));
      figure.position.set(x, y);
    }
    // The chapters start at 0, 6800 and 13600 ms.
    const start = at * CHAPTER_TIME;
    // A chapter is visible for 7600 ms, but the next starts after 6800, so the two overlap for the
    // 800 ms of the fade. The layers move for the whole 7600 ms and don't stop during it.
    const shown = CHAPTER_TIME + FADE;
    chapter.visible = false;
    chapter.alpha = 0;
    this.move(chapter)
      .wait(start)
      .call(() => (chapter.visible = true))
      .to({ alpha: 1 }, FADE)
      .wait(CHAPTER_TIME)
      .call(() => (chapter.visible = false));
    this.move(sky).wait(start).to({ x: -40 }, shown);
    this.move(host).wait(start).to({ x: -120 }, shown);
    cast.x = 90;
    this.move(cast).wait(start).to({ x: 0 }, shown, ease.quad.out);
  }

  private move(part: DisplayObject) {
    this.moving.push(part);
    return tween(part);
  }
}
