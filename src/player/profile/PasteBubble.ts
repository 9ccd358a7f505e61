import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { Timer } from '#core/time/Timer';
import { single } from '#engine/base/single';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { TextInput } from '#engine/text/TextInput';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/text/Label';
import { RoleMesController } from './RoleMesController';

const TEXT_PASTE = 61010;
const SIZE = { width: 94, height: 46 };
/** The distance from the end of the text to the middle of the bubble. */
const GAP = 11;

/** A bubble that offers to paste a name, which the player has copied from another player's card. */
class PasteBubble extends BaseContainer {
  private callback: (() => void) | null;

  static getInstance(): PasteBubble {
    return single(PasteBubble);
  }

  get isShow(): boolean {
    return !!this.parent;
  }

  protected override configUI(): void {
    Object.assign(this, SIZE);
    this.touchArea = true;
    this.touchChildren = false;
    const plate = Object.assign(this.addChild(new Image('skin_bg_json.skin_bg_85_png')), SIZE);
    plate.scale9Grid = { x: 20, y: 20, width: 100, height: 4 };
    const label = this.addChild(new Label());
    label.size = 24;
    label.text = LanguageUtil.getLanguage(TEXT_PASTE);
    label.position.set(22, 10);
  }

  /** Shows the bubble above a point in `parent`. */
  show(parent: DisplayObject, x: number, y: number, callback: (() => void) | null = null, owner: unknown = null): void {
    this.callback = callback?.bind(owner) ?? null;
    this.position.set(x - SIZE.width / 2, y - 52);
    parent.addChild(this);
  }

  /** The next touch closes the bubble. If it hits the bubble, the name is pasted. */
  addTouchEvent(): void {
    if (this.stage) this.listen(this.stage, EngineTouchEvent.TOUCH_BEGIN, this.onNextTouch);
  }

  hide(): void {
    this.removeFromParent();
  }

  private onNextTouch({ target }: EngineEvent): void {
    this.hide();
    if (target === this) this.callback?.();
  }
}

/** Makes a long touch on this text input offer to paste a copied name. Call it once for each input. */
export function offerPaste(input: TextInput): void {
  const bubble = PasteBubble.getInstance();
  const paste = () => {
    input.type(input.text + RoleMesController.getInstance().otherName);
    input.startEditing();
  };
  const show = () => {
    if (input.parent) bubble.show(input.parent, input.x + (input.text ? input.textWidth : 0) + GAP, input.y, paste);
  };
  input.addEventListener(EngineTouchEvent.TOUCH_BEGIN, () => {
    if (RoleMesController.getInstance().otherName) Timer.add(1, 1, input, show);
  });
  for (const end of [EngineTouchEvent.TOUCH_END, EngineTouchEvent.TOUCH_RELEASE_OUTSIDE]) {
    input.addEventListener(end, () => {
      Timer.remove(input, show);
      bubble.addTouchEvent();
    });
  }
  input.addEventListener(EngineEvent.REMOVED_FROM_STAGE, () => {
    Timer.remove(input, show);
    if (bubble.parent === input.parent) bubble.hide();
  });
}
