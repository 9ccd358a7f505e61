/*
 * Lets the player put a party together and sends it off. A tap in the picker goes out as
 * HERO_RISK_HERO_ITEM_SELECTED; the panel turns that into a new list of ids, and choose() stores
 * the list in the manager and redraws slots and marks from it. The manager's chosenIds is the
 * shared state: the picker reads it for its marks and its limit, and setOut() sends it.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { UrlManager } from '#core/url/UrlManager';
import type { Group } from '#engine/layout/Group';
import type { HeroVo } from '#hero/own/HeroVo';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { DispatchHeroItem } from '../dispatch/DispatchHeroItem';
import { DispatchHeroList } from '../dispatch/DispatchHeroList';
import { PARTY_SIZE, RISK_HELP } from './constants';
import { HeroRiskController } from './HeroRiskController';
import { HeroRiskManager } from './HeroRiskManager';
import { TEXT_FULL } from './texts';

const TEXT_NOBODY = 33371;
const TITLE = 7621101;

const manager = () => HeroRiskManager.getInstance();

class HeroRiskHeroItem extends DispatchHeroItem {}

class HeroRiskDispatchHeroList extends DispatchHeroList {
  constructor() {
    super(HeroRiskHeroItem);
  }

  reset(): void {
    this.selectTab(0, true);
  }

  protected heroesOf(tab: number): HeroVo[] {
    return manager().getHeroList(tab);
  }

  protected marksOf({ heroId }: HeroVo) {
    return { isSelected: manager().isHeroSelected(heroId) };
  }

  protected touchHero({ heroId }: HeroVo): void {
    const select = !manager().isHeroSelected(heroId);
    // The limit applies to adding alone, so a hero of a full party can still be tapped to take him
    // out.
    if (select && manager().isSelectedHeroFull()) Message.say(TEXT_FULL);
    else this.appDispatcher(EventName.HERO_RISK_HERO_ITEM_SELECTED, { select, heroId });
  }
}

/** The window in which the player chooses his party. The board opens when the server has accepted it. */
export class HeroRiskDispatchPanel extends PopPanel {
  gImgBg: Image;
  gGroupSlots: Group;
  gGroupPicker: Group;
  gBtnOneKey: SimpleButton;
  gBtnDispatch: SimpleButton;
  gBtnRule: SimpleButton;
  private gSlots: HeroRiskHeroItem[];
  private gPicker: HeroRiskDispatchHeroList;

  constructor() {
    super('skins.heroRiskDispatchPanel', Frame.MAIN_RISING);
    this.setImgTitle(TITLE);
  }

  protected override configUI(): void {
    this.gImgBg.loadByURL(UrlManager.getHeroRiskImage('dispatchBg', 'jpg'));
    this.gPicker = this.gGroupPicker.addChild(new HeroRiskDispatchHeroList());
    this.gSlots = Array.from({ length: PARTY_SIZE }, () => this.gGroupSlots.addChild(new HeroRiskHeroItem()));
    for (const slot of this.gSlots) this.onTap(slot, () => this.takeOut(slot.data.vo?.heroId));
    this.onTap(this.gBtnRule, () => this.appDispatcher(EventName.OPEN_HELP_CENTER, RISK_HELP));
    this.onTap(this.gBtnOneKey, this.chooseStrongest);
    this.onTap(this.gBtnDispatch, this.setOut);
  }

  override active(): void {
    super.active();
    this.listen(EventName.HERO_RISK_HERO_ITEM_SELECTED, ({ data }) =>
      data.select ? this.choose([...manager().chosenIds, data.heroId]) : this.takeOut(data.heroId),
    );
    this.gPicker.reset();
    // The manager keeps chosenIds after the window closes, so each opening has to empty it.
    this.choose([]);
  }

  /**
   * Replaces the whole choice; the order of the ids is the order of the slots. With two ids,
   * heroIds[2] and later are undefined, no hero matches, and those slots get null.
   */
  private choose(heroIds: number[]): void {
    const heroes = manager().getHeroList(0);
    manager().chosenIds = heroIds;
    this.gSlots.forEach((slot, at) => {
      slot.data = { vo: heroes.find(({ heroId }) => heroId === heroIds[at]) ?? null };
    });
    this.gPicker.updateMarks();
  }

  /**
   * Later heroes move up: [7, 8, 9] without 8 becomes [7, 9]. An empty slot passes undefined,
   * which equals no id, so the choice stays as it is.
   */
  private takeOut(heroId?: number): void {
    this.choose(manager().chosenIds.filter((id) => id !== heroId));
  }

  private chooseStrongest(): void {
    // Relies on the order of the manager's list and takes its head. With fewer than PARTY_SIZE
    // heroes the party is just smaller. What was chosen before is dropped.
    const strongest = manager().getHeroList(0).slice(0, PARTY_SIZE);
    this.choose(strongest.map(({ heroId }) => heroId));
  }

  private setOut(): void {
    const { chosenIds } = manager();
    if (chosenIds.length) HeroRiskController.getInstance().sendDispatchCmd(chosenIds);
    else Message.say(TEXT_NOBODY);
  }
}
