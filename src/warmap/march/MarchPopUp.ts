/*
 * Gives march pop-ups their placing, opening animation, closing and jump to a tile. A subclass
 * calls showOn to attach itself to a parent, animates parts with popUp, and supplies the
 * destination for taps on the coordinates.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { DisplayObject } from '#engine/display/DisplayObject';
import type { Group } from '#engine/layout/Group';
import { ease } from '#engine/time/ease';
import { tween } from '#engine/time/tween';
import { EngineTouchEvent } from '#engine/touch/EngineTouchEvent';
import { drawWhenWhole } from '#engine/ui/pictures';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { Label } from '#ui/text/Label';
import type { MapPoint } from '../tile/MapConst';
import { posLinkOf } from './marchRules';
import { TEXT_TARGET } from './texts';

const POP_SCALE = 0.4;
const POP_TIME = 100;

/** A menu or an info box that moves along with a marching army. It closes when the player touches the map beside it. */
export abstract class MarchPopUp extends BaseContainer {
  gBgMask: Group;
  gGroupInfo: Group;
  gLblPosition: Label;

  protected override configUI(): void {
    this.gBgMask.addEventListener(EngineTouchEvent.TOUCH_BEGIN, this.hide, this);
    this.onTap(this.gLblPosition, this.onMoveToPointHandler);
  }

  /**
   * Having a parent is the whole open state, so there is no separate flag to keep in step.
   */
  get isShow(): boolean {
    return this.parent !== null;
  }

  hide(): void {
    this.removeFromParent();
  }

  /** The tile to which a tap on the coordinates leads. */
  protected abstract get destination(): MapPoint;

  /**
   * The offsets x and y are relative to the parent, which is why the box moves along with it.
   */
  protected showOn(parent: DisplayObject, x: number, y: number, target: MapPoint): void {
    this.gLblPosition.htmlText = LanguageUtil.getLanguage(TEXT_TARGET) + posLinkOf(target.x, target.y);
    this.position.set(x, y);
    parent.addChild(this);
    drawWhenWhole(this);
  }

  protected popUp(part: DisplayObject, delay: number): void {
    // The small scale and zero alpha apply at once, so the part stays invisible during the delay.
    part.scale.set(POP_SCALE);
    part.alpha = 0;
    tween(part, { replace: true }).wait(delay).to({ scaleX: 1, scaleY: 1, alpha: 1 }, POP_TIME, ease.back.out);
  }

  private onMoveToPointHandler(event: EngineTouchEvent): void {
    event.stopPropagation();
    // The destination is read after closing, so a subclass must keep its data when hidden.
    this.hide();
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: this.destination });
  }
}
