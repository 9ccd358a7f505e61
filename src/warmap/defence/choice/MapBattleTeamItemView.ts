/*
 * Draws one army's heads, state and activity, and offers the buttons that fit what it is doing.
 * `updateView` stores the army in `battleVo` and draws the card from it; the getters and tap
 * handlers read `battleVo` later, so it must run before them. The target and purpose are fixed by
 * the constructor and decide whether an army can be sent out. Taps are passed on as events, which
 * the list and the controllers of the bus take up.
 */
import { QueueType } from '#city/queue/QueueType';
import { EventName } from '#core/bus/EventName';
import { ColorUtil } from '#core/color/ColorUtil';
import type { Image } from '#core/picture/Image';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { Group } from '#engine/layout/Group';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { SimpleButton } from '#ui/button/SimpleButton';
import { Message } from '#ui/message/Message';
import type { Label } from '#ui/text/Label';
import { ARMY_PLACES, MapBattleTeamItemType } from '../../army/armyRules';
import type { MapEmbattleVo } from '../../army/MapEmbattleVo';
import { WarfareManager } from '../../army/WarfareManager';
import { teamIconOf } from '../teamIcon';
import { activityOf } from './activityOf';
import { MapHeroHeadView } from './MapHeroHeadView';

const { getLanguage } = LanguageUtil;
const TEXT_STATE = 59003;
const TEXT_IDLE = 59004;
const TEXT_TOO_WEAK = 59008;

/** A tile to march on, or the player whose city is to be helped. */
export type TeamTarget = { readonly posX: number; readonly posY: number } | { readonly playerId: string };

/** The card of one field army. */
export class MapBattleTeamItemView extends BaseContainer {
  /** Sent when the player wants to see the army's target. */
  static readonly MOVE_TO_POINT = 'MOVE_TO_POINT';

  gImgTeam: Image;
  gHeads: Group;
  gTxtState: Label;
  gImgState: Image;
  gTxtActivity: Label;
  gBtnFight: SimpleButton;
  gBtnEmbattle: SimpleButton;
  gBtnRecall: SimpleButton;
  gBtnSpeed: SimpleButton;
  gLock: Group;
  battleVo: MapEmbattleVo;
  private heads: MapHeroHeadView[];

  constructor(
    private readonly target: TeamTarget | null,
    private readonly purpose: number = MapBattleTeamItemType.DEFAULT,
  ) {
    super('skins.mapBattleTeamItemNewView');
  }

  protected override configUI(): void {
    this.heads = ARMY_PLACES.map(() => this.gHeads.addChild(new MapHeroHeadView()));
    for (const head of this.heads) head.shownAt = this.gHeads.scale.x;
    this.onTap(this.gBtnFight, this.sendOut);
    this.onTap(this.gBtnEmbattle, () => {
      const { embattleId } = this;
      this.appDispatcher(EventName.OPEN_MAP_EMBATTLE_PANEL, { embattleId, type: MapBattleTeamItemType.CO_DEFENSE });
    });
    this.onTap(this.gBtnSpeed, () => {
      const { queueId } = this.battleVo;
      this.appDispatcher(EventName.OPEN_SPEED_UP_PANEL, { queueId, speedUpType: QueueType.MARCH });
    });
    this.onTap(this.gBtnRecall, () => {
      // An army that stands in an ally's city is called back with one command, an army that
      // gathers or defends with the other. Both carry the army's id.
      const recall = this.battleVo.isCoDefenseDone ? EventName.CO_DEFENSE_RETURN : EventName.REPATRIATE_TEAM;
      this.appDispatcher(recall, this.embattleId);
    });
    this.onTap(this.gTxtActivity, () => {
      // An idle army has nowhere to show, so the tap does nothing.
      if (!this.battleVo.isLeisure) this.dispatchEventWith(MapBattleTeamItemView.MOVE_TO_POINT, false, this.battleVo);
    });
  }

  get embattleId(): number {
    return this.battleVo.embattleId;
  }

  /**
   * The purpose alone isn't enough: without a target this is false and the button for sending out
   * stays hidden.
   */
  get isReadyFight(): boolean {
    return this.purpose === MapBattleTeamItemType.FIGHT && !!this.target;
  }

  get isCoDefense(): boolean {
    return this.purpose === MapBattleTeamItemType.CO_DEFENSE && !!this.target;
  }

  updateView(army: MapEmbattleVo): void {
    // Being at leisure isn't enough, since a locked army must get neither the formation button nor
    // the one for sending out.
    const isIdle = !!army.openState && army.isLeisure;
    this.battleVo = army;
    this.gImgTeam.source = teamIconOf(army.embattleId);
    this.gLock.visible = !army.openState;
    this.gBtnSpeed.visible = army.isMarching || army.isCoDefenseGo || army.isCoDefensingBack;
    this.gBtnRecall.visible = army.isDefending || army.isCollecting || army.isCoDefenseDone;
    this.gBtnEmbattle.visible = isIdle;
    // An idle army with the purpose `FIGHT` and a target shows both buttons. With `DEFAULT` it
    // shows just the formation button, even if a target was given.
    this.gBtnFight.visible = isIdle && (this.isReadyFight || this.isCoDefense);
    this.gTxtState.visible = !!army.openState;
    this.updateHeroView();
    // Must come before the activity is written, since it empties the icon and the line. When
    // `activityOf` gives null, they stay empty.
    this.resetState();
    const activity = activityOf(army);
    if (activity) [this.gImgState.source, this.gTxtActivity.htmlText] = activity;
  }

  updateHeroView(): void {
    // Empty places are dropped, so the heads close up. Hero ids 0, 7, 0, 0, 9, 0 put hero 7 in the
    // first head and hero 9 in the second, and the other heads get null.
    const standing = this.battleVo.heroList.filter(({ heroId }) => heroId > 0);
    for (const [at, head] of this.heads.entries()) head.updateHeadView(standing[at]?.heroVo ?? null);
  }

  resetState(): void {
    this.gTxtState.htmlText = this.battleVo.isLeisure
      ? getLanguage(TEXT_IDLE, ColorUtil.GREEN_STR)
      : getLanguage(TEXT_STATE);
    this.gImgState.reset();
    this.gTxtActivity.text = '';
  }

  private sendOut(): void {
    const { embattleId, target } = this;
    if (!target) return;
    // The shape of the target picks the command: one with a `playerId` is helped, a tile is
    // attacked. `BattleTeamList` hears `MAP_START_ATTACK` and finishes at once, but for help it
    // waits for `CO_DEFENSE_GO_SUCCESS`. An army that is too weak sends nothing and the window
    // stays.
    if (!WarfareManager.getInstance().checkCanFight(embattleId)) Message.say(TEXT_TOO_WEAK);
    else if ('playerId' in target) this.appDispatcher(EventName.CO_DEFENSE_GO, { embattleId, ...target });
    else this.appDispatcher(EventName.MAP_START_ATTACK, { embattleId, posX: target.posX, posY: target.posY });
  }
}
