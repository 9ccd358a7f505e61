/*
 * Shows the contest's armies in the shared army window and adds what only the contest has: the
 * army's city, its state and the marks on the tabs. The shared window gets its data through
 * `contestArmies`, while the additions are read from the map's manager at each refresh. Heroes are
 * chosen in a second window, which answers with an event.
 */
import { EventName } from '#core/bus/EventName';
import { FightState } from '#core/const/FightState';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { ArmyPanel } from '#hero/army/ArmyPanel';
import type { EmbattleTabBtn } from '#hero/info/EmbattleTabBtn';
import type { Label } from '#ui/text/Label';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ZhengbaArmyOpType } from '../data/constants';
import { ZhengbaManager } from '../data/ZhengbaManager';
import { ZhengbaEmbattleDistributeSoldierView, ZhengbaEmbattleItemView } from './armyViews';
import { contestArmies } from './contestArmies';

const TEXT_STANDS_IN = 7629001;
const TEXT_BOUND_FOR = 7629002;
/** The marks on the tabs, which are those of the world map. */
const MARKS: Readonly<Record<number, number | undefined>> = {
  [ZhengbaArmyOpType.MOVE]: FightState.GO_ATTACK,
  [ZhengbaArmyOpType.ATTACK]: FightState.FIELD_BOSS,
  [ZhengbaArmyOpType.BATTLE]: FightState.FIELD_BOSS,
  [ZhengbaArmyOpType.DEFEND]: FightState.DEFENDING,
  [ZhengbaArmyOpType.COLLET]: FightState.COLLECTING,
};

/** The window in which the player sets up the contest's armies. He gives them orders on the map. */
export class ZhengbaEmbattlePanel extends ArmyPanel {
  gTxtPlace: Label;
  gTxtState: Label;

  constructor() {
    super(contestArmies, ZhengbaEmbattleItemView, ZhengbaEmbattleDistributeSoldierView, 'skins.zhengbaEmbattlePanel');
  }

  override active(): void {
    super.active();
    this.listen(EventName.ZHENGBA_SELECT_HERO_ITEM, this.onHeroItemSelectHandler);
    this.listen(EventName.ZHENGBA_ARMY_UPDATE, ({ data }) => this.onArmyUpdate(data.formationId));
    this.listen(EventName.ZHENGBA_ARMY_LIST_UPDATE, this.onUpdateEmbattleListHandler);
  }

  protected override touchItem({ place }: ZhengbaEmbattleItemView): void {
    // Places count from 1, the index from 0. It has to be noted before the picker opens, because
    // the picker's event carries only the hero and not the place.
    this.gOpenIndex = place - 1;
    PopPanelManager.creatPanel('ZhengbaHeroSelectPanel')?.showPanel(this.gEmbattleId);
  }

  protected override showStateOn(tab: EmbattleTabBtn): void {
    const army = ZhengbaManager.getInstance().getArmyInfo(tab.embattleId);
    // A free army has no entry in `MARKS`, and one that the manager doesn't know has no state.
    // Both pass undefined.
    tab.showState(army ? MARKS[army.actionState] : undefined);
  }

  protected override updateArmyState(): void {
    super.updateArmyState();
    const map = ZhengbaManager.getInstance();
    const army = map.getArmyInfo(this.gEmbattleId);
    // On the march, the city shown is the end of the route and not `cityId`. The text below has to
    // follow the same condition, or it would name the target as the place where the army stands.
    const city = army && map.getCityCfgById(army.isMarching ? army.destination : army.cityId);
    const text = army?.isMarching ? TEXT_BOUND_FOR : TEXT_STANDS_IN;
    this.gTxtPlace.text = city ? LanguageUtil.getLanguage(text, city.name) : '';
    // Without an army or a row for its state the label is emptied, so that nothing of the tab
    // shown before remains.
    this.gTxtState.text = (army && map.getArmyStateCfg(army.actionState)?.name) ?? '';
  }
}
