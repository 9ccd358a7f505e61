/*
 * Stages the arrival of a hero as a chain of tweens. `updateView` stores the id and the quality,
 * loads the pictures, puts the parts into their starting positions and fills in the texts. Then
 * the rays, the title and the hero start together; the end of the band's tween adds the title's
 * effects, and the end of the hero's tween brings in the pole, after which the cloth comes down.
 * `deActive` must stop this chain at whatever point it has reached.
 */
import { platform_Id } from '#boot/host/platform_Id';
import { WebInterfaceUtil } from '#boot/host/WebInterfaceUtil';
import { ConfigManager } from '#boot/login/ConfigManager';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import { OnlineShareManager } from '#social/share/timed/OnlineShareManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { ImageFront } from '#ui/text/ImageFront';
import { ImageFrontVerticalAlign } from '#ui/text/ImageFrontAlign';
import type { Label } from '#ui/text/Label';
import { MAIN_SIZE } from '#ui/window/Frame';
import { HeroFormationManager } from '../collection/HeroFormationManager';
import type { HeroConfigVo } from '../config/configs';
import { HeroManager } from '../own/HeroManager';
import { HeroUtil } from '../own/HeroUtil';
import type { HeroVo } from '../own/HeroVo';
import { NewHeroShow } from './NewHeroShow';
import { grandPictures } from './showLooks';

/** Text ids in the order of the labels. */
const ATTRIBUTE_TEXTS = [44227, 1005, 44228, 1004, 44229, 1006];
const SHARING_PLATFORMS: readonly number[] = [platform_Id.QQ, platform_Id.WEIXIN];
/**
 * Effect ids. Those with `PURPLE` in their key are for purple quality, the others for the better
 * ones.
 */
const Glory = { PURPLE_RAY: 5066, RAY: 5041, PURPLE_TITLE: 5065, BAND_FIRE: 5029, TITLE_FIRE: 5042, NAME: 5043 };
const RAYS = 8;
/**
 * The x at which the pole comes to rest, after it has started from the window's right edge.
 */
const POLE_X = 73;
/**
 * How far above its final place the group on the cloth starts.
 */
const CLOTH_HEIGHT = 327;

/** Presents a hero of purple or better quality: he steps out of a light, and his banner unrolls. */
export class HeroNewTipsPanel_2 extends NewHeroShow {
  gImgBg: Image;
  gBgRedTitleBg: Image;
  gBgTitle: Image;
  gImgNameBg: Image;
  gBgPole: Image;
  gBgCloth: Image;
  gImgFight: Image;
  gBgHeroBody: Image;
  gBgHeroName: Image;
  gBgCampType: Image;
  gImgArmType: Image;
  gHeroTypeIcon: Image;
  gImgAptitudeIcon: Image;
  gGroupRays: Group;
  gGroupFire: Group;
  gGroupName: Group;
  gGroupAtt: Group;
  gGroupAtt2: Group;
  gGroupFight: Group;
  gFontFight: ImageFront;
  gTxtTypeDesc: Label;
  gTxtAtt_0: Label;
  gTxtAtt_1: Label;
  gTxtAtt_2: Label;
  gTxtAtt_3: Label;
  gTxtAtt_4: Label;
  gTxtAtt_5: Label;
  gBtnShare: SimpleButton;
  private gHeroID: number;
  private gQuality: number;

  constructor() {
    super('skins.heroNewTipsPanel_2', MAIN_SIZE.height);
    this.gFontFight.verticalAlign = ImageFrontVerticalAlign.CENTER;
    // With the pivot in the middle, the band opens to both sides and the title shrinks towards its
    // own centre.
    for (const part of [this.gBgRedTitleBg, this.gBgTitle]) part.pivot.set(part.width / 2, part.height / 2);
    // The hero grows from the middle of his chest, where the rays meet.
    this.gBgHeroBody.pivot.set(this.gBgHeroBody.width / 2, 340);
    this.onTap(this.gBtnShare, this.share);
  }

  protected updateView(hero: HeroVo, quality: number): void {
    this.gHeroID = hero.heroId;
    // Must be set before `pictures` is read, because the addresses depend on it.
    this.gQuality = quality;
    // Sharing depends on the quality that the hero really has, not on the `quality` shown, which
    // can be that of his configuration.
    this.gBtnShare.visible = SHARING_PLATFORMS.includes(ConfigManager.pf_id) && hero.quality > ColorType.PURPLE;
    for (const [picture, url] of this.pictures) picture.loadByURL(url);
    // Comes before the check for a configuration. Without one, the parts stay in their starting
    // positions, and no tween runs.
    this.initAnimation();
    if (!hero.heroConfigVo) return;
    this.showHero(hero.heroConfigVo);
    this.startAnimation();
  }

  override deActive(): void {
    // A part and its `scale` are separate targets for tweens, so both are stopped. This has to
    // happen before `super.deActive` clears the effects: a band that finished later would call
    // `addTitleEffect` and create effects that nobody ends.
    for (const part of [this.gBgRedTitleBg, this.gBgTitle, this.gBgHeroBody, this.gBgPole, this.gGroupAtt]) {
      stopTweens(part);
      stopTweens(part.scale);
    }
    for (const [picture] of this.pictures) picture.reset();
    // The body and the name are loaded in `showHero` and not through `pictures`, so they are reset
    // on their own.
    this.gBgHeroBody.reset();
    this.gBgHeroName.reset();
    super.deActive();
  }

  /**
   * The keys of `grandPictures` are also names of fields of this class, so each address finds its
   * image by name. A field can't be renamed here without its key.
   */
  private get pictures(): [Image, string][] {
    const urls = grandPictures(this.gQuality);
    return (Object.keys(urls) as (keyof typeof urls)[]).map((part) => [this[part], urls[part]]);
  }

  private showHero(row: HeroConfigVo): void {
    this.gBgCampType.source = `hero_json.hero_campIcon_10${row.belongCamp}_png`;
    this.gImgArmType.source = `hero_json.hero_armType_${row.armType}_png`;
    this.gHeroTypeIcon.source = `hero_json.hero_bigTypeIcon_${row.type}_png`;
    this.gImgAptitudeIcon.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(Math.floor(this.gQuality));
    this.gTxtTypeDesc.text = row.typeDesc;
    this.gBgHeroName.loadByURL(UrlManager.getHeroNameImgUrl(row.headpic, Math.floor(this.gQuality)));
    this.gBgHeroBody.loadByURL(UrlManager.getHeroTransParentImageUrl(row.headpic));
    // Values, labels and `ATTRIBUTE_TEXTS` are joined by position: index 0 puts text 44227 and the
    // attack aptitude into `gTxtAtt_0`. A change of order in one list must be made in the others
    // too. The numbers are those of the configuration row, not of the player's hero.
    const values = [row.attackAptitude, row.def, row.defenseAptitude, row.atk, row.hpAptitude, row.hpmax];
    const labels = [this.gTxtAtt_0, this.gTxtAtt_1, this.gTxtAtt_2, this.gTxtAtt_3, this.gTxtAtt_4, this.gTxtAtt_5];
    for (const [at, label] of labels.entries()) {
      label.htmlText = `${LanguageUtil.getLanguage(ATTRIBUTE_TEXTS[at])}：${HtmlUtil.color(values[at], '#ffffff')}`;
    }
  }

  /**
   * Sets the starting state from which the tweens run. It has to be complete, since the tweens
   * give just their targets and a second presentation in the same window would otherwise begin
   * where the last one ended.
   */
  private initAnimation(): void {
    this.gGroupAtt.y = -CLOTH_HEIGHT;
    this.gBgPole.x = this.width;
    this.gGroupName.visible = false;
    this.gBgHeroBody.alpha = 0;
    this.gBgHeroBody.scale.set(1.2);
    this.gBgTitle.alpha = 0;
    this.gBgTitle.scale.set(1.5);
    this.gBgRedTitleBg.scale.x = 0;
  }

  private startAnimation(): void {
    const { gBgRedTitleBg: band, gBgTitle: title, gBgHeroBody: body } = this;
    for (let ray = 0; ray < RAYS; ray++) {
      const effect = this.makeEffect(this.gQuality === ColorType.PURPLE ? Glory.PURPLE_RAY : Glory.RAY);
      // Eight rays stand 360 / 8 = 45 degrees apart, at 0, 45, 90 and so on up to 315.
      effect.angle = (360 / RAYS) * ray;
      effect.showEffect(0, 0, this.gGroupRays);
    }
    // The title waits 100 and takes 300, so it lands at 400 together with the band, just when the
    // title's effects are added. The hero is ready earlier, at 68 + 272 = 340, and the pole starts
    // then.
    tween(band.scale).to({ x: 1 }, 400, ease.quad.in).call(this.addTitleEffect, this);
    tween(title).wait(100).to({ alpha: 1 }, 300, ease.quad.in);
    tween(title.scale).wait(100).to({ x: 1, y: 1 }, 300, ease.quad.in);
    tween(body).wait(68).to({ alpha: 1 }, 272, ease.quad.in);
    tween(body.scale).wait(68).to({ x: 1, y: 1 }, 272, ease.back.in).call(this.poleAnimation, this);
  }

  private addTitleEffect(): void {
    const { gGroupFire: fire, gBgTitle: title } = this;
    if (this.gQuality === ColorType.PURPLE) {
      this.makeEffect(Glory.PURPLE_TITLE).showEffect(0, 0, fire);
      // Purple quality gets this single effect, without the fires and the effect on the name.
      return;
    }
    // Each side gets two fires, four in all. The scale of -1 mirrors those on the left, and `side
    // * x` puts the title's fires at 226 and -226.
    for (const side of [1, -1]) {
      for (const [id, x] of [
        [Glory.BAND_FIRE, 0],
        [Glory.TITLE_FIRE, 226],
      ]) {
        const effect = this.makeEffect(id);
        effect.customScaleX = side;
        effect.showEffect(side * x, 0, fire);
      }
    }
    this.makeEffect(Glory.NAME).showEffect(title.x, title.y, this);
  }

  private poleAnimation(): void {
    // The power given to `show` goes first. With the default of -1, that of the player's own hero
    // is used, or 0 if he has none.
    const fight =
      this.gFight > 0 ? this.gFight : (HeroManager.getInstance().getOneHeroInfoMsg(this.gHeroID)?.fight ?? 0);
    if (fight > 0) {
      // Puts the group back in case an earlier presentation in this window removed it.
      this.gGroupAtt2.addChildAt(this.gGroupFight, 0);
      // The formation's power is added on top of the hero's: 1200 and 300 are shown as 1500. If
      // the hero's power is 0, the whole group is left out, whatever the formation has.
      this.gFontFight.setText(fight + HeroFormationManager.getInstance().getFormationFight(), 'fight50');
    } else this.gGroupFight.removeFromParent();
    this.gGroupName.visible = true;
    // The cloth comes down after the pole has arrived, so the whole sequence ends at 340 + 136 +
    // 680 = 1156.
    tween(this.gBgPole)
      .to({ x: POLE_X }, 136, ease.back.in)
      .call(() => tween(this.gGroupAtt).to({ y: 0 }, 680));
  }

  private share(): void {
    // Without data for this hero, the button does nothing.
    const data = OnlineShareManager.getInstance().getHeroShareData(this.gHeroID);
    if (data) WebInterfaceUtil.callWxShareMessage(data.desc, data.imgNum, data.imgAddr);
  }
}
