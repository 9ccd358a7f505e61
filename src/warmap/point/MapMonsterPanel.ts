import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import type { LumEvent } from '#core/bus/LumEvent';
import { MapType } from '#core/const/MapType';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { SharePos } from '#ui/link/SharePos';
import { leadTo } from '#ui/message/leadTo';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import { WarfareMapController } from '../control/WarfareMapController';
import { monsterLimit, whyTooStrong } from '../search/monsterLevels';
import { WarfareMapManager } from '../store/WarfareMapManager';
import type { MapCheckVo } from '../tile/MapCheckVo';
import { MapConst } from '../tile/MapConst';
import type { MapVo } from '../tile/MapVo';
import { describeFoe, type Foe } from './foe';
import type { MapAwardStrip } from './MapAwardStrip';
import { percentOf, talentOf } from './rates';
import { green, levelLine, showLifetime, tileTitle } from './tileLines';

const TEXT_FIGHT = 14364;
const TEXT_ATTACK = 41003;
const TEXT_SEARCH = 5100;
const TEXT_BOSS_ATTACK = 30132;
const TEXT_BOSS_MASS = 30133;
const TEXT_BOSS_RULES = 7407010;
const TEXT_NOT_MY_AREA = 32606;
const TEXT_MASS_NOT_MY_AREA = 30155;
const TEXT_MASS_OVER = 30162;
const TEXT_ASK_ADD = 59034;
const TEXT_ASK_REMOVE = 59035;
const TEXT_REMOVED = 59036;
const TEXT_ADDED = 59037;
const BookmarkChange = { ADD: 1, REMOVE: 2 } as const;

const store = () => WarfareMapManager.getInstance();
const tell = (text: number) => Message.show(LanguageUtil.getLanguage(text));

/** A monster, a barbarian camp or a field boss: what a fight brings and costs, and the way into it. */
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
  private isBookmarked: boolean;

  constructor() {
    super('skins.mapMonsterPanel', Frame.DIALOG_RISING);
    this.setSize(588, 730);
    this.setSubImgTitle(7407);
  }

  protected override configUI(): void {
    this.gShare = this.gSharePlace.addChild(new SharePos());
    this.gShare.showShareLab(false);
    this.onTap(this.gBtnAttack, () => (this.tile.isFieldBossType ? this.fieldBossMass() : this.attack()));
    this.onTap(this.gBtnSearch, () => (this.tile.isFieldBossType ? this.attack() : this.searchPointRes()));
    this.onTap(this.gBtnBookmark, this.onCollectHandler);
    this.onTap(this.gBtnRules, () => this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: TEXT_BOSS_RULES }));
  }

  protected override registerGlobalEventHandler(): void {
    const bus = GameDispatcher.getInstance();
    this.listen(bus, EventName.MAP_CHECK_VO_UPDATE, this.onDetail);
    this.listen(bus, EventName.TALENT_ATTR_BY_TYPE, this.onTalentAttrByTypeHandler);
    this.listen(store(), EventName.MAP_COLLECTS_UPDATE, this.onBookmarks);
  }

  override deActive(): void {
    super.deActive();
    this.dropModel();
  }

  /** Most is known from the tables, so the window needn't stay empty until the details come. */
  showPanel(tile: MapVo): void {
    this.tile = tile;
    this.foe = describeFoe(tile, null);
    this.open();
    this.showBookmark(store().getCollectKeys().includes(tile.posKey));
    this.refreshMonsterEffect();
    this.updateView();
    this.appDispatcher(EventName.MAP_CHECK_VIEW_SEND, { targetX: tile.posX, targetY: tile.posY });
  }

  private onDetail({ data }: LumEvent<MapCheckVo>): void {
    if (data.posKey !== this.tile.posKey) return;
    this.foe = describeFoe(this.tile, data);
    this.updateView();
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

  private refreshControlButton(): void {
    const { isFieldBossType: isBoss, isNanbanType, level } = this.tile;
    const reason = isBoss || isNanbanType ? '' : whyTooStrong(level, this.foe.level);
    this.gBtnAttack.textId = isBoss ? TEXT_BOSS_MASS : TEXT_ATTACK;
    this.gBtnSearch.textId = isBoss ? TEXT_BOSS_ATTACK : TEXT_SEARCH;
    this.gBtnAttack.visible = !reason;
    this.gBtnSearch.visible = isBoss || !!reason;
    this.gTxtLoss.visible = !reason;
    this.gTxtLevelTip.visible = !!reason;
    this.gTxtLevelTip.htmlText = reason;
    if (reason) return;
    this.showLoss(0);
    this.appDispatcher(EventName.SEND_TALENT_ATTR_BY_TYPE, talentOf(this.foe.loss));
  }

  private refreshMonsterEffect(): void {
    const { isFieldBossType: isBoss, type } = this.tile;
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
    if (data.type === talentOf(this.foe.loss)) this.showLoss(data.data);
  }

  private showLoss(fromTalents: number): void {
    this.gTxtLoss.htmlText = LanguageUtil.getLanguage(this.foe.lossText, percentOf(this.foe.loss, fromTalents));
  }

  private searchPointRes(): void {
    this.close();
    WarfareMapController.getInstance().searchPointRes(MapType.MONSTER, [store().falseManorLvl(monsterLimit())], true);
  }

  private attack(): void {
    const { tile } = this;
    const area = store().getMapAreaIdByGridPos(tile.posX, tile.posY);
    this.close();
    if (!store().getHasUnlockAreaById(area) || area !== RoleManager.getInstance().selfPlayerVo.cityAreaId) {
      tell(TEXT_NOT_MY_AREA);
      return;
    }
    WarfareManager.getInstance().targetMapVo = tile;
    leadTo(EventName.OPEN_MAP_EMBATTLE_PANEL);
  }

  private fieldBossMass(): void {
    const { tile } = this;
    const { posX, posY } = tile;
    if (!store().checkIsInTheSameArea(posX, posY)) tell(TEXT_MASS_NOT_MY_AREA);
    else if (tile.isFieldBossMassTimePass) tell(TEXT_MASS_OVER);
    else {
      this.close();
      if (tile.isShowFieldBossWarIcon) leadTo(EventName.REQUEST_FIELD_BOSS_WAR_DATA, { posX, posY });
      else leadTo(EventName.OPEN_FIELD_BOSS_MASS_PANEL, tile);
    }
  }

  private onCollectHandler(): void {
    const { isBookmarked, tile } = this;
    const question = LanguageUtil.getLanguage(isBookmarked ? TEXT_ASK_REMOVE : TEXT_ASK_ADD);
    const change = () => {
      const type = isBookmarked ? BookmarkChange.REMOVE : BookmarkChange.ADD;
      this.appDispatcher(EventName.MAP_COLLECT_CHANGE, { type, targetX: tile.posX, targetY: tile.posY });
      if (!isBookmarked) return;
      tell(TEXT_REMOVED);
      this.showBookmark(false);
    };
    AlertII.ask(`${question}${green(tile.posStr)}？`, change, this, NoAlertType.MAP_COLLECT);
  }

  private onBookmarks(): void {
    const isListed = store().getCollectKeys().includes(this.tile.posKey);
    if (isListed && !this.isBookmarked) tell(TEXT_ADDED);
    this.showBookmark(isListed);
  }

  private showBookmark(isBookmarked: boolean): void {
    this.isBookmarked = isBookmarked;
    this.gBtnBookmark.source = isBookmarked
      ? 'mapPanel_json.mapPanel_starOn_png'
      : 'mapPanel_json.mapPanel_starOff_png';
  }
}
