/*
 * Lets the player dial in a pair of coordinates and tells at once which area they belong to.
 * Opening the window through show fills both steppers, and each change of a stepper runs showArea,
 * which looks up the area in the map store. The button hands the chosen point on as an event after
 * a last check for land.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { NumberStepper } from '#ui/widget/NumberStepper';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareMapManager } from '../store/WarfareMapManager';
import { MapConst, type MapPoint } from '../tile/MapConst';
import { TEXT_NO_LAND } from './TileSelection';

const TEXT_AREA = 7401002;
const TEXT_LOCKED_AREA = 7401003;

/** Asks for the coordinates at which the player wants to look. */
export class MovePointPanel extends PopPanel {
  gStepperX: NumberStepper;
  gStepperY: NumberStepper;
  gTxtArea: Label;
  gBtnGoThere: SimpleButton;

  constructor() {
    super('skins.MovePointPanel', Frame.DIALOG);
    this.setSubImgTitle(7401);
  }

  protected override configUI(): void {
    // Coordinates start at 0, so the highest is one below the count: 500 rows would allow 0 to
    // 499. Here x is limited by the rows and y by the columns.
    this.gStepperX.maximum = MapConst.TOTAL_ROW - 1;
    this.gStepperY.maximum = MapConst.TOTAL_COL - 1;
    for (const stepper of [this.gStepperX, this.gStepperY]) {
      stepper.showMinAndMax = false;
      stepper.addEventListener(NumberStepper.CHANGE, this.showArea, this);
    }
    this.onTap(this.gBtnGoThere, this.go);
  }

  show({ x, y }: MapPoint = RoleManager.getInstance().selfPlayerVo.mapCenterPt): void {
    this.gStepperX.text = x;
    this.gStepperY.text = y;
    // Called directly, so the text fits the new values whether or not the steppers report them as
    // changes.
    this.showArea();
    this.open();
  }

  private get pos(): MapPoint {
    return { x: this.gStepperX.value, y: this.gStepperY.value };
  }

  private showArea(): void {
    const store = WarfareMapManager.getInstance();
    const area = store.getMapAreaConfByGridPos(this.pos.x, this.pos.y);
    // The null test has to come first, as area.id is read after it. No land and a locked area both
    // end in red with different texts; only an unlocked area is green.
    const isOpen = area !== null && store.getHasUnlockAreaById(area.id);
    const text = area ? (isOpen ? TEXT_AREA : TEXT_LOCKED_AREA) : TEXT_NO_LAND;
    const words = LanguageUtil.getLanguage(text, area?.name ?? '');
    this.gTxtArea.htmlText = HtmlUtil.color(words, isOpen ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  }

  /** Jumps to the coordinates, which closes the window. If there is no land, the window stays for another try. */
  private go(): void {
    // The getter builds a new object at each read, so one is kept here: the point that is checked
    // is also the one that is sent. A locked area doesn't stop the jump.
    const { pos } = this;
    if (WarfareMapManager.getInstance().checkIsNothingArea(pos.x, pos.y)) {
      Message.say(TEXT_NO_LAND);
    } else this.appDispatcher(EventName.ENTER_WARFARE_MAP, { pos });
  }
}
