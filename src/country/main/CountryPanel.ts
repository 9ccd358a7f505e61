/*
 * Draws the nation's main window and keeps it current. The buttons are wired once and mostly send
 * bus events, so the window doesn't depend on the classes of the windows it leads to. On
 * activation it subscribes to changes of the nation and the player, then draws everything once.
 * Nearly all changes lead to the same full `refresh`, which ends by setting the red dots. A change
 * of a red dot takes a shorter way: it marks the buttons again and reports to the nation's own
 * dot.
 */
import { EventName } from '#core/bus/EventName';
import { PropShopType } from '#core/const/PropShopType';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_UNRANKED } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { RulesPanel } from '#ui/intro/RulesPanel';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { CampSystemManager } from '../nation/CampSystemManager';
import { CountryManager } from '../nation/CountryManager';
import { CountryPanelType, type CountryRedIconVo } from '../nation/constants';
import { badgeOf } from '../office/officePictures';

const TITLE = 7604001;
const TEXT_RULES = 7604005;
const TEXT_PROTECTION = 30125;
/** A button's caption is moved this far to the right, since the left part of the button is its picture. */
const LABEL_SHIFT = 44;
/** Red dots of these buttons don't count for the nation's own dot. */
const UNCOUNTED: readonly number[] = [CountryPanelType.COUNTRY_HONOUR, CountryPanelType.COUNTRY_HELP];

/**
 * The nation's main window: its level, the player's rank in it, the notice, and a button for each of the other windows.
 */
export class CountryPanel extends PopPanel {
  gImgBg: Image;
  gCountryId: Image;
  gImgSelfOffice: Image;
  gTxtNoOffice: Label;
  gTxtNobility: Label;
  gTxtRank: Label;
  gGroupProtectLvl: Group;
  gTxtProtectLvl: Label;
  gGroupCampName: Group;
  gTxtCampName: Label;
  gBtnRename: SimpleButton;
  gBtnChangeCountry: SimpleButton;
  gBtnDesc: SimpleButton;
  gBtnUpLevel: SimpleButton;
  gBtnUpNobility: SimpleButton;
  gBtn_Official: SimpleButton;
  gBtn_Honour: SimpleButton;
  gBtn_War: SimpleButton;
  gBtn_Task: SimpleButton;
  gBtn_Shop: SimpleButton;
  gBtn_City: SimpleButton;
  gBtn_Gift: SimpleButton;
  gBtn_Help: SimpleButton;
  gBtn_Log: SimpleButton;

  constructor() {
    super('skins.countryPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    // Each button with what its tap does. Only the buttons in this list get the larger, shifted
    // caption; those wired after the loop keep the look of the skin.
    const doors: [SimpleButton, () => void][] = [
      [this.gBtn_Official, () => this.appDispatcher(EventName.OPEN_OFFICAL_PANEL)],
      [this.gBtn_Honour, () => this.appDispatcher(EventName.OPEN_HONOUR_PANEL)],
      [this.gBtn_War, () => this.appDispatcher(EventName.OPEN_COUNTRY_WAR_PANEL, 0)],
      [this.gBtn_Task, () => this.appDispatcher(EventName.OPEN_COUNTRY_TASK_PANEL)],
      [this.gBtn_Shop, () => this.appDispatcher(EventName.OPEN_PROPSHOP_VIEW, PropShopType.COUNTRY)],
      [this.gBtn_City, () => this.appDispatcher(EventName.OPEN_COUNTRY_CITY_VIEW, 1)],
      [this.gBtn_Gift, () => this.appDispatcher(EventName.OPEN_COUNTRY_GIFT_VIEW)],
      [this.gBtn_Help, () => this.appDispatcher(EventName.OPEN_COUNTRY_HELP_VIEW)],
      [this.gBtn_Log, () => this.appDispatcher(EventName.OPEN_COUNTRY_LOG_PANEL)],
    ];
    for (const [door, open] of doors) {
      door.labelSize = 28;
      door.setLabelXOffset(LABEL_SHIFT);
      this.onTap(door, open);
    }
    this.onTap(this.gBtnDesc, () => RulesPanel.getInstance().show(LanguageUtil.getLanguage(TEXT_RULES)));
    this.onTap(this.gBtnUpLevel, () => this.appDispatcher(EventName.OPEN_COUNTRY_BUILD_VIEW));
    this.onTap(this.gBtnUpNobility, () => this.appDispatcher(EventName.OPEN_NOBILITY_VIEW));
    this.onTap(this.gBtnChangeCountry, () => this.appDispatcher(EventName.OPEN_CHANGE_COUNTRY_PANEL));
    this.onTap(this.gBtnRename, () => this.appDispatcher(EventName.OPEN_CAMP_RENAME_PANEL));
    // The background doesn't depend on the nation, so it is loaded once here; the nation's icon is
    // loaded in `refresh`.
    this.gImgBg.loadByURL(UrlManager.getCountryBg());
  }

  override active(): void {
    super.active();
    const country = CountryManager.getInstance();
    const player = RoleManager.selfPlayerVo;
    // These events come over the bus. The next group is sent by the player's record and the one
    // after it by the country manager, so there the sender has to be passed as well.
    const { UPDATE_COUNTRY_BUILD_INFO, MERGE_CAMP_INFO_UPDATE, UPDATE_VOTE_VIEW, MAIN_CITY_UPGRADE_LEVEL } = EventName;
    for (const type of [UPDATE_COUNTRY_BUILD_INFO, MERGE_CAMP_INFO_UPDATE, UPDATE_VOTE_VIEW, MAIN_CITY_UPGRADE_LEVEL]) {
      this.listenPerFrame(type, this.refresh);
    }
    const { CAMP_VOTE_COIN_CHANGE, TITLE_LV_UPDATE, TITLE_EXP_UPDATE } = SelfPlayerVo;
    for (const type of [CAMP_VOTE_COIN_CHANGE, TITLE_LV_UPDATE, TITLE_EXP_UPDATE])
      this.listenPerFrame(player, type, this.refresh);
    this.listenPerFrame(country, CountryManager.UPDATE_OFFINFO, this.refresh);
    // This handler needs the data of the single event, its type and number, while `refresh`
    // ignores event data and reads the current state.
    this.listen(country, CountryManager.HAS_RED_ICON, ({ data }) => this.onRedIconHandler(data as CountryRedIconVo));
    // The red dot of the cities depends on the levies that can be collected. The server sends these only when asked.
    this.appDispatcher(EventName.MAP_LEVY_LIST_SEND);
    // The first drawing doesn't wait for the levies; their red dot is set when the change is
    // announced.
    this.refresh();
  }

  private refresh(): void {
    const country = CountryManager.getInstance();
    const { campid, titledLvl } = RoleManager.selfPlayerVo;
    // A rank of 0 means unranked, and a protection level of 0 hides its group.
    const { myRank, protectLvl } = country.getCountryBuildInfoVo();
    const { isMergeServer } = GameManager.getInstance();
    const offId = country.getMyOffId();
    this.gCountryId.loadByURL(UrlManager.getCampIcon(campid));
    // Office 0 means that the player holds none. Either the text or the badge is visible, never
    // both, and a badge is looked up only for a real office.
    this.gTxtNoOffice.visible = !offId;
    this.gImgSelfOffice.visible = offId > 0;
    if (offId) this.gImgSelfOffice.source = badgeOf(offId);
    // A title level without a row in the table leaves the text empty.
    this.gTxtNobility.text = CampSystemManager.getInstance().getNobilityCFG().get(titledLvl)?.name ?? '';
    this.gTxtRank.text = myRank ? `${myRank}` : LanguageUtil.getLanguage(TEXT_UNRANKED);
    this.gGroupProtectLvl.visible = protectLvl > 0;
    this.gTxtProtectLvl.text = LanguageUtil.getLanguage(TEXT_PROTECTION, protectLvl);
    this.gGroupCampName.visible = isMergeServer;
    this.gTxtCampName.text = country.getCampName();
    // Renaming needs a merged server and the king's office, while changing the nation needs a
    // server that isn't merged. The two buttons are therefore never visible together.
    this.gBtnRename.visible = isMergeServer && country.getIsKing();
    this.gBtnChangeCountry.visible = !isMergeServer;
    // The dots are set here too, because some depend on votes or the player's title and not on the
    // red dot events.
    this.searchRedIcon();
  }

  private onRedIconHandler({ type, redNumber }: CountryRedIconVo): void {
    this.searchRedIcon();
    // Sends 1 or 0. A task event with the number 2 gives 1; an honour event with the number 2
    // gives 0, since its type is in `UNCOUNTED`, and the honour button is still marked above.
    this.appDispatcher(EventName.COUNTRY_RED_ICON, Number(redNumber > 0 && !UNCOUNTED.includes(type)));
  }

  private searchRedIcon(): void {
    const country = CountryManager.getInstance();
    // A type without an entry counts as 0, so its button stays unmarked.
    const waits = (type: number) => (country.getRedIconDic().get(type)?.redNumber ?? 0) > 0;
    this.gBtn_War.marked = waits(CountryPanelType.COUNTRY_WAR);
    this.gBtn_Task.marked = waits(CountryPanelType.COUNTRY_TASK);
    this.gBtn_City.marked = waits(CountryPanelType.COUNTRY_CITY);
    this.gBtn_Gift.marked = waits(CountryPanelType.COUNTRY_GIFT);
    this.gBtn_Honour.marked = waits(CountryPanelType.COUNTRY_HONOUR);
    this.gBtnUpLevel.marked = waits(CountryPanelType.COUNTRY_BUILD);
    // This mark and the next two don't come from the dictionary of red dots but from separate
    // checks of help, votes and the player's nobility.
    this.gBtn_Help.marked = country.getHasRedTips();
    this.gBtn_Official.marked = country.getHasInVote();
    this.gBtnUpNobility.marked = CampSystemManager.getInstance().canRise;
  }
}
