import type { LinkTextVo } from '#core/link/LinkTextVo';
import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';

/** The invisible place over a link that follows it when it is tapped. */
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
    // A row that opens something of its own isn't meant.
    event.stopImmediatePropagation();
  }
}
