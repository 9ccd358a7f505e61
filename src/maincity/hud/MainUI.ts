/*
 * Holds the skin of the HUD and the parts that work it. The base class is given the skin's name,
 * the field initializers then make the parts, and the constructor's body sizes the view before it
 * calls `scenes.apply`. After that, the view mostly passes calls on: `active`, `deActive` and
 * `dispose` go to the parts in the order of `subjects`, and `fitStage` arranges the groups before
 * it lets three of the parts place their things. The parts reach one another through this object.
 */
import { LayerManager } from '#core/app/LayerManager';
import { SystemIconID } from '#core/const/SystemIconID';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { GameUtil } from '#core/util/GameUtil';
import type { DisplayObject, Point } from '#engine/display/DisplayObject';
import { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import type { EngineImage } from '#engine/ui/EngineImage';
import { RoleManager } from '#player/role/RoleManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { MainCityPanelManager } from '../level/MainCityPanelManager';
import { HudBars } from './HudBars';
import { HudBubbles } from './HudBubbles';
import { HudButtons } from './HudButtons';
import { HudContest } from './HudContest';
import { HudCounters } from './HudCounters';
import { HudHead } from './HudHead';
import type { HudPart } from './HudPart';
import { HudRecording } from './HudRecording';
import { HudScenes } from './HudScenes';
import { HudTutorial } from './HudTutorial';
import { HudWidgets } from './HudWidgets';
import { MainUIManager } from './MainUIManager';

/**
 * The HUD, which lies over every scene. It is made anew at each login. Each of its subjects is handled by a `HudPart`.
 */
export class MainUI extends BaseContainer {
  readonly selfPlayerVo = RoleManager.selfPlayerVo;
  readonly mainCityVo = MainCityPanelManager.getInstance().mainCityInfoVo;

  /** This part has to be made first, since the others add their buttons to it. */
  readonly buttons: HudButtons = new HudButtons(this);
  readonly scenes: HudScenes = new HudScenes(this);
  readonly counters: HudCounters = new HudCounters(this);
  readonly head: HudHead = new HudHead(this);
  readonly bubbles: HudBubbles = new HudBubbles(this);
  readonly widgets: HudWidgets = new HudWidgets(this);
  readonly contest: HudContest = new HudContest(this);
  readonly recording: HudRecording = new HudRecording(this);
  readonly bars: HudBars = new HudBars(this);
  /**
   * A part missing here would get no `active`, `deActive` or `dispose` from the HUD. The
   * tutorial's part has no field of its own, so this list is what holds it.
   */
  private readonly subjects: readonly HudPart[] = [
    this.buttons,
    this.scenes,
    this.counters,
    this.head,
    this.bubbles,
    this.widgets,
    this.contest,
    this.recording,
    this.bars,
    new HudTutorial(this),
  ];

  // The parts of the skin.

  /** Everything at the top of the screen, below the device's status bar. */
  gGroupTop: Group;
  /**
   * These fields are only declared. Their values must be there before the parts above are made,
   * since HudWidgets, for one, reads its buttons in its constructor. An initial value given here
   * would be set after that and replace the skin's own object.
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
  goldIcon: EngineImage;
  woodIcon: EngineImage;
  stonesIcon: EngineImage;
  foodIcon: EngineImage;
  copperIcon: EngineImage;

  gGroupHead: Group;
  gGroupPortrait: Group;
  gGroupVip: Group;
  gGroupFight: Group;
  gImgHead: EngineImage;
  gImgHeadRed: EngineImage;
  gImgCountryIcon: EngineImage;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtVip: Label;
  gTxtRank: Label;
  gTxtFight: Label;
  /**
   * The bar is filled by cropping: hud.test.ts expects a crop width of 0.25 for 250 of 1000
   * experience, 1 at the most, and 0 when the total is 0.
   */
  gExpGroove: Image;
  gExpBar: Image;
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
  gBtnContact: SimpleButton;
  gImgUnionPrivateIcon: DisplayObject;

  gGroupTopBar: Group;
  gBtnTopControl: SimpleButton;
  gBtnTopControl2: SimpleButton;
  gGroupLeftBar: Group;
  gGroupPandect: Group;
  gBtnQueue: SimpleButton;
  /** Holders for the views of other features. */
  gWarIconBar: Group;
  gBtnAutoHousekeeper: Group;
  gZhengbaCon: Group;
  /**
   * Shows five icons at the most in hud.test.ts: seven call-ups there give places at 0, 72, 144,
   * 216 and 288.
   */
  gZhengbaCallUpIconCon: Group;

  gGroupBottom: Group;
  /** The row above the main buttons, which leads to other scenes. */
  gGroupWays: Group;
  gBtnRegion: SimpleButton;
  gBtnZhengba: SimpleButton;
  gBtnCountryLevy: SimpleButton;
  /**
   * Its place depends on the scene: hud.test.ts expects it 187 from the right edge after
   * SHOW_CITY_MAP_COMPLETE, 4 after SHOW_ZHENGBA_COMPLETE, and hidden in the other two scenes.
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
    this.isRenderGroup = true;
    // The HUD is as large as the stage, so it must not catch touches itself; those between the
    // buttons are meant for the scene below.
    this.touchArea = false;
    this.fitStage();
    this.scenes.apply();
  }

  /**
   * Read from the manager at each use, so a value that came before this view was made counts too.
   */
  get isShowSuperVip(): boolean {
    return MainUIManager.getInstance().isShowSuperVip;
  }

  /** The place of a function's icon or button on the stage; null if it has none. */
  getSceneIconPos(systemId: number): Point | null {
    // Icons in one of the two bars are found by their bar; the other ids fall through to the
    // buttons.
    if (SystemIconID.isSceneTopIcon(systemId)) return this.bars.gSceneTopIconBar.getSceneIconPos(systemId);
    if (SystemIconID.isSceneBottomIcon(systemId)) return this.bars.gBottomIconBar.getSceneIconPos(systemId);
    return this.buttons.pointOf(systemId);
  }

  override active(): void {
    super.active();
    // Many widgets stand at a distance from the right or bottom edge, so a new size moves them.
    this.listen(LayerManager.stage, EngineEvent.RESIZE, () => this.widgets.update());
    for (const subject of this.subjects) subject.active();
  }

  override deActive(): void {
    super.deActive();
    for (const subject of this.subjects) subject.deActive();
  }

  /**
   * The parts have listeners of their own. One that kept them would go on reacting after the
   * logout, beside the HUD of the next login.
   */
  override dispose(): void {
    super.dispose();
    for (const subject of this.subjects) subject.dispose();
  }

  /**
   * Needs the skin and the parts, since it moves groups and calls `counters`, `buttons` and
   * `bars`. So it can't run before the fields are set up.
   */
  override fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight;
    this.gGroupTop.y = GameManager.getInstance().topOffsetY;
    // The layout is updated now and not in the next frame, since the places of the buttons are read right after this.
    for (const group of [this, this.gGroupBottom, this.gGroupWays]) group.arrange();
    this.counters.updateTopBtnPos();
    this.buttons.updateMainBtnPos();
    this.bars.place();
  }
}
