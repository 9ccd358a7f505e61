/*
 * Takes the player through the captives who still await a decision. On opening, the captives
 * become a sorted row of heads and the first undecided one is selected, which fills the picture,
 * the wine and the three buttons. A choice leads to decide, which sends the verdict and waits for
 * the update about that captive; the outcome is then played out if he is still selected, or told
 * briefly if not. The next undecided captive follows, and the window closes when there is none.
 * While outcome is set, a new list leaves the selection alone.
 */
import { LayerManager } from '#core/app/LayerManager';
import { EventName } from '#core/bus/EventName';
import { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import { attempt } from '#core/wire/Attempt';
import type { Group } from '#engine/layout/Group';
import type { Scroller } from '#engine/list/Scroller';
import { whenCalm } from '#guide/tutorial/popUps';
import { pointAt, tutorial } from '#guide/tutorial/tutorial';
import { PanelTabType } from '#hero/info/PanelTabType';
import { HeroManager } from '#hero/own/HeroManager';
import { HeroUtil } from '#hero/own/HeroUtil';
import { BagManager } from '#items/bag/BagManager';
import { PropManager } from '#items/prop/PropManager';
import { AlertII } from '#ui/alert/AlertII';
import { AlertMultiple } from '#ui/alert/AlertMultiple';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { obtainItem } from '#ui/speedUp/itemButton';
import type { Label } from '#ui/text/Label';
import { CheckBox } from '#ui/widget/CheckBox';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { MapManager } from '../campaign/data/MapManager';
import { RandEventManager } from '../randEvent/RandEventManager';
import { DialogView } from '../story/DialogView';
import { heroSpeaker, playerSpeaker, type StorySpeaker } from '../story/speakers';
import { CityHeroCapitalateHeadIcon } from './CityHeroCapitalateHeadIcon';
import { CityHeroCapitalateItem } from './CityHeroCapitalateItem';
import { CityHeroManager } from './CityHeroManager';
import { CityHeroStatus, hasRefused } from './CityHeroStatus';
import type { CityHeroStatusVo } from './CityHeroStatusVo';
import type { Verdict } from './events';
import { ChatGroup } from './rows';
import { TEXT_NO_RELEASE } from './texts';

const { HERO_CAPITALATE, HERO_RELEASE, HERO_KILL, HERO_CAPITALATE_FAIL, SECOND_FAIL } = CityHeroStatus;
const TITLE = 7211;
const TEXT_RELEASES_LEFT = 9028;
const TEXT_PERSUADE = 30202;
const TEXT_IMPRISON = 30208;
const TEXT_RELEASE = 43012;
const TEXT_SECOND_ATTEMPT = 43005;
const TEXT_ASK_RELEASE = 43007;
const TEXT_UNDECIDED = 43008;
const TEXT_ASK_AGAIN_WITH_WINE = 43015;
const TEXT_ASK_AGAIN = 43016;
const TEXT_ASK_IMPRISON = 7211001;
const TEXT_LATER = 7211003;
const STATUS_TEXTS: Partial<Record<CityHeroStatus, number>> = {
  [HERO_KILL]: 43000,
  [HERO_RELEASE]: 43001,
  [HERO_CAPITALATE]: 43002,
  [SECOND_FAIL]: 43003,
  [HERO_CAPITALATE_FAIL]: 43004,
};
const HEAD_PITCH = 118;
const HEADS_IN_SIGHT = 5;
const RECRUIT_DESCRIPTION = 3;

/**
 * The method is called without its class from here on, so it has to work without LanguageUtil as
 * `this`.
 */
const text = LanguageUtil.getLanguage;
const manager = () => CityHeroManager.getInstance();
const itemName = (tid: number) => PropManager.getInstance().getPropConfigData(tid)?.name;

/** The window in which the player decides about his captives, one after the other. */
export class CityHeroCapitalateView extends PopPanel {
  gImgBg: Image;
  gHeadScroller: Scroller;
  gHeads: Group;
  gImgBody: Image;
  gName: Image;
  gImgName: Image;
  gImgCamp: Image;
  gImgAptitude: Image;
  gWineGroup: Group;
  gTxtReleases: Label;
  gCheckSecond: CheckBox;
  gBtnLook: SimpleButton;
  gBtnKill: SimpleButton;
  gBtnRelease: SimpleButton;
  gBtnRecruit: SimpleButton;
  private gWine: CityHeroCapitalateItem;
  private icons: CityHeroCapitalateHeadIcon[] = [];
  private current: CityHeroStatusVo | null = null;
  /** The part of the last decision's outcome that is on the screen. */
  private outcome: 'talk' | 'newHero' | null = null;

  constructor() {
    super('skins.cityHeroCapitalateView', { ...Frame.MAIN, showCloseArea: false });
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getCityHeroBg());
    this.gWine = this.gWineGroup.addChild(new CityHeroCapitalateItem());
    this.gCheckSecond.label = text(TEXT_SECOND_ATTEMPT);
    this.gCheckSecond.addEventListener(CheckBox.CHANGE, this.onUseWineHandler, this);
    this.onTap(this.gBtnLook, this.onTouchLookHeroHandler);
    this.onTap(this.gBtnKill, () => this.confirm(TEXT_ASK_IMPRISON, HERO_KILL));
    this.onTap(this.gBtnRelease, this.onReleaseHandler);
    this.onTap(this.gBtnRecruit, this.onRecruiteHandler);
  }

  override active(): void {
    super.active();
    // The release of one captive also changes how often the others can be released.
    this.listen(EventName.UPDATE_CITYHERO_CAPITALATE_PANEL, () => this.current && this.showActions(this.current));
    this.listen(EventName.ADD_CITYHERO_CAPITALATE, this.createCityHeroList);
    this.listen(EventName.OPEN_CITYHERO_CAPITALATE_PANEL, this.onList);
    this.listen(EventName.HIDE_NEW_HERO_TIPS, this.onHeroShown);
    this.listen(EventName.DO_NEXT_GUIDE, this.addGuide);
    MapManager.getInstance().capitalateViewIsShow = true;
    this.appDispatcher(EventName.CAPITALATE_VIEW_CHANGE_SHOW, true);
    this.createCityHeroList();
    tutorial.startAside('CELL_ROOM');
    this.addGuide();
  }

  override deActive(): void {
    super.deActive();
    if (this.outcome === 'talk') DialogView.dismiss();
    // The outcome is cleared after the check above has read it. With current null, an answer that
    // arrives after closing no longer matches and goes to tellOutcome.
    this.outcome = this.current = null;
    this.showHeads([]);
    MapManager.getInstance().capitalateViewIsShow = false;
    this.appDispatcher(EventName.HERO_GIFT_TIPS);
    this.appDispatcher(EventName.CITYHERO_CAPITALATE_PANEL_CLOSE);
    this.appDispatcher(EventName.CAPITALATE_VIEW_CHANGE_SHOW, false);
  }

  protected override closeBtnTouchHandler(): void {
    if (this.current?.isNeedOperate()) this.showSurplusTip(this.current);
    else this.close();
  }

  private createCityHeroList(): void {
    this.showHeads([...manager().getCityHeroStatusDic().values()].sort((a, b) => a.heroId - b.heroId));
    // During a talk or the presentation of a hero the selection waits, since the end of either
    // calls select or selectNext itself.
    if (!this.outcome) this.selectNext();
  }

  private showHeads(captives: readonly CityHeroStatusVo[]): void {
    this.gHeads.removeChildren();
    this.gHeads.scrollH = 0;
    // The row is as wide as its heads up to five, and scrolls beyond that: 3 captives give 354,
    // and 7 give 590.
    this.gHeadScroller.width = HEAD_PITCH * Math.min(captives.length, HEADS_IN_SIGHT);
    this.icons = captives.map((captive) => {
      const icon = this.gHeads.addChild(new CityHeroCapitalateHeadIcon(captive));
      this.onTap(icon, () => this.select(captive));
      return icon;
    });
  }

  /** Shows the captive again, since the new list may contain a refusal whose own message was lost. */
  private onList(): void {
    // The manager writes a new list into the records it already has, so this same object now
    // carries the new status.
    if (this.current && !this.outcome) this.select(this.current);
  }

  /**
   * Searches from the start of the row, so the next captive can stand before the last one. If the
   * second of three was settled first, the first comes next.
   */
  private selectNext(): void {
    this.outcome = null;
    const next = this.icons.map((icon) => icon.getCityHeroStatus()).find((captive) => captive.isNeedOperate());
    if (next) this.select(next);
    else this.close();
  }

  private select(captive: CityHeroStatusVo): void {
    this.current = captive;
    for (const icon of this.icons) icon.selected = icon.getCityHeroStatus() === captive;
    this.markHeads();
    const { headpic = 0, quality = 0, belongCamp = 0 } = captive.heroCinfigVo ?? {};
    this.gWine.heroSuccess = captive.success;
    // This also sets the chosen number of cups back to zero, even when the same captive is shown
    // again after a refusal.
    this.gWine.capitalateItemVo = manager().wineFor(quality);
    this.gImgBody.visible = true;
    this.gImgBody.loadByURL(UrlManager.getHeroTransParentImageUrl(headpic));
    this.gImgBody.filters = captive.heroStatus === HERO_KILL ? [Image.GRAY_FILTER] : null;
    this.gImgName.loadByURL(UrlManager.getHeroNameImgUrl(headpic, quality));
    this.gImgCamp.load('hero_json', `hero_bigCampIcon_${belongCamp}_png`);
    this.gImgAptitude.source = HeroUtil.getHeroTotalAptitudeGradeUrlByQuality(quality);
    // The tick has to be off before showActions reads it, or the consent to a second attempt would
    // carry over to another captive.
    this.gCheckSecond.onlySelectShow = false;
    this.showActions(captive);
  }

  private markHeads(): void {
    for (const icon of this.icons) icon.updateStatus(icon.getCityHeroStatus().heroStatus);
  }

  /** Updates the buttons. A disabled one still takes taps, and then tells the reason. */
  private showActions(captive: CityHeroStatusVo): void {
    // A refusal does not settle a captive, so he still waits to be imprisoned or released.
    const waits = captive.isNeedOperate();
    // After the first refusal the persuade button is lit while the second attempt is ticked. After
    // SECOND_FAIL the box is hidden and unticked, so the button stays dim.
    const listens = !hasRefused(captive.heroStatus) || this.gCheckSecond.selected;
    dress(this.gBtnKill, waits, 'capitalate_json.action_iron_png', TEXT_IMPRISON);
    dress(this.gBtnRelease, waits && captive.mayBeReleased, 'capitalate_json.action_jade_png', TEXT_RELEASE);
    dress(this.gBtnRecruit, waits && listens, 'capitalate_json.action_red_png', TEXT_PERSUADE);
    this.gCheckSecond.visible = captive.heroStatus === HERO_CAPITALATE_FAIL;
    // Without a limit the maximum is 0 and the difference would mean nothing, so the text is
    // hidden. With a limit of 3 and 2 releases made, it shows 1.
    this.gTxtReleases.visible = !captive.isNoRemindCount();
    this.gTxtReleases.htmlText = text(TEXT_RELEASES_LEFT, captive.remindReleaseCount);
  }

  private onTouchLookHeroHandler(): void {
    // Taken before close, because deActive sets current to null.
    const hero = this.current?.heroCinfigVo;
    if (!hero) return;
    // Marks the captives as news again, so that isNeedOpenView is true as long as one of them
    // waits and the window can come back after the look.
    manager().isNeedOpenView = true;
    this.close();
    if (HeroManager.getInstance().getOneHeroInfoMsg(hero.id)) {
      this.appDispatcher(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_INFO_TAB, hero.id]);
    } else this.appDispatcher(EventName.SHOW_HERODETAILS_PANEL, { currentHeroVo: hero });
  }

  private onReleaseHandler(): void {
    // An undecided captive with no releases left gets his own message here. One who is already
    // settled goes on to confirm, which tells his status instead.
    if (this.current?.isNeedOperate() && !this.current.mayBeReleased) Message.say(TEXT_NO_RELEASE);
    else this.confirm(TEXT_ASK_RELEASE, HERO_RELEASE);
  }

  private confirm(question: number, operate: CityHeroStatus): void {
    // Held in a constant, so the answer to the question applies to this captive even if the
    // selection has changed meanwhile.
    const captive = this.current;
    if (!captive?.isNeedOperate()) this.showCityHeroTips();
    else
      AlertII.ask(text(question, captive.heroCinfigVo?.name), () => this.decide({ heroId: captive.heroId, operate }));
  }

  /**
   * One release can bring updates for several captives, hence the filter on heroId. The comparison
   * with current works by identity, because the manager updates a record in place and sends that
   * same object.
   */
  private decide(verdict: Verdict): void {
    attempt(EventName.CITYHERO_CAPITALATE_OPRERATE, verdict)
      .until(EventName.UPDATE_CITYHERO_CAPITALATE_PANEL, ({ data: { heroId } }) => heroId === verdict.heroId)
      .done(({ data: captive }) => (captive === this.current ? this.playOutcome(captive) : this.tellOutcome(captive)));
  }

  private onRecruiteHandler(): void {
    const captive = this.current;
    if (!captive) return;
    const { heroId, heroStatus, success } = captive;
    const { capitalateItemVo: wine, selectCount: chanceCount, bonus } = this.gWine;
    // Built when the button is tapped, so a second attempt uses the wine and count named in the
    // question, whatever happens while it is open.
    const verdict = { heroId, operate: HERO_CAPITALATE, chanceId: wine?.tID, chanceCount };
    // The first attempt goes out without a question. The second one costs a further item and is
    // therefore confirmed, with the chance in percent: 4000 plus a bonus of 2500 is shown as 65.
    if (captive.isNeedOperate() && !hasRefused(heroStatus)) this.decide(verdict);
    else if (heroStatus === HERO_CAPITALATE_FAIL && this.gCheckSecond.selected) {
      const secondId = manager().getAddRecruitCountPropId();
      const question =
        wine && chanceCount
          ? text(TEXT_ASK_AGAIN_WITH_WINE, itemName(secondId), itemName(wine.tID), (success + bonus) / 100)
          : text(TEXT_ASK_AGAIN, itemName(secondId), success / 100);
      AlertII.ask(question, () => this.decide({ ...verdict, secondId }));
    } else this.showCityHeroTips();
  }

  private onUseWineHandler(): void {
    const tid = manager().getAddRecruitCountPropId();
    // Without the item for a second attempt the tick is taken back and the player is offered a way
    // to get one. The buttons are refreshed below in either case.
    if (this.gCheckSecond.selected && !BagManager.getInstance().getPropCountByTid(tid)) {
      this.gCheckSecond.onlySelectShow = false;
      obtainItem(tid);
    }
    if (this.current) this.showActions(this.current);
  }

  private showCityHeroTips(): void {
    // An undecided captive who has not refused yet has no entry in the table, so nothing is said
    // about him.
    const textId = this.current && STATUS_TEXTS[this.current.heroStatus];
    if (textId) Message.say(textId);
  }

  private showSurplusTip(captive: CityHeroStatusVo): void {
    // Imprisonment is offered in each case. Persuasion joins it before a refusal, and release
    // joins it after one if the limit allows; a captive who has refused and cannot be released
    // leaves the one choice.
    const choices: [textId: number, operate: CityHeroStatus][] = [[TEXT_IMPRISON, HERO_KILL]];
    if (!hasRefused(captive.heroStatus)) choices.push([TEXT_PERSUADE, HERO_CAPITALATE]);
    else if (captive.mayBeReleased) choices.push([TEXT_RELEASE, HERO_RELEASE]);
    // The player can also decide later, since the server may refuse every choice, for example if the prison is full.
    AlertMultiple.show(
      { text: text(TEXT_UNDECIDED), no: text(TEXT_LATER), onNo: () => this.close() },
      choices.map(([textId, operate]) => ({
        label: text(textId),
        onChosen: () => this.operateAllHero(captive, operate),
      })),
    );
  }

  private operateAllHero(captive: CityHeroStatusVo, operate: CityHeroStatus): void {
    // Checked again, since the captive may have been settled while the choices were open.
    // Persuasion from here goes without wine.
    if (captive.isNeedOperate()) this.decide({ heroId: captive.heroId, operate });
    // The captive himself is left out because his record still says undecided until the answer
    // comes.
    const others = this.icons.map((icon) => icon.getCityHeroStatus()).filter((other) => other !== captive);
    // After the last release the window closes without waiting for the farewell; an answer that
    // comes later is told by tellOutcome.
    if (operate === HERO_RELEASE && !others.some((other) => other.isNeedOperate())) this.close();
  }

  private playOutcome(captive: CityHeroStatusVo): void {
    const { heroId, heroStatus } = captive;
    if (heroStatus === HERO_KILL) {
      // The message reads the status of current, so it has to come before selectNext, which
      // replaces or clears it.
      this.showCityHeroTips();
      this.selectNext();
      this.appDispatcher(EventName.OPEN_PRISON_CATCH_SUCCESS_PANEL, heroId);
    } else if (heroStatus === HERO_RELEASE) this.say(playerSpeaker(), ChatGroup.RELEASE, () => this.selectNext());
    else if (heroStatus === HERO_CAPITALATE) {
      this.holdNews(() => this.presentHero(heroId));
      this.persuade(captive, ChatGroup.JOIN, () => this.welcome(captive));
    } else if (hasRefused(heroStatus)) {
      // When the talk ends the captive is selected again, which brings back his picture and resets
      // the wine for another try.
      this.persuade(captive, ChatGroup.REFUSE, () => {
        this.outcome = null;
        this.select(captive);
      });
      // One tick covers one attempt. It goes at once, so the buttons show the refusal while the
      // talk is still running.
      this.gCheckSecond.onlySelectShow = false;
      this.showActions(captive);
    }
  }

  /** Tells the outcome briefly, since the player has selected another captive or left the camp before it came. */
  private tellOutcome({ heroId, heroStatus, heroCinfigVo }: CityHeroStatusVo): void {
    const textId = STATUS_TEXTS[heroStatus];
    if (heroStatus !== HERO_CAPITALATE) Message.show(`${heroCinfigVo?.colorName}：${text(textId ?? 0)}`);
    else if (this.isPop) this.presentHero(heroId);
    else whenCalm(() => this.presentHero(heroId));
    // The captive concerned is not the selected one, so his head needs its new badge here.
    this.markHeads();
    // If the captive on show is settled too, the window moves on to one who still waits, or
    // closes.
    if (this.current && !this.current.isNeedOperate()) this.selectNext();
  }

  private presentHero(id: number): void {
    this.appDispatcher(EventName.SHOW_GET_NEW_HERO_TIPS, { id, isDefaultQuality: true });
  }

  /**
   * Shows the talk with the captive. Meanwhile his picture in the camp is hidden, since the dialogue box shows him too.
   */
  private persuade({ heroId }: CityHeroStatusVo, answers: number, onEnd: () => void): void {
    // Both lines are handed over at once, the second without waiting for the first to end, so the
    // dialogue has to keep their order. The picture stays hidden until select shows it again.
    this.say(playerSpeaker(), ChatGroup.PERSUADE, () => {
      this.gImgBody.visible = false;
    });
    this.say(heroSpeaker(heroId), answers, onEnd);
  }

  private say(speaker: StorySpeaker, group: number, onEnd: () => void): void {
    const lines = manager().getCityHeroChatInfo(group);
    // The index runs from 0 to length - 1. An empty group gives undefined, and the talk then gets
    // an empty text.
    const line = lines[Math.floor(Math.random() * lines.length)];
    this.outcome = 'talk';
    DialogView.say(LayerManager.topPopLayer, speaker, line?.chatWord ?? '', onEnd);
  }

  private welcome(captive: CityHeroStatusVo): void {
    this.select(captive);
    // Set after select and before the news is told, so that the HIDE_NEW_HERO_TIPS that follows
    // finds it and moves on.
    this.outcome = 'newHero';
    this.tellNews();
    // With showGetHero off there is no presentation to wait for, so the next captive follows at
    // once. Otherwise onHeroShown continues.
    if (!RandEventManager.getInstance().showGetHero) this.selectNext();
  }

  private onHeroShown(): void {
    // The same event can follow the presentation of a hero from tellOutcome, which must not move
    // the selection, hence the check.
    if (this.outcome === 'newHero') this.selectNext();
  }

  private addGuide(): void {
    // The guide's callback sends the decision directly, so the question from confirm is not asked
    // here.
    pointAt(this.gBtnKill, [['CELL_ROOM', 1]], () => {
      if (this.current) this.decide({ heroId: this.current.heroId, operate: HERO_KILL });
    });
    pointAt(this.gBtnRecruit, [['HERO_RECRUIT', 2]], () => this.onRecruiteHandler());
    if (tutorial.checkIsInGuide('HERO_RECRUIT', 1))
      tutorial.showDescription(RECRUIT_DESCRIPTION, [this.gName, this.gWine]);
  }
}

function dress(button: SimpleButton, isLit: boolean, source: string, textId: number): void {
  button.source = isLit ? source : 'capitalate_json.action_dim_png';
  button.label = text(textId);
  button.labelSize = 30;
}
