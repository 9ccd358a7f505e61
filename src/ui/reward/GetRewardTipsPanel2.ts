import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '../button/SimpleButton';
import type { PropLike } from '../item/PropRow';
import { type RewardCallBack, RewardPanel } from './RewardPanel';
import { inRewardOrder } from './rewardOrder';

const TEXT_OK = 50108;
const PER_LINE = 4;
const LINE_HEIGHT = 125;
const LINE_PITCH = 151;
const MOST_HEIGHT = 355;

/** The large panel of rewards, which the player has to confirm. */
export class GetRewardTipsPanel2 extends RewardPanel {
  gImgBgL: Image;
  gImgBgR: Image;
  gBtnOk: SimpleButton;

  constructor() {
    super('skins.getRewardTipsPanel2');
    this.gBtnOk.label = LanguageUtil.getLanguage(TEXT_OK);
    this.gBtnOk.labelSize = 28;
    this.gBtnOk.addEventListener(EngineTouchEvent.TOUCH_TAP, this.close, this);
  }

  static getInstance(): GetRewardTipsPanel2 {
    return single(GetRewardTipsPanel2);
  }

  /** The callback runs shortly after the player has closed the panel. */
  show(items: readonly PropLike[], callBack: RewardCallBack = null, owner: unknown = null): void {
    this.present(() => this.fill(inRewardOrder(items)), callBack, owner);
  }

  showByTid(tids: readonly number[], callBack: RewardCallBack = null, owner: unknown = null): void {
    const items = tids.map((tid) => ({ tid, count: 0 }));
    this.show(items, callBack, owner);
  }

  private fill(items: readonly PropLike[]): void {
    this.gItems.show(items);
    const lines = Math.ceil(items.length / PER_LINE);
    this.gScroll.height = Math.min(LINE_HEIGHT + (lines - 1) * LINE_PITCH, MOST_HEIGHT);
    const bottom = this.gScroll.y + this.gScroll.height;
    this.gBtnOk.y = bottom + 30;
    this.gImgBgL.height = bottom + 131;
    this.gImgBgR.height = bottom + 131;
    this.setSize(640, bottom + 131);
  }
}
