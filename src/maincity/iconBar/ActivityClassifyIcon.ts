import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { Image } from '#core/picture/Image';
import { Container } from '#engine/display/Container';
import { stopTweens } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { MainUIManager } from '../hud/MainUIManager';
import type { ActivityBaseIcon } from './ActivityBaseIcon';
import { BaseIcon, bySortId } from './BaseIcon';

const PER_ROW = 4;
const CELL_WIDTH = 80;
const ROW_PITCH = 70;
const ROW_HEIGHT = { plain: 78, withCountdown: 95 };
const PANEL_Y = -30;
const PANEL_GAP = 50;
/** The space between the panel's border and the first and last row. */
const MARGIN = 7;

/** The icon for a group of icons. A tap opens a panel to its left, which shows the group's members. */
export class ActivityClassifyIcon extends BaseIcon {
  override isClassifyIcon = true;
  gContainer: Container;
  gImgBg: Image;
  readonly gIconArray: ActivityBaseIcon[] = [];
  protected override bubblePlace = { x: 10, y: -35 };

  constructor(classifyId: number, first: ActivityBaseIcon) {
    super(0);
    this.classifyId = classifyId;
    this.customScale = 0.85;
    const picture = MainUIManager.getInstance().getActivityClassifyConfig(classifyId)?.icon || first.systemId;
    this.showPicture(picture);
    this.addIcon(first);
  }

  protected override initView(): void {
    super.initView();
    this.width = 90;
    this.height = 90;
    this.pivot.set(0);
    // Aligns the picture with the other icons, which have their full size.
    this.gFace.position.set(0, -4);
    this.gContainer = this.addChild(new Container());
    this.gContainer.y = PANEL_Y;
    this.gImgBg = this.gContainer.addChild(new Image('mainUI_json.mianUI_btnBarBg1_png'));
    this.gImgBg.scale9Grid = { x: 7, y: 56, width: 42, height: 2 };
    this.gImgBg.y = -MARGIN;
    this.gImgBg.touchEnabled = true;
  }

  /** How many members are in the panel. A single member is shown in the bar itself, so this is 0 then. */
  get displayIconCount(): number {
    return this.gIconArray.length > 1 ? this.gIconArray.length : 0;
  }

  get isOpen(): boolean {
    return this.gContainer.visible;
  }

  /** The group has the place that its first member would have. */
  override get sortId(): number {
    return this.gIconArray[0]?.sortId ?? 0;
  }

  addIcon(icon: ActivityBaseIcon): void {
    if (!this.gIconArray.includes(icon)) this.gIconArray.push(icon);
    this.refreshIconList();
  }

  /** Removes a member. If only one is left after that, it is returned. */
  removeIcon(icon: ActivityBaseIcon): ActivityBaseIcon | null {
    const index = this.gIconArray.indexOf(icon);
    if (index < 0) return null;
    this.gIconArray.splice(index, 1);
    icon.removeFromParent();
    this.refreshIconList();
    return this.gIconArray.length === 1 ? this.gIconArray[0] : null;
  }

  /** Shows or hides the panel. It stays between `top` and `bottom`, which are relative to the icon's middle. */
  setContainerVisible(visible: boolean, top = Number.NEGATIVE_INFINITY, bottom = Number.POSITIVE_INFINITY): void {
    this.gContainer.visible = visible;
    if (visible) this.gContainer.y = Math.max(top + MARGIN, Math.min(PANEL_Y, bottom - this.gImgBg.height));
  }

  /** Updates the group. Call this also when a member's red dot or countdown has changed. */
  refreshIconList(): void {
    const members = this.gIconArray.sort(bySortId);
    if (members.some((member) => member.gBubble)) this.addBubble();
    else this.removeBubble();
    if (!this.displayIconCount) {
      if (members[0]?.parent === this.gContainer) members[0].removeFromParent();
      this.setContainerVisible(false);
      return;
    }
    members.forEach((member, i) => {
      if (member.parent !== this.gContainer) {
        // Stops the icon, which may still be moving in the column.
        stopTweens(member);
        this.gContainer.addChild(member);
      }
      // Each icon lies below the earlier ones, since their texts reach down to it.
      this.gContainer.setChildIndex(member, 1);
      member.visible = true;
      member.position.set(38 + (i % PER_ROW) * CELL_WIDTH, 40 + ROW_PITCH * Math.floor(i / PER_ROW));
    });
    this.redraw();
  }

  override dispose(): void {
    for (const member of this.gIconArray.splice(0)) member.removeFromParent();
    super.dispose();
  }

  protected override touchHooks(): [type: string, hook: () => void][] {
    return [...super.touchHooks(), [EngineTouchEvent.TOUCH_TAP, this.onIconClickedHandler]];
  }

  private onIconClickedHandler(): void {
    GameDispatcher.send(EventName.ACTIVITY_CLASSIFY_ICON_CLICK, this.classifyId);
  }

  private redraw(): void {
    const members = this.gIconArray;
    let height = 2 * MARGIN;
    for (let first = 0; first < members.length; first += PER_ROW) {
      const counts = members.slice(first, first + PER_ROW).some((member) => member.hasCaption);
      height += counts ? ROW_HEIGHT.withCountdown : ROW_HEIGHT.plain;
    }
    this.gImgBg.width = CELL_WIDTH * Math.min(members.length, PER_ROW);
    this.gImgBg.height = height;
    this.gContainer.x = -this.gImgBg.width - PANEL_GAP;
  }
}
