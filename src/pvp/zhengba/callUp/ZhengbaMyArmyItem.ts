/*
 * Shows the strongest hero, power, troops and state of one army, with a check box that holds the
 * choice. The owner sets armyNumber before the item becomes active, since update looks up
 * everything by that number. From then on, either of two army events redraws the whole item from
 * the managers' data.
 */
import { EventName } from '#core/bus/EventName';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { HeroManager } from '#hero/own/HeroManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HeroCommonHeadGrid } from '#ui/item/HeroCommonHeadGrid';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import type { CheckBox } from '#ui/widget/CheckBox';
import { UIProgressBar } from '#ui/widget/UIProgressBar';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaUtil } from '../data/ZhengbaUtil';

const TEXT_POWER = 1020063;
const TEXT_MARCHING = 1020064;
const TEXT_STANDING = 1020065;
/** The bar has no text on it, since that couldn't be read on green. The numbers are above it. */
const WITHOUT_TEXT = 0;

const { getLanguage } = LanguageUtil;

/** One of the player's armies in the list from which he chooses. */
export class ZhengbaMyArmyItem extends BaseContainer {
  gGroupHead: Group;
  gImgBar: Image;
  gImgBarBg: Image;
  gImgFlag: Image;
  gTxtFight: Label;
  gTxtState: Label;
  gTxtTroops: Label;
  gCheckBox: CheckBox;
  armyNumber = 0;
  private readonly head: HeroCommonHeadGrid;
  private readonly bar: UIProgressBar;

  constructor() {
    super('skins.zhengbaMyArmyItem');
    this.head = this.gGroupHead.addChild(new HeroCommonHeadGrid());
    this.head.showName = false;
    this.bar = new UIProgressBar(this.gImgBar, this.gImgBarBg, WITHOUT_TEXT, 2, 2);
    // Touches go to the item as a whole and not to the check box, so the box changes through the
    // selected setter.
    this.touchChildren = false;
    this.touchArea = true;
  }

  get selected(): boolean {
    return this.gCheckBox.selected;
  }

  set selected(value: boolean) {
    this.gCheckBox.selected = value;
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_ARMY_UPDATE, this.update);
    this.listen(EventName.ZHENGBA_ARMY_LIST_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    const map = ZhengbaManager.getInstance();
    const army = map.getArmyInfo(this.armyNumber);
    // Without data for this army number, the item keeps what it showed before.
    if (!army) return;
    const heroes = map.armies.getArmyHeroes(this.armyNumber);
    // Sorts a copy, since sort would reorder the list that getArmyHeroes returned. For an army
    // without heroes, best is undefined: the head stays as it is and the power is shown as 0.
    const [best] = [...heroes].sort((a, b) => b.fight - a.fight);
    const state = HtmlUtil.color(
      ZhengbaUtil.getStateStr(army.actionState),
      ZhengbaUtil.getStateStrColor(army.actionState),
    );
    const nameOf = (cityId: number) => map.getCityCfgNameById(cityId);
    if (best) this.head.setData(best.heroId, best.level, best.quality, best.star);
    this.gTxtFight.text = `${getLanguage(TEXT_POWER)}${best ? HeroManager.getInstance().getShownFight(best) : 0}`;
    const troops = map.getArmyTroops(this.armyNumber);
    // The starting value 0 lets an empty army add up to 0. Heroes with totalHp 500, 300 and 200
    // give 1000, and with 650 troops left the label reads 650/1000.
    const most = heroes.reduce((sum, { totalHp }) => sum + totalHp, 0);
    this.bar.setValue(troops, most);
    this.gTxtTroops.text = `${troops}/${most}`;
    // The picture's name contains the number, so army 2 shows team_num_2_png.
    this.gImgFlag.source = `zhengba_json.team_num_${this.armyNumber}_png`;
    // The state is coloured by markup, hence htmlText. A marching army names the city it is at and
    // the next one, a standing army just its own.
    this.gTxtState.htmlText = army.isMarching
      ? getLanguage(TEXT_MARCHING, nameOf(army.moveInfo.curCity), nameOf(army.moveInfo.nextCity), state)
      : getLanguage(TEXT_STANDING, nameOf(army.cityId), state);
  }
}
