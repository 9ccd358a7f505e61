/*
 * Draws a player's row in a scrolling column, with his units listed below it. `drawRow` passes the
 * row to `updateView`, which ends in `setShowList`; a tap on the background calls `setShowList`
 * directly. That method stores the open state in the row, places the unit views and sets the
 * height.
 */
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { Label } from '#ui/text/Label';
import { playerHead } from '../heads';
import type { MapFightReportPlayerVo } from '../MapFightReportVo';
import { FightKDAHeroItemView } from './FightKDAHeroItemView';
import { showScores } from './scores';

const TEXT_NAMELESS = 65732;
const HEIGHT = 100;
const UNIT_HEIGHT = 76;

export interface KDARow {
  readonly player: MapFightReportPlayerVo;
  readonly isAttacker: boolean;
  /**
   * Whether the player's units are shown. This is kept in the row, since the view is reused for other players while the
   * column scrolls.
   */
  isOpen: boolean;
}

/** What one player has done. A tap shows or hides his units. */
export class FightKDAItemView extends BaseItemRenderer<KDARow | null> {
  gBg: Image;
  gHead: Image;
  gRim: Image;
  gArrow: Image;
  gTxtName: Label;
  gTxtKills: Label;
  gTxtDeaths: Label;
  gTxtPrestige: Label;
  /**
   * Unit views made so far. It only grows: views not needed now are taken off the display but stay
   * here for reuse.
   */
  private gHeroItemList: FightKDAHeroItemView[];

  constructor() {
    super('skins.fightKDAItemView');
  }

  protected override configUI(): void {
    this.gHeroItemList = [];
    this.gRim.source = UrlManager.getRoleHeadIconFrame();
    this.onTap(this.gBg, () => this.setShowList(!this.data?.isOpen));
  }

  protected override drawRow(row: KDARow | null): void {
    if (row) this.updateView(row);
  }

  setShowList(isOpen: boolean): void {
    const row = this.data;
    // A tap on a view without a row ends here.
    if (!row) return;
    row.isOpen = isOpen;
    const units = isOpen ? row.player.heroList : [];
    // Going from 5 units to 2 removes the views at 2, 3 and 4; closing removes all.
    for (const view of this.gHeroItemList.slice(units.length)) view.removeFromParent();
    units.forEach((unit, at) => {
      this.gHeroItemList[at] ??= new FightKDAHeroItemView();
      const view = this.addChild(this.gHeroItemList[at]);
      view.y = HEIGHT + UNIT_HEIGHT * at;
      view.updateView(unit);
    });
    this.gArrow.angle = isOpen ? 180 : 0;
    // Three units give 100 + 76 * 3 = 328, a closed row 100. The column needs this to place the
    // rows below.
    this.height = HEIGHT + UNIT_HEIGHT * units.length;
  }

  private updateView({ player, isAttacker, isOpen }: KDARow): void {
    this.gBg.source = isAttacker
      ? 'fightReport_json.fightReport_atkPlayerBg_png'
      : 'fightReport_json.fightReport_defPlayerBg_png';
    this.gHead.source = playerHead(player);
    this.gTxtName.text = player.playerName || LanguageUtil.getLanguage(TEXT_NAMELESS);
    showScores(this, player);
    // Comes last and works on `this.data`, which must already be this row.
    this.setShowList(isOpen);
  }
}
