import type { Image } from '#core/picture/Image';
import { FrameTimer } from '#core/time/FrameTimer';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { guarded } from '#engine/time/guarded';
import { stopTweens, tween } from '#engine/time/tween';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { Side, type StorySpeaker } from './speakers';

const FRAMES_A_STEP = 2;
const BOB = { top: 958, bottom: 968, time: 500 };

interface DialogVO {
  /** A `Side`. */
  readonly gIndex: number;
  /** Markup. */
  readonly gName: string;
  /** Plain text. */
  readonly gDialog: string;
  readonly gUrl: string;
  readonly gCompHandler: (() => void) | null;
  readonly gCompObj: unknown;
  readonly gClickCom: boolean;
  readonly gisShowMask: boolean;
  /** Whether the line belongs to a story or the tutorial. A tap while it is being written then only completes it. */
  readonly isStory?: boolean;
}

/** The box is created on first use, since a logout may want to hide it before the skins are loaded. */
class Shared {
  box?: DialogView;
}

/**
 * The dialogue box with two speakers. There is only one box, and it shows all lines in the order in which they were
 * added.
 */
export class DialogView extends BaseContainer {
  /** How long a finished line stays, counted in typing steps. */
  static readonly WAIT_TIME = 50;

  gMask: DisplayObject;
  gChatBg: Image;
  gTxtChat: Label;
  gNamePlate: Group;
  gTxtName: Label;
  gLeftGroup: Group;
  gLeftPortrait: Image;
  gRightGroup: Group;
  gRightPortrait: Image;
  gMarker: Image;
  private readonly waiting: DialogVO[] = [];
  private line: DialogVO | null = null;
  private step = 0;
  /**
   * True after a tap has completed a line of a story. It then stays as long as it would have without the tap, since the
   * player still has to read it.
   */
  private isWhole = false;
  /** Whether a tap ends the line. True from the first line that allows this until the box is removed. */
  private takesTaps = false;

  constructor() {
    super('skins.dialogView');
  }

  /** Adds a line. The speaker's name is markup, so a player's name has to pass through `escapeMarkup`. */
  static showDialog(parent: Container, ...line: Parameters<DialogView['show']>): void {
    DialogView.openOn(parent).show(...line);
  }

  static say(parent: Container, { side, name, portrait }: StorySpeaker, text: string, onEnd?: () => void): void {
    DialogView.showDialog(parent, side, name, text, portrait, onEnd);
  }

  /** Like `say`, for a line of a story or the tutorial. */
  static tell(parent: Container, { side, name, portrait }: StorySpeaker, text: string, onEnd?: () => void): void {
    DialogView.openOn(parent).add({
      gIndex: side,
      gName: name,
      gDialog: text,
      gUrl: portrait,
      gCompHandler: onEnd ?? null,
      gCompObj: null,
      gClickCom: true,
      gisShowMask: true,
      isStory: true,
    });
  }

  private static openOn(parent: Container): DialogView {
    const shared = single(Shared);
    shared.box ??= new DialogView();
    return parent.addChild(shared.box);
  }

  /** Removes the present line and all waiting ones, without calling back. */
  static dismiss(): void {
    const { box } = single(Shared);
    if (!box) return;
    box.waiting.length = 0;
    box.line = null;
    box.removeFromParent();
  }

  /**
   * Ends the present line and all waiting ones, if the box lies on `parent`. Every line calls back, since a battle may
   * wait for it.
   */
  static skip(parent: Container): void {
    const { box } = single(Shared);
    if (box?.parent !== parent) return;
    // Only the lines that wait now are ended. A callback may add others, which the player hasn't seen yet.
    for (let lines = box.waiting.length + 1; lines > 0; lines--) box.endLine();
  }

  /** Makes the box cover the screen, even if its parent is a window. */
  override fitStage(): void {
    if (this.parent) this.position.copyFrom(this.parent.toLocal({ x: 0, y: 0 }));
    this.height = GameUtil.stageHeight;
  }

  protected override configUI(): void {
    this.gChatBg.loadByURL(UrlManager.getGuideChatBgUrl());
    this.onTap(this, this.onClickHandler);
  }

  show(
    gIndex: number,
    gName: string,
    gDialog: string,
    gUrl = '',
    gCompHandler: (() => void) | null = null,
    gCompObj: unknown = null,
    gClickCom = true,
    gisShowMask = true,
  ): void {
    this.add({ gIndex, gName, gDialog, gUrl, gCompHandler, gCompObj, gClickCom, gisShowMask });
  }

  override active(): void {
    super.active();
    this.gMarker.y = BOB.bottom;
    tween(this.gMarker, { loop: true }).to({ y: BOB.top }, BOB.time).to({ y: BOB.bottom }, BOB.time);
    FrameTimer.add(FRAMES_A_STEP, 0, this, this.doTextMovie);
    if (this.line) this.showSpeaker(this.line);
  }

  override deActive(): void {
    super.deActive();
    this.gTxtChat.text = this.gTxtName.text = '';
    this.gLeftPortrait.reset();
    this.gRightPortrait.reset();
    this.takesTaps = false;
    stopTweens(this.gMarker);
    FrameTimer.remove(this);
  }

  private add(line: DialogVO): void {
    this.waiting.push(line);
    this.checkNext();
  }

  private checkNext(): void {
    if (this.line) return;
    const next = this.waiting.shift();
    if (next) this.play(next);
    else this.removeFromParent();
  }

  private play(line: DialogVO): void {
    this.line = line;
    this.step = 0;
    this.isWhole = false;
    this.showSpeaker(line);
    this.doTextMovie();
  }

  private showSpeaker({ gIndex, gName, gUrl, gClickCom, gisShowMask }: DialogVO): void {
    const isLeft = gIndex === Side.LEFT;
    this.gMask.alpha = gisShowMask ? 1 : 0;
    this.takesTaps ||= gClickCom;
    this.gLeftGroup.visible = isLeft;
    this.gRightGroup.visible = !isLeft;
    this.gNamePlate.anchors = isLeft ? { left: 28 } : { right: 28 };
    this.gTxtName.htmlText = gName;
    (isLeft ? this.gLeftPortrait : this.gRightPortrait).loadByURL(gUrl);
  }

  private doTextMovie(): void {
    const { line } = this;
    if (!line) return;
    if (++this.step >= line.gDialog.length + DialogView.WAIT_TIME) this.endLine();
    else this.gTxtChat.text = this.isWhole ? line.gDialog : line.gDialog.slice(0, this.step);
  }

  private endLine(): void {
    const { line } = this;
    if (!line) return;
    this.line = null;
    if (line.gCompHandler) guarded(line.gCompHandler, line.gCompObj, [], 'end of a line of dialogue');
    this.checkNext();
  }

  /** Shows the whole line. The next typing step then ends it, unless the player still has to read it. */
  private onClickHandler(): void {
    const { line } = this;
    if (!line || !this.takesTaps) return;
    const { length } = line.gDialog;
    this.gTxtChat.text = line.gDialog;
    if (line.isStory && !this.isWhole && this.step < length) this.isWhole = true;
    else this.step = length + DialogView.WAIT_TIME;
  }
}
