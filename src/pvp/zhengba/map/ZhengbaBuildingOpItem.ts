/*
 * Shows the icon and name that the button config holds for an id, and hands that id to the
 * callback on a tap. `setOpId` stores the id and refreshes at once, while `updateUI` can be called
 * again later for the same id.
 */
import type { Image } from '#core/picture/Image';
import { TouchUtil } from '#core/util/TouchUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import { ZhengbaManager } from '../data/ZhengbaManager';

/** Functions that make special buttons, by the button's id. All others are a `ZhengbaBuildingOpItem`. */
export const opItemMakers = new Map<number, () => ZhengbaBuildingOpItem>();

/** One of the buttons below a city. */
export class ZhengbaBuildingOpItem extends BaseContainer {
  gGroup: Group;
  gImgIcon: Image;
  gTxtName: Label;
  gGroupItem: Group;
  gImgItem: Image;
  gTxtItem: Label;
  protected gOpId: number;
  private callback: ((opId: number) => void) | null;

  constructor() {
    super('skins.zhengbaBuildingOpItem');
  }

  protected override configUI(): void {
    this.gOpId = 0;
    this.gGroupItem.visible = false;
    TouchUtil.scaleStyle(this.gImgIcon);
    // The id and the callback are read at the time of the tap, so both may be set or replaced
    // after this. Without a callback a tap does nothing.
    this.onTap(this.gGroup, () => this.callback?.(this.gOpId));
  }

  setOpId(opId: number): void {
    this.gOpId = opId;
    this.updateUI();
  }

  getOpId(): number {
    return this.gOpId;
  }

  setCallback(callback: (opId: number) => void, owner?: unknown): void {
    this.callback = callback.bind(owner);
  }

  setName(name: string): void {
    this.gTxtName.text = name;
  }

  /** Runs whenever the button is shown for a city. */
  updateUI(): void {
    const button = ZhengbaManager.getInstance().getBuildButtonCfg(this.gOpId);
    // An id without a config keeps the icon and name that were there before.
    if (!button) return;
    // An icon called `look` in the config becomes `zhengba_json.look_png`.
    this.gImgIcon.source = `zhengba_json.${button.icon}_png`;
    this.setName(button.name);
  }

  override dispose(): void {
    this.callback = null;
    super.dispose();
  }
}
