/*
 * Draws the award box of one line and opens the award window when it is tapped. setData picks the
 * picture and the red dot from the line's state and keeps the id, which the tap handler reads only
 * at the moment of the tap. So setData has to run before the box can be tapped.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RedTipsHelp } from '#ui/redTip/RedTipsHelp';
import { ClaimState } from '../shared/ClaimState';
import { BoxKind } from './board';
import type { GodWeaponRewardLineVo } from './GodWeaponRewardManager';

const DOT = { x: 45, y: 10 };

/** The box at the end of a line. */
export class GodWeaponRewardLineBox extends BaseContainer {
  gImgClosed: Image;
  gImgOpen: Image;
  private gId: number;
  private readonly gDots: RedTipsHelp;

  constructor() {
    super('skins.godWeaponRewardLineBox');
    this.gDots = new RedTipsHelp();
    this.touchChildren = false;
    this.onTap(this, () =>
      this.appDispatcher(EventName.OPEN_GOD_WEAPON_REWARD_BOX_PANEL, { type: BoxKind.LINE, id: this.gId }),
    );
  }

  setData({ id, state }: GodWeaponRewardLineVo): void {
    this.gId = id;
    // Only a TAKEN box looks open. A READY box still looks closed, and the red dot alone tells it
    // from one whose line isn't finished.
    this.gImgOpen.visible = state === ClaimState.TAKEN;
    this.gImgClosed.visible = !this.gImgOpen.visible;
    if (state === ClaimState.READY) this.gDots.showTipIcon(this, DOT.x, DOT.y);
    else this.gDots.hideTipIcon(this);
  }
}
