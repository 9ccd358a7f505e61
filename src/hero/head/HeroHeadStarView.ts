/*
 * Extends the square head by a line of stars and an optional line with the hero's power, in a
 * narrower box for rows. It serves as a list's item: assigning data sets the hero, and the
 * extended updateView then redraws stars, power and red tip after the base's parts. The stars come
 * from the hero's own star or from one set with showStar. Leaving the stage or resetting clears
 * hero and stars, so both must be set again before the head is reused.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { Pool } from '#core/pool/Pool';
import { UrlManager } from '#core/url/UrlManager';
import { Container } from '#engine/display/Container';
import { LateGroup } from '#engine/layout/LateGroup';
import type { Label } from '#ui/text/Label';
import { HeroManager } from '../own/HeroManager';
import { FRAME, HeroHeadBaseView } from './HeroHeadBaseView';
import { addCaption, addImage } from './heroLooks';
import { STAR_PITCH, StarLine } from './StarLine';

const WIDTH = 158;
/**
 * Any number up to 0 would do, as updateStar takes only positive ones as a chosen star.
 */
const OWN_STAR = -1;

/** The stars of style 1 are smaller. */
const widthOfStars = (count: number, style: number) =>
  style === 1 ? STAR_PITCH * (count - 1) + 18 : (STAR_PITCH + 1) * (count - 1) + 19;

/** A head with the hero's stars. It is 158 × 172, and loses the hero and all settings when it leaves the stage. */
export class HeroHeadStarView extends HeroHeadBaseView {
  static readonly HERO_HEAD_CLICK_EVENT = 'HERO_HEAD_CLICK_EVENT';
  /**
   * Separate from the base's pool, so that getHeadView hands out heads with stars.
   */
  private static readonly starHeads = new Pool(() => new HeroHeadStarView());

  private gStarBg: Image;
  private gStarGroup: Container;
  private gStars: StarLine;
  private gFightGroup: LateGroup;
  private gFightTxt: Label;
  private gShowStar: number;
  protected gChecksTips: boolean;

  static override getHeadView(): HeroHeadStarView {
    return HeroHeadStarView.starHeads.take();
  }

  protected override configUI(): void {
    // The base ends this call with forgetHero, when the stars don't exist yet. That is why
    // forgetStars follows separately below.
    super.configUI();
    this.gStarBg = addImage(this, [25, 110, 125, 24]);
    this.gStarGroup = this.addChild(new Container());
    this.gStarGroup.y = 112;
    this.gStars = new StarLine(this.gStarGroup);
    this.gFightGroup = this.addChild(
      new LateGroup((group) => {
        addImage(group, [0, 0, 125, 24], 'hero_json.hero_head_fight_bg_png');
        addImage(group, [6, 0, 25, 25], 'heroEmbattle_json.little_icon_1_png');
        this.gFightTxt = addCaption(group, [28, 0, 92, 24], 18);
      }),
    );
    this.gFightGroup.position.set(25, 86);

    // Four heads must fit into a row, so this one has narrower margins.
    const shift = Math.round((this.width - WIDTH) / 2);
    // The shift is (175 - 158) / 2 = 8.5, rounded to 9, so the frame moves from 18 to 9. All parts
    // must have been added before this loop, or they would stay 9 too far right.
    for (const part of this.children) part.x -= shift;
    this.width = WIDTH;
    this.forgetStars();
    // Sends the hero held at the time of the tap, which is null if the player doesn't have him.
    this.onTap(this, () => this.appDispatcher(EventName.HERO_HEAD_CLICK_EVENT, this.gHeroVo));
  }

  get data(): number {
    return this.heroId;
  }

  set data(heroId: number) {
    this.heroId = heroId;
  }

  /** Shows another star, for example that after a step. With 0 or less, the hero's own is shown again. */
  set showStar(star: number) {
    this.gShowStar = star;
    this.updateStar();
  }

  set isShowFight(value: boolean) {
    // Visibility comes first: updateFight returns at once for a hidden group, and its text exists
    // only once the group has been filled.
    this.gFightGroup.visible = value;
    this.updateFight();
  }

  set isShowEmbattle(value: boolean) {
    this.isShowEmBattleId = value;
  }

  set isShowType(value: boolean) {
    this.gHeroTypeIcon.visible = value;
  }

  updateLevelText(markup: string): void {
    this.gLvTxt.htmlText = markup;
  }

  override updateView(): void {
    super.updateView();
    this.updateStar();
    this.updateFight();
    // Must follow the base's update, which removes the tip.
    this.checkTipsIcon();
  }

  checkTipsIcon(): void {
    // forgetStars clears the setting, so a subclass that wants tips must set it again after the
    // head has left the stage.
    if (this.gChecksTips && HeroManager.getInstance().checkHeroIsShowTipsIcon(this.gHeroId)) this.showTipIcon();
    else this.hideTipIcon();
  }

  override deActive(): void {
    super.deActive();
    this.forgetHero();
    this.forgetStars();
  }

  override reset(): void {
    // Comes before the base's reset, because that ends by giving the head back to the pool.
    this.forgetStars();
    this.isShowType = true;
    super.reset();
  }

  override pushCacheList(): void {
    if (this.constructor === HeroHeadStarView) HeroHeadStarView.starHeads.giveBack(this);
  }

  protected override registerGlobalEventHandler(): void {
    // A higher main city can change whether the hero has something to do, so the tip is decided
    // again.
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.checkTipsIcon);
  }

  protected override frameOf(quality: number): string {
    return UrlManager.geHeroHeadWithStarQualityBorderUrl(quality);
  }

  protected override get caption(): string {
    // A hero the player doesn't have is shown without his name.
    return this.gHeroVo ? super.caption : '';
  }

  /** The camp's icon is the top of the level's ribbon, so both are shown or hidden together. */
  protected override updateLevel(): void {
    super.updateLevel();
    this.gCampImg.visible = this.gLvArea.visible;
  }

  private updateFight(): void {
    if (!this.gFightGroup.visible) return;
    this.gFightTxt.text = this.gHeroVo ? `${HeroManager.getInstance().getShownFight(this.gHeroVo)}` : '';
  }

  private updateStar(): void {
    const { gHeroVo: hero, gShowStar } = this;
    // Without an owned hero there is no row, even if showStar was set, so no stars appear.
    const row = hero && HeroManager.getInstance().getStarConfig(hero.quality, gShowStar > 0 ? gShowStar : hero.star);
    const { starNum = 0, stage = 1 } = row ?? {};
    this.gStars.show(starNum, UrlManager.getHeroSmallStarSource2(stage));
    this.gStarBg.visible = starNum > 0;
    if (!hero || !starNum) return;
    this.gStarBg.loadByURL(UrlManager.getHeroHeadStarBgUrl(hero.quality));
    // Centres the stars below the frame. Three stars of stage 1 are 2 × STAR_PITCH + 18 wide, and
    // half of what remains of 139 goes to the left.
    this.gStarGroup.x = this.gQualityBg.x + (FRAME - widthOfStars(starNum, stage)) / 2;
  }

  private forgetStars(): void {
    this.gShowStar = OWN_STAR;
    this.gChecksTips = false;
    this.gStars.show(0);
    this.gStarBg.visible = false;
    this.isShowFight = false;
  }
}
