import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '../base/BaseContainer';
import { Label } from '../text/Label';

/** The time for which the arrow is shown: 10 ticks are 5 seconds. */
const SHOW_TICKS = 10;
const BOB = 10;
const BOB_TIME = 500;
const MARGIN_X = 30;
const MARGIN_Y = 15;
const TEXT_WIDTH = 480;
const ARROW_WIDTH = 22;
const ARROW_Y = -96;

/** An arrow with a text that points at a place. It moves up and down, and disappears by itself. */
export class ArrowTips extends BaseContainer {
  private gMc: Container;
  private gImgBg: Image;
  private gImgArrow: Image;
  private gTxtDesc: Label;

  static getInstance(): ArrowTips {
    return single(ArrowTips);
  }

  protected override configUI(): void {
    this.touchEnabled = false;
    this.touchChildren = false;
    this.gMc = this.addChild(new Container());
    this.gImgBg = this.gMc.addChild(new Image('guide_json.guide_labelBg_png'));
    this.gImgBg.scale9Grid = { x: 47, y: 26, width: 5, height: 4 };
    this.gImgArrow = this.gMc.addChild(new Image('guide_json.guide_arrow_png'));
    this.gImgArrow.y = ARROW_Y;
    this.gTxtDesc = this.gMc.addChild(new Label());
    this.gTxtDesc.size = 22;
    this.gTxtDesc.lineSpacing = 15;
  }

  /** Points at a place in `parent`. If the arrow is already shown somewhere, nothing changes. */
  show(langId: number, parent: DisplayObject, x: number, y: number): void {
    if (this.stage) return;
    this.position.set(x, y);
    parent.addChild(this);
    this.layOut(LanguageUtil.getLanguage(langId));
  }

  hide(): void {
    this.removeFromParent();
  }

  override active(): void {
    Timer.add(SHOW_TICKS, 1, this, this.hide);
    tween(this.gMc, { loop: true }).to({ y: BOB }, BOB_TIME).to({ y: 0 }, BOB_TIME);
  }

  override deActive(): void {
    Timer.remove(this, this.hide);
    stopTweens(this.gMc);
    this.gMc.y = 0;
  }

  /** Places the text over the arrow, but never outside the screen. */
  private layOut(text: string): void {
    const { gTxtDesc, gImgBg, gImgArrow } = this;
    gTxtDesc.width = Number.NaN;
    gTxtDesc.htmlText = text;
    if (gTxtDesc.textWidth > TEXT_WIDTH) gTxtDesc.width = TEXT_WIDTH;
    const width = gTxtDesc.textWidth + 2 * MARGIN_X;
    const height = gTxtDesc.textHeight + 2 * MARGIN_Y;
    const onStage = this.toGlobal({ x: 0, y: 0 }).x;
    const left = Math.max(0, Math.min(onStage - width / 2, GameUtil.stageWidth - width)) - onStage;
    gImgBg.width = width;
    gImgBg.height = height;
    gImgBg.position.set(left, ARROW_Y + 2 - height);
    gTxtDesc.position.set(left + MARGIN_X, gImgBg.y + MARGIN_Y);
    gImgArrow.x = left + (width - ARROW_WIDTH) / 2;
  }
}
