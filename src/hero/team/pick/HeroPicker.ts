/*
 * Fills a card list with the heroes that fit a team and reports the tapped one. `showPanel` takes
 * a fresh list of candidates each time it opens the window, and a tap brings back an index into
 * that same list. Subclasses supply the card class and decide in `announce` which event carries
 * the hero, so the picker itself doesn't know who asked.
 */
import type { LumEvent } from '#core/bus/LumEvent';
import type { Group } from '#engine/layout/Group';
import type { CellSource } from '#engine/list/List';
import { LumScroller } from '#ui/list/LumScroller';
import type { Label } from '#ui/text/Label';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../../own/HeroManager';
import type { HeroVo } from '../../own/HeroVo';
import { campOfTeam } from '../teamModes';

const TEXT_NOBODY_LEFT = 7104010;
const TITLE = 46;
const CARDS_A_ROW = 3;
const CARD_GAP = 10;

/** Lists the heroes who can still join a team, the strongest first. A tap chooses one. */
export abstract class HeroPicker extends PopPanel {
  gListGroup: Group;
  gTxtHint: Label;
  protected gHeroes: readonly HeroVo[];
  protected gList: LumScroller;

  constructor(card: CellSource) {
    super('skins.heroPicker', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    const { gListGroup } = this;
    this.gList = gListGroup.addChild(new LumScroller(card, gListGroup.width, gListGroup.height, CARD_GAP, CARD_GAP));
    this.gList.setOrientation('rows', CARDS_A_ROW);
    this.fitTo(this.gList);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) => this.pick(data));
  }

  /** `heroId` is the hero who stands on the place now. */
  showPanel(embattleId: number, heroId = 0): void {
    // Kept in the order in which the cards are shown, since `pick` finds the hero by the card's
    // index.
    this.gHeroes = this.candidates(embattleId, heroId);
    this.gList.updateData(this.gHeroes, true);
    this.gTxtHint.visible = this.gHeroes.length > 0;
    BeautyTipsManager.showIfNone(this.gListGroup, this.gHeroes.length, TEXT_NOBODY_LEFT, 109, 180);
    this.open();
  }

  protected candidates(embattleId: number, heroId: number): readonly HeroVo[] {
    return HeroManager.getInstance().getSelectableHeroList(embattleId, heroId, campOfTeam(embattleId));
  }

  protected abstract announce(hero: HeroVo): void;

  protected pick(index: number): void {
    const hero = this.gHeroes[index];
    this.close();
    // An index outside the list closes the window without announcing a hero.
    if (hero) this.announce(hero);
  }
}
