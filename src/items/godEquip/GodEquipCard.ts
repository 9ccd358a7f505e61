/*
 * Lays out the tips of a piece of god equipment from top to bottom: header, base attributes,
 * random attributes and suit bonuses. showPiece runs the steps in this order; each one takes the y
 * at which it starts and returns the y for the next, so that later blocks move down as earlier
 * ones grow. Subclasses supply the random lines and the colours of the bonuses, and get back the y
 * at which the content ends.
 */
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { AttConst } from '#hero/att/AttConst';
import type { Attribute } from '#hero/att/AttVo';
import { SimpleButton } from '#ui/button/SimpleButton';
import { PropGrid } from '#ui/item/PropGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { LinedTips } from '#ui/tips/LinedTips';
import { PropConst } from '../prop/PropConst';
import type { PropVo } from '../prop/PropVo';
import type { GodEquipSuitConfigVo, SuitBonus } from './configs';
import { GodEquipConst } from './GodEquipConst';
import { GodEquipManager } from './GodEquipManager';
import { GodEquipRows } from './GodEquipRows';
import { GodEquipTypePreviewView } from './GodEquipTypePreviewView';
import { bonusText, SuitSkillView } from './SuitSkillView';
import { TEXT_PIECES, TEXT_SUIT } from './texts';

const TEXT_BASE = 994698;
const TEXT_RANDOM = 994699;
const NO_RANDOM_TEXTS = [994700, 994701];
const TEXT_SUIT_HINT = 994703;

export const CARD_WIDTH = 444;
const HEADER = 140;
const LEFT = 32;
const HEADING = 36;
const PITCH = 34;
const GAP = 14;
const HEADING_COLOR = 0xd6cead;

const { getLanguage } = LanguageUtil;

/** The base of the tips for owned pieces and for pieces of the catalogue. */
export abstract class GodEquipCard extends LinedTips {
  protected gVo: PropVo;
  private gImgBanner: Image;
  private gGrid: PropGrid;
  gBtnTypePreview: SimpleButton;
  private gSkill: SuitSkillView;

  /**
   * This colour is used for the lines of the attribute blocks, not for the piece's name, which is
   * written from colorName.
   */
  constructor(private readonly nameColor: number) {
    super(CARD_WIDTH);
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgBanner = this.addChild(new Image());
    this.gImgBanner.position.set(3, 3);
    this.gGrid = this.addChild(new PropGrid(null, false));
    this.gGrid.position.set(16, 12);
    this.gSkill = this.addChild(new SuitSkillView());
    this.addIcon('skin_button_json.skin_button_question_png', () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: GodEquipConst.GOD_EQUIP_RULE_LANGUAGE_ID }),
    ).position.set(CARD_WIDTH - 62, 16);
    this.gBtnTypePreview = this.addIcon('tips_json.type_preview_png', () =>
      GodEquipTypePreviewView.showTips(GodEquipRows.getInstance().kindOf(this.gVo)),
    );
  }

  /**
   * An empty result is allowed: refreshRandomAttr then writes replacement texts and hides the
   * preview button.
   */
  protected abstract randomLines(): string[];

  /**
   * Asked once for each bonus of the suit; the colour serves both the bonus text and the number of
   * pieces beside it.
   */
  protected abstract bonusColor(suit: GodEquipSuitConfigVo, bonus: SuitBonus): number;

  /** Shows the tips and returns the y at which they end. */
  protected showPiece(piece: PropVo): number {
    this.begin();
    // Has to be set before the refresh steps below, which take the piece from here.
    this.gVo = piece;
    this.gImgBanner.loadByURL(UrlManager.getGodEquipTipColorBg(piece.color));
    this.gGrid.setDataByPropVo(piece);
    this.write(piece.colorName, 134, 22, 26).stroke = 2;
    this.write(PropConst.getPropTypeName(piece.type, piece.subtype), 134, 60, 20);
    // The innermost call runs first. With two base lines the first block starts at 140 and returns
    // 140 + 36 + 68 + 14 = 258, where the random attributes begin.
    return this.refreshSuit(this.refreshRandomAttr(this.refreshBaseAttr(HEADER)));
  }

  protected lineOf({ type, value }: Attribute): string {
    return `${AttConst.getAttTipsName(type)}：${AttConst.getAttValue(type, value, '#e3e3e4', 22, '')}`;
  }

  private refreshBaseAttr(y: number): number {
    // A piece without a known kind gets an empty list, so only the heading of the block is
    // written.
    const base = GodEquipRows.getInstance().kindOf(this.gVo)?.baseAttr ?? [];
    const lines = base.map((attribute) => this.lineOf(attribute));
    return this.addBlock(TEXT_BASE, lines, y);
  }

  private refreshRandomAttr(y: number): number {
    const lines = this.randomLines();
    this.gBtnTypePreview.visible = lines.length > 0;
    // The y of the block changes with the number of base lines, so the button is placed anew for
    // each piece to stay beside the heading.
    this.gBtnTypePreview.position.set(CARD_WIDTH - 104, y - 12);
    return this.addBlock(TEXT_RANDOM, lines.length ? lines : NO_RANDOM_TEXTS.map((id) => getLanguage(id)), y);
  }

  private refreshSuit(top: number): number {
    const manager = GodEquipManager.getInstance();
    const suit = manager.getSuitConfigVoByItemId(this.gVo.tid);
    // The same skill view serves piece after piece, so it is hidden before the early return;
    // otherwise a piece without a suit could keep the skill of the one before.
    this.gSkill.visible = false;
    if (!suit) return top;
    const hint = HtmlUtil.sizeColor(getLanguage(TEXT_SUIT_HINT), '#9d8b71', 20);
    this.write(manager.getSuitName(suit.suitId) + getLanguage(TEXT_SUIT) + hint, LEFT, top, 24, HEADING_COLOR);
    let y = top + HEADING;
    for (const bonus of suit.attList) {
      const color = this.bonusColor(suit, bonus);
      this.write(bonusText(bonus), LEFT, y, 22, color);
      this.write(getLanguage(TEXT_PIECES, suit.star, bonus.count), 300, y, 22, color);
      y += PITCH;
      if (!bonus.skillList.length) continue;
      this.gSkill.bonus = bonus;
      this.gSkill.position.set(LEFT, y);
      // The height is read after the bonus has been set and pushes the next bonus below the skill.
      // Bonuses without skills take just one pitch of 34.
      y += this.gSkill.height;
    }
    return y;
  }

  private addBlock(textId: number, lines: readonly string[], y: number): number {
    this.write(getLanguage(textId), LEFT - 12, y, 24, HEADING_COLOR);
    for (const [at, line] of lines.entries()) this.write(line, LEFT, y + HEADING + PITCH * at, 22, this.nameColor);
    // Heading and gap count even without lines: an empty block still takes 36 + 14 = 50, and each
    // line adds 34.
    return y + HEADING + PITCH * lines.length + GAP;
  }

  private addIcon(source: string, act: () => void): SimpleButton {
    const button = this.addChild(new SimpleButton());
    button.source = source;
    this.onTap(button, act);
    // Returned so that the caller can place it. The rules button is placed once, while the preview
    // button is kept in a field and moved with its block.
    return button;
  }
}
