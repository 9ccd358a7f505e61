/*
 * Shows the portraits that the player can choose: the two standard ones first, then one for each
 * entry of the hero list. Tapping a cell changes the selection and removes its new mark, but
 * nothing is sent until the save button is tapped. The answer comes back as an event, after which
 * the cells and the name are drawn again. Opening the page fills the list, and leaving it empties
 * the list and clears the remaining marks.
 */
import { EventName } from '#core/bus/EventName';
import { ColorType } from '#core/color/ColorType';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { RoleManager } from '../role/RoleManager';
import { LooksController } from './LooksController';
import { TEXT_LOOK_CHANGED } from './LookTab';
import { RoleMsgManager } from './RoleMsgManager';

/** The names of the portraits 1 and 2, which every player has. */
const PLAIN_TEXTS = [31107, 31108];
const TEXT_CHOOSE = 44256;
const TEXT_NONE_CHOSEN = 44259;

/**
 * The standard portraits 1 and 2 share this field with the hero ids, so a single number is enough
 * to draw, compare and save either sort.
 */
interface Portrait {
  readonly heroId: number;
  readonly name: string;
}

class MainRoleChangHeadItem extends BaseItemRenderer<Portrait> {
  gImgHead: Image;
  gImgBorder: Image;
  gImgSelect: Image;
  gImgUsed: Image;
  gImgNew: Image;

  constructor() {
    super('skins.mainRoleChangHeadItemSkin');
    this.gImgBorder.source = UrlManager.getHeroHeadQualityBorderUrl(ColorType.WHITE);
  }

  protected override drawRow(portrait: Portrait): void {
    this.gImgHead.source = UrlManager.getHeroHeadIconUrl(portrait.heroId);
    // The same value by which `active` finds the first selection, so the used portrait is also the
    // one selected on opening.
    this.gImgUsed.visible = portrait.heroId === RoleManager.selfPlayerVo.sexResId;
    this.gImgNew.visible = RoleMsgManager.getInstance().newPortraits.has(portrait.heroId);
  }

  /**
   * The selection has no field of its own: whether the select image is visible is the state.
   */
  override get selected(): boolean {
    return this.gImgSelect.visible;
  }

  override set selected(value: boolean) {
    this.gImgSelect.visible = value;
  }
}

/** The page with the two standard portraits, and those of the player's heroes. */
export class MainRoleChangHeadTab extends PopTabView {
  gListPlace: Group;
  gTxtChosen: Label;
  gBtnSave: SimpleButton;
  private gList: LumScroller;

  constructor() {
    super('skins.mainRoleChangHeadViewSkin');
  }

  protected override configUI(): void {
    const { width, height } = this.gListPlace;
    this.gList = this.gListPlace.addChild(new LumScroller(MainRoleChangHeadItem, width, height, 14, 12));
    this.gList.setOrientation('rows', 4);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onChoice, this);
    this.onTap(this.gBtnSave, this.save);
  }

  /**
   * Undefined if nothing is selected: the index is then -1, and there is no entry at that place.
   * Callers have to allow for this.
   */
  private get chosen(): Portrait | undefined {
    return this.gList.dataProvider[this.gList.itemIndex] as Portrait | undefined;
  }

  override active(): void {
    super.active();
    this.listen(EventName.CHANG_HEAD_SUCCESS, this.refresh);
    // The position gives the id of a standard portrait: text 31107 at position 0 belongs to
    // portrait 1, and 31108 at position 1 to portrait 2.
    const portraits: Portrait[] = [
      ...PLAIN_TEXTS.map((text, at) => ({ heroId: at + 1, name: LanguageUtil.getLanguage(text) })),
      ...HeroManager.getInstance().heroListVo.map(({ heroId, heroConfigVo }) => ({
        heroId,
        name: heroConfigVo?.name ?? '',
      })),
    ];
    this.gList.dataProvider = portraits;
    // Set after the list, because the index counts in the new entries. With `sexResId` 2 it is 1;
    // a portrait that isn't in the list gives -1, and the text then says that none is chosen.
    this.gList.itemIndex = portraits.findIndex(({ heroId }) => heroId === RoleManager.selfPlayerVo.sexResId);
    this.refresh();
  }

  override deActive(): void {
    super.deActive();
    this.gList.dataProvider = [];
    // Leaving the page counts as having seen the portraits, even those that weren't tapped.
    RoleMsgManager.getInstance().clearNewHeroId();
  }

  private onChoice(): void {
    if (this.chosen) RoleMsgManager.getInstance().newPortraits.remove(this.chosen.heroId);
    this.refresh();
  }

  private refresh(): void {
    // The cells are drawn again too, so that a mark just removed or a newly used portrait shows at
    // once.
    this.gList.updateData();
    this.gTxtChosen.text = this.chosen?.name ?? LanguageUtil.getLanguage(TEXT_NONE_CHOSEN);
  }

  private save(): void {
    // The message waits for the server's reply. The used mark moves separately, through
    // `CHANG_HEAD_SUCCESS`.
    if (!this.chosen) Message.say(TEXT_CHOOSE);
    else
      LooksController.getInstance()
        .requestUpdateAvatar(this.chosen.heroId)
        .done(() => Message.say(TEXT_LOOK_CHANGED));
  }
}
