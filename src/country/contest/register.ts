/*
 * Registers two classes under tags that bear their names.
 */
import { registerTag } from '#engine/theme/tags';
import { PageTabs } from './PageTabs';
import { RankAwardList } from './RankAwardList';

registerTag('PageTabs', PageTabs);
registerTag('RankAwardList', RankAwardList);
