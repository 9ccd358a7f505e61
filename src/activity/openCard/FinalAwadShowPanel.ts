/*
 * Shows a scrolling list with one row for each session and its final awards. The panel adds the
 * list to its skin by code and fills it from the manager whenever it becomes active, so it needs
 * no update event.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { type OpenCardFinalAwardVo, OpenCardManager } from './OpenCardManager';

const TEXT_SESSION = 996034;
const TITLE = 379;
/**
 * Place and size of the list within the panel.
 */
const LIST = { x: 20, y: 65, width: 600, height: 664 };

class FinalAwardShowItemView extends BaseItemRenderer<OpenCardFinalAwardVo> {
  gTxtSession: Label;
  gGroup: PropRow;

  constructor() {
    super('skins.finalAwardItemViewSkin');
  }

  /**
   * Sets both the session and its awards, so nothing remains of a row drawn here before.
   */
  protected override drawRow(row: OpenCardFinalAwardVo): void {
    this.gTxtSession.text = LanguageUtil.getLanguage(TEXT_SESSION, row.session);
    this.gGroup.swap(row.awardList);
  }
}

/** The final awards of all sessions. */
export class FinalAwadShowPanel extends PopPanel {
  readonly gList: LumScroller;

  constructor() {
    super('skins.finalAwardPanelSkin', Frame.DIALOG_NO_STRIP);
    this.gList = this.addChild(new LumScroller(FinalAwardShowItemView, LIST.width, LIST.height));
    this.gList.position.set(LIST.x, LIST.y);
    this.setSubImgTitle(TITLE);
  }

  /**
   * Reads the config here and not in the constructor, so a panel that is opened again shows what
   * the manager holds by then.
   */
  override active(): void {
    super.active();
    this.gList.updateData(OpenCardManager.getInstance().getFinalAwardCfg(), true);
  }
}
