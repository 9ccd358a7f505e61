/*
 * Builds and reuses the column of buttons that `GetWayDrawer` slides in and out. `setPropVo`
 * stores the item's ways, labels one button for each and sets the height to fit. A tap goes to
 * `take`, which clears the screen before it follows the chosen way.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import type { PropLinkFunConfigVo } from '#items/prop/configs';
import type { PropVo } from '#items/prop/PropVo';
import type { SimpleButton } from '../button/SimpleButton';
import { UIManager } from '../widget/UIManager';
import { PopPanelManager } from '../window/PopPanelManager';
import { waysOf } from './waysOf';

const WIDTH = 177;
const BUTTON_WIDTH = 138;
const LABEL_ROOM = 124;
const FIRST_Y = 22;
const PITCH = 54;
const MARGINS = 32;

/** A column of buttons, one for each way to get an item. */
export class GetWayGroup extends Container {
  private readonly gBg = this.addChild(new Image('mainUI_json.mianUI_btnBarBg1_png'));
  private readonly buttons: SimpleButton[] = [];
  private ways: PropLinkFunConfigVo[] = [];
  private tid = 0;

  /** The callback runs when the player chooses one of the ways. */
  constructor(
    width: number,
    private readonly callback: (() => void) | null = null,
    private readonly owner: unknown = null,
  ) {
    super();
    this.width = width;
    this.gBg.scale9Grid = { x: 14, y: 14, width: 1, height: 1 };
    this.gBg.x = (width - WIDTH) / 2;
    this.gBg.width = WIDTH;
    this.gBg.touchEnabled = true;
  }

  setPropVo(item: PropVo): void {
    this.tid = item.tid;
    this.ways = waysOf(item);
    this.ways.forEach(({ name }, i) => {
      this.buttons[i] ??= this.makeButton(i);
      this.addChild(this.buttons[i]).label = name;
    });
    // Spare buttons leave the display but stay in the array, so that a later item with more ways
    // can use them again.
    for (const spare of this.buttons.slice(this.ways.length)) spare.removeFromParent();
    // Three ways give 54 * 3 + 32 = 194. `GetWayDrawer` reads this height right after the call to
    // decide whether the group fits below the button.
    this.height = PITCH * this.ways.length + MARGINS;
    this.gBg.height = this.height;
  }

  private makeButton(i: number): SimpleButton {
    const button = UIManager.createButton(-1);
    button.source = 'tips_json.btn_png';
    button.labelSize = 20;
    button.labelRoom = LABEL_ROOM;
    button.labelColor = 0xfffffe;
    // In a group 200 wide, x is (200 - 138) / 2 = 31. The second button has y = 22 + 54 = 76.
    button.position.set((this.width - BUTTON_WIDTH) / 2, FIRST_Y + PITCH * i);
    // The way is looked up by index at the moment of the tap, because the same button serves other
    // items later. Passing the way itself here would keep the first item's target.
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, () => this.take(this.ways[i]));
    return button;
  }

  private take({ funId, param }: PropLinkFunConfigVo): void {
    this.callback?.call(this.owner);
    PopPanelManager.getInstance().closeAll();
    // Windows that hear this event close themselves. So it has to come before the new window is opened.
    GameDispatcher.send(EventName.GET_WAY_TURN);
    HandlerUtil.doHandler(funId, [param], this.tid);
  }
}
