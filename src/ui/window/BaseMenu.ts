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

/** A menu of buttons next to an object. The first touch beside it closes it. Create a new menu each time. */
export class BaseMenu extends BaseContainer {
  protected gBg: Image;
  /** The buttons, by the ids that the caller has given them. */
  protected gBtns: Map<number, SimpleButton>;

  constructor() {
    super('');
  }

  protected override configUI(): void {
    this.gBtns = new Map();
    this.gBg = this.addChild(new Image('skin_bg_json.skin_bg_43_png'));
    this.gBg.scale9Grid = { x: 13, y: 7, width: 1, height: 2 };
  }

  /** Creates a button for each label. */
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

  /**
   * Opens the menu at a point of the container. If there is no room on the stage, it opens on the other side of the
   * point.
   */
  addShowToPos(container: DisplayObject, offset: Point | null = null): void {
    const { x, y } = offset ?? { x: 0, y: 0 };
    const { width, height } = this.gBg;
    const corner = container.toGlobal({ x: x + width, y: y + height });
    this.x = corner.x > GameUtil.stageWidth ? x - width : x;
    this.y = corner.y > GameUtil.stageHeight ? y - height : y;
    container.addChild(this);
  }

  /** Runs when a button is tapped. `idOf` returns its id. */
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
