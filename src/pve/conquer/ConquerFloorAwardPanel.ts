/*
 * Lists the first awards of the stages, one row for each stage number, below the furthest stage
 * passed and the current award rate. It reads all this from `ConquerManager` when it becomes
 * active. It listens to no events, so later changes show only when it's opened again.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { PropRow } from '#ui/item/PropRow';
import { LumScroller } from '#ui/list/LumScroller';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ConquerManager } from './ConquerManager';
import type { ConquerConfigVo } from './records';

const TEXT_FURTHEST = 994637;
const TEXT_RATE = 994638;

const manager = () => ConquerManager.getInstance();
/**
 * Colours only the inserted value green; the text around it keeps the label's colour.
 */
const line = (textId: number, value: string | number) =>
  LanguageUtil.getLanguage(textId, HtmlUtil.color(`${value}`, ColorUtil.GREEN_STR));

class ConquerAwardItemView extends BaseItemRenderer<ConquerConfigVo> {
  gTxtStage: Label;
  gAwards: PropRow;

  constructor() {
    super('skins.ConquerPassAwardItemSkin');
  }

  protected override drawRow(stage: ConquerConfigVo): void {
    this.gTxtStage.text = stage.checkpoint;
    // The table holds full counts, so they're scaled to the player's current rate before they're
    // shown.
    this.gAwards.swap(manager().atAwardRate(stage.firstAward));
  }
}

export class ConquerFloorAwardPanel extends PopPanel {
  gTxtFurthest: Label;
  gTxtRate: Label;
  private gList: LumScroller;

  constructor() {
    super('skins.conquerFloorAwardPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(403);
  }

  protected override configUI(): void {
    this.gList = this.addChild(new LumScroller(ConquerAwardItemView, 558, 736, 0, 5));
    this.gList.position.set(15, 106);
  }

  override active(): void {
    super.active();
    this.gTxtFurthest.htmlText = line(TEXT_FURTHEST, manager().getMaxCheckpoint());
    // Cuts the rate to two decimals without rounding up: 12345 becomes 123 and then 1.23.
    this.gTxtRate.htmlText = line(TEXT_RATE, Math.floor(manager().awardRate / 100) / 100);
    this.gList.updateData(manager().getFloorAwardList(), true);
  }
}
