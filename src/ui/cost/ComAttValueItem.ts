import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { BaseContainer } from '../base/BaseContainer';
import { Label } from '../text/Label';

const HEIGHT = 45;
const ICON_WIDTH = 48;
/** The distance from an icon with a name to the background. */
const INDENT = 52;
const MARGIN = 6;
const TEXT_Y = 12;

/** An icon with a value and sometimes a name. It shows a price or an attribute. */
export class ComAttValueItem extends BaseContainer {
  /** `TYPE_ALL` shows the name and the value, `TYPE_SIMPLE` only the value. */
  static readonly TYPE_ALL = 1;
  static readonly TYPE_SIMPLE = 2;

  private gIcon: Image;
  private gTxtValue: Label;
  private gBg: Image | null;
  private gTxtName: Label | null;
  private attItemId: number;

  protected override configUI(): void {
    this.height = HEIGHT;
    this.gBg = null;
    this.gTxtName = null;
    this.attItemId = 0;
    this.gIcon = this.addChild(new Image());
    this.gIcon.anchors = { verticalCenter: 0 };
    this.gIcon.addEventListener(EngineTouchEvent.TOUCH_TAP, this.showTips, this);
    this.gTxtValue = this.addChild(new Label());
    Object.assign(this.gTxtValue, { size: 22, leastSize: 10, wordWrap: false, textAlign: 'right' });
  }

  /** The value and the name may have markup. The icon is a picture in a sheet, or the address of a file. */
  setData(
    kind: number,
    width: number,
    icon: string,
    value: string | number,
    name = '',
    showBg = true,
    iconWidth = ICON_WIDTH,
    iconHeight = HEIGHT,
    byUrl = false,
  ): void {
    this.width = width;
    this.attItemId = 0;
    this.gIcon.touchEnabled = false;
    this.gIcon.width = iconWidth;
    this.gIcon.height = iconHeight;
    if (byUrl) this.gIcon.loadByURL(icon);
    else this.gIcon.source = icon;
    if (showBg) this.gBg ??= this.makeBg();
    this.setBgVisible(showBg);
    const indent = kind === ComAttValueItem.TYPE_ALL ? INDENT : 0;
    if (this.gBg) {
      this.gBg.x = indent;
      this.gBg.width = width - indent;
    }
    const isNamed = kind === ComAttValueItem.TYPE_ALL && name !== '';
    if (isNamed) this.gTxtName ??= this.makeName();
    if (this.gTxtName) {
      this.gTxtName.visible = isNamed;
      this.gTxtName.htmlText = name;
    }
    this.setValueStr(value);
    this.gTxtValue.anchors = { left: iconWidth, right: MARGIN, top: TEXT_Y };
  }

  setBgSource(source: string): void {
    this.gBg ??= this.makeBg();
    this.gBg.source = source;
  }

  setBgVisible(visible: boolean): void {
    if (this.gBg) this.gBg.visible = visible;
  }

  setValuePosX(x: number): void {
    this.gTxtValue.textAlign = 'left';
    this.gTxtValue.anchors = { left: x, right: 0, top: TEXT_Y };
  }

  setValueStr(markup: string | number): void {
    this.gTxtValue.htmlText = `${markup}`;
  }

  /** Sets the item whose tips are shown by a tap on the icon. */
  setAttItemId(tid: number): void {
    this.attItemId = tid;
    this.gIcon.touchEnabled = tid > 0;
  }

  private showTips(): void {
    this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, { tid: this.attItemId, count: 1 });
  }

  private makeBg(): Image {
    const background = this.addChildAt(new Image('skin_bg_json.skin_bg_32_png'), 0);
    background.scale9Grid = { x: 15, y: 9, width: 9, height: 7 };
    background.alpha = 0.6;
    background.height = 39;
    background.y = 3;
    return background;
  }

  private makeName(): Label {
    const label = this.addChild(new Label());
    label.size = 22;
    label.position.set(57, TEXT_Y);
    return label;
  }
}
