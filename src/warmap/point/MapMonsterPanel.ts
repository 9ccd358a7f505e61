/*
 * Shows one foe on the map and starts the fight against it. `showPanel` draws what the tables tell
 * and asks for the tile's details; when they arrive, `onDetail` describes the foe anew and redraws
 * the texts and buttons. The loss shown goes through a second round trip, because the player's
 * talents lower or change it. Meanwhile the window watches the map and the bookmarks, and closes
 * once another foe, or none, stands on the tile. `tile`, `foe` and `foeKey` must be set before
 * anything is drawn.
 */
import { EventName } from '#core/bus/EventName';
import type { LumEvent } from '#core/bus/LumEvent';
import { MapType } from '#core/const/MapType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { SharePos } from '#ui/link/SharePos';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapController } from '../control/WarfareMapController';
import { askToAddBookmark, askToRemoveBookmark, isBookmarked } from '../menu/bookmarks';
import { monsterLimit, whyTooStrong } from '../search/monsterLevels';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { describeFoe, type Foe } from './foe';
import type { MapAwardStrip } from './MapAwardStrip';
import { percentOf, talentOf } from './rates';
import { levelLine, showLifetime, tileTitle } from './tileLines';

const TEXT_FIGHT = 14364;
const TEXT_ATTACK = 41003;
const TEXT_SEARCH = 5100;
const TEXT_BOSS_ATTACK = 30132;
const TEXT_BOSS_MASS = 30133;
const TEXT_BOSS_RULES = 7407010;
const TEXT_NOT_MY_AREA = 32606;
const TEXT_MASS_NOT_MY_AREA = 30155;
const TEXT_MASS_OVER = 30162;
const TEXT_ADDED = 59037;
const TEXT_GONE = 1000557;
const STAR_ON = 'mapPanel_json.mapPanel_starOn_png';
const STAR_OFF = 'mapPanel_json.mapPanel_starOff_png';

const store = () => WarfareMapManager.getInstance();

/**
 * The window of a monster, a barbarian camp or a field boss, with the fight's awards, its cost and the button to
 * attack.
 */
export class MapMonsterPanel extends PopPanel {
  gModelPlace: Group;
  gBossPicture: Image;
  gFirstKill: Image;
  gTxtName: Label;
  gTxtLevel: Label;
  gTxtFight: Label;
  gTxtLifetime: Label;
  gTxtTitleTip: Label;
  gAwards: MapAwardStrip;
  gTxtLoss: Label;
  gTxtLevelTip: Label;
  gBtnSearch: SimpleButton;
  gBtnAttack: SimpleButton;
  gBtnRules: SimpleButton;
  gBtnBookmark: SimpleButton;
  gSharePlace: Group;
  private gShare: SharePos;
  private gModel?: Effect;
  private tile: MapVo;
  private foe: Foe;
  /**
   * The key of the foe at the time of opening. `closeIfGone` compares the tile's present key with
   * it.
   */
  private foeKey: string;
  /**
   * What the star showed when it was last drawn, which tells a new bookmark from an old one.
   */
  private isStarLit: boolean;

  constructor() {
    super('skins.mapMonsterPanel', Frame.DIALOG_RISING);
    this.setSubImgTitle(7407);
  }

  protected override configUI(): void {
    this.gShare = this.gSharePlace.addChild(new SharePos());
    this.gShare.showShareLab(false);
    // The two buttons change their meaning with the foe. For a field boss this one gathers a mass
    // attack and `gBtnSearch` attacks alone; otherwise this one attacks and the other searches for
    // a weaker foe.
    this.onTap(this.gBtnAttack, () => (this.tile.isFieldBossType ? this.fieldBossMass() : this.attack()));
    this.onTap(this.gBtnSearch, () => (this.tile.isFieldBossType ? this.attack() : this.searchPointRes()));
    this.onTap(this.gBtnBookmark, this.onCollectHandler);
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_BOSS_RULES }));
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.MAP_CHECK_VO_UPDATE, this.onDetail);
    this.listen(EventName.TALENT_ATTR_BY_TYPE, this.onTalentAttrByTypeHandler);
    this.listen(store(), EventName.MAP_COLLECTS_UPDATE, this.onBookmarks);
    this.listen(store(), EventName.WARFARE_MAP_UPDATE, this.closeIfGone);
  }

  override deActive(): void {
    super.deActive();
    // The model is made anew by each `showPanel`, so it needn't outlive the window's showing.
    this.dropModel();
  }

  /** Fills the window from the tables at first. The server's details come later. */
  showPanel(tile: MapVo): void {
    this.tile = tile;
    this.foe = describeFoe(tile, null);
    this.foeKey = tile.foeKey;
    this.open();
    this.drawStar();
    this.refreshMonsterEffect();
    this.updateView();
    this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX: tile.posX, targetY: tile.posY });
    tutorial.pointAt({ stage: 'WARFARE_ATTACK_MONSTER', step: 5, view: this.gBtnAttack, tap: () => this.attack() });
  }

  private onDetail({ data }: LumEvent<MapCheckVo>): void {
    // An answer for a tile that was shown earlier may arrive late, and must not overwrite this
    // one.
    if (data.posKey !== this.tile.posKey) return;
    this.foe = describeFoe(this.tile, data);
    // The model isn't drawn again here. It stays the one made from the tables at opening.
    this.updateView();
  }

  /** Closes the window if another player has beaten the monster. An army would attack whatever stands there now. */
  private closeIfGone(): void {
    if (this.tile.foeKey === this.foeKey) return;
    this.close();
    Message.say(TEXT_GONE);
  }

  private updateView(): void {
    const { tile, foe } = this;
    this.gTxtName.htmlText = tileTitle(tile);
    this.gTxtLevel.text = levelLine(foe.level);
    this.gTxtFight.text = LanguageUtil.getLanguage(TEXT_FIGHT, foe.fight);
    this.gTxtTitleTip.text = LanguageUtil.getLanguage(foe.awardText);
    this.gFirstKill.visible = foe.isFirstKill;
    this.gAwards.show(foe.awards);
    showLifetime(this.gTxtLifetime, foe.liveTime);
    this.gBtnRules.visible = tile.isFieldBossType;
    this.gBtnBookmark.visible = !tile.isNanbanType;
    this.gShare.setData(MapConst.getMapTypeName(tile.type), foe.level, tile.posX, tile.posY);
    this.refreshControlButton();
  }

  /**
   * Decides which buttons and lines fit the foe. A boss shows both buttons and the loss. A monster
   * within the player's limit shows the attack and the loss; one that is too strong shows the
   * search and the reason instead.
   */
  private refreshControlButton(): void {
    const { isFieldBossType: isBoss, isNanbanType, level } = this.tile;
    // An empty reason means that the attack is allowed. Bosses and tiles of `isNanbanType` aren't
    // checked for their level.
    const reason = isBoss || isNanbanType ? '' : whyTooStrong(level, this.foe.level);
    this.gBtnAttack.textId = isBoss ? TEXT_BOSS_MASS : TEXT_ATTACK;
    this.gBtnSearch.textId = isBoss ? TEXT_BOSS_ATTACK : TEXT_SEARCH;
    this.gBtnAttack.visible = !reason;
    this.gBtnSearch.visible = isBoss || !!reason;
    this.gTxtLoss.visible = !reason;
    this.gTxtLevelTip.visible = !!reason;
    this.gTxtLevelTip.htmlText = reason;
    if (reason) return;
    // The loss without talents fills the line until the talents are known. The request is repeated
    // after the details arrive, as they may bring another loss.
    this.showLoss(0);
    this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, talentOf(this.foe.loss));
  }

  private refreshMonsterEffect(): void {
    const { isFieldBossType: isBoss, type } = this.tile;
    // The window can be shown for another tile without being closed, so the former model has to go
    // first, also when a boss's picture takes its place.
    this.dropModel();
    this.gBossPicture.visible = isBoss;
    if (isBoss) {
      this.gBossPicture.load('boss_json', `boss_${type}_png`);
      return;
    }
    this.gModel = Effect.createEffect(this.foe.modelId);
    this.gModel.isFrameAnimation = true;
    this.gModel.showEffect(0, 0, this.gModelPlace);
  }

  private dropModel(): void {
    this.gModel?.reset();
    this.gModel = undefined;
  }

  private onTalentAttrByTypeHandler({ data }: LumEvent<{ type: number; data: number }>): void {
    // The event carries the talents of one type, and other types may be asked for elsewhere. A
    // value of the wrong type would falsify the loss.
    if (data.type === talentOf(this.foe.loss)) this.showLoss(data.data);
  }

  private showLoss(fromTalents: number): void {
    this.gTxtLoss.htmlText = LanguageUtil.getLanguage(this.foe.lossText, percentOf(this.foe.loss, fromTalents));
  }

  /**
   * Looks for a monster at a level derived from the player's limit, in place of the one that is
   * too strong.
   */
  private searchPointRes(): void {
    this.close();
    WarfareMapController.getInstance().searchPointRes(MapType.MONSTER, [store().falseManorLvl(monsterLimit())], true);
  }

  /**
   * Leads to the choice of the army. The tile's area must be unlocked and also be the one where
   * the player's city stands; if either fails, he just reads why. The window closes in both cases.
   */
  private attack(): void {
    const { tile } = this;
    const area = store().getMapAreaIdByGridPos(tile.posX, tile.posY);
    this.close();
    if (!store().getHasUnlockAreaById(area) || area !== RoleManager.getInstance().selfPlayerVo.cityAreaId) {
      Message.say(TEXT_NOT_MY_AREA);
      return;
    }
    // The event carries no tile, so the target has to be stored before it is sent.
    WarfareManager.getInstance().targetMapVo = tile;
    this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL);
  }

  /**
   * Unlike `attack`, a refusal leaves the window open. The area is checked before the time, so a
   * boss that fails both gives the message about the area. With the war icon on the tile the data
   * of that war is requested; otherwise the panel to start a mass attack opens.
   */
  private fieldBossMass(): void {
    const { tile } = this;
    const { posX, posY } = tile;
    if (!store().checkIsInTheSameArea(posX, posY)) Message.say(TEXT_MASS_NOT_MY_AREA);
    else if (tile.isFieldBossMassTimePass) Message.say(TEXT_MASS_OVER);
    else {
      this.close();
      if (tile.isShowFieldBossWarIcon) this.appDispatcher(EventName.REQUEST_FIELD_BOSS_WAR_DATA, { posX, posY });
      else this.appDispatcher(EventName.OPEN_FIELD_BOSS_MASS_PANEL, tile);
    }
  }

  /**
   * The star isn't changed here. It follows the store's update, so a question that the player
   * declines leaves it as it was.
   */
  private onCollectHandler(): void {
    if (isBookmarked(this.tile)) askToRemoveBookmark(this.tile);
    else askToAddBookmark(this.tile);
  }

  private onBookmarks(): void {
    // The old state must be compared before `drawStar` overwrites it. From unlit to lit the player
    // reads that the bookmark was added; a change to another tile's bookmark, or a removal, stays
    // silent.
    if (!this.isStarLit && isBookmarked(this.tile)) Message.say(TEXT_ADDED);
    this.drawStar();
  }

  private drawStar(): void {
    this.isStarLit = isBookmarked(this.tile);
    this.gBtnBookmark.source = this.isStarLit ? STAR_ON : STAR_OFF;
  }
}
