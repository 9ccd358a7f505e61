/*
 * Runs the draw of a card after a won challenge: it covers three cards, takes one choice, asks the
 * server for the prize and turns the cards over. A tap on a card, the end of the countdown and the
 * closing of the window all lead to `choose`, and `mayChoose` lets just one of them through. The
 * answer goes to `reveal` while the window is open, and to a separate reward tip once it is
 * closed. `active` resets the cards and the flag, so the same panel can be opened again.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { GameManager } from '#core/state/GameManager';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { attempt } from '#core/wire/Attempt';
import { stopTweens, tween } from '#engine/time/tween';
import { whenFree } from '#guide/tutorial/popUps';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropLike, PropRow } from '#ui/item/PropRow';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { countDown, stopCountDown } from '#ui/text/countDown';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { M_FIGHT_DRAW_LOTTERY } from './messages';

const TEXT_CHOOSE = 7619001;
const TEXT_DRAWN = 7619002;
const TEXT_AGAIN = 7619006;
const SECONDS_TO_CHOOSE = 10;
const MIDDLE = 1;
const HALF_TURN = 160;
const OTHERS_DELAY = 600;
const MISSED_TINT = 0x909090;

export class LotteryCard extends BaseContainer {
  gImgCard: Image;
  gPrize: PropRow;
  gTxtWon: Label;

  constructor() {
    super('skins.lotteryCard');
  }

  /**
   * Stops a turn that may still run from the last draw, since its callback would otherwise show a
   * prize on the covered card. Scale and tint are reset for the same reason: a stopped turn can
   * leave the card narrowed.
   */
  cover(): void {
    stopTweens(this);
    this.scaleX = 1;
    this.tint = 0xffffff;
    this.gImgCard.source = 'arena_json.arena_card_back_png';
    this.gPrize.show([]);
    this.gTxtWon.visible = false;
  }

  turn(prize: PropLike, isWon: boolean): void {
    // The card shrinks to no width, changes its picture while nothing of it can be seen, and
    // widens again. The won card turns at once, the others wait for `OTHERS_DELAY`, so the player
    // sees his prize first.
    tween(this)
      .wait(isWon ? 0 : OTHERS_DELAY)
      .to({ scaleX: 0 }, HALF_TURN)
      .call(() => {
        this.gImgCard.source = 'arena_json.arena_card_face_png';
        this.gPrize.show([prize]);
        this.gTxtWon.visible = isWon;
        if (!isWon) this.tint = MISSED_TINT;
      })
      .to({ scaleX: 1 }, HALF_TURN);
  }
}

/**
 * After a won challenge the player chooses one of three cards. If he closes the window without choosing, he gets the
 * middle one.
 */
export class FightDrawLotteryPanel extends PopPanel {
  gCard0: LotteryCard;
  gCard1: LotteryCard;
  gCard2: LotteryCard;
  gTxtHint: Label;
  gBtnSure: SimpleButton;
  private mayChoose = false;

  constructor() {
    super('skins.fightDrawLotteryPanel', { ...Frame.BARE, bgIsAtTheTop: true });
  }

  protected override configUI(): void {
    for (const [index, card] of this.cards.entries()) this.onTap(card, () => this.choose(index));
    this.onTap(this.gBtnSure, this.close);
  }

  override active(): void {
    super.active();
    for (const card of this.cards) card.cover();
    this.mayChoose = true;
    this.gBtnSure.visible = false;
    const end = GameManager.getInstance().clientTime + SECONDS_TO_CHOOSE;
    const write = (left: number) => LanguageUtil.getLanguage(TEXT_CHOOSE, left);
    // Letting the time run out counts as choosing the middle card.
    countDown(this.gTxtHint, end, write, () => this.choose(MIDDLE));
  }

  override deActive(): void {
    super.deActive();
    // Closing without a choice still has to claim the prize. After a choice `mayChoose` is false
    // and this call does nothing.
    if (GameManager.getInstance().isGameStart) this.choose(MIDDLE);
  }

  /** Keeps the window open when the connection is lost, since the player still has to choose a card. */
  override get isNews(): boolean {
    return true;
  }

  private get cards(): LotteryCard[] {
    return [this.gCard0, this.gCard1, this.gCard2];
  }

  private choose(index: number): void {
    if (!this.mayChoose) return;
    // Cleared before the request goes out, so that a second tap or closing the window can't send
    // another one while the answer is pending.
    this.mayChoose = false;
    // A countdown that went on would write its text over the hint.
    stopCountDown(this.gTxtHint);
    this.gTxtHint.text = '';
    attempt(EventName.SEND_FIGHT_DRAW_LOTTERY, index)
      .until(M_FIGHT_DRAW_LOTTERY)
      .done((draw) => {
        // The answer can come after the window has closed, and then there are no cards to turn.
        // The prize is shown in a tip instead, as soon as `whenFree` allows it.
        if (this.isPop) this.reveal(draw);
        else whenFree(() => GetRewardTipsPanel.show([draw.itemList[draw.index.value]]));
      })
      .failed(() => {
        // The player may tap a card again or leave with the button. The countdown isn't started
        // anew, but leaving still asks for the middle card.
        this.mayChoose = this.gBtnSure.visible = true;
        this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_AGAIN);
      });
  }

  private reveal({ index, itemList }: M_FIGHT_DRAW_LOTTERY): void {
    // The item at position n belongs to card n. Items beyond the third have no card and are
    // skipped.
    for (const [at, { tid, count }] of itemList.entries()) this.cards[at]?.turn({ tid, count }, at === index.value);
    this.gTxtHint.text = LanguageUtil.getLanguage(TEXT_DRAWN);
    this.gBtnSure.visible = true;
  }
}
