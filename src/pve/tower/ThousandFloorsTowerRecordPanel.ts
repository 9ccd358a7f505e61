/*
 * Shows who won a floor with the least power beside the player's own win, and plays either fight
 * again. open() takes the server's answer for the floor, keeps it in gInfo and fills the window
 * from it. The tap handlers set up in configUI() read gInfo when tapped, so they follow the floor
 * opened last. open() writes to the two heads that configUI() creates, so configUI() has to run
 * first.
 */
import { EventName } from '#core/bus/EventName';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { RoleManager } from '#player/role/RoleManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { HeadGrid } from '#ui/head/HeadGrid';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { M_THOUSAND_FLOORS_TOWER_FLOOR_INFO } from './messages';
import { ThousandFloorsTowerController } from './ThousandFloorsTowerController';
import { TEXT_NOBODY, TEXT_RECORD } from './texts';

const TEXT_NOT_OPEN = 13007;
/**
 * Differs from the constant of the same name in texts.ts, which is 14106; take care which of the
 * two is imported.
 */
const TEXT_NOT_PASSED = 14116;
const TEXT_NO_HOLDER = 14120;
const TEXT_POWER = 7617101;

/**
 * An absent id comes either as an empty string or, from a number turned into text, as "0".
 */
const isGiven = (id: string) => id !== '' && id !== '0';
const line = (id: number, value: string | number) =>
  LanguageUtil.getLanguage(id, HtmlUtil.color(`${value}`, '#f0f0f1'));

/** Two recorded wins on a floor: the one with the least power, and the player's own. */
export class ThousandFloorsTowerRecordPanel extends PopPanel {
  gGroupMinHead: Group;
  gGroupMyHead: Group;
  gTxtMinName: Label;
  gTxtMinFight: Label;
  gTxtMyFight: Label;
  gBtnMinView: SimpleButton;
  gBtnMyView: SimpleButton;
  gBtnShare: SimpleButton;
  private gMinHead: HeadGrid;
  private gMyHead: HeadGrid;
  private gInfo: M_THOUSAND_FLOORS_TOWER_FLOOR_INFO;

  constructor() {
    super('skins.thousandFloorsTowerRecordPanel', Frame.DIALOG);
    this.setSubImgTitle(265);
  }

  protected override configUI(): void {
    this.gMinHead = this.gGroupMinHead.addChild(new HeadGrid());
    this.gMyHead = this.gGroupMyHead.addChild(new HeadGrid());
    this.onTap(this.gGroupMinHead, this.showHolder);
    // gInfo is looked up inside the handler because no floor has been given yet when configUI()
    // runs.
    this.onTap(this.gBtnMinView, () => this.watch(this.gInfo.minFightPlayer.playBackId));
    this.onTap(this.gBtnMyView, () => this.watch(this.gInfo.playerbackId));
    this.onTap(this.gBtnShare, () => Message.say(TEXT_NOT_OPEN));
  }

  /**
   * Fills each part before super.open(), so the window does not appear with the data of the floor
   * shown before.
   */
  override open(info: M_THOUSAND_FLOORS_TOWER_FLOOR_INFO): void {
    this.gInfo = info;
    const { playerName, avatar, vipLevel, camp, fight } = info.minFightPlayer;
    // An avatar of 0, as in a message without a record holder, is replaced by head 1.
    this.gMinHead.setData(avatar || 1, vipLevel.value, camp.value);
    // The text is set as markup, so the name, which a player chose, is escaped. An empty name
    // stays empty and gives way to the text for nobody.
    this.gTxtMinName.htmlText = line(TEXT_RECORD, escapeMarkup(playerName) || LanguageUtil.getLanguage(TEXT_NOBODY));
    // Without a holder the empty name itself becomes the text, so no power of 0 is shown.
    this.gTxtMinFight.htmlText = playerName && line(TEXT_POWER, fight);
    this.gBtnMinView.visible = playerName !== '';

    const player = RoleManager.selfPlayerVo;
    // A win of his own is recognised by its replay id; the power line and both buttons depend on
    // it.
    const hasPassed = isGiven(info.playerbackId);
    this.gMyHead.setData(player.sexResId, player.vipLevel, player.campid);
    this.gTxtMyFight.htmlText = hasPassed ? line(TEXT_POWER, info.fight) : LanguageUtil.getLanguage(TEXT_NOT_PASSED);
    this.gBtnMyView.visible = this.gBtnShare.visible = hasPassed;
    super.open();
  }

  /**
   * Does nothing for an id that is not given. The sending is handed over as a function, so
   * closeIfSent() decides about closing with its result at hand.
   */
  private watch(playBackId: string): void {
    if (!isGiven(playBackId)) return;
    this.closeIfSent(() => ThousandFloorsTowerController.getInstance().sendPlayBack(playBackId));
  }

  /**
   * The id is compared as text, so a holder's id of 0 becomes "0" and leads to the message instead
   * of the player's window.
   */
  private showHolder(): void {
    const id = this.gInfo.minFightPlayer.playerId.toString();
    if (isGiven(id)) this.appDispatcher(EventName.OPEN_OTHER_PLAYER_INFO_PANEL, id);
    else Message.say(TEXT_NO_HOLDER);
  }
}
