/*
 * Shows a press for as long as one finger holds the button, and builds a picture and a caption for
 * buttons that need them. A touch stores the function that stops following the finger, and its
 * presence is what makes `skinState` say "down". Lifting the finger or leaving the stage both end
 * in `letGo`, which clears it and updates the look.
 */
import type { Rectangle } from '../display/Rectangle';
import { EngineEvent } from '../events/EngineEvent';
import { TextField } from '../text/TextField';
import { EngineTouchEvent } from '../touch/EngineTouchEvent';
import { followFinger } from '../touch/followFinger';
import { Component } from './Component';
import { EngineImage } from './EngineImage';

const DOWN_TINT = 0xd0d0d0;
const DISABLED_TINT = 0x909090;

/**
 * A button. While it is pressed, its skin shows the state "down", or its picture gets darker. A disabled button still
 * sends taps, so the listener has to check `enabled`.
 */
export class Button extends Component {
  /**
   * With a skin, the base constructor already runs `updateSkinState`, before anything here is set.
   * So reads of these fields must cope with undefined as well as null.
   */
  private picture: EngineImage | null;
  private caption: TextField | null;
  /** Stops following the finger that holds the button down. */
  private unfollow: (() => void) | null;

  constructor(skinName?: string) {
    super(skinName);
    this.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.press, this);
    this.addEventListener(EngineEvent.REMOVED_FROM_STAGE, this.letGo, this);
  }

  /** The picture, if the button has no skin. */
  get source(): EngineImage['source'] {
    return this.picture?.source ?? null;
  }

  set source(value: EngineImage['source']) {
    this.ownPicture.source = value;
  }

  get scale9Grid(): Rectangle | null {
    return this.picture?.scale9Grid ?? null;
  }

  set scale9Grid(value: Rectangle | null) {
    this.ownPicture.scale9Grid = value;
  }

  /** The text in the middle of the button. */
  override get label(): string {
    return this.caption?.text ?? '';
  }

  override set label(value: string) {
    // An empty text creates no caption, but it does clear an existing one. Reading `labelSize` or
    // `labelColor`, in contrast, creates the caption.
    if (value || this.caption) this.ownCaption.text = value;
  }

  get labelSize(): number {
    return this.ownCaption.size;
  }

  set labelSize(value: number) {
    this.ownCaption.size = value;
  }

  get labelColor(): number {
    return this.ownCaption.textColor;
  }

  set labelColor(value: number) {
    this.ownCaption.textColor = value;
  }

  protected override get skinState(): string {
    return this.unfollow && this.enabled ? 'down' : super.skinState;
  }

  protected override updateSkinState(): void {
    super.updateSkinState();
    // A state without an entry, such as "up", falls back to white, which leaves the colours of the
    // picture as they are.
    if (this.picture) this.picture.tint = { down: DOWN_TINT, disabled: DISABLED_TINT }[this.skinState] ?? 0xffffff;
  }

  private get ownPicture(): EngineImage {
    if (!this.picture) {
      // Index 0 keeps the picture behind the caption, whichever of them is created first.
      this.picture = this.addChildAt(new EngineImage(), 0);
      this.picture.anchors = { left: 0, right: 0, top: 0, bottom: 0 };
    }
    return this.picture;
  }

  private get ownCaption(): TextField {
    if (!this.caption) {
      this.caption = this.addChild(new TextField());
      this.caption.anchors = { horizontalCenter: 0, verticalCenter: 0 };
    }
    return this.caption;
  }

  private press(event: EngineTouchEvent): void {
    const { stage } = this;
    // A second finger is ignored until the first one has let go.
    if (this.unfollow || !stage) return;
    this.unfollow = followFinger(stage, event.touchPointID, () => this.letGo());
    this.updateSkinState();
  }

  private letGo(): void {
    if (!this.unfollow) return;
    // The field has to be null before `updateSkinState` runs, or the button would still count as
    // pressed.
    this.unfollow();
    this.unfollow = null;
    this.updateSkinState();
  }
}
