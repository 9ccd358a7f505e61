/*
 * Draws the level page of a worn piece and sends requests to raise it by one or ten levels. The
 * base class calls `draw` and then `markButtons` on show and after a matching reply, with
 * `celebrate` last; `price` tells it what the next level takes. A tap goes through `upgrade`,
 * which checks cost and cap before `ask` sends anything. The attribute rows are pooled and kept in
 * `gLines` between draws.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import { AttConst } from '#hero/att/AttConst';
import { HeroEquipGrid } from '#hero/info/HeroEquipGrid';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { SuccessEffectType } from '#ui/effect/SuccessEffectType';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { PropEquipSubType } from '../prop/subtypes';
import type { AttributePair, PricedConfigVo, SpecialAttribute } from './configs';
import { HighGradeEquipManager } from './HighGradeEquipManager';
import { HighGradeEquipUpGradeAttrItem } from './HighGradeEquipUpGradeAttrItem';
import { RaisingPage } from './RaisingPage';
import { TEXT_AT_CAP } from './texts';

const TEXT_LEVEL = 57002;
const TEXT_SPECIAL = 994187;
/** The room for the attributes. If there are more than three, the lines move closer together. */
const ROOM_FOR_LINES = 120;
const LINE_PITCH = 40;

export class HighGradeEquipUpGradePanel extends RaisingPage {
  gGroupPiece: Group;
  gTxtName: Label;
  gGroupSpecial: Group;
  gTxtSpecial: Label;
  gBtnSpecial: SimpleButton;
  gGroupAttr: Group;
  gBtnUpgrade: SimpleButton;
  gBtnUpgradeTen: SimpleButton;
  private readonly gGrid = new HeroEquipGrid();
  private readonly gLines: HighGradeEquipUpGradeAttrItem[] = [];

  constructor() {
    // The event name selects the reply that refreshes this page and that a request waits for.
    super('skins.highGradeEquipUpGradePanel', EventName.HIGH_GRADE_EQUIP_UPGRADE_CALLBACK, SuccessEffectType.SHENG_JI);
    this.gGroupPiece.addChild(this.gGrid);
    this.onTap(this.gBtnUpgrade, () => this.upgrade(1));
    this.onTap(this.gBtnUpgradeTen, () => this.upgrade(10));
    this.onTap(this.gBtnSpecial, () =>
      this.appDispatcher(EventName.OPEN_HIGH_GRADE_EQUIP_UPGRADE_ATTR_DETAIL_PANEL, this.piece),
    );
  }

  override deActive(): void {
    super.deActive();
    this.gGrid.reset();
  }

  protected get price(): PricedConfigVo | null {
    const manager = HighGradeEquipManager.getInstance();
    const { level, tid } = this.piece;
    // Null at the full level makes the base class hide the cost group and show `gGroupFull`.
    return manager.getIsFullGrade(level, tid) ? null : manager.getUpgradeConfigVo(level, tid);
  }

  protected draw(): void {
    const { level, tid, subtype, colorName } = this.piece;
    const row = HighGradeEquipManager.getInstance().getUpgradeConfigVo(level, tid);
    const isTreasure = subtype === PropEquipSubType.BAOWU;
    this.gImgBg.loadByURL(
      isTreasure ? UrlManager.getHighGradeUpgradeBaoWuBgUrl() : UrlManager.getHighGradeUpgradeZhanMaBgUrl(),
    );
    this.gGrid.setDataByPropVo(this.piece);
    this.gTxtName.htmlText = `${level}${LanguageUtil.getLanguage(TEXT_LEVEL)} ${colorName}`;
    // Without a config row, the special line is hidden and the attribute rows go back to the pool.
    this.drawSpecial(row?.specialAttr ?? null);
    this.drawAttributes(row?.attrArray ?? []);
  }

  protected markButtons(): void {
    const canUpgrade = HighGradeEquipManager.getInstance().getHighGradeEquipUpgradeBubbleState(this.piece);
    this.gBtnUpgrade.marked = canUpgrade;
    this.gBtnUpgradeTen.marked = canUpgrade;
  }

  protected celebrate(): void {
    this.showBanner();
  }

  private drawSpecial(special: SpecialAttribute | null): void {
    this.gGroupSpecial.visible = special !== null;
    if (!special) return;
    const [level, type, value] = special;
    // A value of 250 reads as 2.5%.
    const gain = `${AttConst.getAttName(type)}+${value / 100}%`;
    this.gTxtSpecial.htmlText = LanguageUtil.getLanguage(TEXT_SPECIAL, level, gain);
    // Uses the width of the text, so it must come after the text is set. With a page of 600 and a
    // text of 200, x is 405: five past the end of a centred text.
    this.gBtnSpecial.x = (this.width + this.gTxtSpecial.width) / 2 + 5;
  }

  private drawAttributes(pairs: readonly AttributePair[]): void {
    const { level, tid } = this.piece;
    for (const line of this.gLines.splice(pairs.length)) line.reset();
    // Up to three lines keep the pitch of 40; four get 120 / 4 = 30 and six get 20. For no lines
    // the quotient is Infinity, which `Math.min` discards.
    const pitch = Math.min(LINE_PITCH, ROOM_FOR_LINES / pairs.length);
    pairs.forEach((pair, at) => {
      this.gLines[at] ??= this.gGroupAttr.addChild(HighGradeEquipUpGradeAttrItem.getItem());
      this.gLines[at].y = pitch * at;
      this.gLines[at].updateView(pair, HighGradeEquipManager.getInstance().getNextGradeAttrVal(level, tid, pair[0]));
    });
  }

  private upgrade(times: number): void {
    // The price checked is that of a single level, also when `times` is 10.
    if (!this.canAfford()) return;
    if (HighGradeEquipManager.getInstance().isAtLevelCap(this.piece)) {
      Message.say(TEXT_AT_CAP);
    } else this.ask((ids) => attempt(EventName.REQUEST_HIGH_GRADE_EQUIP_UPGRADE, { ...ids, times }));
  }
}
