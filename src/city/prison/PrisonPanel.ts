/*
 * The prison's window, with counters, the interrogation room and the cells, all drawn by refresh
 * from PrisonManager. Results arrive as events from PrisonController. An answer to a capture or
 * love goes through tell, which plays a short talk and then runs the outcome; meanwhile isTelling
 * blocks refresh, so the prisoner doesn't vanish early. closePrisonSucc lifts the block and
 * catches up on what was missed. An exile holds back only the cells, through their isLeaving flag.
 */
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import { MoneyId } from '#core/money/MoneyId';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import { tutorial } from '#guide/tutorial/tutorial';
import { RoleManager } from '#player/role/RoleManager';
import { SelfPlayerVo } from '#player/role/SelfPlayerVo';
import { RandEventManager } from '#pve/randEvent/RandEventManager';
import { DialogView } from '#pve/story/DialogView';
import { heroSpeaker, playerSpeaker } from '#pve/story/speakers';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Effect } from '#ui/effect/Effect';
import { RulesPanel } from '#ui/intro/RulesPanel';
import { Message } from '#ui/message/Message';
import { GetRewardTipsPanel } from '#ui/reward/GetRewardTipsPanel';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import type { CaptureResult, LoveResult } from './events';
import { InterrogationView } from './InterrogationView';
import { InterrogateResult } from './messages';
import { PrisonItem } from './PrisonItem';
import { PrisonManager } from './PrisonManager';
import { Talk } from './params';
import { TEXT_ESCAPED } from './texts';

const TITLE = 7304001;
const TEXT_PRISONERS = 1000453;
const TEXT_YIELD = 1000454;
const TEXT_RENOWN = 1000455;
const TEXT_RULES = 7304005;

const text = LanguageUtil.getLanguage;
const green = (value: number) => HtmlUtil.color(value, ColorUtil.GREEN_STR);
const manager = () => PrisonManager.getInstance();

export class PrisonPanel extends PopPanel {
  gImgTop: Image;
  gImgBottom: Image;
  gBtnRules: SimpleButton;
  gTxtCount: Label;
  gTxtYield: Label;
  gTxtRenown: Label;
  gRoomPlace: Group;
  gCells: Group;
  private gRoom: InterrogationView;
  /**
   * Cell n shows prisoner n of the manager's list. The panel takes the cells from PrisonItem's
   * pool and has to dispose of each one it drops.
   */
  private readonly cells: PrisonItem[] = [];
  /** True while a result is told. The server has already removed that prisoner. */
  private isTelling = false;

  constructor() {
    super('skins.prisonPanel', Frame.MAIN);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gRoom = this.gRoomPlace.addChild(new InterrogationView());
    this.gRoom.anchors = { top: 0, bottom: 0 };
    this.gImgTop.loadByURL(UrlManager.getPrisonTopBg());
    this.gImgBottom.loadByURL(UrlManager.getPrisonBottomBg());
    this.onTap(this.gBtnRules, () => RulesPanel.getInstance().show(text(TEXT_RULES)));
    for (const counter of [this.gTxtYield, this.gTxtRenown]) {
      this.onTap(counter, () => this.appDispatcher(EventName.TIPS_SHOW_GOODS_TIPS_BY_TID, MoneyId.RENOWN));
    }
  }

  override active(): void {
    super.active();
    this.listen(manager(), PrisonManager.UPDATE, this.refresh);
    this.listen(RoleManager.selfPlayerVo, SelfPlayerVo.UPDATE_RENOWN, this.showCounters);
    this.listen(EventName.UPDATE_PRISON_PANEL, this.refresh);
    this.listen(EventName.UPDATE_INTERROGATE_PANEL, () => this.gRoom.showResistance());
    this.listen(EventName.EXPILE_INTERROGATE_RESULT, ({ data }) => this.showExile(data));
    this.listen(EventName.CAP_INTERROGATE_RESULT, ({ data }) => this.showCapture(data));
    this.listen(EventName.LOVE_INTERROGATE_RESULT, ({ data }) => this.showLove(data));
    this.listen(EventName.HIDE_NEW_HERO_TIPS, this.closePrisonSucc);
    this.listen(EventName.DO_NEXT_GUIDE, this.guide);
    Effect.preLoadEffect(PrisonItem.EXILE_EFFECT);
    // Comes before guide, which searches the cells that refresh creates.
    this.refresh();
    this.guide();
  }

  override deActive(): void {
    super.deActive();
    // Closing in the middle of a result ends the talk with it. The flag is cleared below, or the
    // next opening would draw nothing.
    if (this.isTelling) DialogView.dismiss();
    this.isTelling = false;
    // splice(0) empties the list while handing over its cells, so none of them is given back to
    // the pool twice.
    for (const cell of this.cells.splice(0)) cell.dispose();
  }

  /**
   * The end of every told result: a refusal, love, closed awards or a closed hero display. The
   * awards' callback can come after this window has closed, and then a refresh would take cells
   * from the pool for a window nobody sees.
   */
  closePrisonSucc(): void {
    this.isTelling = false;
    if (this.gAlreadyShowed) this.refresh();
  }

  private refresh(): void {
    // Nothing is lost by returning here, because closePrisonSucc refreshes from the manager's
    // latest state.
    if (this.isTelling) return;
    this.showCounters();
    this.gRoom.refresh();
    // Counters and room are already up to date at this point; only the cells wait for a farewell.
    // The leaving cell's onLeft sends UPDATE_PRISON_PANEL, which leads back here.
    if (this.cells.some(({ isLeaving }) => isLeaving)) return;
    const prisoners = manager().getAllPrisonHeroList();
    // Free places get a cell as well: 3 prisoners with 5 places make 5 cells, two of them empty.
    // If there are more prisoners than places, 6 with 5 for example, the larger number wins and
    // nobody is left out.
    const count = Math.max(manager().maxNum, prisoners.length);
    // Cuts off only what lies beyond count and does nothing if there are too few cells, which the
    // next line then adds.
    for (const cell of this.cells.splice(count)) cell.dispose();
    while (this.cells.length < count) this.cells.push(this.gCells.addChild(PrisonItem.getItem()));
    for (const [at, cell] of this.cells.entries()) cell.setData(prisoners[at] ?? null);
  }

  private showCounters(): void {
    const { maxNum, addRenown, maxRenown } = manager();
    const { length } = manager().getAllPrisonHeroList();
    this.gTxtCount.htmlText = text(TEXT_PRISONERS, `${green(length)}/${green(maxNum)}`);
    this.gTxtYield.htmlText = text(TEXT_YIELD, green(addRenown));
    this.gTxtRenown.htmlText = text(TEXT_RENOWN, `${green(RoleManager.selfPlayerVo.renown)}/${green(maxRenown)}`);
  }

  private showExile(id: number): void {
    // The list may no longer contain that id; then there is no farewell to show.
    this.cells.find((cell) => cell.getData()?.id === id)?.onKillSuccessHandler();
  }

  private showCapture({ ret, id, awardList }: CaptureResult): void {
    // On success isTelling stays true after the talk. It falls when the awards are closed, through
    // the callback, or when HIDE_NEW_HERO_TIPS reports that the hero display is gone.
    this.tell(Talk.CAPTURE, ret, () => {
      if (id <= 0) {
        GetRewardTipsPanel.show(awardList, this.closePrisonSucc, this);
        return;
      }
      RandEventManager.getInstance().showGetHero = true;
      this.appDispatcher(EventName.SHOW_GET_NEW_HERO_TIPS, { id, isDefaultQuality: true });
    });
  }

  private showLove({ ret }: LoveResult): void {
    this.tell(Talk.LOVE, ret, (heroId) => {
      // Unlike a capture, this doesn't wait for the next window to close: the prison catches up at
      // once, behind the love panel.
      this.closePrisonSucc();
      PopPanelManager.creatPanel('prison.PrisonLovePanel')?.open(heroId);
    });
  }

  private tell(talk: typeof Talk.CAPTURE | typeof Talk.LOVE, ret: number, succeed: (heroId: number) => void): void {
    // Kept for the whole talk. The info that follows the result may clear the interrogation in the
    // manager, but the name and picture are still needed at the end.
    const { hero } = this.gRoom;
    if (!hero) return;
    // Anything but SUCCESS counts as a refusal, which picks both the hero's line and the outcome.
    const agrees = ret === InterrogateResult.SUCCESS;
    const fail = () => {
      Message.say(TEXT_ESCAPED, hero.heroConfig?.colorName);
      this.closePrisonSucc();
    };
    const answer = manager().drawChatWord(agrees ? talk.yes : talk.no);
    // The outcome is handed over before the first line is spoken, and tellNews is called only
    // after the hero's answer, so the player doesn't learn the result ahead of the talk.
    this.holdNews(agrees ? () => succeed(hero.heroId) : fail);
    this.isTelling = true;
    this.gRoom.gScene.visible = false;
    // The player's offer comes first and the hero's reply second; only the reply carries the
    // callback.
    DialogView.say(this, playerSpeaker(), manager().drawChatWord(talk.offer));
    DialogView.say(this, heroSpeaker(hero.heroId), answer, () => this.tellNews());
  }

  private guide(): void {
    // Empty, interrogated and leaving cells have their button hidden, so the guide points at the
    // first prisoner who can be questioned. If there is none, it points at nothing.
    const cell = this.cells.find(({ gBtnInterrogate }) => gBtnInterrogate.visible);
    if (!cell) return;
    const view = cell.gBtnInterrogate;
    // The guided tap calls the same handler as the button itself.
    tutorial.pointAt({ stage: 'CELL_ROOM', step: 4, view, tap: () => cell.onGuideClick() });
  }
}
