/*
 * Shows the story of a meeting with a single button that has two jobs: while `result` is null it
 * sends the player's answer, and afterwards it closes the window. The outcome comes by a bus event
 * if the window is open, or through `openAt` if it had been left. The hero and the kind of meeting
 * aren't kept here but read from the manager whenever they are needed, so the order of steps in
 * `close` matters.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { TEXT_OK } from '#core/text/words';
import { UrlManager } from '#core/url/UrlManager';
import { HeroManager } from '#hero/own/HeroManager';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { PropRow } from '#ui/item/PropRow';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { RandEventOutcome } from './events';
import { RAND_EVENT_TYPE, RandEventResult } from './messages';
import { RandEventController } from './RandEventController';
import { RandEventManager } from './RandEventManager';

const TITLE = 7212;
/**
 * Ids of language texts. Both sets need the same keys, because `texts` returns either of them.
 */
const VISIT_TEXTS = { story: 7211101, action: 7211102, success: 7211103, failure: 7211104 };
const CATCH_TEXTS = { story: 7211111, action: 7211112, success: 7211113, failure: 7211114 };

const manager = () => RandEventManager.getInstance();

/** The window of a chance meeting. The player chooses an answer, and then sees the result. */
export class RandEventPanel extends PopPanel {
  gImgHero: Image;
  gImgName: Image;
  gImgSeal: Image;
  gTxtStory: Label;
  gAwards: PropRow;
  gBtnAct: SimpleButton;
  private result: number | null = null;

  constructor() {
    super('skins.randEventPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.onTap(this.gBtnAct, this.act);
  }

  override open(): void {
    super.open();
    // An outcome left from an earlier opening would make the button close the window instead of
    // sending the answer.
    this.result = null;
    // A hero without a config row doesn't stop the window: the picture and quality fall back to 0.
    const { headpic = 0, quality = 0 } = this.hero ?? {};
    this.gImgHero.loadByURL(UrlManager.getHeroTransParentImageUrl(headpic));
    this.gImgName.loadByURL(UrlManager.getHeroNameImgUrl(headpic, quality));
    this.gImgSeal.source = null;
    this.tell(this.texts.story, this.texts.action, []);
  }

  override active(): void {
    super.active();
    this.listen(EventName.OPERATE_RAND_EVENT_RETURN, ({ data }) => this.showOutcome(data));
  }

  /** Tells the outcome to a player who had left this window before the answer came. */
  openAt(outcome: RandEventOutcome): void {
    // This must come first, since `open` clears the result and tells the story again.
    this.open();
    this.showOutcome(outcome);
  }

  /**
   * While the answer is awaited, this window closes only if all windows close. An event that wasn't answered stays for
   * later.
   */
  override close(): void {
    const { isClosingAll } = PopPanelManager.getInstance();
    // The check of `isPop` keeps a second call from presenting the hero twice, as `result` is
    // still set after closing.
    if (!this.isPop || (!manager().showGetHero && !isClosingAll)) return;
    super.close();
    // Without an outcome the type stays as it is, and so the same meeting can be opened again.
    if (this.result === null) return;
    // Read before the type is reset below. Afterwards `isCatch` would be false, and a caught hero
    // would be presented as an invited one.
    const { isCatch } = this;
    const id = manager().getOperateHeroId();
    manager().setOperateType(RAND_EVENT_TYPE.NOEVENT);
    // When all windows are closing, the meeting still ends, but no further window is asked for.
    if (this.result !== RandEventResult.SUCCESS || isClosingAll) return;
    if (isCatch) this.appDispatcher(EventName.OPEN_PRISON_CATCH_SUCCESS_PANEL, id);
    else this.appDispatcher(EventName.SHOW_GET_NEW_HERO_TIPS, { id, isDefaultQuality: true });
  }

  private get hero() {
    return HeroManager.getInstance().getHeroConfigData(manager().getOperateHeroId());
  }

  private get isCatch(): boolean {
    return manager().getOperateType() === RAND_EVENT_TYPE.CATCH;
  }

  private get texts() {
    return this.isCatch ? CATCH_TEXTS : VISIT_TEXTS;
  }

  private act(): void {
    if (this.result === null) RandEventController.getInstance().sendOperateRandEvent();
    else this.close();
  }

  private showOutcome({ ret, awardList }: RandEventOutcome): void {
    const isSuccess = ret === RandEventResult.SUCCESS;
    this.result = ret;
    this.gImgSeal.source = isSuccess ? 'randEvent_json.seal_success_png' : 'randEvent_json.seal_failure_png';
    this.tell(isSuccess ? this.texts.success : this.texts.failure, TEXT_OK, awardList);
  }

  private tell(story: number, action: number, awards: RandEventOutcome['awardList']): void {
    this.gTxtStory.htmlText = LanguageUtil.getLanguage(story, this.hero?.name);
    // The story gives up height for the row of awards: it is 84 high with awards and 190 when the
    // list is empty.
    this.gTxtStory.height = awards.length ? 84 : 190;
    this.gAwards.show(awards);
    this.gBtnAct.label = LanguageUtil.getLanguage(action);
  }
}
