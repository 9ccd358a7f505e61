/*
 * Draws one soul slot of a hero as locked, empty or filled. The owner sets `lock` first and then
 * calls `setData`, which derives from it what is visible and remembers the hero. A tap on the
 * empty image either tells how many stars are needed or asks for the wear panel for this slot.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { STEPS_A_STAR } from '#hero/config/growth';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { PropGrid } from '#ui/item/PropGrid';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import type { PropVo } from '../prop/PropVo';
import { DragonSoulManager } from './DragonSoulManager';

const TEXT_LOCKED = 14594;
const TEXT_OPENS_AT = 7103020;

/** One of a hero's two slots for dragon souls. */
export class DragonSoulTabItemView extends BaseContainer {
  /** A change shows at the next `setData`. */
  lock: boolean;
  gImgEmpty: Image;
  gImgLock: Image;
  gImgAdd: Image;
  gTxtName: Label;
  gGroupCondition: Group;
  gStarCount: ImageFront;
  gTxtCondition: Label;
  gProp: PropGrid;
  private gHeroId: number;

  /**
   * `index` counts from 0, while the position in the event counts from 1.
   */
  constructor(private readonly index: number) {
    super('skins.dragonSoulTabItemView');
    this.lock = false;
    this.onTap(this.gImgEmpty, this.onEmptyTap);
  }

  setData(soul: PropVo | null, heroId: number): void {
    const { lock, stars } = this;
    // A locked slot hides even a soul that was passed in, so the images and the grid below follow
    // `shown`, not `soul`.
    const shown = lock ? null : soul;
    this.gHeroId = heroId;
    this.gImgLock.visible = lock;
    this.gGroupCondition.visible = lock;
    this.gTxtName.visible = !lock;
    this.gImgEmpty.visible = !shown;
    this.gImgAdd.visible = !lock && !shown;
    this.gProp.visible = !!shown;
    this.gProp.setDataByPropVo(shown);
    this.gStarCount.setText(stars, 'dragonSoulUnlock', -2);
    this.gTxtCondition.htmlText = LanguageUtil.getLanguage(TEXT_OPENS_AT, stars);
  }

  override deActive(): void {
    super.deActive();
    this.gProp.setDataByPropVo();
  }

  private get stars(): number {
    // The unlock value is counted in steps, so it is divided down to whole stars for the texts. A
    // remainder is dropped.
    return Math.floor(DragonSoulManager.getInstance().getUnlockStar(this.index) / STEPS_A_STAR);
  }

  private onEmptyTap(): void {
    // The empty image is visible on a locked slot as well. The lock image tells what was last
    // drawn, whereas `lock` may have changed since then.
    if (this.gImgLock.visible) Message.say(TEXT_LOCKED, this.stars);
    else
      this.appDispatcher(EventName.OPEN_DRAGON_SOUL_WEAR_PANEL, {
        pos: this.index + 1,
        heroId: this.gHeroId,
        propVo: null,
      });
  }
}
