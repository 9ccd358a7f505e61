import { LanguageUtil } from '#core/text/LanguageUtil';
import type { TextField } from '#engine/text/TextField';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { Component } from '#engine/ui/Component';
import type { Image } from '#engine/ui/Image';
import { NoticePanel } from './NoticePanel';

const TEXT_LOADING = 8;
const TEXT_FAILED = 47;
const PICTURES = 'resource/assets/ui/login/login';

/** What the player sees first: the title, how far the loading is, and then the notice. */
export class FirstView extends Component {
  /** The player has tapped after a failure. */
  static readonly RETRY = 'RETRY';

  gBg: Image;
  gLogo: Image;
  gTxtLoading: TextField;

  constructor() {
    super('boot.FirstView');
    this.anchors = { top: 0, bottom: 0 };
    this.gBg.source = `${PICTURES}/pregamebg.jpg`;
    this.gLogo.source = `${PICTURES}/logo.png`;
    this.showProgress(0, 1);
  }

  showProgress(loaded: number, total: number): void {
    this.gTxtLoading.text = `${LanguageUtil.getStaticLanguage(TEXT_LOADING)} ${Math.floor((100 * loaded) / total)}%`;
  }

  /** Says what happened; the next tap tries again. */
  showFailure(): void {
    this.gTxtLoading.text = LanguageUtil.getStaticLanguage(TEXT_FAILED);
    this.once(EngineTouchEvent.TOUCH_TAP, this.retry, this);
  }

  /** Everything has been loaded. */
  open(): void {
    this.gTxtLoading.visible = false;
    this.addChild(new NoticePanel()).anchors = { horizontalCenter: 0, bottom: 150 };
  }

  private retry(): void {
    this.showProgress(0, 1);
    this.dispatchEventWith(FirstView.RETRY);
  }
}
