/*
 * Draws one card in three states: covered, revealed, and ready to take once the whole cycle is
 * revealed. The window calls `show` with fresh data, and the inherited setter decides on the
 * cover. Taps go out as bus events that carry the card's index, and the card changes only when new
 * data is shown.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import { type Attempt, attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { paintName } from '#ui/item/paintName';
import type { Label } from '#ui/text/Label';
import { TurningCard } from '../drawShared/TurningCard';
import { type GetFamousHeroCardInfoVo, GetFamousHeroManager } from './GetFamousHeroManager';
import { M_GET_FAMOUS_HERO_LOTTERY } from './messages';

const famous = () => GetFamousHeroManager.getInstance();

/** One of the cycle's cards. The first tap reveals it, the next shows its heroes. */
export class GetFamousHeroItem extends TurningCard<GetFamousHeroCardInfoVo> {
  gFace: Group;
  gImgHero: Image;
  gImgBorder: Image;
  gTxtName: Label;
  gTxtHint: Label;
  gBtnTake: SimpleButton;

  constructor() {
    super('skins.getFamousHeroItem');
    // The handler reads `gCard` at the time of the tap, since no card is set yet while the
    // constructor runs.
    this.onTap(this.gFace, () =>
      this.appDispatcher(EventName.OPEN_GET_FAMOUS_HERO_RESULT_PANEL, {
        index: this.gCard.index,
        showAnimation: false,
      }),
    );
    this.onTap(this.gBtnTake, () => this.appDispatcher(EventName.SEND_GET_FAMOUS_HERO_GET, this.gCard.index));
  }

  show(card: GetFamousHeroCardInfoVo, isMet: boolean): void {
    const hero = HeroManager.getInstance().getHeroConfigData(card.showHeroId);
    // Goes through the setter of TurningCard, which hides the cover if `isOpen` says so.
    this.data = card;
    this.gFace.visible = !!hero;
    this.gTxtHint.visible = !hero;
    // Depends on all cards, so the buttons of a cycle appear together, after its last reveal.
    this.gBtnTake.visible = famous().isAllLottery;
    this.gBtnTake.marked = isMet;
    if (!hero) return;
    this.gImgHero.loadByURL(UrlManager.getHeroImageUrl(hero.headpic));
    this.gImgBorder.loadByURL(UrlManager.getHeroQualityBorderUrl(hero.quality));
    this.gTxtName.text = hero.name;
    paintName(this.gTxtName, hero.quality);
  }

  /**
   * The manager is shared by all items, so its lock keeps a second card from turning meanwhile.
   */
  protected get table(): GetFamousHeroManager {
    return famous();
  }

  protected isOpen({ showHeroId }: GetFamousHeroCardInfoVo): boolean {
    return showHeroId > 0;
  }

  protected mayTurn(): boolean {
    return true;
  }

  protected request({ index }: GetFamousHeroCardInfoVo): Attempt<unknown> {
    // The attempt ends with the server's answer, and TurningCard then frees the table whether it
    // succeeded or failed.
    return attempt(EventName.SEND_GET_FAMOUS_HERO_LOTTERY, index).until(M_GET_FAMOUS_HERO_LOTTERY);
  }
}
