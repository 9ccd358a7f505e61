/*
 * Draws one row of equipment: the cell, the name, the bonus for one hero and the state. `configUI`
 * builds the parts, and `setData` overwrites all their contents, so a row can be given another
 * piece or hero later.
 */
import { ColorUtil } from '#core/color/ColorUtil';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { AttConst } from '#hero/att/AttConst';
import type { EquipPropConfigVo } from '#items/prop/configs';
import { PropManager } from '#items/prop/PropManager';
import { BaseContainer } from '../base/BaseContainer';
import { PropGrid } from '../item/PropGrid';
import { paintName } from '../item/paintName';
import { HtmlUtil } from '../text/HtmlUtil';
import { Label } from '../text/Label';

/** The text and its colour for each state of a piece. */
const STATES: Readonly<Record<number, readonly [text: number, color: number]>> = {
  1: [14032, ColorUtil.RED_NUM],
  2: [14031, ColorUtil.GREEN_NUM],
};

/** A piece of equipment that gives a certain hero an additional bonus. */
export class HeroAppendEquipTipsItem extends BaseContainer {
  private gPropGrid: PropGrid;
  private gTxtName: Label;
  private gTxtAtt: Label;
  private gTxtState: Label;

  protected override configUI(): void {
    this.gPropGrid = this.addChild(new PropGrid());
    this.gPropGrid.position.set(20, 5);
    this.gTxtName = this.addLabel(130, 22);
    this.gTxtAtt = this.addLabel(130, 75);
    this.gTxtState = this.addLabel(370, 22);
    const line = this.addChild(new Image('skin_line_json.skin_line_13_png'));
    line.width = 430;
    line.position.set(15, 117);
  }

  setData(heroId: number, state: number, { tid, appendAtts }: EquipPropConfigVo): void {
    const item = PropManager.getInstance().getPropConfigData(tid);
    this.gPropGrid.setData(tid, 1);
    this.gTxtName.text = item?.name ?? '';
    paintName(this.gTxtName, item?.color ?? 0);
    // A state without an entry gets text id 0 and colour 0 instead of an error.
    const [text, color] = STATES[state] ?? [0, 0];
    this.gTxtState.text = LanguageUtil.getLanguage(text);
    this.gTxtState.textColor = color;
    // There must be an entry for this hero, or the destructuring throws. `HeroAppendEquipTips`
    // passes pieces from the list of the same hero.
    const { type, value, rate } = appendAtts[heroId];
    const name = HtmlUtil.color(`${AttConst.getAttName(type)}+`, '#959fbb');
    // A bonus is a fixed value or, if that is 0, a rate in hundredths of a percent. A value of 120
    // is shown as it is; a rate of 250 gives 2.5%.
    this.gTxtAtt.htmlText = name + HtmlUtil.color(value || `${rate / 100}%`, ColorUtil.GREEN_STR);
  }

  private addLabel(x: number, y: number): Label {
    const label = this.addChild(new Label());
    label.size = 22;
    label.position.set(x, y);
    return label;
  }
}
