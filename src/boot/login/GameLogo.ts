/*
 * Loads the logo that the host names and, if wanted, lays a second picture over it that shows only
 * through a moving slanted bar. The bar's endless tween starts when the logo comes onto the stage
 * and stops when it leaves or is disposed.
 */
import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { Graphics } from '#engine/display/Graphics';
import { EngineEvent } from '#engine/events/EngineEvent';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { WebInterfaceUtil } from '../host/WebInterfaceUtil';

const SWEEP_FROM = -100;
const SWEEP_TO = 580;
const SWEEP_TIME = 1000;

/** The title of the game. A light can run across it. */
export class GameLogo extends Container {
  private readonly gLogo = this.addChild(new Image());
  /**
   * Stays null without the light; `sweep` and `rest` then do nothing.
   */
  private gMask: Graphics | null = null;

  constructor(sweeps = false) {
    super();
    this.width = 435;
    this.height = 269;
    const name = WebInterfaceUtil.getGameLogoName();
    this.gLogo.loadByURL(UrlManager.getlogoURL(name));
    if (sweeps) this.addGleam(name);
    this.addEventListener(EngineEvent.ADDED_TO_STAGE, this.sweep, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.rest, this);
  }

  dispose(): void {
    this.rest();
    this.removeEventListener(EngineEvent.ADDED_TO_STAGE, this.sweep, this);
    this.removeEventListener(EngineEvent.REMOVED_FROM_STAGE, this.rest, this);
  }

  private addGleam(name: string): void {
    const gleam = this.addChild(new Image());
    gleam.loadByURL(UrlManager.getlogoMaskURL(name));
    gleam.alpha = 0.7;
    gleam.blendMode = 'add';
    this.gMask = this.addChild(new Graphics());
    // Tilted by 30 degrees, a length of 320 still spans about 277 in height, more than the logo's
    // 269.
    this.gMask.rect(0, 0, 65, 320).fill(0);
    this.gMask.angle = 30;
    gleam.mask = this.gMask;
  }

  private sweep(): void {
    const { gMask } = this;
    if (!gMask) return;
    // A stopped bar stays where it was, so each start puts it back to -100.
    gMask.x = SWEEP_FROM;
    tween(gMask, { loop: true, replace: true }).to({ x: SWEEP_TO }, SWEEP_TIME, ease.sine.in);
  }

  private rest(): void {
    if (this.gMask) stopTweens(this.gMask);
  }
}
