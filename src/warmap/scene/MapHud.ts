/*
 * Draws the fixed controls over the map and keeps them in step with the scene. Taps are turned
 * into events that other code answers, while the scene's position changes come back through
 * showPlace, which renews the coordinates, the arrow and the distance. War and city events lead to
 * showButtons instead, which active also calls once by itself. The parts added by other features
 * are made in the constructor, but get their places only in fitStage.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { StageView } from '#ui/base/StageView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { FieldBossManager } from '../fieldBoss/FieldBossManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { type HudPartName, type MapScene, POS_CHANGE, sceneParts } from './sceneParts';
import { sceneQuestions } from './sceneQuestions';

const TEXT_PLACE = 59030;
const TEXT_MILES = 59025;
const TEXT_AT_HOME = 7408001;
const WAR_EFFECT = 4118;

/**
 * The places of the parts that other features add to the HUD, the lowest layer first. A negative x counts from the
 * right edge.
 */
const HUD_PLACES: readonly (readonly [name: HudPartName, x: number, y: number])[] = [
  ['lands', -446, 362],
  ['teams', 0, 149],
  ['worldGoal', 0, 0],
  ['minimap', 0, 46],
];

/** The buttons and lists over the map, which don't move with it. */
export class MapHud extends StageView {
  gTop: Group;
  gPointSp: Group;
  gPointTxt: Label;
  gBtnGo: SimpleButton;
  gBtnCityBuff: SimpleButton;
  gArrowSp: Group;
  gSelfArrow: DisplayObject;
  gSelfPosTxt: Label;
  gBtnSearch: SimpleButton;
  gBtnCountryWar: SimpleButton;
  gBtnManorGuide: SimpleButton;

  private readonly gCountryWarEffect: LoopingEffect;
  /**
   * Keeps x and y as they stand in the table, since a negative x can be resolved only against the
   * current width, each time the stage is fitted.
   */
  private readonly parts: readonly { readonly part: DisplayObject; readonly x: number; readonly y: number }[];
  /** The coordinates and the distance that the labels show now. */
  private place: MapPoint | null;
  private miles: number;

  constructor(private readonly scene: MapScene) {
    super('skins.MapHud');
    this.isRenderGroup = true;
    this.touchEnabled = this.touchArea = false;
    this.gCountryWarEffect = new LoopingEffect(WAR_EFFECT, (effect) => effect.showEffect(44, 44, this.gBtnCountryWar));
    this.parts = HUD_PLACES.flatMap(([name, x, y]) => {
      // A feature must have registered its maker before the HUD is constructed, as the lookup
      // happens only here. A name without a maker, or whose maker returns nothing, is left out.
      const part = sceneParts.makeHud[name]?.(scene);
      return part ? { part: this.addChild(part), x, y } : [];
    });
  }

  override fitStage(): void {
    super.fitStage();
    // Has to come before the loop, which adds this offset to the y of each part. With a width of
    // 1000 and an offset of 40, "lands" is put at x = 1000 - 446 = 554 and y = 362 + 40 = 402.
    this.gTop.y = GameManager.getInstance().topOffsetY;
    for (const { part, x, y } of this.parts) part.position.set(x < 0 ? this.width + x : x, y + this.gTop.y);
  }

  protected override configUI(): void {
    this.onTap(this.gPointSp, () => this.appDispatcher(EventName.OPEN_MOVE_POINT_PANEL));
    this.onTap(this.gArrowSp, () => this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: home(), isTween: true }));
    this.onTap(this.gBtnSearch, search);
    this.onTap(this.gBtnCityBuff, () => this.appDispatcher(EventName.OPEN_MAIN_CITY_BUFF_PANEL));
    this.onTap(this.gBtnCountryWar, openWars);
    this.onTap(this.gBtnManorGuide, () => this.appDispatcher(EventName.OPEN_MANOR_GUIDE));
  }

  override active(): void {
    super.active();
    this.listenPerFrame(this.scene, POS_CHANGE, this.showPlace);
    this.listen(EventName.UPDATE_WARFARE_MAP_POSITION, this.showPlace);
    for (const type of [
      EventName.UPDATE_WARFARE_MAP_WAR_RED_BUBBLE,
      EventName.BUILDING_CHANGE,
      EventName.MAIN_CITY_UPGRADE_LEVEL,
    ]) {
      this.listenPerFrame(type, this.showButtons);
    }
    this.showButtons();
  }

  override deActive(): void {
    super.deActive();
    // The next active brings the effect back through showButtons if the button is visible then.
    this.gCountryWarEffect.shown = false;
  }

  pointAtSearch(): void {
    const view = this.gBtnSearch;
    tutorial.pointAt({ stage: 'WARFARE_ATTACK_MONSTER', step: 3, view, tap: search });
  }

  showPlace(): void {
    const { centre } = this.scene;
    // Compares object identity, not coordinates, so the scene has to supply a new object when its
    // centre changes. The arrow below is updated in either case, because sight and zoom can change
    // while the centre stays the same.
    if (centre !== this.place)
      this.gPointTxt.text = LanguageUtil.getLanguage(TEXT_PLACE) + StringUtil.getPosStr(centre.x, centre.y);
    this.place = centre;
    this.updateArrowAngle();
  }

  /**
   * Turns the arrow towards the player's city as seen from the arrow's own place. The distance counts from the middle
   * of the view.
   */
  private updateArrowAngle(): void {
    const { sight, zoom, centre } = this.scene;
    const { gArrowSp, gSelfArrow } = this;
    const city = MapConst.getCentreByGridPos(home().x, home().y);
    // Converts the city from map pixels to view pixels before comparing. The result runs from the
    // city to the arrow, so dx is positive when the city lies to the left, and dy when it lies
    // above.
    const dx = gArrowSp.x + gSelfArrow.x - (city.x - sight.left) * zoom;
    const dy = gArrowSp.y + gSelfArrow.y - (city.y - sight.top) * zoom;
    // A city straight above gives dx = 0 and a rotation of 0, so the arrow's picture has to point
    // up. A city straight to the right gives dx < 0 and dy = 0, hence a quarter turn clockwise.
    gSelfArrow.rotation = -Math.atan2(dx, dy);
    const middle = MapConst.getCentreByGridPos(centre.x, centre.y);
    // Counted in tile heights and rounded, so less than half a height becomes 0, which hides the
    // arrow and shows the text for being at home.
    const miles = Math.round(Math.hypot(city.x - middle.x, city.y - middle.y) / MapConst.GRID_HEIGHT);
    if (miles === this.miles) return;
    this.miles = miles;
    gSelfArrow.visible = miles > 0;
    const words = HtmlUtil.color(LanguageUtil.getLanguage(miles ? TEXT_MILES : TEXT_AT_HOME), '#dac7a9');
    this.gSelfPosTxt.htmlText = miles ? HtmlUtil.color(miles, '#ffffff') + words : words;
  }

  private showButtons(): void {
    this.gBtnManorGuide.visible = sceneQuestions.hasManorGuide();
    // The masses count only when there are no wars: 2 wars and 3 masses show 2. openWars chooses
    // by the same test, so the number belongs to the list that opens.
    this.setBtnCountryWarVisible(sceneQuestions.warCount() || FieldBossManager.getInstance().ownMassCount);
  }

  private setBtnCountryWarVisible(count: number): void {
    const button = this.gBtnCountryWar;
    if (count > 0) button.addBubble(count);
    else button.removeBubble();
    // The bubble follows the count alone, but the button also needs its system to be open. The
    // effect copies the button's final state.
    button.visible = count > 0 && SystemOpenManager.getInstance().isSystempOpen(SystemIconID.COUNTRYWAR);
    this.gCountryWarEffect.shown = button.visible;
  }
}

/**
 * Read anew at each call, so a change of the player's centre point takes effect at the next use.
 */
const home = () => RoleManager.getInstance().selfPlayerVo.mapCenterPt;
/** Opens the list of wars. Masses against field bosses have their own list, which opens if there is no war. */
const openWars = () =>
  GameDispatcher.send(sceneQuestions.warCount() ? EventName.OPEN_MAP_WAR_LIST : EventName.OPEN_FIELD_BOSS_WAR_PANEL);
const search = () => GameDispatcher.send(EventName.OPEN_SEARCH_POINT_RES_PANEL);
