/*
 * Runs the two pages that raise a treasure, one by level and one by step. `show` asks the subclass
 * for a `Track`, reads the rows of the present and the next rung through it and fills the page. A
 * tap asks for the track again, so the request fits the record as it is at that moment. The page
 * changes no record itself: it sends an event, and the new state appears with the next call of
 * `show`.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { type GrowthTable, growthOf } from '#hero/att/GrowthTable';
import { cityLevel } from '#maincity/level/cityLevel';
import { PopTabView } from '#ui/base/PopTabView';
import type { SimpleButton } from '#ui/button/SimpleButton';
import type { CostRow } from '#ui/cost/CostRow';
import { Message } from '#ui/message/Message';
import type { ImageFront } from '#ui/text/ImageFront';
import type { Label } from '#ui/text/Label';
import { CountryTreasureManager } from './CountryTreasureManager';
import type { CountryTreasureConfigVo, CountryTreasureRungVo } from './configs';

const TEXT_ACTIVATE = 65541;
const TEXT_LEVEL_UP = 2106;
const TEXT_STEP_UP = 7615200;
const TEXT_NEEDS_CITY = 1000397;
const TEXT_CITY_TOO_LOW = 14400;
/** More attributes would cover the price. */
const MOST_ATTRIBUTES = 3;
const CAPTIONS = { level: 'godWeapon_json.godWeapon_txtLv_png', step: 'countryTreasure_json.step_png' };

const manager = () => CountryTreasureManager.getInstance();

/** How far a treasure has come on the page's track, which is its level or its step. */
interface Track {
  /**
   * Also 0 for a treasure without a record, so that the row of rung 0 prices the first raise.
   */
  readonly reached: number;
  /**
   * Null past the last rung, by which the page knows that the track is full.
   */
  readonly rowAt: (rung: number) => CountryTreasureRungVo | null;
  readonly buttonText: number;
  readonly request: 'SEND_COUNTRY_TREASURE_ACTIVE' | 'SEND_COUNTRY_TREASURE_UPGRADE' | 'SEND_COUNTRY_TREASURE_STEP_UP';
}

/**
 * The page for a treasure's level, or for its step. The window calls `show` whenever a treasure or the city changes.
 */
abstract class RaisePage extends PopTabView {
  /**
   * The parts have no initial values because the super constructor must already have set them; an
   * initializer would run after it and overwrite them.
   */
  gImgCaption: Image;
  gLevel: ImageFront;
  gImgBonus: Image;
  gGrowth: GrowthTable;
  gCosts: CostRow;
  gTxtNeed: Label;
  gTxtFull: Label;
  gBtnLvUp: SimpleButton;
  private treasureId: number;

  constructor(caption: string) {
    super('skins.countryTreasureLevelUpTabView');
    this.gImgCaption.source = caption;
    this.onTap(this.gBtnLvUp, this.raise);
  }

  /**
   * Uses the first config of the array, which therefore mustn't be empty.
   */
  override show([{ id, belong }]: readonly CountryTreasureConfigVo[]): void {
    // Has to come before `lackingLevel` is read, which works on this id.
    this.treasureId = id;
    const { reached, rowAt, buttonText } = this.trackOf(id);
    // A row has the attributes of its own rung but the price of leaving it. At level 3, row 3
    // gives the costs and the city level for level 4, and row 4 gives the attributes to compare
    // with.
    const [now, next] = [rowAt(reached), rowAt(reached + 1)];
    const lacking = next ? this.lackingLevel : 0;
    this.gLevel.setText(reached, 'fontStyle_1');
    this.gImgBonus.source = `countryTreasure_json.att_add_${belong}_png`;
    this.gGrowth.show(growthOf(now?.attList ?? [], next?.attList).slice(0, MOST_ATTRIBUTES));
    // The costs give way to the text about the city while a level is lacking, and are empty on a
    // full track.
    this.gCosts.show(now && next && !lacking ? now.itemCost : []);
    this.gTxtNeed.text = lacking ? LanguageUtil.getLanguage(TEXT_NEEDS_CITY, lacking) : '';
    this.gTxtFull.visible = !next;
    this.gBtnLvUp.visible = !!next;
    this.gBtnLvUp.enabled = !lacking;
    this.gBtnLvUp.label = LanguageUtil.getLanguage(buttonText);
  }

  protected abstract trackOf(id: number): Track;

  /** The main-city level that the next level or step takes; 0 if the player has reached it. */
  private get lackingLevel(): number {
    const { reached, rowAt } = this.trackOf(this.treasureId);
    const needed = rowAt(reached)?.needLevel ?? 0;
    // If the row takes level 20, a city of 18 gives 20 and a city of 20 gives 0.
    return cityLevel() < needed ? needed : 0;
  }

  /**
   * The city is checked first: while a level is lacking, `gCosts` is empty and has no price to
   * judge.
   */
  private raise(): void {
    const { lackingLevel, treasureId } = this;
    if (lackingLevel) Message.say(TEXT_CITY_TOO_LOW, lackingLevel);
    else if (this.gCosts.checkEnough()) this.appDispatcher(this.trackOf(treasureId).request, treasureId);
  }
}

export class CountryTreasureLevelUpTabView extends RaisePage {
  constructor() {
    super(CAPTIONS.level);
  }

  protected trackOf(id: number): Track {
    // Whether there is a record, not the height of the level, decides between activation and
    // upgrade.
    const own = manager().getCountryTreasureVo(id);
    return {
      reached: own?.level ?? 0,
      rowAt: (level) => manager().getCountryTreasureLvlUpConfigVo(id, level),
      buttonText: own ? TEXT_LEVEL_UP : TEXT_ACTIVATE,
      request: own ? EventName.SEND_COUNTRY_TREASURE_UPGRADE : EventName.SEND_COUNTRY_TREASURE_ACTIVE,
    };
  }
}

export class CountryTreasureStepUpTabView extends RaisePage {
  constructor() {
    super(CAPTIONS.step);
  }

  protected trackOf(id: number): Track {
    return {
      reached: manager().getCountryTreasureVo(id)?.step ?? 0,
      rowAt: (step) => manager().getCountryTreasureStepUpConfigVo(id, step),
      buttonText: TEXT_STEP_UP,
      request: EventName.SEND_COUNTRY_TREASURE_STEP_UP,
    };
  }
}
