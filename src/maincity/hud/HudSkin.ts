/*
 * Declares the typed handles through which the HUD's parts reach the display objects of the skin
 * "skins.MainUI". It holds no behaviour: classes such as HudHead, HudCounters and HudScenes set
 * the texts, positions and visibility, and register the taps. Several parts may use the same
 * object, so a change to one field can affect more than one of them.
 */
import type { Image as Picture } from '#core/picture/Image';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';

/** The parts that the HUD's skin brings. */
export class HudSkin extends BaseContainer {
  /** All that hangs from the top, below what the device keeps for itself. */
  gGroupTop: Group;
  /**
   * HudCounters spreads these groups over the width and sets each amount's x to its group's x plus
   * 37, so group and label must be moved together. At a width of 720, wood stands at 240, stones
   * at 363, food at 487 and copper at 610.
   */
  gAddPower: Group;
  gAddYuanBao: Group;
  gGroupWood: Group;
  gGroupStones: Group;
  gGroupFood: Group;
  gGroupCopper: Group;
  gTxtPower: Label;
  gTxtYuanBao: Label;
  gTxtWood: Label;
  gTxtStones: Label;
  gTxtFood: Label;
  gTxtCopper: Label;
  /**
   * Flying icons aim at these currency icons, while the tap is registered on the parent of each,
   * so they need a parent when HudCounters is built.
   */
  goldIcon: EngineImage;
  woodIcon: EngineImage;
  stonesIcon: EngineImage;
  foodIcon: EngineImage;
  copperIcon: EngineImage;

  gGroupHead: Group;
  gGroupPortrait: Group;
  gGroupVip: Group;
  gGroupFight: Group;
  /**
   * Also the target for flying gains that have no counter, apart from the generals' experience,
   * which flies to gBtnHero.
   */
  gImgHead: EngineImage;
  gImgHeadRed: EngineImage;
  gImgCountryIcon: EngineImage;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtVip: Label;
  gTxtRank: Label;
  gTxtFight: Label;
  gExpGroove: Picture;
  gExpBar: Picture;
  gExpBlock: EngineImage;
  gProgressEffect: EngineImage;
  gExpEffect: EngineImage;

  gGroupBuff: Group;
  gTxtBuffTime: Label;
  gBtnVip: SimpleButton;
  gBtnSolorTerm: SimpleButton;
  gCardGroup: Group;
  gBtnPersonalCard: SimpleButton;
  gBtnWeekCard: SimpleButton;
  gBtnMonthCard: SimpleButton;
  gGroupAd: Group;
  gTxtAd: Label;
  gGroupRecord: Group;
  gBtnRecord: SimpleButton;
  gBtnRecording: SimpleButton;
  gTxtRecordTime: Label;
  gBtnMapWarning: SimpleButton;
  gBtnHelpAll: SimpleButton;
  gImgUnionPrivateIcon: DisplayObject;

  gGroupTopBar: Group;
  gBtnTopControl: SimpleButton;
  gBtnTopControl2: SimpleButton;
  gGroupLeftBar: Group;
  gGroupPandect: Group;
  gBtnQueue: SimpleButton;
  /** These hold the views of other features. */
  gWarIconBar: Group;
  gBtnAutoHousekeeper: Group;
  gGroupContact: Group;
  gZhengbaCon: Group;
  gZhengbaCallUpIconCon: Group;

  gGroupBottom: Group;
  /** The row above the main buttons, which leads to other scenes. */
  gGroupWays: Group;
  gBtnRegion: SimpleButton;
  gBtnZhengba: SimpleButton;
  gBtnCountryLevy: SimpleButton;
  /**
   * Its distance from the right edge depends on the scene: 187 in the COPYCITY_MAP layout and 4 in
   * the contest's.
   */
  gBtnCity_1: SimpleButton;
  gBtnZhengbaReturnCapital: SimpleButton;
  gBtnWarMap: SimpleButton;
  gBtnCity: SimpleButton;
  gBtnHero: SimpleButton;
  gBtnBag: SimpleButton;
  gBtnMail: SimpleButton;
  gBtnGameHall: SimpleButton;
  gBtnCampSystem: SimpleButton;
  gBtnMoreControl: SimpleButton;
  gImgLine_1: EngineImage;
  gImgLine_2: EngineImage;
  gImgLine_3: EngineImage;
  gImgLine_4: EngineImage;
  gImgLine_5: EngineImage;

  constructor() {
    super('skins.MainUI');
  }
}
