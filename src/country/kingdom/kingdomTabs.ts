import { type Claim, ClaimRow } from '#activity/shared/ClaimRow';
import { claimOrder, claimStateOf } from '#activity/shared/ClaimState';
import { type BusEvent, EventName } from '#core/bus/EventName';
import { GameDispatcher } from '#core/bus/GameDispatcher';
import { LanguageUtil } from '#core/text/LanguageUtil';
import type { CellSource } from '#engine/list/List';
import { HandlerUtil } from '#guide/functionOpen/HandlerUtil';
import type { RankBoard } from '#social/chart/RankBoard';
import { PopPanelManager } from '#ui/window/PopPanelManager';
import { ListPage, RankPage } from '../contest/LivePage';
import { CountryAwardState } from '../nation/constants';
import { TargetKind } from '../war/records';
import type { KingdomGoal, KingdomRanking, KingdomTrack } from './records';
import { StrongestKingdomController } from './StrongestKingdomController';
import { StrongestKingdomManager } from './StrongestKingdomManager';

const TEXT_OWN_GOAL = 7609203;
const TEXT_CAMP_GOAL = 7609204;
const TEXT_NO_GOALS = 7609114;
const TEXT_NOT_RUNNING = 7609205;
const TEXT_SCORE = 33446;
const TEXT_NO_RANKING = 994414;
const CODES = [CountryAwardState.RUNNING, CountryAwardState.CLAIMABLE, CountryAwardState.CLAIMED] as const;

const { getLanguage } = LanguageUtil;
const kingdom = () => StrongestKingdomManager.getInstance();

type ScoredGoal = KingdomGoal & { readonly score: number };

export class StrongestKingdomTargetItem extends ClaimRow<ScoredGoal> {
  protected describe({ id, stageId, status, score }: ScoredGoal): Claim {
    const row = kingdom().goalRows.get(id);
    const jump = stageId === kingdom().stage && kingdom().getConfigVo(stageId)?.funID;
    const go = (type: number) => () => {
      PopPanelManager.closeAll();
      HandlerUtil.doHandler(type);
    };
    return {
      title: getLanguage(row?.target === TargetKind.OWN ? TEXT_OWN_GOAL : TEXT_CAMP_GOAL, row?.score ?? 0),
      awards: row?.props ?? [],
      state: claimStateOf(status, CODES),
      progress: [score, row?.score ?? 0],
      claim: () => StrongestKingdomController.getInstance().claim(id),
      go: jump ? go(jump) : undefined,
      lockedHint: getLanguage(TEXT_NOT_RUNNING),
    };
  }
}

/** The nation's goals in the chosen stage. */
export class StrongestKingdomTargetTab extends ListPage<ScoredGoal> {
  protected get track(): KingdomTrack | undefined {
    return kingdom().getStageInfoVo(kingdom().selectStage)?.camp;
  }

  protected get changes(): readonly BusEvent[] {
    return [
      EventName.STRONGEST_KINGDOM_SELECT_STAGE,
      EventName.STRONGEST_KINGDOM_PRIVATE_UPDATE,
      EventName.STRONGEST_KINGDOM_CAMP_UPDATE,
    ];
  }

  protected get cell(): CellSource {
    return StrongestKingdomTargetItem;
  }

  protected get rows(): ScoredGoal[] {
    const { goals = [], score = 0 } = this.track ?? {};
    const order = ({ status }: KingdomGoal) => claimOrder(claimStateOf(status, CODES));
    return goals.map((goal) => ({ ...goal, score })).sort((a, b) => order(a) - order(b) || a.id - b.id);
  }

  protected get emptyTextId(): number {
    return TEXT_NO_GOALS;
  }
}

export class StrongestKingdomMyTargetTab extends StrongestKingdomTargetTab {
  protected override get track(): KingdomTrack | undefined {
    return kingdom().getStageInfoVo(kingdom().selectStage)?.own;
  }
}

export function showRanking(board: RankBoard, ranking: KingdomRanking | null): void {
  board.show(ranking?.entries ?? null, {
    heading: getLanguage(TEXT_SCORE),
    hint: ranking ? getLanguage(TEXT_NO_RANKING) : undefined,
    ownPlace: ranking?.own.place,
    ownValue: ranking?.own.value,
  });
}

export class StrongestKingdomStageRankTab extends RankPage {
  protected get changes(): readonly BusEvent[] {
    return [EventName.STRONGEST_KINGDOM_SELECT_STAGE, EventName.STRONGEST_KINGDOM_STAGE_RANK_UPDATE];
  }

  override active(): void {
    this.ask();
    super.active();
    this.listen(GameDispatcher.getInstance(), EventName.STRONGEST_KINGDOM_SELECT_STAGE, this.ask);
  }

  protected draw(board: RankBoard): void {
    showRanking(board, kingdom().stageRanking);
  }

  private ask(): void {
    StrongestKingdomController.getInstance().sendStrongestKingdomStageRankCmd(kingdom().cycle, kingdom().selectStage);
  }
}
