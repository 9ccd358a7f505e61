import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { GameUtil } from '#core/util/GameUtil';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapPoint } from '../tile/MapConst';
import { nationOfMap } from '../tile/questions';
import { MiniMapAreaView } from './MiniMapAreaView';
import { MiniMapChart } from './MiniMapChart';
import { type MiniMapHost, VIEWTYPE_SMALL } from './MiniMapHost';
import type { MiniMapCity } from './questions';

const TEXT_OUTSIDE = 1000300;
const TEXT_HIDE_PLAYERS = 32603;
const TEXT_SHOW_PLAYERS = 7502000;
const TEXT_CAMPS = [991100, 991102, 991101];
// The rules for each type of area, from 1.
const TEXT_RULES = [32600, 32601, 32602, 32640, 32641, 32642];
const TEXT_MERGED_RULES = [32637, 32638, 32639, 32643, 32644, 32645];
const GROUNDS = ['miniMap_json.ground_blue_png', 'miniMap_json.ground_red_png', 'miniMap_json.ground_green_png'];
const ROYAL_BLOCK = 13;
const MAP_HEIGHT = 610;
/** The height of the title and the buttons. The map fills the rest of the screen. */
const AROUND_MAP = 480;
const FIRST_SCROLL = 258;
/** A second tap within this many tiles of the first one confirms it. */
const CONFIRM_REACH = 2;
const PULSE_TIME = 300;

const isMerged = () => GameManager.getInstance().isMergeServer;

/** The number of the block of ground that is tinted with the colour of the city's owner; 0 for none. */
function blockOf({ cityX, cityY, cityType }: MiniMapCity): number {
  const own = isMerged()
    ? WarfareManager.getInstance().getFamouseCityCfgVo(cityX, cityY)?.seq
    : WarfareMapManager.getInstance().getCityPosByOutConf(cityX, cityY)?.mini_map_seq;
  return own || (cityType === MapType.ROYAL_RES ? ROYAL_BLOCK : 0);
}

/** A minimap of the area that fills the screen. One tap picks a place, a second one travels there. */
export class MiniMapFullView extends MiniMapAreaView {
  gImgBg: Image;
  gScroller: Scroller;
  gGroupScl: Group;
  gGroupMap: Group;
  gMapBg: Image;
  gImgCapmIcon: Image;
  gTxtCampBlue: Label;
  gTxtCampRed: Label;
  gTxtCampGreen: Label;
  gBtnScale: SimpleButton;
  gBtnHelp: SimpleButton;
  gBtnHidePlayer: SimpleButton;
  gBtnWorldMap: SimpleButton;
  gBtnFamousCityValue: SimpleButton;
  [block: `gImgGroundBlock${number}`]: Image | undefined;

  private gCursor: Image;
  private gClickPt: MapPoint | null;

  constructor(private readonly host: MiniMapHost) {
    super('skins.miniMapFullViewSkin');
  }

  override fitStage(): void {
    this.width = GameUtil.stageWidth;
    this.height = GameUtil.stageHeight - this.host.y;
    GameUtil.setFullImgPosAndSize(this.gImgBg);
    this.gImgBg.y -= this.host.y;
    const { gGroupMap, gGroupScl, width } = this;
    const middle = (gGroupScl.scrollH + width / 2) / gGroupMap.scaleX;
    gGroupMap.scale.set((this.height - AROUND_MAP) / MAP_HEIGHT);
    gGroupScl.scrollH = middle * gGroupMap.scaleX - width / 2;
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getMiniMapBgUrl());
    this.gMapBg.loadByURL(UrlManager.getMiniMapUrl('_map_1'));
    this.gGroupScl.scrollH = FIRST_SCROLL;
    const style = { markScale: 1, hasNames: true, hasWars: true, alwaysShowsHome: true };
    this.chart = new MiniMapChart(style, (tile) => this.pick(tile, this.chart.geometry.pointOf(tile.x, tile.y)));
    this.gGroupMap.addChild(this.chart);
    this.gCursor = this.gGroupMap.addChild(new Image('miniMap_json.miniMap_cursor_png'));
    this.gCursor.pivot.set(19.5, 19.5);
    this.onTap(this.gGroupMap, this.onMapTap);
    this.onTap(this.gBtnScale, () => this.host.changView(VIEWTYPE_SMALL));
    this.onTap(this.gBtnHelp, this.showRules);
    this.onTap(this.gBtnHidePlayer, this.togglePlayers);
    this.onTap(this.gBtnWorldMap, this.onBtnWorldHandler);
    this.onTap(this.gBtnFamousCityValue, () => this.appDispatcher(EventName.OPEN_FAMOUS_CITY_VALUE_PANEL));
  }

  override active(): void {
    super.active();
    this.appDispatcher(EventName.SHOW_World_MAP_STATES, true);
    this.appDispatcher(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, false);
  }

  override deActive(): void {
    this.appDispatcher(EventName.SHOW_World_MAP_STATES, false);
    super.deActive();
    this.forgetPick();
    this.appDispatcher(EventName.REFRESH_WAR_ACTIVITY_ICON_VISIBLE, true);
  }

  onBtnWorldHandler(): void {
    this.appDispatcher(EventName.OPEN_WORLD_MAP, true);
  }

  protected override showArea(): void {
    super.showArea();
    this.forgetPick();
  }

  protected override showHolders(): void {
    super.showHolders();
    const camp = this.campOfArea;
    this.gImgCapmIcon.visible = camp > 0;
    if (camp > 0) this.gImgCapmIcon.source = `mainUI_json.mainUI_${isMerged() ? 'merge_camp' : 'camp'}${camp}_png`;
    [this.gTxtCampBlue, this.gTxtCampRed, this.gTxtCampGreen].forEach((label, i) => {
      label.htmlText = isMerged() ? nationOfMap.getCampName(i + 1) : LanguageUtil.getLanguage(TEXT_CAMPS[i]);
    });
    this.gBtnFamousCityValue.visible = isMerged();
    this.colourGround();
  }

  private colourGround(): void {
    const held = this.chart.citiesInArea().filter(({ campId }) => campId > 0);
    const grounds = new Map(held.map((city) => [blockOf(city), GROUNDS[city.campId - 1]]));
    for (let n = 1; n <= ROYAL_BLOCK; n++) {
      const block = this[`gImgGroundBlock${n}`];
      if (block) Object.assign(block, { source: grounds.get(n) ?? null, visible: grounds.has(n) });
    }
  }

  private onMapTap(event: EngineTouchEvent): void {
    const point = this.pointOfTap(event);
    const tile = this.chart.geometry.tileAt(point);
    if (this.chart.geometry.has(tile.x, tile.y)) this.pick(tile, point);
    else Message.say(TEXT_OUTSIDE);
  }

  private pick(tile: MapPoint, point: MapPoint): void {
    const { gClickPt: picked, gCursor } = this;
    if (picked && Math.max(Math.abs(tile.x - picked.x), Math.abs(tile.y - picked.y)) <= CONFIRM_REACH) {
      this.forgetPick();
      this.host.changView(VIEWTYPE_SMALL);
      this.travelTo(tile);
      return;
    }
    this.gClickPt = tile;
    Object.assign(gCursor, { x: point.x, y: point.y, scaleX: 1, scaleY: 1, visible: true });
    tween(gCursor, { loop: true, replace: true })
      .to({ scaleX: 1.4, scaleY: 1.4 }, PULSE_TIME, ease.circ.out)
      .to({ scaleX: 1, scaleY: 1 }, PULSE_TIME, ease.circ.out);
  }

  private forgetPick(): void {
    this.gClickPt = null;
    this.gCursor.visible = false;
    stopTweens(this.gCursor);
  }

  private togglePlayers(): void {
    const { radar } = this.chart;
    radar.visible = !radar.visible;
    this.gBtnHidePlayer.label = LanguageUtil.getLanguage(radar.visible ? TEXT_HIDE_PLAYERS : TEXT_SHOW_PLAYERS);
  }

  private showRules(): void {
    const id = (isMerged() ? TEXT_MERGED_RULES : TEXT_RULES)[(this.area?.type ?? 0) - 1] ?? 0;
    this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id });
  }
}
