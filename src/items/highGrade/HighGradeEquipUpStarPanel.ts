/*
 * Draws the star page of a worn piece: its constellation, up to four skills, the price and the
 * city requirement. The base class calls `draw`, `markButtons` and, after a matching reply,
 * `celebrate`. `upStar` checks the city level, then the cost, and only then lets `ask` send the
 * request. `star` counts steps, ten to a star, so a reply ends either in a flash and a banner or
 * in the success window.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Constellation } from './Constellation';
import { GRADE_STEPS_A_STAR, type PricedConfigVo } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { RaisingPage } from './RaisingPage';
import { StarSkillCell } from './StarSkillCell';

const TEXT_CITY_TOO_LOW = 994524;
const TEXT_FULL = 7306002;
const MOST_SKILLS = 4;
const SKILL_PITCH = 130;

export class HighGradeEquipUpStarPanel extends RaisingPage {
  gGroupSky: Group;
  gStar: DisplayObject;
  gImgSkillBg: Image;
  gGroupSkills: Group;
  gTxtCityLevel: Label;
  gBtnUpStar: SimpleButton;
  private readonly gTrack: Constellation;
  private readonly gSkills: StarSkillCell[];

  constructor() {
    super('skins.highGradeEquipUpStarPanel', EventName.HIGH_GRADE_EQUIP_UPSTAR_CALLBACK, SuccessEffectType.SHENG_XING);
    this.gImgSkillBg.loadByURL(UrlManager.getHighGradeUpStarSkillBgUrl());
    this.gTrack = new Constellation(this.gGroupSky);
    // The cells are made once, at x 0, 130, 260 and 390; `draw` only fills or hides them.
    this.gSkills = Array.from({ length: MOST_SKILLS }, (_, at) =>
      Object.assign(this.gGroupSkills.addChild(new StarSkillCell()), { x: SKILL_PITCH * at }),
    );
    this.onTap(this.gBtnUpStar, this.upStar);
    this.gStar = this.gTrack.star;
    this.onTap(this.gStar, this.previewStar);
  }

  override deActive(): void {
    super.deActive();
    this.gTrack.stopEffects();
  }

  protected get price(): PricedConfigVo | null {
    const manager = HighGradeEquipManager.getInstance();
    const { star, tid } = this.piece;
    return manager.getIsFullStar(star, tid) ? null : manager.getUpStarConfigVo(star, tid);
  }

  protected draw(): void {
    const manager = HighGradeEquipManager.getInstance();
    const { star, tid, subtype } = this.piece;
    const skills = manager.getUpStarConfigVo(star, tid)?.showSkillDataArray ?? [];
    this.gImgBg.loadByURL(UrlManager.getHighGradeUpStarBgUrl(subtype));
    this.gTrack.show(this.piece);
    this.gSkills.forEach((cell, at) => {
      // Skills past the fourth have no cell and aren't shown.
      if (skills[at]) cell.show(skills[at], manager.getStarCount(star));
      else cell.visible = false;
    });
    this.gTxtCityLevel.text = this.cityRequirement;
  }

  protected markButtons(): void {
    this.gBtnUpStar.marked = HighGradeEquipManager.getInstance().getHighGradeEquipUpStarBubbleState(this.piece);
  }

  protected celebrate(): void {
    // The base class has refreshed `piece` by now, so `star` is the new count: 20 opens the
    // success window, while 17 leaves a remainder of 7 and gets the banner.
    if (this.piece.star % GRADE_STEPS_A_STAR === 0) {
      this.appDispatcher(EventName.OPEN_HIGH_GRADE_EQUIP_UPSTAR_SUCCESS_PANEL, this.piece);
      return;
    }
    this.gTrack.flashLastStep();
    this.showBanner();
  }

  /** What the player reads if his city's level is too low for the next step; else empty. */
  private get cityRequirement(): string {
    const level = HighGradeEquipManager.getInstance().missingCityLevel(this.piece);
    return level ? LanguageUtil.getLanguage(TEXT_CITY_TOO_LOW, level) : '';
  }

  private upStar(): void {
    // The getter is read once, so the check and the message use the same text.
    const { cityRequirement } = this;
    // The city comes first, so a player whose city level is too low isn't told about missing
    // goods.
    if (cityRequirement) Message.show(cityRequirement);
    else if (this.canAfford()) this.ask((ids) => attempt(EventName.REQUEST_HIGH_GRADE_EQUIP_UPSTAR, ids));
  }

  private previewStar(): void {
    // A null `price` means full stars, which leaves no next star to preview.
    if (this.price) this.appDispatcher(EventName.OPEN_HIGH_GRADE_EQUIP_UPSTAR_DETAIL_PANEL, this.piece);
    else Message.say(TEXT_FULL);
  }
}
