/*
 * Fills a small dialog with a sentence and a link, both about the other player in the log.
 * `showPanel` finds the log by its id in `WarfareManager`, so the log has to be there before the
 * call.
 */
import { LanguageUtil } from '#core/text/LanguageUtil';
import { LinkText } from '#ui/link/LinkText';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { WarfareManager } from '../army/WarfareManager';
import { isOwnScouting, otherSideOf, TEXT_SCOUTED_BY } from './otherSide';
import { TEXT_SCOUTED } from './texts';

/** Tells the player who has scouted his city, and from where. He learns nothing more. */
export class InvestigateSelfDetailsPanel extends PopPanel {
  gTxtDes: Label;
  private gLink: LinkText;

  constructor() {
    super('skins.InvestigateSelfDetailsPanelSkin', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(170);
    this.gLink = this.addChild(new LinkText(160));
    this.gLink.size = 22;
    this.gLink.position.set(262, 130);
  }

  showPanel(logId: number): void {
    const log = WarfareManager.getInstance().getInvestigatelogDataById(logId);
    // An unknown id changes nothing and doesn't open the panel.
    if (!log) return;
    const { name, link } = otherSideOf(log);
    // The sentence depends on who scouted, but the name in it is the other player's in both cases.
    this.gTxtDes.htmlText = LanguageUtil.getLanguage(isOwnScouting(log) ? TEXT_SCOUTED : TEXT_SCOUTED_BY, name);
    this.gLink.setText(link);
    this.open();
  }
}
