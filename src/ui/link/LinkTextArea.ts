import type { LinkTextVo } from '#core/link/LinkTextVo';
import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';

/** The invisible area over a link. A tap on it opens the link's target. */
export class LinkTextArea extends Container {
  constructor(
    private readonly link: LinkTextVo,
    width: number,
    height: number,
  ) {
    super();
    this.width = width;
    this.height = height;
    this.touchEnabled = true;
    this.touchArea = true;
    this.addEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
  }

  dispose(): void {
    this.removeEventListener(EngineTouchEvent.TOUCH_TAP, this.onTapHandler, this);
    this.removeFromParent();
  }

  private onTapHandler(event: EngineTouchEvent): void {
    HandlerUtil.doHandler(this.link.handlerType, this.link.params);
    // The tap is stopped here. Otherwise the row with this text might react to it as well.
    event.stopImmediatePropagation();
  }
}
