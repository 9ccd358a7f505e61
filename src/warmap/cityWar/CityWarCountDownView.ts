/*
 * Shows the countdown to a war on one chosen city, with both sides and the buttons to join or to
 * call for help. `showPanel` stores the city and requests its wars; the answer goes to
 * `CityWarManager`, whose `UPDATE_CITYWAR_INFO` event makes `refreshView` choose the war to show.
 * The window closes itself if there is no fitting war.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { TimeUtil } from '#core/date/TimeUtil';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { stopCountDown } from '#ui/text/countDown';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { GlobalTips } from '#ui/tips/GlobalTips';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { MapVo } from '../tile/MapVo';
import { CityWarController } from './CityWarController';
import type { CityWarDataVo } from './CityWarDataVo';
import { CityWarManager } from './CityWarManager';
import { helpCallsLeft, joinWar, showSides, type WarSides } from './warViews';

const TEXT_RULES = 32905;
const TEXT_NO_MORE_CALLS = 1000059;

/** Counts down to a war on the chosen tile: the player's own war, or else the earliest one of his camp. */
export class CityWarCountDownView extends PopPanel implements WarSides {
  gImgCity: Image;
  gImgAtkCamp: Image;
  gTxtAtkName: Label;
  gTxtAtkPos: Label;
  gTxtAtkHp: Label;
  gImgDefCamp: Image;
  gTxtDefName: Label;
  gTxtDefPos: Label;
  gTxtDefHp: Label;
  gTxtTime: Label;
  gWar: Group;
  gButtons: Group;
  gBtnRules: SimpleButton;
  gBtnHelp: SimpleButton;
  gBtnJoin: SimpleButton;
  /**
   * Set by `showPanel` alone, so the window must be opened through that method: the event listener
   * reads the city's position.
   */
  private city: MapVo;
  private war: CityWarDataVo | null = null;

  constructor() {
    super('skins.cityWarCountDownViewSkin', { ...Frame.DIALOG_RISING, showCloseArea: false });
    this.setSubImgTitle(203);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnRules, () => GlobalTips.getInstance().showRulesPanel(TEXT_RULES));
    this.onTap(this.gBtnJoin, this.join);
    this.onTap(this.gBtnHelp, this.callForHelp);
  }

  showPanel(city: MapVo): void {
    this.city = city;
    // Forgets the war of the previous opening and hides its part of the window until the answer
    // for the new city arrives.
    this.war = null;
    this.gWar.visible = false;
    this.open();
    CityWarController.getInstance().requestCityWarData(city.posX, city.posY);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_CITYWAR_INFO, ({ data: { posX, posY } }) => {
      // The event is sent for any tile whose wars arrive, so an answer about another one is
      // ignored.
      if (posX === this.city.posX && posY === this.city.posY) this.refreshView();
    });
  }

  override deActive(): void {
    super.deActive();
    // Ends the countdown on the label, which `refreshView` starts again through `showSides`.
    stopCountDown(this.gTxtTime);
  }

  private refreshView(): void {
    const wars = CityWarManager.getInstance();
    const { userId, campid } = RoleManager.selfPlayerVo;
    const isFriends = this.city.camp === campid;
    // In a city of the player's own camp he can only be a defender, elsewhere only an attacker. If
    // his camp is 2 and so is the city's, the search is for a war with his id as defender, then
    // for one with camp 2 as defender. The manager sorts the list by `battleTime`, so the camp
    // search finds the earliest war.
    const own = isFriends ? wars.getCityWarDataByDefUseId(userId) : wars.getCityWarDataByAtkUseId(userId);
    this.war = own ?? (isFriends ? wars.getCityWarDataByDefCampId(campid) : wars.getCityWarDataByAtkCampId(campid));
    if (!this.war) {
      this.close();
      return;
    }
    this.gWar.visible = true;
    // Only a player whose own war this is may call for help. The button is taken out of the group,
    // not just hidden, and goes back in at index 0 to regain its place in front.
    if (own) this.gButtons.addChildAt(this.gBtnHelp, 0);
    else this.gBtnHelp.removeFromParent();
    showSides(this, this.war, (left) => HtmlUtil.color(TimeUtil.getTimeStrBySeconds5(left), ColorUtil.GREEN_STR));
  }

  private join(): void {
    if (this.war) joinWar(this.war, this.city);
    this.close();
  }

  private callForHelp(): void {
    if (this.war && helpCallsLeft(this.war)) CityWarController.getInstance().openCityWarHelpView(this.war);
    else Message.say(TEXT_NO_MORE_CALLS);
    this.close();
  }
}
