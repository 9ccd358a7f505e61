import { GameUtil } from '#core/util/GameUtil';
import { Container } from '#engine/display/Container';
import type { DisplayObject } from '#engine/display/DisplayObject';
import { ease } from '#engine/time/ease';
import { stopTweens, tween } from '#engine/time/tween';
import type { PropVo } from '#items/prop/PropVo';
import { Message } from '../message/Message';
import { GetWayGroup } from './GetWayGroup';
import { waysOf } from './waysOf';

const WIDTH = 200;
const SLIDE_TIME = 400;
const TEXT_NO_WAY = 1000268;

/** The ways to get an item. They slide out below the button that was tapped, or above it if there is no room below. */
export class GetWayDrawer extends Container {
  private readonly shown = { x: 0, y: 0, width: WIDTH, height: 0 };
  private readonly group: GetWayGroup;
  private isOpen = false;
  /** The y of the group while it is hidden behind the mask. */
  private hiddenY = 0;

  /** The callback runs when the player chooses one of the ways. */
  constructor(onLeave: () => void, owner: unknown) {
    super();
    this.mask = this.shown;
    this.group = new GetWayGroup(WIDTH, onLeave, owner);
  }

  /** Shows the ways to get an item next to a button, or hides them if they are shown. */
  toggle(item: PropVo, button: DisplayObject): void {
    if (this.isOpen) this.slideBack();
    else if (waysOf(item).length) this.slideOut(item, button);
    else Message.say(TEXT_NO_WAY);
  }

  /** Hides the ways at once, without an animation. */
  close(): void {
    this.isOpen = false;
    stopTweens(this.group);
    this.group.removeFromParent();
  }

  private slideOut(item: PropVo, button: DisplayObject): void {
    const { group } = this;
    group.setPropVo(item);
    const { height } = group;
    const below = button.toGlobal({ x: 0, y: button.height }).y + height <= GameUtil.stageHeight;
    this.x = button.x + (button.width - WIDTH) / 2;
    this.y = below ? button.y + button.height : button.y - height;
    this.shown.height = height;
    this.hiddenY = below ? -height : height;
    this.isOpen = true;
    group.y = this.hiddenY;
    this.addChild(group);
    tween(group, { replace: true }).to({ y: 0 }, SLIDE_TIME, ease.quad.out);
  }

  private slideBack(): void {
    this.isOpen = false;
    tween(this.group, { replace: true }).to({ y: this.hiddenY }, SLIDE_TIME, ease.quad.in).call(this.close, this);
  }
}
