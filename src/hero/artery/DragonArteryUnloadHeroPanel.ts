/*
 * Asks the player to confirm that a hero leaves his slot, and shows the hero with his own level
 * beside the level the artery gives him. showPanel stores the slot's id and fills the heads and
 * the cooldown text; the OK button then sends the request for that slot.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { TimeUtil } from '#core/date/TimeUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroHeadStarView } from '../head/HeroHeadStarView';
import { HeroManager } from '../own/HeroManager';
import { addHead, showLevels } from './heads';
import { SlotOp } from './messages';
import { ArteryParam } from './records';

const TEXT_COOLDOWN = 30423;
const TITLE = 286;

export class DragonArteryUnloadHeroPanel extends PopPanel {
  gGroupLent: Group;
  gGroupOwn: Group;
  gTxtCooldown: Label;
  gBtnOk: SimpleButton;
  gBtnCancel: SimpleButton;
  private gLent: HeroHeadStarView;
  private gOwn: HeroHeadStarView;
  private gSlotId: number;

  constructor() {
    super('skins.dragonArteryUnloadHeroPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    // The skin's groups must exist as soon as super returns, since the heads are put into them
    // here.
    this.gLent = addHead(this.gGroupLent);
    this.gOwn = addHead(this.gGroupOwn);
    this.onTap(this.gBtnOk, this.unload);
    this.onTap(this.gBtnCancel, this.close);
  }

  showPanel(slotId: number, heroId: number): void {
    const hero = HeroManager.getInstance().getOneHeroInfoMsg(heroId);
    // For an unknown hero the panel isn't opened, and the stored slot stays unchanged.
    if (!hero) return;
    this.gSlotId = slotId;
    this.open();
    showLevels(hero, this.gOwn, this.gLent);
    // This is the full configured cooldown, not the rest of a running one.
    const cooldown = TimeUtil.getTimeStrBySeconds5(param(ArteryParam.COOLDOWN));
    this.gTxtCooldown.htmlText = LanguageUtil.getLanguage(TEXT_COOLDOWN, cooldown);
  }

  private unload(): void {
    const change = { id: this.gSlotId, op: SlotOp.TAKE_OUT };
    this.closeIfSent(() => this.appDispatcher(EventName.SEND_DRAGON_ARTERY_SLOT_HERO_OP, change));
  }
}
