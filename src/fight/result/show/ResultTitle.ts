/*
 * Runs the banner's animation as several tweens side by side, which keep their order through waits
 * built from `UNROLL_TIME` and `ZOOM_TIME`. The owner calls `prepare`, opens the view and then
 * calls `play`, whose `onEnd` lets the rest of the view follow.
 */
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Cues, sized } from './Cues';

const WIDTH = 640;
const RAYS = 1509;
const GLITTER = 1510;
const UNROLL_TIME = 200;
const ZOOM_TIME = 300;

export interface TitleShow {
  readonly isWin: boolean;
  readonly source: string;
  /** Shows the light together with the title and not after it. */
  readonly shinesEarly?: boolean;
}

/**
 * The banner at the top of a result view. It unrolls, then the result appears on it, with light behind it after a
 * victory.
 */
export class ResultTitle extends BaseContainer {
  gGroupRays: Group;
  gImgCrest: Image;
  gImgTitleBg: Image;
  gGroupTitle: Group;
  gImgTitle: Image;
  gGroupTitleEffect: Group;
  private readonly cues = new Cues();

  constructor() {
    super('skins.resultTitle');
    this.touchEnabled = false;
    this.touchChildren = false;
  }

  /**
   * The picture can be changed at any time, even while the title plays, as `play` doesn't touch
   * it. The city victory does so when its stars are known.
   */
  set source(source: string) {
    this.gImgTitle.source = source;
  }

  /** Sets the pictures. Call this before the view opens, so that it waits for them. */
  prepare({ isWin, source }: TitleShow): void {
    this.source = source;
    this.gImgTitleBg.loadByURL(UrlManager.getArenaFightResultTitleBgUrl(isWin ? 1 : 2));
    this.gImgCrest.source = isWin ? 'fight_result_json.winTitle_png' : 'fight_result_json.failTitle_png';
  }

  play({ isWin, shinesEarly = false }: TitleShow, onEnd: () => void): void {
    const { cues, gImgCrest, gImgTitleBg, gImgTitle, gGroupTitle } = this;
    cues.stop();
    gImgCrest.alpha = 0;
    gImgTitle.alpha = 0;
    // An earlier run that was stopped midway can have left the group at another scale.
    gGroupTitle.scale.set(1);

    // The mask starts without width in the middle and grows to both sides: x goes from 320 to 0
    // while the width goes from 0 to 640.
    const clip = { x: WIDTH / 2, y: 0, width: 0, height: gImgTitleBg.height };
    gImgTitleBg.mask = clip;
    cues
      .move(clip)
      .to({ x: 0, width: WIDTH }, UNROLL_TIME)
      .call(() => {
        gImgTitleBg.mask = null;
      });
    cues.move(gImgCrest).wait(UNROLL_TIME).to({ alpha: 1 }, ZOOM_TIME);
    cues
      .move(gImgTitle)
      .wait(UNROLL_TIME)
      .set({ alpha: 1, ...sized(2.5) })
      .call(() => isWin && shinesEarly && this.shine())
      .to(sized(1), ZOOM_TIME, ease.quart.in);
    // Starts at 500 ms, when the title has landed, and shakes the group for 100 + 60 + 50 ms.
    // `onEnd` therefore runs after 710 ms.
    cues
      .move(gGroupTitle)
      .wait(UNROLL_TIME + ZOOM_TIME)
      .to(sized(0.7), 100, ease.quart.in)
      .to(sized(1.2), 60)
      .to(sized(1), 50)
      .call(() => isWin && !shinesEarly && this.shine())
      .call(onEnd);
  }

  override deActive(): void {
    super.deActive();
    this.cues.stop();
  }

  private shine(): void {
    const { cues, gGroupTitleEffect } = this;
    cues.play(RAYS, this.gGroupRays, WIDTH / 2, 60, 2);
    cues.play(GLITTER, gGroupTitleEffect, 90, 125);
    // The negative scale mirrors the right glitter, while `Cues.play` keeps its height positive.
    cues.play(GLITTER, gGroupTitleEffect, WIDTH - 90, 125, -1);
  }
}
