/*
 * Makes the rankings known to the rest of the program. Importing it is enough, as the calls run
 * when the module loads.
 */
import { registerController } from '#core/app/controllers';
import { SystemIconID } from '#core/const/SystemIconID';
import { registerTag } from '#engine/theme/tags';
import { registerIcon } from '#guide/functionOpen/icons';
import { registerWindow } from '#ui/window/windows';
import { ChartController } from './ChartController';
import { ChartView } from './ChartView';
import { OwnRankStrip } from './OwnRankStrip';
import { RankAwardList } from './RankAwardList';
import { RankBoard } from './RankBoard';
import { RankPlace } from './RankPlace';

/**
 * Merged into the shared interface, so that the window's name is tied to its class in the type
 * check.
 */
declare module '#ui/window/windows' {
  interface Windows {
    'chart.ChartView': ChartView;
  }
}

registerController(ChartController);
registerWindow('chart.ChartView', ChartView);
registerIcon(SystemIconID.RANK_ICON);
// The tags let skins contain these components by name.
registerTag('RankPlace', RankPlace);
registerTag('OwnRankStrip', OwnRankStrip);
registerTag('RankBoard', RankBoard);
registerTag('RankAwardList', RankAwardList);
