import { registerTag } from '#engine/theme/tags';
import { PageTabs } from './PageTabs';
import { RankAwardList } from './RankAwardList';
import { StageStrip } from './StageStrip';

registerTag('PageTabs', PageTabs);
registerTag('StageStrip', StageStrip);
registerTag('RankAwardList', RankAwardList);
