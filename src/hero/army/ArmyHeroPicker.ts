/*
 * Offers heroes as cards under two filters and reports the one who is tapped. `showPanel` notes
 * the army, fills the list and opens the window, and a change of either filter fills the list
 * again. `fill` gets the heroes from the subclass, grouped by army, and notes for each whether he
 * is taken. A tap then either tells the player why the hero is refused or passes him to
 * `announce`.
 */
import type { LumEvent } from '#core/bus/LumEvent';
import { ColorUtil } from '#core/color/ColorUtil';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import type { HeroVo } from '../own/HeroVo';
import { cultivationOfHeroes } from '../own/questions';
import type { ArmyHeroCard, MapSelectHeroVo } from './ArmyHeroCard';
import { FilterList, type FilterOption } from './FilterList';

const { getLanguage } = LanguageUtil;
/** Texts by camp; 0 stands for all camps. */
const COUNTRY_TEXTS = [45008, 45004, 45005, 45006, 45007];
/**
 * Texts by quality, counted from `LOWEST_QUALITY`: the one at index 2 belongs to quality 5.
 */
const QUALITY_TEXTS = [45012, 45011, 45010, 45026, 994462];
const LOWEST_QUALITY = 3;
const TEXT_ANY_QUALITY = 45009;
const TEXT_DISPLACED = 14076;
const TEXT_IN_ARMY = 59053;
const TEXT_NOBODY = 7404004;
const TITLE = 46;
const CARDS_A_ROW = 3;
const CARD_GAP = 10;

/**
 * Lists all heroes for a place in an army, filtered by camp and quality. Heroes of other armies are shown, but can't be
 * chosen.
 */
export abstract class ArmyHeroPicker extends PopPanel {
  gListGroup: Group;
  gFilterGroup: Group;
  private readonly list: LumScroller;
  private readonly countries: FilterList;
  private readonly qualities: FilterList;
  private embattleId = 0;
  /**
   * The rows as last filled. A tap is looked up here by its index, so the order must be that of
   * the list.
   */
  private offers: MapSelectHeroVo[] = [];

  constructor(Card: new () => ArmyHeroCard) {
    super('skins.heroSelectPanel', Frame.DIALOG_NO_STRIP);
    this.setSubImgTitle(TITLE);
    const { gListGroup, gFilterGroup } = this;
    this.list = gListGroup.addChild(new LumScroller(Card, gListGroup.width, gListGroup.height, CARD_GAP, CARD_GAP));
    this.list.setOrientation('rows', CARDS_A_ROW);
    this.list.addEventListener(LumScroller.ITEM_SELECTED, ({ data }: LumEvent<number>) =>
      this.selectItem(this.offers[data]),
    );
    const filter = (options: FilterOption[]) => gFilterGroup.addChild(new FilterList(options, () => this.fill()));
    this.countries = filter(COUNTRY_TEXTS.map((text, camp) => [camp, getLanguage(text)]));
    this.qualities = filter([
      [0, getLanguage(TEXT_ANY_QUALITY)],
      ...QUALITY_TEXTS.map((text, index): FilterOption => {
        const quality = LOWEST_QUALITY + index;
        return [quality, HtmlUtil.color(getLanguage(text), ColorUtil.getPropColorStr(quality))];
      }),
    ]);
    this.qualities.x = gFilterGroup.width - this.qualities.width;
  }

  set country(camp: number) {
    this.countries.value = camp;
  }

  set quality(quality: number) {
    this.qualities.value = quality;
  }

  showPanel(embattleId: number): void {
    this.embattleId = embattleId;
    this.fill();
    this.open();
  }

  /** The heroes to list, by the army in which they stand; 0 for none. */
  protected abstract getSelectableHeroList(embattleId: number): Iterable<readonly [number, readonly HeroVo[]]>;

  protected abstract announce(hero: HeroVo): void;

  /** The message if the chosen hero stands in another army. */
  protected refusalOf(otherId: number): string {
    return getLanguage(TEXT_IN_ARMY, otherId);
  }

  private fill(): void {
    // A filter at 0 lets everyone pass. With camp 2 and quality 0 chosen, heroes of camp 2 pass
    // whatever their quality. A hero without a config passes only while all camps are shown.
    const passes = ({ heroConfigVo, quality }: HeroVo) =>
      [0, heroConfigVo?.belongCamp].includes(this.countries.value) && [0, quality].includes(this.qualities.value);
    // An army id is kept only if it bars the hero. In the picker for army 3, heroes listed under 3
    // or 0 get undefined and stay free, while those under 4 get 4.
    this.offers = [...this.getSelectableHeroList(this.embattleId)].flatMap(([armyId, heroes]) =>
      heroes.filter(passes).map((heroVo) => ({
        heroVo,
        embattleId: armyId > 0 && armyId !== this.embattleId ? armyId : undefined,
        heroDisplace: heroVo.heroId === cultivationOfHeroes.displacedHeroId(),
      })),
    );
    this.list.updateData(this.offers, true);
    BeautyTipsManager.showIfNone(this.gListGroup, this.offers.length, TEXT_NOBODY, 109, 180);
  }

  private selectItem({ heroVo, embattleId, heroDisplace }: MapSelectHeroVo): void {
    // Displacement is tested first, so a displaced hero who also stands in another army gets this
    // message.
    if (heroDisplace) Message.say(TEXT_DISPLACED);
    else if (embattleId) Message.show(this.refusalOf(embattleId));
    else {
      this.close();
      this.announce(heroVo);
    }
  }
}
