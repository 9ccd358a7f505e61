import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/picture/Image';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import type { SimpleButton } from '../button/SimpleButton';
import { UIManager } from '../widget/UIManager';

const BUTTON_SKIN = 4;
const BUTTON_WIDTH = 110;
const COLUMNS = [20, 195];
const EDGE = 20;
const PITCH = 67;

/** A box of buttons that opens next to something. It goes at the first touch beside it, and isn't used again. */
export class BaseMenu extends BaseContainer {
  protected gBg: Image;
  /** By the ids that the caller gave them. */
  protected gBtns: Map<number, SimpleButton>;

  constructor() {
    super('');
  }

  protected override configUI(): void {
    this.gBtns = new Map();
    this.gBg = this.addChild(new Image('skin_bg_json.skin_bg_43_png'));
    this.gBg.scale9Grid = { x: 13, y: 7, width: 1, height: 2 };
  }

  /** A button for each label. */
  initView(labels: readonly string[], ids: readonly number[]): void {
    this.clear();
    labels.forEach((label, i) => {
      const button = this.addChild(UIManager.createButton(BUTTON_SKIN));
      button.label = label;
      button.width = BUTTON_WIDTH;
      button.x = COLUMNS[i % 2];
      button.y = EDGE + PITCH * Math.floor(i / 2);
      button.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onBtnTouchHandler, this);
      this.gBtns.set(ids[i], button);
    });
    this.gBg.width = labels.length > 1 ? 320 : 155;
    this.gBg.height = labels.length ? EDGE + PITCH * Math.ceil(labels.length / 2) : 2 * EDGE;
  }

  /** Opens the menu at a point of the container, or on the other side of that where the stage ends. */
  addShowToPos(container: DisplayObject, offset: Point | null = null): void {
    const { x, y } = offset ?? { x: 0, y: 0 };
    const { width, height } = this.gBg;
    const corner = container.toGlobal({ x: x + width, y: y + height });
    this.x = corner.x > GameUtil.stageWidth ? x - width : x;
    this.y = corner.y > GameUtil.stageHeight ? y - height : y;
    container.addChild(this);
  }

  /** A button was tapped; `idOf` says which. */
  protected onBtnTouchHandler(_event: EngineTouchEvent): void {}

  protected idOf({ currentTarget }: EngineTouchEvent): number | null {
    for (const [id, button] of this.gBtns) if (button === currentTarget) return id;
    return null;
  }

  protected onStageTouchTapHandler({ target }: EngineTouchEvent): void {
    if (target === this || !this.contains(target)) this.dispose();
  }

  protected clear(): void {
    for (const button of this.gBtns.values()) {
      button.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onBtnTouchHandler, this);
      button.removeFromParent();
      button.dispose();
    }
    this.gBtns.clear();
  }

  override active(): void {
    LayerManager.stage.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onStageTouchTapHandler, this);
  }

  override deActive(): void {
    LayerManager.stage.removeEventListener(EngineTouchEvent.TOUCH_BEGIN, this.onStageTouchTapHandler, this);
  }

  override dispose(): void {
    this.clear();
    this.removeFromParent();
    super.dispose();
  }
}
