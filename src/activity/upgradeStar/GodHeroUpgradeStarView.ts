/*
 * Builds the page of the star race around a shared race board. STAR_RACE tells the board where its
 * data comes from, which classes draw its rows and points, and which events to send or follow. The
 * page itself adds only the board and a tip with the hero's name.
 */
import { EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { PanelTabType } from '#hero/info/PanelTabType';
import { HeroManager } from '#hero/own/HeroManager';
import { Message } from '#ui/message/Message';
import { OperateActivityBaseView } from '../operate/OperateActivityBaseView';
import { RaceBoard, type RaceKind } from '../shared/race/RaceBoard';
import { RaceRow } from '../shared/race/RaceRow';
import { RechargeProgressPoint } from '../shared/race/RechargeProgressPoint';
import { GodHeroUpgradeStarManager } from './GodHeroUpgradeStarManager';

const TEXT_STARS = 1020280;
const TEXT_OWN_STARS = 7731600;
const TEXT_RAISE = 7731601;
const TEXT_NOT_OWNED = 7731602;
const TEXT_FEATURED = 7731603;

/**
 * The manager is looked up at each call, so nothing here needs it while the module loads.
 */
const race = () => GodHeroUpgradeStarManager.getInstance();
/**
 * The name is empty when the hero has no configuration data.
 */
const heroName = () => HeroManager.getInstance().getHeroConfigData(race().heroId)?.name ?? '';

class GodHeroUpgradeStarBoxItem extends RechargeProgressPoint {}
class GodHeroUpgradeStarMainItem extends RaceRow {}

/**
 * Opens the star tab of the hero panel for the race's hero. A player who doesn't own that hero has
 * nothing to raise there and gets a message with its name instead.
 */
function raiseStars(): void {
  const { heroId } = race();
  if (HeroManager.getInstance().checkHasHeroId(heroId))
    GameDispatcher.send(EventName.SHOW_HERO_PANEL, [PanelTabType.HERO_UPGRADESTAR, heroId]);
  else Message.say(TEXT_NOT_OWNED, heroName());
}

/**
 * The manager is handed over as a function, not as an instance.
 */
const STAR_RACE: RaceKind = {
  manager: race,
  Row: GodHeroUpgradeStarMainItem,
  Point: GodHeroUpgradeStarBoxItem,
  changes: [EventName.UPDATE_GOD_HERO_STAR_UPGRADE_BUBBLE],
  ask: () => GameDispatcher.send(EventName.REQUEST_GOD_HERO_STAR_UPGRADE_RANK_LIST),
  openStage: (id) => GameDispatcher.send(EventName.OPEN_GOD_HERO_STAR_UPGRADE_STAGE_AWARD_PANEL, id),
  openAwards: () => GameDispatcher.send(EventName.OPEN_GOD_HERO_STAR_UPGRADE_RANK_AWARD_PANEL),
  scoreText: (stars) => LanguageUtil.getLanguage(TEXT_STARS, heroName(), stars),
  ownScoreText: TEXT_OWN_STARS,
  toScore: { textId: TEXT_RAISE, go: raiseStars },
};

export class GodHeroUpgradeStarView extends OperateActivityBaseView {
  readonly gBoard: RaceBoard;

  constructor() {
    super('operateActivityBaseView2');
    this.gBoard = this.addChild(new RaceBoard(STAR_RACE));
    this.gBoard.anchors = RaceBoard.IN_OPERATE;
  }

  protected override updateView(): void {
    // The name is read again on each update, because the hero's id comes with the config message
    // and can change.
    this.setTipContent(LanguageUtil.getLanguage(TEXT_FEATURED, heroName()));
  }
}
