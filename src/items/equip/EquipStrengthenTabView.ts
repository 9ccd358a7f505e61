/*
 * Runs the page on which a piece of equipment gains strength levels. Choosing a piece clears the
 * page, flies its icon to the centre and asks the server for costs and attributes; the answer
 * fills the rows. The page's state rests on the stored answer, the key of the last request and the
 * flyer's visibility, which means that a flight is under way. Taps are checked here before a
 * command goes out, and the result brings either an effect or a message.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyUtil } from '#core/money/MoneyUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt, attemptFreely, tellToWait } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { pointAt } from '#guide/tutorial/tutorial';
import { AttConst } from '#hero/att/AttConst';
import type { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { shortFor } from '#ui/cost/price';
import { LoopingEffect } from '#ui/effect/LoopingEffect';
import { SuccessEffect } from '#ui/effect/SuccessEffect';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import type { PropGrid } from '#ui/item/PropGrid';
import { paintName } from '#ui/item/paintName';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { TapGuard } from '#ui/widget/TapGuard';
import { BagManager } from '../bag/BagManager';
import { EquipAdvanceManager } from '../equipAdvance/EquipAdvanceManager';
import { PropManager } from '../prop/PropManager';
import { iconUrlOf } from '../prop/propOf';
import { EquipSystemManager, firstShort } from './EquipSystemManager';
import { EquipSystemTabView } from './EquipSystemTabView';
import { type EquipStrengthMsgVo, M_EQUIP_STRENGTH } from './messages';
import { tellMissing } from './tellMissing';
import { TEXT_AT_CAP, TEXT_AT_TOP, TEXT_NO_PIECE } from './texts';

const TEXT_RATE = 56009;
const TEXT_LEVEL = 56010;
const TEXT_STONES = 56041;
const TEXT_BUSY = 13008;
const TEXT_ADVANCES_TO = 994033;
const TEXT_FAILED = 7301001;
const EFFECT_WEAK_GUIDE = 9003;
/**
 * Suffixes of the labels in the skin and, at the same time, indexes into the server's lists of
 * attributes.
 */
const ROWS = [0, 1, 2];
const COSTS = [0, 1];
const FLIGHT_TIME = 400;
const TAP_PAUSE = 300;
const NAME_COLOR = '#d6cead';
const BANNER = { x: 320, y: 400 };

const { getLanguage } = LanguageUtil;
const rules = () => EquipSystemManager.getInstance();

/** The page that strengthens one piece. The server says what the next level costs and gives. */
export class EquipStrengthenTabView extends EquipSystemTabView {
  [label: `gTxt${'Cur' | 'Next' | 'Add' | 'Cost'}_${number}`]: Label;
  [group: `g${'Next' | 'Cost'}_${number}`]: Group;
  [icon: `gImgCost_${number}`]: Image;
  gFlyer: PropGrid;
  gNextGroup: Group;
  gTxtRate: Label;
  gTxtFull: Label;
  gTxtStones: Label;
  gTxtAdvance: Label;
  gBtnStrengthen: SimpleButton;
  gBtnOneKey: SimpleButton;
  gBtnAdvance: SimpleButton;
  /**
   * Null from `clearView` until an answer for the current piece arrives, which is how other
   * methods tell that the data is still awaited.
   */
  private gInfo: EquipStrengthMsgVo | null;
  /** The piece and its state for which the page has asked the server last. */
  private gAskedFor: string;
  private gGuard: TapGuard;
  private gWeakGuide?: LoopingEffect;

  constructor() {
    super('skins.equipStrengthenTabView');
  }

  protected override configUI(): void {
    SuccessEffect.preLoad(SuccessEffectType.QIANG_HUA);
    this.gGuard = new TapGuard(TAP_PAUSE);
    this.gCentre.showEffect = false;
    this.gFlyer.showEffect = false;
    this.onTap(this.gBtnStrengthen, this.strengthen);
    this.onTap(this.gBtnOneKey, this.strengthenAll);
    this.onTap(this.gBtnAdvance, this.openAdvance);
    for (const at of COSTS) this.onTap(this[`gImgCost_${at}`], () => this.showCostTips(at));
    // Brings the skin to its empty state before a piece is chosen.
    this.clearView();
  }

  protected override registerGlobalEventHandler(): void {
    this.listen(EventName.EQUIP_STRENGTH_VO_UPDATE, ({ data }) => this.showInfo(data));
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    // Costs can be paid in money or in items, so a change of either may turn a price red or green.
    this.listenPerFrame(RoleManager.selfPlayerVo, SelfPlayerVo.TONG_QIAN_CHANGE, this.refreshCost);
    this.listenPerFrame(BagManager.getInstance(), BagManager.UPDATE, this.refreshCost);
  }

  override updateView(cell: HeroEquipGrid, isDifferent: boolean, isTouch: boolean): void {
    super.updateView(cell, isDifferent, isTouch);
    this.checkTipsIcons();
    // A tap on the piece already shown must not restart the flight or throw away the answer. An
    // update without a tap does start afresh.
    if (this.piece && isTouch && !isDifferent) return;
    // Comes before the test for a piece, so that an empty cell also wipes what the last piece
    // left.
    this.clearView();
    if (!this.piece) return;
    this.flyFrom(cell);
    this.refresh();
  }

  refresh(): void {
    const { piece } = this;
    if (!piece) return;
    // During a flight the centre stays as it is, because the end of the flight fills it.
    if (!this.gFlyer.visible) this.showInCentre();
    // A piece with id 71, tid 5003 and level 12 gives `71,5003,12`. A new level or an advance
    // changes the key, and so leads to a new request.
    const state = [piece.id, piece.tid, piece.strengthenLv].join();
    // Both parts matter: after `clearView` the key may still match, but without an answer the page
    // has to ask again.
    if (state === this.gAskedFor && this.gInfo) return;
    this.gAskedFor = state;
    this.appDispatcher(EventName.REQUEST_EQUIP_STRENGTH_INFO, { heroId: piece.heroId, propId: piece.id });
  }

  override clearView(): void {
    super.clearView();
    this.gInfo = null;
    // A flight left running would end by filling the centre and calling the guide for a piece that
    // is no longer wanted.
    tween(this.gFlyer, { replace: true });
    this.gFlyer.visible = false;
    this.gNextGroup.visible = false;
    this.gTxtFull.visible = false;
    // Stays enabled without a piece, so that a tap reaches `strengthen`, which tells the player
    // why nothing happens.
    this.gBtnStrengthen.enabled = true;
    this.gTxtAdvance.text = '';
    // Must follow the reset of `gInfo`, since `showRow` reads it and blanks the rows when it is
    // null.
    for (const at of ROWS) this.showRow(at);
    if (this.gWeakGuide) this.gWeakGuide.shown = false;
  }

  checkTipsIcons(): void {
    const { piece } = this;
    this.gBtnStrengthen.marked = rules().checkEquipCanStrengthen(piece);
    this.gBtnAdvance.marked = !!piece && EquipAdvanceManager.getInstance().checkAdvanceCostItemEnough(piece.tid);
  }

  /**
   * Also runs on changes of the bag or money before an answer is there; the stones are then
   * counted and the cost groups hidden.
   */
  refreshCost(): void {
    const stones = BagManager.getInstance().getPropCountByTid(EquipSystemManager.STRENGTH_STONE_TID);
    this.gTxtStones.text = getLanguage(TEXT_STONES, stones);
    for (const at of COSTS) {
      const cost = this.gInfo?.costItems[at];
      this[`gCost_${at}`].visible = !!cost;
      if (!cost) continue;
      // An empty result from the money lookup means falling back to the icon of the item.
      this[`gImgCost_${at}`].source = MoneyUtil.getMoneyIconUrlByTid(cost.tid) || iconUrlOf(cost.tid);
      this[`gTxtCost_${at}`].text = MoneyUtil.formatMoney(cost.count);
      // Each cost is tested by itself, so if the money suffices and the stones don't, just the
      // stones turn red.
      this[`gTxtCost_${at}`].textColor = shortFor([cost]) ? ColorUtil.RED_NUM : ColorUtil.GREEN_NUM;
    }
  }

  /** A shining effect around a button that suggests a tap. Unlike the tutorial, it doesn't block anything else. */
  addWeakGuideEffect(target: SimpleButton): void {
    // The old effect has to be hidden first, because the next line drops the reference to it.
    if (this.gWeakGuide) this.gWeakGuide.shown = false;
    this.gWeakGuide = new LoopingEffect(EFFECT_WEAK_GUIDE, (effect) => {
      effect.customScaleX = 1.1;
      // Places the effect at the middle of the button: 100, 30 for one of 200 by 60.
      effect.showEffect(target.width / 2, target.height / 2, target);
    });
    this.gWeakGuide.shown = true;
  }

  /**
   * Moves a copy of the icon from the cell to the centre and scales it from 1 to the centre's own
   * size in the same time, so both tweens end together.
   */
  private flyFrom(cell: HeroEquipGrid): void {
    const { gFlyer, gCentre } = this;
    gFlyer.setDataByPropVo(cell.propVo);
    gFlyer.position.set(cell.x, cell.y);
    gFlyer.scale.set(1);
    gFlyer.visible = true;
    tween(gFlyer.scale, { replace: true }).to({ x: gCentre.scale.x, y: gCentre.scale.y }, FLIGHT_TIME);
    tween(gFlyer, { replace: true })
      .to({ x: gCentre.x, y: gCentre.y }, FLIGHT_TIME, ease.quad.out)
      .call(() => {
        // Has to come before `addGuide`, which returns at once while the flyer is visible.
        gFlyer.visible = false;
        this.showInCentre();
        this.addGuide();
      });
  }

  private showInfo(info: EquipStrengthMsgVo): void {
    const { piece } = this;
    // The player may have chosen another piece before the answer came.
    if (info.propId !== piece?.id) return;
    // Stored first, because `refreshCost` and `showRow` take their values from it and not from a
    // parameter.
    this.gInfo = info;
    this.refreshCost();
    this.gTxtRate.text = getLanguage(TEXT_RATE, info.getPercentRate());
    this.gTxtName.text = `${piece.name} ${getLanguage(TEXT_LEVEL, piece.strengthenLv)}`;
    paintName(this.gTxtName, piece.color);
    // Without an advance the lookup uses id 0, and the line stays blank if no config is found.
    const nextTid = EquipAdvanceManager.getInstance().getAdvanceConfig(piece.tid)?.next_id ?? 0;
    const next = PropManager.getInstance().getPropConfigData(nextTid);
    this.gTxtAdvance.htmlText = next
      ? getLanguage(TEXT_ADVANCES_TO, next.colorName, HtmlUtil.color(next.strengthMaxLv, ColorUtil.GREEN_STR))
      : '';
    // An empty list of next attributes means the top level: the group gives way to the notice and
    // the button is disabled.
    this.gNextGroup.visible = info.nextProerty.length > 0;
    this.gTxtFull.visible = !this.gNextGroup.visible;
    this.gBtnStrengthen.enabled = this.gNextGroup.visible;
    for (const at of ROWS) this.showRow(at);
  }

  /**
   * The attribute type comes from the current level, or from the next if the piece doesn't have
   * the attribute yet. With 120 now and 150 next, the labels read `+150` and `30`; with nothing
   * now and 40 next, they read `+40` and `40`.
   */
  private showRow(at: number): void {
    const now = this.gInfo?.curProperty[at];
    const next = this.gInfo?.nextProerty[at];
    const type = (now ?? next)?.type.value;
    const value = now?.value ?? 0;
    this[`gTxtCur_${at}`].htmlText = type
      ? AttConst.getAttNameAndValue(type, value, NAME_COLOR, 24, '#efeff1', 24)
      : '';
    this[`gNext_${at}`].visible = !!next;
    this[`gTxtNext_${at}`].text = next ? `+${next.value}` : '';
    this[`gTxtAdd_${at}`].text = next ? `${next.value - value}` : '';
  }

  /**
   * The order of the checks decides which message the player gets. The cap and the top are judged
   * from the piece, so they are reported even before the server has answered. Once the wait is
   * ruled out, missing info or an empty next level can only mean the top, and a lack of materials
   * is mentioned last.
   */
  private strengthen(): void {
    if (!this.gGuard.pass()) return;
    if (this.gWeakGuide) this.gWeakGuide.shown = false;
    const { piece, gInfo: info } = this;
    // Without an answer the list is empty, and the earlier branches deal with that case.
    const lack = firstShort(info?.costItems ?? []);
    if (this.gFlyer.visible) Message.say(TEXT_BUSY);
    else if (!piece) Message.say(TEXT_NO_PIECE);
    else if (rules().isAtCap(piece)) Message.say(TEXT_AT_CAP);
    else if (!info && !rules().isAtTop(piece)) tellToWait();
    else if (!info?.nextProerty.length) Message.say(TEXT_AT_TOP);
    else if (lack) tellMissing(lack);
    else {
      attemptFreely(EventName.EQUIP_STRENGTH_SEND_CMD, { heroId: piece.heroId, propId: piece.id })
        .until(M_EQUIP_STRENGTH)
        .done((result) => this.showResult(result, piece === this.piece));
    }
  }

  /**
   * Concerns the hero and not a single piece, so the result is matched by hero id. The effect
   * still plays if the player has turned to another piece of the same hero.
   */
  private strengthenAll(): void {
    attempt(EventName.CHECK_IS_CAN_ONEKEY_STERNGTH)
      .until(M_EQUIP_STRENGTH)
      .done((result) => this.showResult(result, result.heroId === this.piece?.heroId));
  }

  /** `isShown` is false if the player has turned to another piece or hero before the answer came. */
  private showResult({ levels }: M_EQUIP_STRENGTH, isShown: boolean): void {
    // Zero levels gained is reported wherever the player is, whereas the effect needs the page to
    // be showing the right piece or hero.
    if (!levels.value) Message.say(TEXT_FAILED);
    else if (isShown && this.gAlreadyShowed)
      SuccessEffect.showEffectOnlyOne('strengthen', SuccessEffectType.QIANG_HUA, BANNER.x, BANNER.y, this);
  }

  private openAdvance(): void {
    if (this.piece) this.appDispatcher(EventName.OPEN_EQUIP_ADVANCE_PANEL, this.piece);
  }

  private showCostTips(at: number): void {
    // Nothing opens before the answer is there or for a slot without a cost.
    const cost = this.gInfo?.costItems[at];
    if (cost) this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, cost.tid);
  }

  private addGuide(): void {
    // A guide step that arrives during the flight is not lost, because the end of the flight calls
    // this again.
    if (this.gFlyer.visible) return;
    pointAt(this.gBtnStrengthen, [['EQUIP_STRENGTHEN', 6]], () => this.strengthen());
    pointAt(this.gBtnOneKey, [['BATTLE_5', 8]], () => this.strengthenAll());
  }
}
