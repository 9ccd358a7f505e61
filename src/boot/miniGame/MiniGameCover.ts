import { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MiniGameCnf } from './MiniGameCnf';

/**
 * The base of the views that cover the whole mini game. A tap anywhere sends `closeEvent`, after which the game goes
 * on.
 */
export abstract class MiniGameCover extends BaseContainer {
  constructor(readonly closeEvent: string) {
    super();
  }

  protected override configUI(): void {
    this.width = MiniGameCnf.VIEW_WIDTH;
    this.height = MiniGameCnf.VIEW_HEIGHT;
    this.touchArea = true;
  }

  protected addBackground(): void {
    this.addChild(new Image()).loadByURL(UrlManager.getMiniGameImageUrl('skip_bg', 'jpg'));
  }

  /** Adds a picture in the middle, moved down by `down` pixels. */
  protected addPicture(name: string, down = 0): void {
    const picture = this.addChild(new Image());
    picture.anchors = { horizontalCenter: 0, verticalCenter: down };
    picture.loadByURL(UrlManager.getMiniGameImageUrl(name));
  }

  protected override registerWidgetEventsHandler(): void {
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.close, this);
  }

  protected override removeWidgetEventsHandler(): void {
    this.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.close, this);
  }

  private close(): void {
    this.dispatchEventWith(this.closeEvent);
  }
}
