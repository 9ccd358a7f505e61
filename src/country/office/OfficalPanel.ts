/*
 * Shows the king on his own and the other offices in a grid below the same data source,
 * `CountryManager`. `configUI` builds the list and binds the buttons, `active` subscribes to
 * changes, and `refresh` redraws everything. Most of the buttons only send an event that opens
 * another window. The mark on the vote button has its own method, as it changes for more reasons
 * than the list of offices does.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CountryController } from '../nation/CountryController';
import { CountryManager } from '../nation/CountryManager';
import { KING } from '../nation/constants';
import { OfficalItem } from './OfficalItem';

const TITLE = 80;
const TEXT_RULES = 65969;
const TEXT_NOT_KING = 1000118;
const COLUMNS = 3;

/** The window with the king and his officers. */
export class OfficalPanel extends PopPanel {
  gImgBg: Image;
  gImgKing: Image;
  gImgShadow: Image;
  gTxtKing: Label;
  gListPlace: Group;
  gBtnVote: SimpleButton;
  gBtnRight: SimpleButton;
  gBtnAbdication: SimpleButton;
  gBtnDesc: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skin.officalPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    const { width, height } = this.gListPlace;
    const country = CountryManager.getInstance();
    this.gList = this.gListPlace.addChild(new LumScroller(OfficalItem, width, height, 9, 10));
    this.gList.setOrientation('rows', COLUMNS);
    this.gList.anchors = { top: 0, bottom: 0 };
    this.gImgBg.loadByURL(UrlManager.getOfficialBg());
    this.onTap(this.gBtnVote, () => this.appDispatcher(EventName.OPEN_VOTE_PANEL));
    this.onTap(this.gBtnRight, () => this.appDispatcher(EventName.OPEN_OFF_RIGHT_PANEL));
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(LanguageUtil.getLanguage(TEXT_RULES)));
    // Kingship is checked again at the tap, in addition to the button's state from the last
    // `refresh`.
    this.onTap(this.gBtnAbdication, () =>
      country.getIsKing() ? CountryController.getInstance().openAbdicationView() : Message.say(TEXT_NOT_KING),
    );
    this.onTap(this.gImgKing, () =>
      this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, country.getCurOfficeConfigVo(KING)?.playerId ?? ''),
    );
  }

  override active(): void {
    super.active();
    // A change of offices redraws the whole window. The three events after it can only affect the
    // vote button, so they leave the list and the king's picture alone.
    this.listen(CountryManager.getInstance(), CountryManager.UPDATE_OFFINFO, this.refresh);
    this.listen(EventName.UPDATE_VOTE_VIEW, this.markVote);
    this.listen(EventName.MAIN_CITY_UPGRADE_LEVEL, this.markVote);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.CAMP_VOTE_COIN_CHANGE, this.markVote);
    // The listeners report only later changes, so the present state has to be drawn once here.
    this.refresh();
  }

  private refresh(): void {
    // Relies on the king being the first entry; with another order, an officer would appear in the
    // king's place and the king in the grid.
    const [king, ...officers] = CountryManager.getInstance().getOffInfoList();
    // With an empty list `king` is undefined and the comparison gives false. The picture is then
    // hidden, `king.headId` on the next line isn't read, the shadow shows and the name stays
    // blank.
    this.gImgKing.visible = king?.headId > 0;
    if (this.gImgKing.visible) this.gImgKing.loadByURL(UrlManager.getHeroTransParentImageUrl(king.headId));
    this.gImgShadow.visible = king?.isVacant ?? true;
    this.gTxtKing.text = king?.playerName ?? '';
    this.gList.updateData(officers);
    this.gBtnAbdication.enabled = CountryManager.getInstance().getIsKing();
    this.markVote();
  }

  private markVote(): void {
    this.gBtnVote.marked = CountryManager.getInstance().getHasInVote();
  }
}
