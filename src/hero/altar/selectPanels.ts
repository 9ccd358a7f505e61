/*
 * Lets the player pick what goes on the altar, in one dialog for rebirths and one for rollbacks.
 * The shared base class reads the candidates each time it becomes active and lists them, or shows
 * a text if there are none. A tap is turned into a select event by the subclass, after which the
 * dialog closes.
 */
import { EventName } from '#core/bus/EventName';
import { TEXT_HERO_LOCKED } from '#core/text/words';
import type { EngineEvent } from '#engine/events/EngineEvent';
import { LumScroller } from '#ui/list/LumScroller';
import { Message } from '#ui/message/Message';
import { BeautyTipsManager } from '#ui/tips/BeautyTipsManager';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { HeroManager } from '../own/HeroManager';
import { HeroAltarManager } from './HeroAltarManager';
import { HeroRollbackSelectItem } from './HeroRollbackSelectItem';
import { type HeroRollbackVo, heroCandidate } from './HeroRollbackVo';

const TEXT_NONE_TO_REBIRTH = 66079;
const TEXT_NONE_TO_ROLL_BACK = 66082;
const TITLE = 23;

class HeroRebirthSelectItem extends HeroRollbackSelectItem {}

abstract class AltarSelectPanel extends PopPanel {
  private gList: LumScroller;
  /**
   * A tap reports only an index, so this must be the very list that the scroller shows, in the
   * same order.
   */
  private gCandidates: HeroRollbackVo[];

  constructor(
    private readonly emptyText: number,
    Row: typeof HeroRollbackSelectItem,
  ) {
    super('skins.heroRebirthSelectPanel', Frame.DIALOG);
    this.setSubImgTitle(TITLE);
    this.gList = this.addChild(new LumScroller(Row, 560, 766));
    this.gList.position.set(14, 74);
    this.gList.setOrientation('rows', 4);
    this.fitTo(this.gList);
    this.gList.addEventListener(LumScroller.ITEM_SELECTED, this.onCellTap, this);
  }

  protected abstract list(): HeroRollbackVo[];

  protected abstract announce(candidate: HeroRollbackVo): void;

  override active(): void {
    super.active();
    this.gCandidates = this.list();
    this.gList.dataProvider = this.gCandidates;
    BeautyTipsManager.showIfNone(this, this.gCandidates.length, this.emptyText, 130, 250);
  }

  private onCellTap({ data: at }: EngineEvent): void {
    const candidate = this.gCandidates[at as number];
    // The lock is read at the tap, so one that was set after the list was filled still counts. A
    // candidate for whom no hero is found passes.
    if (HeroManager.getInstance().getOneHeroInfoMsg(candidate.heroId)?.isLock) {
      Message.say(TEXT_HERO_LOCKED);
      return;
    }
    this.announce(candidate);
    this.close();
  }
}

export class HeroRebirthSelectPanel extends AltarSelectPanel {
  constructor() {
    super(TEXT_NONE_TO_REBIRTH, HeroRebirthSelectItem);
  }

  protected list(): HeroRollbackVo[] {
    // The manager gives bare hero ids here, so each one is first made into a candidate.
    return HeroAltarManager.getInstance().getHeroShowList().map(heroCandidate);
  }

  protected announce({ heroId }: HeroRollbackVo): void {
    this.appDispatcher(EventName.HERO_REBIRTH_SELECT_HERO, heroId);
  }
}

export class HeroRollbackSelectPanel extends AltarSelectPanel {
  constructor() {
    super(TEXT_NONE_TO_ROLL_BACK, HeroRollbackSelectItem);
  }

  protected list(): HeroRollbackVo[] {
    return HeroAltarManager.getInstance().getHeroRollbackShowList();
  }

  protected announce({ heroId, id }: HeroRollbackVo): void {
    // A candidate without a hero id is a card, and its `id` is then the one in the bag.
    this.appDispatcher(heroId ? EventName.HERO_ROLLBACK_SELECT_HERO : EventName.HERO_CARD_ROLLBACK_SELECT_HERO, id);
  }
}
