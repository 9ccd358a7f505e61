/*
 * Draws one office in the officers' list and decides what a tap on it does. `drawRow` shows either
 * the holder's head and name or the signs of an empty office. A tap on the row depends on whether
 * the office is vacant and whether the player is king, while a tap on the head leads straight to
 * the holder's details.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { EngineEvent } from '#engine/events/EngineEvent';
import type { Group } from '#engine/layout/Group';
import { RoleMsgManager } from '#player/looks/RoleMsgManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HeadGrid } from '#ui/head/HeadGrid';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { CountryManager } from '../nation/CountryManager';
import { APPOINTED } from '../nation/constants';
import type { OfficalInfoVo } from '../nation/OfficalInfoVo';
import { badgeOf, insigniaOf } from './officePictures';

const TEXT_APPOINT = 1000116;
const TEXT_VACANT = 65528;
const TEXT_KING_APPOINTS = 65782;
const DIM = 0x9d8b71;
const BRIGHT = 0xd6cead;

/** The row of an office below the king's. */
export class OfficalItem extends BaseItemRenderer<OfficalInfoVo> {
  gImgBadge: Image;
  gImgTitle: Image;
  gHeadPlace: Group;
  gImgSeal: Image;
  gTxtName: Label;
  private gHead: HeadGrid;

  constructor() {
    super('skin.officalItem');
  }

  protected override configUI(): void {
    this.gHead = this.gHeadPlace.addChild(new HeadGrid());
    this.onTap(this, this.onCellTap);
    this.onTap(this.gHead, (tap: EngineEvent) => {
      // The head lies inside the row, so without this the tap would also reach `onCellTap`, and a
      // king would get the dismissal dialog along with the holder's details.
      tap.stopPropagation();
      this.showHolder();
    });
  }

  protected override drawRow(office: OfficalInfoVo): void {
    const { offId, isVacant, playerName, headId, headFrameId } = office;
    const country = CountryManager.getInstance();
    // For the player's own office the frame comes from `RoleMsgManager` rather than from the
    // office's record.
    const frameId = offId === country.getMyOffId() ? RoleMsgManager.getInstance().getUseFrameId() : headFrameId;
    this.gTxtName.text = isVacant
      ? LanguageUtil.getLanguage(country.getIsKing() ? TEXT_APPOINT : TEXT_VACANT)
      : playerName;
    this.gTxtName.textColor = isVacant ? DIM : BRIGHT;
    this.gImgBadge.source = badgeOf(offId);
    this.gImgTitle.source = this.gImgSeal.source = insigniaOf(offId);
    // The head id picks the pictures, while `isVacant` picks the text. With a head id of 0 the
    // title shows, and the head and seal are hidden. As `setData` is then skipped, hiding
    // `gHeadPlace` also keeps a head from an earlier draw out of sight.
    this.gImgTitle.visible = headId <= 0;
    this.gHeadPlace.visible = this.gImgSeal.visible = headId > 0;
    if (headId > 0) this.gHead.setData(headId, 0, 0, frameId);
  }

  private onCellTap(): void {
    const office = this.data;
    const isKing = CountryManager.getInstance().getIsKing();
    // The vacant cases come first, so the last two branches deal only with offices that have a
    // holder. A king who taps an office of a type other than `APPOINTED` gets the holder's
    // details, as any other player does.
    if (office.isVacant && isKing) this.appDispatcher(EventName.OPEN_ORDER_PANEL, office);
    else if (office.isVacant) Message.say(TEXT_KING_APPOINTS);
    else if (isKing && office.offType === APPOINTED) this.appDispatcher(EventName.OPEN_FIRE_PANEL, office);
    else this.showHolder();
  }

  private showHolder(): void {
    this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, this.data.playerId);
  }
}
