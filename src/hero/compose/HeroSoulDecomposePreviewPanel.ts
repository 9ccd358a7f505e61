/*
 * Shows the result of a preview and starts the real decomposition. The picks arrive together with
 * the items counted for them and are kept until the button is tapped, so the later choice on the
 * page has no influence here. Precious picks need a second confirmation before the controller is
 * called.
 */
import { ColorType } from '#core/color/ColorType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Scroller } from '#engine/list/Scroller';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MaterialPick } from '../config/materials';
import { HeroSoulDecomposeController } from './HeroSoulDecomposeController';
import { qualityOfPick } from './HeroSoulDecomposeManager';

const TEXT_PRECIOUS = 14061;
const TITLE = 261;
/** The height of the names below the items. */
const NAMES = 32;

/** Shows what the chosen cards and heroes would give. */
export class HeroSoulDecomposePreviewPanel extends PopPanel {
  gScroller: Scroller;
  gItems: PropRow;
  gBtnCancel: SimpleButton;
  gBtnDecompose: SimpleButton;
  private picks: readonly MaterialPick[];

  constructor() {
    super('skins.heroSoulDecomposePreviewPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.fitTo(this.gScroller, NAMES);
    this.onTap(this.gBtnCancel, this.close);
    this.onTap(this.gBtnDecompose, this.confirm);
  }

  showPanel(items: readonly PropLike[], picks: readonly MaterialPick[]): void {
    // An empty result opens nothing and leaves the earlier picks in place.
    if (!items.length) return;
    this.picks = picks;
    this.gItems.show(items);
    this.gScroller.scrollV = 0;
    this.open();
  }

  private confirm(): void {
    const { picks } = this;
    // The picks are held from the moment of the tap, so an answer given later to the question
    // still concerns the same ones.
    const decompose = () => this.closeAfter(HeroSoulDecomposeController.getInstance().decompose(picks));
    // A single pick of orange or higher is enough to bring up the question.
    if (picks.every((pick) => qualityOfPick(pick) < ColorType.ORANGE)) decompose();
    else AlertII.ask(LanguageUtil.getLanguage(TEXT_PRECIOUS), decompose);
  }
}
