/*
 * Takes a change of nation from the icon to the server's answer. The panel opens only while the
 * change is on offer, and the choice made there comes back as an event. That choice is tested
 * against the obstacles, then against the price, and goes to the server once the player has
 * confirmed it. The message `M_CHANGE_CAMP` both completes the request and brings up the welcome
 * view, which is kept for reuse until `clear` drops it.
 */
import { Controller } from '#core/bus/Controller';
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { SystemIconID } from '#core/const/SystemIconID';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { escapeMarkup } from '#engine/text/markup';
import { SystemOpenManager } from '#guide/functionOpen/SystemOpenManager';
import { cityLevel } from '#maincity/level/cityLevel';
import { RoleManager } from '#player/role/RoleManager';
import { AlertII } from '#ui/alert/AlertII';
import { canPay } from '#ui/cost/price';
import { Message } from '#ui/message/Message';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { WarfareManager } from '#warmap/army/WarfareManager';
import { CountryManager } from '../nation/CountryManager';
import { CountryParam } from '../nation/constants';
import { C_CHANGE_CAMP, M_CHANGE_CAMP } from '../nation/messages';
import { NewJourneyTipsView } from './NewJourneyTipsView';
import { priceOfChange } from './priceOfChange';
import { TEXT_ARMIES_OUT, TEXT_KING_STAYS } from './texts';

const TEXT_LOW_LEVEL = 1020164;
const TEXT_CLOSED = 1020165;
const TEXT_CLOSED_MERGED = 1020166;
const TEXT_MASTER = 1020168;
const TEXT_SURE = 1020162;
/**
 * Indexed by camp - 1, and the ids don't ascend: camp 2 reads 991102 and camp 3 reads 991101.
 * Merged servers take the name from `CountryManager` instead.
 */
const CAMP_TEXTS = [991100, 991102, 991101];

const isMerged = () => GameManager.getInstance().isMergeServer;
const closedText = () => (isMerged() ? TEXT_CLOSED_MERGED : TEXT_CLOSED);

/**
 * A player whose `campid` is still 0 has no nation to leave, so he gets no offer even on the days
 * when the icon may show.
 */
export const offersChange = (): boolean =>
  RoleManager.selfPlayerVo.campid > 0 && CountryManager.getInstance().isChangeCountryIconShow();

/** Lets the player change his nation. */
export class ChangeCountryController extends Controller {
  private greeting?: NewJourneyTipsView;

  override listNotification(): void {
    this.addEventListener(EventName.OPEN_CHANGE_COUNTRY_PANEL, this.onOpenChangeCountryPanelHandler, this);
    this.addEventListener(EventName.SEND_CHANGE_COUNTRY, ({ data }) => this.onSendChangeCountryHandler(data));
    this.addEventListener(EventName.RIGHT_TOP_ICON_CLICK, ({ data }) => {
      if (data === SystemIconID.CHANGE_COUNTRY) this.onOpenChangeCountryPanelHandler();
    });
    // The server sends this event each morning. The player may change his nation only on certain days, so the icon is
    // checked then.
    this.addEventListener(EventName.MERGE_CAMP_INFO_UPDATE, () => {
      const isDue = offersChange() && SystemOpenManager.getInstance().isSystempOpen(SystemIconID.CHANGE_COUNTRY);
      if (isDue) this.dispatcherEvent(EventName.ADD_RIGHT_TOP_ICON, SystemIconID.CHANGE_COUNTRY);
    });
  }

  override registerMsgHandler(): void {
    this.socket.addMsgListener(M_CHANGE_CAMP, ({ camp }) => {
      PopPanelManager.closeAll();
      // Built at the first change and shown again for later ones, so two greetings never lie on
      // top of each other.
      this.greeting ??= new NewJourneyTipsView();
      this.greeting.show(camp.value);
    });
  }

  override clear(): void {
    this.greeting?.removeFromParent();
    this.greeting = undefined;
  }

  private onOpenChangeCountryPanelHandler(): void {
    if (CountryManager.getInstance().isChangeCountryIconShow()) PopPanelManager.creatPanel('ChangeCountryPanel', true);
    else Message.say(closedText());
  }

  private onSendChangeCountryHandler(camp: number): void {
    // The panel doesn't test these conditions, and they may have changed while it was open, so
    // they are examined when the choice arrives.
    const obstacle = this.obstacle();
    if (obstacle) {
      // The required level goes along with whichever text is said, not just with the one about a
      // low level.
      Message.say(obstacle, param(CountryParam.CHANGE_LEVEL));
      return;
    }
    // `canPay` offers to sell a missing ticket. It comes last, so that nobody buys a ticket that he can't use yet.
    if (!canPay([priceOfChange()])) return;
    // A merged server's camp name is escaped, so that characters in it aren't read as markup
    // within the question.
    const name = isMerged()
      ? escapeMarkup(CountryManager.getInstance().getCampName(camp))
      : LanguageUtil.getLanguage(CAMP_TEXTS[camp - 1]);
    AlertII.ask(LanguageUtil.getLanguage(TEXT_SURE, name), () => attempt(C_CHANGE_CAMP, { camp }).until(M_CHANGE_CAMP));
  }

  /** The id of the text that says why the player can't change his nation; 0 if he can. */
  private obstacle(): number {
    const country = CountryManager.getInstance();
    // The order decides which reason the player reads if several apply: a king whose city level is
    // too low is told about the level, not about his crown.
    if (cityLevel() < param(CountryParam.CHANGE_LEVEL)) return TEXT_LOW_LEVEL;
    if (!country.isChangeCountryIconShow()) return closedText();
    if (country.getIsKing()) return TEXT_KING_STAYS;
    if (country.checkHasMyCity()) return TEXT_MASTER;
    return WarfareManager.getInstance().checkEmbattleListCanChangeCamp() ? 0 : TEXT_ARMIES_OUT;
  }
}
