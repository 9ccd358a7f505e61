import { StringUtil } from '#core/text/StringUtil';
import { GameUtil } from '#core/util/GameUtil';
import { single } from '#engine/base/single';
import { Group } from '#engine/layout/Group';
import { Scroller } from '#engine/list/Scroller';
import { Label } from '../text/Label';
import { Frame } from '../window/Frame';
import { PopPanel } from '../window/PopPanel';

const WIDTH = 588;
const TITLE = 61;
/** The height of the window without its text. */
const EDGES = 110;
const TEXT_TOP = 60;
/** The largest part of the screen's height that the window can have. */
const MOST = 0.75;

/** Shows the rules of a feature. The height of the window depends on the text. */
export class RulesPanel extends PopPanel {
  private gScroller: Scroller;
  private gLabel: Label;

  static getInstance(): RulesPanel {
    return single(RulesPanel);
  }

  constructor() {
    super('', Frame.DIALOG_NO_STRIP);
    this.setSize(WIDTH, 300);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gScroller = this.addChild(new Scroller(new Group()));
    this.gScroller.y = TEXT_TOP;
    this.gScroller.width = WIDTH;
    this.gScroller.scrollPolicyH = 'off';
    this.gLabel = new Label();
    this.gLabel.position.set(40, 15);
    this.gLabel.width = 508;
    this.gLabel.size = 22;
    this.gLabel.textColor = 0xd6cead;
    this.gLabel.lineSpacing = 12;
    this.gScroller.viewport?.addChild(this.gLabel);
  }

  /** The text may have markup. "<br>" begins a new line. */
  show(text: string, titleId = TITLE): void {
    this.setText(text);
    this.setImgTitle(titleId);
    this.open();
  }

  override deActive(): void {
    super.deActive();
    this.gLabel.text = '';
  }

  private setText(text: string): void {
    const { gScroller, gLabel } = this;
    gScroller.stopAnimation();
    gScroller.scrollH = 0;
    gScroller.scrollV = 0;
    gLabel.htmlText = StringUtil.htmlBRReplace(text);
    gLabel.height = gLabel.textHeight + 5;
    const most = MOST * GameUtil.stageHeight;
    const height = Math.min(gLabel.textHeight + EDGES, most);
    gScroller.scrollPolicyV = height === most ? 'auto' : 'off';
    gScroller.height = height - 80;
    this.setSize(WIDTH, height);
  }
}
