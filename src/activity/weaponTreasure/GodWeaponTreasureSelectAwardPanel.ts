/*
 * Lists the awards to choose from and sends the ticked one to the server once the player has
 * agreed to a question. Opening resets the shared `tempSelectId`, the cells change it, and the OK
 * button compares it with the `selectId` in force.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { GodWeaponTreasureManager } from './GodWeaponTreasureManager';
import { GodWeaponTreasureSelectAwardItem } from './GodWeaponTreasureSelectAwardItem';
import { M_GODWEAPON_TREASURE_SELECT } from './messages';

const TITLE = 486;
const TEXT_SURE = 1020366;
const LIST = { top: 108, height: 414, columns: 4, left: 32, gap: { x: 32, y: 16 } };
/**
 * Four cells of 107 with three gaps of 32 take 524, and a margin of 32 on both sides makes 588.
 */
const WIDTH = 588;

const treasure = () => GodWeaponTreasureManager.getInstance();

/** Where the player chooses the award that he adds to the lottery. */
export class GodWeaponTreasureSelectAwardPanel extends PopPanel {
  gBtnOk: SimpleButton;
  gBtnCancel: SimpleButton;
  readonly gList: LumScroller;

  constructor() {
    super('skins.godWeaponTreasureSelectAwardPanel', Frame.DIALOG);
    const { top, height, columns, left, gap } = LIST;
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(GodWeaponTreasureSelectAwardItem, WIDTH, height, gap.x, gap.y, left));
    this.gList.setOrientation('rows', columns);
    this.gList.y = top;
    this.fitTo(this.gList);
    this.onTap(this.gBtnOk, this.confirm);
    this.onTap(this.gBtnCancel, () => this.close());
  }

  override active(): void {
    super.active();
    // Comes before the list is filled, since the cells read `tempSelectId` for their ticks as they
    // are drawn.
    treasure().resetTempSelectId();
    this.gList.updateData(treasure().selectAwardList, true);
  }

  private confirm(): void {
    // The id is read once here, so agreeing to the question sends what was ticked when it was
    // asked.
    const { selectId, tempSelectId: id } = treasure();
    if (selectId === id) this.close();
    else AlertII.ask(LanguageUtil.getLanguage(TEXT_SURE), () => this.select(id));
  }

  /**
   * Success and refusal come in the same message, so `errorCode` tells them apart: 0 meets
   * `until`, anything else meets `unless`.
   */
  private select(id: number): void {
    this.closeAfter(
      attempt(EventName.REQUEST_GOD_WEAPON_TREASURE_SELECT, { id })
        .until(M_GODWEAPON_TREASURE_SELECT, ({ errorCode }) => !errorCode)
        .unless(M_GODWEAPON_TREASURE_SELECT, ({ errorCode }) => !!errorCode),
    );
  }
}
