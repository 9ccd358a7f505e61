/*
 * Adds recruiting and turning between heroes to the showcase window. `showPanel` stores the ids
 * for the arrows, shows the hero and then opens the window. Every change of hero goes through
 * `showHero`, which lets the base draw him and then refreshes the debris and the button, while an
 * update of the bag refreshes only the latter part. The button recruits the hero if that is
 * possible, and otherwise asks for the panel about the lacking item.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { BagManager } from '#items/bag/BagManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { Frame } from '#ui/window/Frame';
import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { M_HERO_RECRUIT } from '../own/messages';

import { HeroShowcase } from './HeroShowcase';

const TITLE = 7106;
const TEXT_DEBRIS = 44209;
const TEXT_GET_WAY = 44210;
const TEXT_RECRUIT = 50004;
const TEXT_RULES = 7106001;

/** Shows a hero with his highest star, and the debris from which he is recruited. */
export class HeroDetailsView extends HeroShowcase {
  gImgItem: Image;
  gImgItemFrame: Image;
  gLblItemCount: Label;
  gImgProgress: Image;
  gImgProgressBg: Image;
  gBtnLeft: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnGetWay: SimpleButton;
  private gItemProgress: UIProgressBar;
  private gHeroIds: readonly number[];

  constructor() {
    super('skins.heroDetailsView', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    super.configUI();
    this.gItemProgress = UIManager.createProgressBar(this.gImgProgress, this.gImgProgressBg);
    this.onTap(this.gBtnLeft, () => this.turn(-1));
    this.onTap(this.gBtnRight, () => this.turn(1));
    this.onTap(this.gBtnGetWay, this.recruitOrFind);
  }

  /** Opens the window. Its arrows turn to the other heroes of `heroIds`. */
  showPanel(hero: HeroConfigVo, heroIds: readonly number[] = []): void {
    // A list without this hero is dropped, because `turn` counts from his place in it. The copy
    // keeps later changes to the caller's array out.
    this.gHeroIds = heroIds.includes(hero.id) ? [...heroIds] : [];
    this.gBtnLeft.visible = this.gHeroIds.length > 1;
    this.gBtnRight.visible = this.gHeroIds.length > 1;
    this.showHero(hero);
    this.open();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(BagManager.getInstance(), BagManager.UPDATE, this.refreshItemInfo);
  }

  protected override showHero(hero: HeroConfigVo): void {
    // The base must run first, since it sets `gHeroConfigVo`, from which the item info is read.
    super.showHero(hero);
    this.refreshItemInfo();
  }

  protected explainRules(): void {
    this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_RULES });
  }

  private get debris(): number {
    return BagManager.getInstance().getPropCountByTid(this.gHeroConfigVo.itemId);
  }

  /** False also if the player has the hero already. */
  private get canRecruit(): boolean {
    return HeroManager.getInstance().upgrades.checkHeroCanRecruit(this.gHeroConfigVo.id) === 1;
  }

  private refreshItemInfo(): void {
    const { id, quality, recruitNeedItemCount: need } = this.gHeroConfigVo;
    const { debris } = this;
    // The exact amount is enough: 30/30 is white, 29/30 is red.
    const count = HtmlUtil.color(`${debris}/${need}`, debris >= need ? '#FFFFFF' : ColorUtil.RED_STR);
    this.gLblItemCount.htmlText = LanguageUtil.getLanguage(TEXT_DEBRIS, count);
    this.gItemProgress.setValue(debris, need);
    this.gImgItem.loadByURL(UrlManager.getHeroItemIconUrl(id));
    this.gImgItemFrame.loadByURL(UrlManager.getHeroHeadQualityBorderUrl(quality));
    // The caption, the bubble and `recruitOrFind` all ask `canRecruit`, so the button does what it
    // says.
    this.gBtnGetWay.textId = this.canRecruit ? TEXT_RECRUIT : TEXT_GET_WAY;
    if (this.canRecruit) this.gBtnGetWay.addBubble();
    else this.gBtnGetWay.removeBubble();
  }

  private turn(by: number): void {
    const ids = this.gHeroIds;
    // Adding the length keeps the index from going below 0. Among five heroes, left from the first
    // gives (0 - 1 + 5) % 5 = 4, and right from the last gives (4 + 1 + 5) % 5 = 0.
    const at = (ids.indexOf(this.gHeroConfigVo.id) + by + ids.length) % ids.length;
    const hero = HeroManager.getInstance().getHeroConfigData(ids[at]);
    if (hero) this.showHero(hero);
  }

  private recruitOrFind(): void {
    // The id is kept for the time of the request, because the arrows can turn to another hero
    // before the answer comes. In that case the window stays open.
    const { id, itemId, recruitNeedItemCount: needCount } = this.gHeroConfigVo;
    if (!this.canRecruit) this.appDispatcher(EventName.OPEN_ITEM_NOT_ENOUGH_PANEL, { itemId, needCount });
    else
      attempt(EventName.REQUEST_HERO_RECRUIT, id)
        .until(M_HERO_RECRUIT, ({ heroId }) => heroId === id)
        .done(() => this.gHeroConfigVo.id === id && this.close());
  }
}
