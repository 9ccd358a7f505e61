/*
 * Shows an army on its way: the hero of each place, the sum of their fight values and the target.
 * `configUI` makes the cells once, and `refreshView` fills them from the army given to `showPanel`
 * and from later updates of the same army. A tap on the target closes the window and moves the map
 * there.
 */
import { EventName } from '#core/bus/EventName';
import { MapType } from '#core/const/MapType';
import { LanguageUtil } from '#core/text/LanguageUtil';
import { StringUtil } from '#core/text/StringUtil';
import { TEXT_LEVEL_UNIT } from '#core/text/words';
import { ArrayUtls } from '#core/util/ArrayUtls';
import type { Group } from '#engine/layout/Group';
import { escapeMarkup } from '#engine/text/markup';
import { HeroManager } from '#hero/own/HeroManager';
import { HtmlUtil } from '#ui/text/HtmlUtil';
import type { Label } from '#ui/text/Label';
import { Frame } from '#ui/window/Frame';
import { PopPanel } from '#ui/window/PopPanel';
import { ARMY_PLACES } from '../army/armyRules';
import type { MapEmbattleVo } from '../army/MapEmbattleVo';
import { WarfareManager } from '../army/WarfareManager';
import { MapConst } from '../tile/MapConst';
import { MapMarchHeroItem } from './MapMarchHeroItem';
import { ARRIVES_EARLY } from './marchRules';
import { TEXT_TARGET } from './texts';

/** The id of an army's title text is this plus the army's id. */
const TITLES = 149;
const POS_COLOR = '#F8FFC1';
const TEXT_ATTACKS = 59005;
const TEXT_RETURNS = 68308;

/**
 * The result goes into `htmlText`, so the names taken from the record are escaped. A `CITY_RES`
 * target is shown by name alone, while the others have their level in front.
 */
function targetNameOf({ type, targetLv, targetName, userName }: MapEmbattleVo): string {
  if (type === MapType.CITY_RES) return escapeMarkup(targetName);
  const name = type === MapType.PLAYER ? escapeMarkup(userName) : MapConst.getMapTypeName(type);
  return targetLv + LanguageUtil.getLanguage(TEXT_LEVEL_UNIT) + name;
}

/** Shows the heroes and the target of a marching army. */
export class MapMarchDetailPanel extends PopPanel {
  gTxtState: Label;
  gTxtTarget: Label;
  gTxtFight: Label;
  gHeroGroup: Group;
  private cells: MapMarchHeroItem[];
  private army: MapEmbattleVo;

  constructor() {
    super('skins.mapMarchDetailPanel', Frame.DIALOG);
  }

  protected override configUI(): void {
    // Empty places get a cell too, so a cell's index is also the index in `heroList`.
    this.cells = ARMY_PLACES.map(() => this.gHeroGroup.addChild(new MapMarchHeroItem()));
    this.onTap(this.gTxtTarget, this.showTarget);
  }

  showPanel(army: MapEmbattleVo): void {
    // Has to come before `open`, since the listeners compare their events with the stored army.
    this.refreshView(army);
    this.open();
  }

  override active(): void {
    super.active();
    this.listen(WarfareManager.getInstance(), EventName.MAP_EMBATTLE_UPDATE, ({ data: army }) => {
      // The event can be about another army, so the id decides. The new record replaces the stored
      // one.
      if (army.embattleId === this.army.embattleId) this.refreshView(army);
    });
    this.listen(EventName.CLOSE_MAP_MARCH_DETAIL_PANEL, this.closeIfArrived);
  }

  private refreshView(army: MapEmbattleVo): void {
    this.army = army;
    this.setSubImgTitle(TITLES + army.embattleId);
    // A place without a hero becomes null, which makes the cell hide the hero of the last army.
    const heroes = this.cells.map((_, place) => army.heroList[place]?.heroVo ?? null);
    for (const [place, cell] of this.cells.entries()) cell.setData(heroes[place]);
    this.gTxtFight.text = `${ArrayUtls.sum(heroes, (hero) => (hero ? HeroManager.getInstance().getShownFight(hero) : 0))}`;
    const pos = HtmlUtil.u(HtmlUtil.color(StringUtil.getPosStr(army.targetX, army.targetY), POS_COLOR));
    const isHomeward = army.isReturn || army.isCoDefensingBack;
    // An attack is tested first. An army that neither attacks nor goes home gets the general text.
    this.gTxtState.textId = army.isAttack ? TEXT_ATTACKS : isHomeward ? TEXT_RETURNS : TEXT_TARGET;
    this.gTxtTarget.htmlText = isHomeward ? pos : `${targetNameOf(army)} ${pos}`;
  }

  /** The event comes for every march that leaves the map, also for other players'. So the army's own time decides. */
  private closeIfArrived(): void {
    // An army without a queue counts as having 0 seconds left, so the window closes for it too.
    if ((this.army.queueVo?.leftTime ?? 0) <= ARRIVES_EARLY) this.close();
  }

  private showTarget(): void {
    this.close();
    this.appDispatcher(EventName.MAP_MOVE_TO_POINT, { pos: { x: this.army.targetX, y: this.army.targetY } });
  }
}
