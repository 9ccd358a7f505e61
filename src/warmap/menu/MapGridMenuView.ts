/*
 * Shows a ring of up to five buttons around a chosen tile, with an info box, and runs the
 * operation that is tapped. `show` adds the menu unseen, subscribes, and asks the server for the
 * tile's details. Their arrival makes `showDetails` fill the box, place the buttons and reveal the
 * menu. A change of the tile leads through `setData` to a new request, so the figures stay
 * current. Operations need both `tile` and `details`, which `hide` normally clears.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import type { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { Subscriptions } from '#engine/events/Subscriptions';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SharePos } from '#ui/link/SharePos';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { UIManager } from '#ui/widget/UIManager';
import type { UIProgressBar } from '#ui/widget/UIProgressBar';
import { standsAsCapital } from '../label/tileNames';
import type { TileMenu } from '../scene/sceneParts';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import { MapVo } from '../tile/MapVo';
import { askToAddBookmark, askToRemoveBookmark, isBookmarked } from './bookmarks';
import { OperationType } from './OperationType';
import { OPERATIONS } from './operations';
import { canSeize, operationsOf, sharedNameOf, titleOf } from './tileOffers';

const TEXT_CAMP = 32500;
const TEXT_FIGHT = 59028;
const TEXT_DEFENCE = 59029;
const TEXT_POSITION = 59030;
const TEXT_ADDED = 59037;
const TEXT_TRIBUTES = 62109;
/**
 * Half a button's size. The pivot is moved to the middle, so that a button grows from its centre,
 * and the same amount is added back to its place: the corner [25, 114] becomes the position (68,
 * 157).
 */
const BUTTON_HALF = 43;
const CAPTION_Y = 60;
/** The height of the info box with only name and position, and of each further line. */
const INFO = { height: 90, line: 30 };
const BAR_AMOUNTS = 2;
/** The corners of the buttons, for 0 buttons, 1 button and so on. */
// biome-ignore format: a table
const PLACES: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [],
  [[290, 148]],
  [[25, 114], [290, 114]],
  [[25, 126], [155, 0], [290, 126]],
  [[25, 154], [73, 22], [249, 22], [290, 154]],
  [[25, 154], [53, 50], [155, 0], [260, 50], [290, 154]],
];

/** The ring of buttons around the chosen tile, with a box that says what the tile is. */
export class MapGridMenuView extends BaseContainer implements TileMenu {
  gImgRing: Image;
  gGroupInfo: Group;
  gImgInfoBg: Image;
  gLblName: Label;
  gLblPos: Label;
  gLblFight: Label;
  gLblDefense: Label;
  gLblCamp: Label;
  gGroupBars: Group;
  gImgCityBar: Image;
  gImgCityBarBg: Image;
  gImgTroopBar: Image;
  gImgTroopBarBg: Image;
  gImgCollect: Image;
  gGroupCollect: Group;
  gGroupShare: Group;

  private readonly cityBar: UIProgressBar;
  private readonly troopBar: UIProgressBar;
  private readonly share = new SharePos();
  private readonly buttons = new Map<OperationType, SimpleButton>();
  /**
   * Lives from `show` until the menu is hidden or leaves the stage, so that a closed menu doesn't
   * react to news about tiles.
   */
  private readonly whileShown = new Subscriptions(this);
  private tile: MapVo | null = null;
  /**
   * Null until the server has answered for this tile. While it is null, taps on operations do
   * nothing.
   */
  private details: MapCheckVo | null = null;
  /**
   * The title drawn last. A different one means that something else stands on the tile now.
   */
  private title = '';
  private isStarLit = false;

  constructor() {
    super('skins.mapGridMenuView');
    this.touchEnabled = this.touchArea = false;
    this.cityBar = UIManager.createProgressBar(this.gImgCityBar, this.gImgCityBarBg, BAR_AMOUNTS, 1, 2, 2, 18);
    this.troopBar = UIManager.createProgressBar(this.gImgTroopBar, this.gImgTroopBarBg, BAR_AMOUNTS, 1, 2, 2, 18);
    this.gGroupShare.addChild(this.share).showShareLab(false);
    this.onTap(this.gGroupCollect, this.toggleBookmark);
    // The buttons come from the skin and are looked up by name, such as `gBtnOperation_1`. Each
    // value of `OperationType` needs its button there, or the constructor fails.
    const parts = this as unknown as Record<string, SimpleButton>;
    for (const id of Object.values(OperationType)) {
      const button = parts[`gBtnOperation_${id}`];
      button.pivot.set(BUTTON_HALF, BUTTON_HALF);
      button.setLabelY(CAPTION_Y);
      button.txtLabel.stroke = 2;
      this.buttons.set(id, button);
      this.onTap(button, () => this.operate(id));
    }
  }

  static getInstance(): MapGridMenuView {
    return single(MapGridMenuView);
  }

  /**
   * Also true while the menu is on its parent but still waits unseen for the details.
   */
  get isShow(): boolean {
    return this.parent !== null;
  }

  get canSeize(): boolean {
    return this.tile !== null && canSeize(this.tile);
  }

  /** The menu stays invisible until the server has sent the tile's details. */
  show(tile: MapVo, parent: Container, x: number, y: number): void {
    // The one instance may still be open for another tile. Closing it first ends the old
    // subscriptions and clears the old details, so that `setData` starts with all buttons hidden.
    this.hide();
    this.visible = false;
    this.position.set(x, y);
    parent.addChild(this);
    const { whileShown } = this;
    whileShown.add(GameDispatcher.getInstance(), EventName.MAP_CHECK_VO_UPDATE, ({ data }) => this.showDetails(data));
    whileShown.add(WarfareMapManager.getInstance(), EventName.MAP_COLLECTS_UPDATE, this.onBookmarks);
    whileShown.add(tile, MapVo.MAP_VO_UPDATE, this.onTileChanged);
    // Comes after the subscriptions, since it sends the request whose answer they wait for.
    this.setData(tile);
  }

  /**
   * With `clear` false, the tile and its details are kept while the menu is closed.
   */
  hide(clear = true): void {
    this.removeFromParent();
    this.whileShown.end();
    if (clear) this.tile = this.details = null;
    this.stopGrowing();
  }

  /** Runs when the scene leaves the stage with the menu open. */
  override deActive(): void {
    super.deActive();
    this.whileShown.end();
  }

  private setData(tile: MapVo | null): void {
    this.tile = tile;
    if (!tile) return;
    this.share.setData(...sharedNameOf(tile), tile.posX, tile.posY);
    const title = titleOf(tile);
    // A boss under attack changes every second. The buttons stay, unless something else stands there now.
    if (!this.details || title !== this.title) this.forgetDetails();
    // Must follow the comparison above, which needs the title from before.
    this.title = title;
    this.gLblName.htmlText = title;
    this.drawStar();
    // Asked on each change of the tile too, as fight, defence and the bars are read from the
    // details and not from the tile.
    this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX: tile.posX, targetY: tile.posY });
  }

  /**
   * Takes the tile from the store again by its position. If there is none, `setData` clears the
   * tile, and details that come later match nothing.
   */
  private onTileChanged(): void {
    if (this.tile) this.setData(WarfareMapManager.getInstance().getMapVo(this.tile.posX, this.tile.posY));
  }

  private forgetDetails(): void {
    this.details = null;
    for (const button of this.buttons.values()) button.visible = false;
  }

  private showDetails(details: MapCheckVo): void {
    const { tile } = this;
    // The details of the tile that was tapped before may still come. They are ignored.
    if (tile?.posKey !== details.posKey) return;
    this.details = details;
    this.visible = true;
    this.fillInfo(tile, details);
    const shown = operationsOf(tile, details);
    // After two taps the details come twice. The menu doesn't grow again then.
    if ([...this.buttons].every(([id, { visible }]) => visible === shown.includes(id))) return;
    // Tweens still running from an earlier layout would pull at the same parts as the new ones.
    this.stopGrowing();
    this.gImgRing.angle = 90;
    this.gImgRing.alpha = 0;
    tween(this.gImgRing).to({ angle: 360, alpha: 1 }, 175, ease.back.out);

    for (const [id, button] of this.buttons) {
      // The order in `shown` decides both place and delay, not the order of the ids.
      const i = shown.indexOf(id);
      button.visible = i >= 0;
      if (i < 0) continue;
      // The number of buttons picks the row of places. The table ends at five, so `operationsOf`
      // must not return more.
      const [x, y] = PLACES[shown.length][i];
      button.position.set(x + BUTTON_HALF, y + BUTTON_HALF);
      grow(button, 125 + 100 * i);
    }
    // The box comes last. With three buttons these start after 125, 225 and 325 ms, and the box
    // after 505 ms.
    grow(this.gGroupInfo, 125 + 100 * shown.length + 80);
  }

  private fillInfo(tile: MapVo, details: MapCheckVo): void {
    const text = LanguageUtil.getLanguage;
    const isCity = tile.isCountryWarType;
    // For these tiles the box gives neither fight nor defence. A player's own city isn't among
    // them.
    const isSecret = tile.isTreasureBoxType || tile.isFieldBossType || (tile.isCityWarType && !tile.isMine);
    const hasStrength = !isCity && !isSecret && !tile.isSpaceType;
    const hasBars = isCity && !standsAsCapital(tile);
    this.gLblPos.text = `${text(TEXT_POSITION)}${tile.posStr}`;
    this.gGroupShare.visible = !tile.isSpaceType;

    this.gLblFight.visible = this.gLblDefense.visible = hasStrength;
    this.gLblFight.text = `${text(TEXT_FIGHT)}${details.totalFight}`;
    this.gLblDefense.text = tile.isVillageType
      ? `${text(TEXT_TRIBUTES)}${details.tributeLeftCount}`
      : `${text(TEXT_DEFENCE)}${details.hpPercent}%`;

    this.gLblCamp.visible = isCity;
    this.gLblCamp.htmlText = text(TEXT_CAMP, MapConst.getCampColorName2(details.campId));
    this.gGroupBars.visible = hasBars;
    this.cityBar.setValue(details.countryWarCityDefense, details.maxCountryWarCityDefense);
    this.troopBar.setValue(details.teamLeftHp, details.totalHp);

    // A city never has strength lines, so there are at most three: 90 + 3 * 30 = 180 with bars. A
    // tile with strength gets 150, and empty land 90.
    const lines = (isCity ? 1 : 0) + (hasStrength || hasBars ? 2 : 0);
    this.gImgInfoBg.height = INFO.height + lines * INFO.line;
  }

  /**
   * Parts stop wherever they are, perhaps half grown. That does no harm, because the next growth
   * sets its own start values.
   */
  private stopGrowing(): void {
    for (const part of [this.gImgRing, this.gGroupInfo, ...this.buttons.values()]) stopTweens(part);
  }

  private operate(id: OperationType): void {
    // Both are taken before `hide`, which clears the fields. The menu is closed first, so that an
    // operation can open something else in its place.
    const { tile, details } = this;
    if (!tile || !details) return;
    this.hide();
    OPERATIONS[id](tile, details);
  }

  private toggleBookmark(tap: EngineTouchEvent): void {
    const { tile } = this;
    // Keeps the tap on the star from travelling on to the containers around it.
    tap.stopPropagation();
    if (!tile) return;
    if (isBookmarked(tile)) askToRemoveBookmark(tile);
    else askToAddBookmark(tile);
  }

  /** The list of bookmarks also comes for other reasons, so only a change of the star counts as an answer. */
  private onBookmarks(): void {
    // Must be read before `drawStar` overwrites it. A star that goes out says nothing here, as the
    // message for a removal comes from `askToRemoveBookmark`.
    const wasLit = this.isStarLit;
    this.drawStar();
    if (this.isStarLit && !wasLit) Message.say(TEXT_ADDED);
  }

  private drawStar(): void {
    this.isStarLit = this.tile !== null && isBookmarked(this.tile);
    this.gImgCollect.source = `warMap_json.warMap_collectIcon_${this.isStarLit ? 1 : 0}_png`;
  }
}

/**
 * Hides the part at once and brings it in after `delay` ms. The easing overshoots, so the part is
 * briefly larger than its final size.
 */
function grow(part: DisplayObject, delay: number): void {
  part.scale.set(0.4);
  part.alpha = 0;
  tween(part).wait(delay).to({ scaleX: 1, scaleY: 1, alpha: 1 }, 100, ease.back.out);
}
