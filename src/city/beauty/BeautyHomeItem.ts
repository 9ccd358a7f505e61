/*
 * Draws the card of one of the player's own beauties and lets him act according to her state. At
 * home she can be visited, when caught she can be rescued, and when recovering she can be looked
 * after for renown. The page sets the card's size through fit, and each choice leaves as an event.
 */
import { EventName } from '#core/bus/EventName';
import { param } from '#core/config/param';
import { NoAlertType } from '#core/const/NoAlertType';
import type { Image } from '#core/picture/Image';
import type { Group } from '#engine/layout/Group';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { askRenown, hasSkillToRaise, showBeauty } from './beautyLooks';
import type { BeautyInfoVo } from './records';
import { BeautyParam, BeautyState } from './rows';

const TEXT_LOOK = 30341;
const TEXT_CAUGHT = 30342;
const TEXT_RECOVERING = 30343;

/** The card's normal height, and the scale of the beauty's picture at that height. */
const DESIGN = { height: 382, scale: 0.49 };
/**
 * States listed here have a badge and a greyed picture. A state without an entry, such as AT_HOME,
 * is drawn in normal colours.
 */
const MARKERS: Readonly<Record<number, string>> = {
  [BeautyState.CAUGHT]: 'beautyHome_json.had_2_png',
  [BeautyState.RECOVERING]: 'beautyHome_json.had_3_png',
};

export class BeautyHomeItem extends BaseItemRenderer<BeautyInfoVo> {
  gCard: Group;
  gImgBg: Image;
  gImgHero: Image;
  gImgName: Image;
  gImgState: Image;
  gImgDot: Image;
  gTxtIntimacy: Label;
  gBtnRescue: SimpleButton;
  gBtnLook: SimpleButton;

  constructor() {
    super('skins.beautyHomeItem');
  }

  protected override configUI(): void {
    this.onTap(this.gCard, this.enter);
    this.onTap(this.gBtnRescue, () => this.appDispatcher(EventName.OPEN_BEAUTY_CATCH_INFO_PANEL, this.data));
    this.onTap(this.gBtnLook, this.look);
  }

  /** Sets the card's height, which is larger on tall phones. */
  fit(height: number): void {
    this.height = height;
    // The picture grows in step with the card: a height of 382 gives 0.49, and 573, half as much
    // again, gives 0.735.
    this.gImgHero.scale.set((DESIGN.scale * height) / DESIGN.height);
  }

  protected override drawRow(beauty: BeautyInfoVo): void {
    if (!beauty) return;
    const { state, intimary } = beauty;
    const marker = MARKERS[state];
    showBeauty(this, beauty);
    this.gTxtIntimacy.text = `${intimary}`;
    this.gImgState.visible = !!marker;
    if (marker) this.gImgState.source = marker;
    // White is set as deliberately as grey, because a card can be given another beauty and would
    // otherwise keep the tint of the last one.
    this.gImgBg.tint = this.gImgHero.tint = marker ? 0x9a9a9a : 0xffffff;
    this.gBtnRescue.visible = state === BeautyState.CAUGHT;
    this.gBtnLook.visible = state === BeautyState.RECOVERING;
    // A beauty who is away gets no dot, even if one of her skills could be upgraded. The manager
    // leaves her out of the building's dot in the same way.
    this.gImgDot.visible = state === BeautyState.AT_HOME && hasSkillToRaise(beauty);
  }

  private enter(): void {
    const { state } = this.data;
    if (state === BeautyState.CAUGHT) Message.say(TEXT_CAUGHT);
    else if (state === BeautyState.RECOVERING) Message.say(TEXT_RECOVERING);
    else this.appDispatcher(EventName.OPEN_BEAUTY_HOME_ONLY_PANEL, this.data);
  }

  private look(): void {
    // Kept in a local, since the card may hold another beauty by the time the player confirms.
    const beauty = this.data;
    const price = param(BeautyParam.LOOK_COST);
    askRenown({ textId: TEXT_LOOK, noAlertType: NoAlertType.BEAUTY_LOOK, price, beauty }, () =>
      this.appDispatcher(EventName.BEAUTY_LOOK_HANDLER, { beautyId: beauty.beautyId }),
    );
  }
}
