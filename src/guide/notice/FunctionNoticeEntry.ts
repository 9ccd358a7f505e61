import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';

/** The button on the main screen that opens the notices. */
export class FunctionNoticeEntry extends BaseContainer {
  gImgDot: Image;

  constructor() {
    super('skins.functionNoticeEntry');
    this.x = 14;
    this.onTap(this, () => this.appDispatcher(EventName.OPEN_FUNCTION_NOTICE_PANEL));
  }
}
