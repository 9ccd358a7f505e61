/*
 * Shows the card of an owned piece and, where allowed, the buttons that fit its state. One shared
 * instance is filled again for each piece. `setTips` draws the card first, then places the buttons
 * below it and sets the height to match. The buttons change nothing themselves: they send events
 * or open another window, in two cases after closing the tips, and read the piece from `gVo` when
 * tapped.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { single } from '#engine/base/single';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { tipQuestions } from '#ui/tips/tipQuestions';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { BagManager } from '../bag/BagManager';
import type { PropVo } from '../prop/PropVo';
import { WearOp } from './commands';
import type { GodEquipSuitConfigVo, SuitBonus } from './configs';
import { CARD_WIDTH, GodEquipCard } from './GodEquipCard';
import { GodEquipManager } from './GodEquipManager';

const TEXT_FIGHT = 44047;
const TEXT_TAKE_OFF = 44032;
const TEXT_REPLACE = 44033;
const TEXT_SELL = 30011;
const TEXT_WEAR = 33116;
const TEXT_REBUILD = 994697;
const TEXT_RAISE = 44020;
const JADE = 14;
const RED = 15;
const DIM = 0x9d8b71;

/** The tips of a piece that the player owns, with buttons for what he can do with it. */
export class GodEquipTips extends GodEquipCard {
  private gButtons: Record<'takeOff' | 'replace' | 'sell' | 'wear' | 'rebuild' | 'raise', SimpleButton>;
  private isShowBtn: boolean;

  constructor() {
    super(DIM);
  }

  static showTips(piece: PropVo, isShowBtn = true): void {
    single(GodEquipTips).setTips(piece, isShowBtn);
  }

  protected override configUI(): void {
    super.configUI();
    // The buttons are made once and kept for all pieces, so their handlers must not hold on to one
    // piece.
    this.gButtons = {
      takeOff: this.addButton(JADE, TEXT_TAKE_OFF, this.takeOff),
      replace: this.addButton(JADE, TEXT_REPLACE, this.replace),
      sell: this.addButton(JADE, TEXT_SELL, this.sell),
      wear: this.addButton(RED, TEXT_WEAR, this.wear),
      rebuild: this.addButton(JADE, TEXT_REBUILD, () =>
        this.appDispatcher(EventName.OPEN_GOD_EQUIP_REBUILD_PANEL, this.gVo),
      ),
      raise: this.addButton(RED, TEXT_RAISE, () =>
        this.appDispatcher(EventName.OPEN_GOD_EQUIP_UPGRADE_STAR_PANEL, this.gVo),
      ),
    };
  }

  setTips(piece: PropVo, isShowBtn = true): void {
    this.isShowBtn = isShowBtn;
    const y = this.showPiece(piece);
    // A piece with id 0 isn't owned, so it gets neither its strength nor, further down, any
    // buttons.
    if (piece.id) this.write(LanguageUtil.getLanguage(TEXT_FIGHT) + piece.fight, 134, 92, 22, 0xffc90d);
    // All are hidden first, because the instance may still show those of the piece before, and
    // `showButtons` only turns buttons on.
    for (const button of Object.values(this.gButtons)) button.visible = false;
    this.setSize(CARD_WIDTH, piece.id && this.checkShowControlButtonCondition() ? this.showButtons(y) : y + 30);
  }

  /**
   * No buttons appear if the caller declined them, or while the wear window or the reward tips are
   * open.
   */
  checkShowControlButtonCondition(): boolean {
    const isWearing = PopPanelManager.getPanel('godEquip.GodEquipWearPanel')?.isPop;
    return this.isShowBtn && !isWearing && !GetRewardTipsPanel.getInstance().isPop;
  }

  protected randomLines(): string[] {
    return this.gVo.godEquipRandAttrList.map(({ attrData }) => this.lineOf(attrData));
  }

  /**
   * A bonus is green only if the wearer's suit info holds an entry with the same suit, star and
   * count. When no hero is found for the piece, the list is empty and the bonus stays dim.
   */
  protected bonusColor({ suitId, star }: GodEquipSuitConfigVo, { count }: SuitBonus): number {
    const worn = HeroManager.getInstance().getOneHeroInfoMsg(this.gVo.heroId)?.godEquipSuitInfo ?? [];
    return worn.some((its) => its.suitId === suitId && its.star === star && its.count === count)
      ? ColorUtil.GREEN_NUM
      : DIM;
  }

  private showButtons(y: number): number {
    const { gVo: piece } = this;
    const { takeOff, replace, sell, wear, rebuild, raise } = this.gButtons;
    const manager = GodEquipManager.getInstance();
    // Two buttons are certain, and the next two conditions can add one each, so there are two to
    // four.
    const buttons = piece.isOnBody ? [takeOff, replace] : [sell, wear];
    if (piece.godEquipRandAttrList.length) buttons.push(rebuild);
    if (manager.isRaisable(piece)) buttons.push(raise);
    replace.marked = BagManager.getInstance().checkHasBetterGodEquip(piece, piece.subtype);
    raise.marked = manager.isShowBubble(piece);
    // Three buttons share one line at x = 19, 158 and 297; two or four stand in pairs at 62 and
    // 254. With four, the last is at y + 100 and the card ends at y + 178.
    const [perLine, left, pitch] = buttons.length === 3 ? [3, 19, 139] : [2, 62, 192];
    this.rule(y + 12);
    buttons.forEach((button, at) => {
      button.visible = true;
      button.position.set(left + pitch * (at % perLine), y + 36 + 64 * Math.floor(at / perLine));
    });
    return y + 50 + 64 * Math.ceil(buttons.length / perLine);
  }

  private takeOff(): void {
    const { heroId, subtype: type, id } = this.gVo;
    // Sends `heroId` without `oldHeroId`; the controller then uses it for both. The card closes
    // only if the request went out.
    this.closeIfSent(() => this.appDispatcher(EventName.GOD_EQUIP_WAER, { op: WearOp.TAKE_OFF, heroId, type, id }));
  }

  private replace(): void {
    // `gVo` is still read after closing, here and in `sell`, so `close` must leave it in place.
    this.close();
    this.appDispatcher(EventName.OPEN_GOD_EQUIP_WEAR_PANEL, { type: this.gVo.subtype, heroId: this.gVo.heroId });
  }

  private sell(): void {
    this.close();
    tipQuestions.sell(this.gVo);
  }

  /**
   * Asks with a message, so the player learns why nothing happens while the feature is closed. The
   * event carries no piece; it just leads on to the heroes.
   */
  private wear(): void {
    if (!GodEquipManager.getInstance().isGodEquipOpen(true)) return;
    this.close();
    this.appDispatcher(EventName.SHOW_HERO_ENTER_PANEL);
  }
}
