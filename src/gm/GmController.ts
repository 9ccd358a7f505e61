import { LayerManager } from '#core/app/LayerManager';
import { Controller } from '#core/bus/Controller';
import type { LumEvent } from '#core/bus/LumEvent';
import { GameManager } from '#core/state/GameManager';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { followFinger } from '#engine/touch/followFinger';
import { RoleManager } from '#player/role/RoleManager';
import { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { GmManager } from './GmManager';
import { GmView } from './GmView';
import { C_GM_COMMAND, C_GM_LIST, M_GM_COMMAND, M_GM_LIST } from './messages';

/** Shorter movements of the finger count as a tap and not as a drag. */
const STILL = 8;

/** Shows a button that opens the game master's console. The button can be dragged aside. */
export class GmController extends Controller {
  private gButton: SimpleButton | null = null;
  private gView: GmView | null = null;
  /** True if the finger has dragged the button, so that its end isn't taken for a tap. */
  private dragged = false;

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_GM_LIST, ({ list }) => GmManager.getInstance().parseCmdData(list), this);
    this.socket.addMsgListener(M_GM_COMMAND, ({ result }) => Message.show(result), this);
  }

  override gameStartCallBack(): void {
    if (!RoleManager.selfPlayerVo.isGM) return;
    this.gButton ??= this.makeButton();
    LayerManager.gmLayer.addChild(this.gButton);
    this.socket.request(C_GM_LIST);
  }

  /** The next player may not be a game master. */
  override clear(): void {
    this.gButton?.removeFromParent();
    this.gView?.removeFromParent();
    this.gView = null;
  }

  private makeButton(): SimpleButton {
    const button = new SimpleButton();
    button.source = 'mainUI_json.mainUI_itemBg_1_png';
    button.label = 'GM';
    button.position.set(20, 20 + GameManager.getInstance().topOffsetY);
    button.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.beginDrag, this);
    button.addEventListener(EngineTouchEvent.TOUCH_TAP, this.open, this);
    return button;
  }

  private beginDrag({ stageX, stageY, touchPointID }: EngineTouchEvent): void {
    const button = this.gButton;
    if (!button?.stage) return;
    const { x, y } = button;
    this.dragged = false;
    const end = () => {};
    followFinger(button.stage, touchPointID, end, (finger) => {
      const [dx, dy] = [finger.stageX - stageX, finger.stageY - stageY];
      this.dragged ||= Math.hypot(dx, dy) > STILL;
      if (this.dragged) button.position.set(x + dx, y + dy);
    });
  }

  private open(): void {
    if (this.dragged) return;
    if (!this.gView) {
      this.gView = new GmView();
      this.gView.addEventListener(GmView.SEND_CMD, this.send, this);
    }
    LayerManager.gmLayer.addChild(this.gView);
  }

  private send({ data }: LumEvent<string>): void {
    this.socket.request(C_GM_COMMAND, { cmd: data });
  }
}
