/*
 * Shows the player's red packets, his balance and the dates of the event, and lets him go to the
 * shop or withdraw the balance. The window keeps no state: updateView() reads everything anew from
 * the managers at opening and whenever the packets or the shop change. A withdrawal is checked
 * here against level, fight, an earlier withdrawal and the balance, and is sent after the player
 * has confirmed it. The server's answer is handled by RedPacketManager, not by this window.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { TimezoneDate } from '#core/date/TimezoneDate';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { CampaignHallManager } from '../hall/CampaignHallManager';
import { PARAM_DAYS } from './givesRedPackets';
import { M_WX_REDBAG_EXTRACT } from './messages';
import { RedPacketManager } from './RedPacketManager';
import { RedPacketViewItem } from './RedPacketViewItem';
import { TEXT_HAS_WITHDRAWN, TEXT_TOO_LITTLE_LEFT } from './texts';

const PARAM_LEVEL = 834;
const PARAM_FIGHT = 835;
const TEXT_BALANCE = 66171;
const TEXT_CONDITIONS = 66173;
const TEXT_RULES = 66174;
const TEXT_SURE = 66189;
const LIST = { left: 44, top: 338, bottom: 231, width: 552, height: 516, gap: 4 };
/**
 * Starts from the main frame's settings and overrides the background and the ways to close, so the
 * spread must stay in front. The window has gBtnBack to close it instead.
 */
const WITHOUT_FRAME = { ...Frame.MAIN, bgType: -1, closeType: -1, showCloseArea: false };

/**
 * Called without its class, so getLanguage must not rely on this.
 */
const text = LanguageUtil.getLanguage;
const packets = () => RedPacketManager.getInstance();
/**
 * A function, so that the parameters are read when the text is needed and not when the module
 * loads. The same text serves as description and as refusal.
 */
const conditions = () => text(TEXT_CONDITIONS, param(PARAM_LEVEL), param(PARAM_FIGHT));

/** The date in the server's time zone, since the event starts and ends at the server's midnight. */
function dateOf(stamp: number): string {
  const date = new TimezoneDate();
  // Stamps are in seconds, while dates count in milliseconds.
  date.setTime(stamp * 1000);
  // Months count from 0, so December is 11 and becomes 12. The time of day is fixed text and is
  // not taken from the stamp.
  return `${date.getMonth() + 1}/${date.getDate()} 00:00`;
}

export class RedPacketView extends PopPanel {
  gImgBg: Image;
  gTxtTime: Label;
  gTxtBalance: Label;
  gTxtDes: Label;
  gBtnRule: SimpleButton;
  gBtnBack: SimpleButton;
  gBtnShop: SimpleButton;
  gBtnWithdraw: SimpleButton;
  readonly gList: LumScroller;

  constructor() {
    super('skins.redPacketView', WITHOUT_FRAME);
    this.gList = this.addChild(new LumScroller(RedPacketViewItem, LIST.width, LIST.height, 0, LIST.gap));
    // Anchored at top and bottom, the list follows the height of the window.
    this.gList.anchors = { left: LIST.left, top: LIST.top, bottom: LIST.bottom };
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getRedBagBg());
    this.gBtnShop.setBtnAssetByUrl(UrlManager.getRedPacketIconBg());
    this.onTap(this.gBtnRule, () =>
      this.appDispatcher(EventName.TIPS_SHOW_RULES_PANEL, { id: 0, content: text(TEXT_RULES) }),
    );
    // Goes through the same handler as a frame's close button, which this window lacks.
    this.onTap(this.gBtnBack, () => this.closeBtnTouchHandler());
    this.onTap(this.gBtnShop, () => PopPanelManager.creatPanel('RedPacketShopView', true));
    this.onTap(this.gBtnWithdraw, this.withdraw);
  }

  override active(): void {
    super.active();
    this.listenPerFrame(EventName.UPDATE_RED_PACKET_PANEL, this.updateView);
    this.listenPerFrame(EventName.UPDATE_PROPSHOP_VIEW, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { openServerTime } = CampaignHallManager.getInstance();
    // The parameter counts days and the stamps are seconds. An opening on 12/25 with 7 days gives
    // 12/25 to 1/1.
    const end = openServerTime + param(PARAM_DAYS) * TimeUtil.DAY_SECOND;
    this.gTxtTime.text = `${dateOf(openServerTime)}-${dateOf(end)}`;
    this.gTxtBalance.htmlText = text(TEXT_BALANCE, packets().balance);
    this.gTxtDes.htmlText = conditions();
    // The manager has already sorted the packets, so they are passed on in their order.
    this.gList.updateData(packets().getAllRedPacketConfigList());
  }

  /**
   * The order of the checks decides which reason the player reads. After a withdrawal the balance
   * is 0 as well, so the earlier withdrawal has to be tested before the empty balance, or he would
   * be told that too little is left.
   */
  private withdraw(): void {
    const isTooLow = cityLevel() < param(PARAM_LEVEL);
    // Reaching both values exactly is enough. The fight value is turned into a number before it is
    // compared.
    if (isTooLow || Number(RoleManager.selfPlayerVo.fight) < param(PARAM_FIGHT)) Message.show(conditions());
    else if (packets().getIsExtract()) Message.say(TEXT_HAS_WITHDRAWN);
    else if (!packets().balance) Message.say(TEXT_TOO_LITTLE_LEFT);
    else {
      // Nothing is sent until the player agrees. The attempt then lasts until the server's answer
      // to the withdrawal arrives.
      AlertII.ask(text(TEXT_SURE), () =>
        attempt(EventName.REQUEST_REDPACKET_AWARD_WITHDRAW).until(M_WX_REDBAG_EXTRACT),
      );
    }
  }
}
