import { Image } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Anchors } from '#engine/layout/Layout';
import { BaseContainer } from '../base/BaseContainer';
import { RedTipsHelp } from '../redTip/RedTipsHelp';
import { SIZE } from './cellSizes';

interface Mark {
  readonly source?: string;
  readonly anchors: Anchors;
  readonly scale?: number;
  /** Behind the cell or on top of everything. Without a value, the mark lies between the item's own pictures. */
  readonly layer?: 'behind' | 'top';
}

/**
 * The marks that a cell can have. Each is created when it is first needed. A hidden mark is kept until the cell is
 * emptied, since a cell in a list that scrolls often needs it again.
 */
const MARKS = {
  // These two marks are in the corners of the frame, where they don't cover the face of a hero.
  gCampIcon: { anchors: { left: 3, top: 3 }, scale: 0.8 },
  gHeroSoul: { source: 'skin_icon_json.skin_icon_103_png', anchors: { right: 5, top: 3 }, scale: 0.65 },
  gSmallDebris: { source: 'skin_icon_json.skin_icon_small_debris_png', anchors: { right: 12, top: 12 } },
  gMarkIcon: { source: 'skin_icon_json.skin_icon_limited_png', anchors: { left: 13, top: 13 } },
  gImgAwardBg: { source: 'skin_icon_json.skin_icon_award_light_png', anchors: { left: -9, top: -9 }, layer: 'behind' },
  gMask: { source: 'signIn_json.skin_signInBgShadow_png', anchors: { left: 15, top: 17 }, layer: 'top' },
  gGouIcon: { anchors: {}, scale: 1.2, layer: 'top' },
  gLockIcon: {
    source: 'skin_icon_json.skin_icon_lock2_png',
    anchors: { horizontalCenter: 0, verticalCenter: 0 },
    layer: 'top',
  },
  gCanGetIcon: {
    source: 'skin_icon_json.skin_icon_can_get_png',
    anchors: { horizontalCenter: 0, top: 2 },
    layer: 'top',
  },
  gCornerIcon: { anchors: { left: 10, top: 10 }, layer: 'top' },
  gRightIcon: { anchors: { right: 10, top: 10 }, layer: 'top' },
  gAdvanceBg: {
    source: 'deep_sea_treasure_json.img_advanced_title_png',
    anchors: { horizontalCenter: 0, top: -4 },
    scale: 1.5,
    layer: 'top',
  },
} satisfies Record<string, Mark>;

type MarkName = keyof typeof MARKS;
const NAMES = Object.keys(MARKS) as MarkName[];

/** A square cell on which panels can show marks, such as a lock, a tick for a claimed reward, or a red dot. */
export class MarkedCell extends BaseContainer {
  protected gCampIcon?: Image;
  protected gHeroSoul?: Image;
  protected gSmallDebris?: Image;
  protected gMarkIcon?: Image;
  protected gImgAwardBg?: Image;
  protected gMask?: Image;
  protected gGouIcon?: Image;
  protected gLockIcon?: Image;
  protected gCanGetIcon?: Image;
  protected gCornerIcon?: Image;
  protected gRightIcon?: Image;
  protected gAdvanceBg?: Image;
  protected gRedTipsHelp?: RedTipsHelp;
  /**
   * The dark strip behind counts and stars. The item's own texts and pictures are above it, and the marks above those.
   */
  protected gDownBg: Image;

  protected override configUI(): void {
    this.width = SIZE;
    this.height = SIZE;
    this.gDownBg = this.addChild(new Image());
    this.gDownBg.visible = false;
  }

  /** Shows a tick, which means that the reward has been claimed. */
  showGouMark2(iconId: number | string = 998, x = 35, y = 35): void {
    this.showShadow();
    this.showMark('gGouIcon', `skin_icon_json.skin_icon_${iconId}_png`).anchors = { left: x, top: y };
  }

  hideGouMark2(): void {
    this.clearGouMark();
  }

  hideGouMark3(): void {
    this.clearGouMark();
  }

  protected clearGouMark(): void {
    this.hideMark('gGouIcon');
    this.hideShadow();
  }

  /** Shows that the reward can be claimed. */
  showCanGetIcon(): void {
    this.showMark('gCanGetIcon');
  }

  hideCanGetIcon(): void {
    this.hideMark('gCanGetIcon');
  }

  showLockIcon(): void {
    this.showMark('gLockIcon');
  }

  hideLockIcon(): void {
    this.hideMark('gLockIcon');
  }

  showShadow(): void {
    this.showMark('gMask');
  }

  hideShadow(): void {
    this.hideMark('gMask');
  }

  /** Shows a picture in the right corner. Without a name, the picture is removed. */
  addRightIcon(source = ''): void {
    this.toggleMark('gRightIcon', !!source, source);
  }

  /** Shows a picture in the left corner. Without a name, the picture is removed. */
  addCornerIcon(source = ''): void {
    this.toggleMark('gCornerIcon', !!source, source);
  }

  set isShowAdvanceIcon(value: boolean) {
    this.toggleMark('gAdvanceBg', value);
  }

  /** Whether there is light behind the cell. It marks the reward that was drawn in a lottery. */
  set awardLightBg(value: boolean) {
    this.toggleMark('gImgAwardBg', value);
  }

  /** Shows a red dot. */
  addBubble(x = 82, y = 4): void {
    this.gRedTipsHelp ??= RedTipsHelp.getSelf();
    this.gRedTipsHelp.showTipIcon(this, x, y);
  }

  removeBubble(): void {
    this.gRedTipsHelp?.dispose();
    this.gRedTipsHelp = undefined;
  }

  /** Adds a frame over the item's picture, below the marks in the corners. */
  addFrame(frame: DisplayObject): void {
    frame.removeFromParent();
    this.addPart(frame);
  }

  protected toggleMark(name: MarkName, shown: boolean, source?: string): void {
    if (shown) this.showMark(name, source);
    else this.hideMark(name);
  }

  protected showMark(name: MarkName, source?: string): Image {
    const mark: Mark = MARKS[name];
    let image = this[name];
    if (!image) {
      image = new Image();
      image.anchors = mark.anchors;
      image.scale.set(mark.scale ?? 1);
      if (mark.layer === 'top') this.addChild(image);
      else if (mark.layer === 'behind') this.addChildAt(image, 0);
      else this.addPart(image);
      this[name] = image;
    }
    image.visible = true;
    image.source = source ?? mark.source ?? null;
    return image;
  }

  protected hideMark(name: MarkName): void {
    const image = this[name];
    if (image) image.visible = false;
  }

  protected wears(name: MarkName): boolean {
    return this[name]?.visible === true;
  }

  protected dropMarks(): void {
    for (const name of NAMES) {
      this[name]?.destroy();
      this[name] = undefined;
    }
    this.removeBubble();
  }

  /** Adds a part that belongs to the item. It lies above the item's picture and below the marks. */
  protected addPart<Part extends DisplayObject>(part: Part): Part {
    return this.addChildAt(part, this.getChildIndex(this.gDownBg) + 1);
  }
}
