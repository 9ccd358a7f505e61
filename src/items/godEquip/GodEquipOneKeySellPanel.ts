/*
 * Shows a tile for each star and quality that can be sold in bulk and passes the player on to the
 * preview of the returns. The choice lives in GodEquipManager: a tap stores a new list there, the
 * manager sends an event, and the tiles redraw their ticks from it. Nothing is sold here.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PropConst } from '../prop/PropConst';
import { GodEquipManager } from './GodEquipManager';

const TITLE = 444;
const TEXT_NOTHING = 994765;
const TEXT_STAR = 994767;
const TEXT_LAST_QUALITY = 994768;
const TEXT_LAST_STAR = 994769;
const PITCH = 104;

const { getLanguage } = LanguageUtil;
const manager = () => GodEquipManager.getInstance();

/**
 * Names of manager properties, so a tile can read and assign its list through
 * `manager()[setting]`.
 */
type Setting = 'sellStar' | 'sellQuality';

class GodEquipSellSelectItem extends BaseContainer {
  gImgTick: Image;
  gTxtLabel: Label;

  constructor(
    private readonly setting: Setting,
    private readonly value: number,
  ) {
    super('skins.godEquipSellSelectItemSkin');
    // The tick and the label take no touches of their own, so a tap anywhere on them counts for
    // the tile.
    this.touchChildren = false;
    this.touchArea = true;
    this.gTxtLabel.text =
      setting === 'sellStar' ? getLanguage(TEXT_STAR, value) : PropConst.getGodEquipQuailtyStr(value);
    this.onTap(this, this.toggle);
  }

  override active(): void {
    super.active();
    this.listen(EventName.UPDATE_GOD_EQUIP_SELL_SELECT, this.showChoice);
    // Drawn at once as well, since the choice may have changed while the tile wasn't listening.
    this.showChoice();
  }

  private showChoice(): void {
    this.gImgTick.visible = manager()[this.setting].includes(this.value);
  }

  /**
   * Keeps at least one value in each list. With [1, 3] chosen, a tap on 3 stores [1]; a further
   * tap on 1 would leave nothing, so the list stays and a message appears. The tick isn't set here
   * but follows from the event.
   */
  private toggle(): void {
    const { setting, value } = this;
    const chosen = manager()[setting];
    const next = chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value];
    if (next.length) manager()[setting] = next;
    else Message.say(setting === 'sellStar' ? TEXT_LAST_STAR : TEXT_LAST_QUALITY);
  }
}

/** Lets the player choose the stars and qualities to sell at once. Pieces with the top star are never sold this way. */
export class GodEquipOneKeySellPanel extends PopPanel {
  gGroupStars: Group;
  gGroupQualities: Group;
  gBtnCancel: SimpleButton;
  gBtnSell: SimpleButton;

  constructor() {
    super('skins.godEquipSellSelectViewSkin', Frame.DIALOG);
    this.setImgTitle(TITLE);
    this.addChoices(this.gGroupStars, 'sellStar', 5);
    this.addChoices(this.gGroupQualities, 'sellQuality', 3);
    this.onTap(this.gBtnCancel, this.close);
    this.onTap(this.gBtnSell, this.sell);
  }

  private addChoices(group: Group, setting: Setting, count: number): void {
    // Values start at 1 and places at 0: the fifth star tile has value 5 and x = 416.
    for (let at = 0; at < count; at++) group.addChild(new GodEquipSellSelectItem(setting, at + 1)).x = PITCH * at;
  }

  private sell(): void {
    if (!manager().piecesToSell.length) {
      Message.say(TEXT_NOTHING);
      return;
    }
    this.close();
    this.appDispatcher(EventName.OPEN_SELL_RETURN_PRE_PANEL);
  }
}
