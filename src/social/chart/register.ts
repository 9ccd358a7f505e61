import { registerTag } from '#engine/theme/tags';
import { OwnRankStrip } from './OwnRankStrip';
import { RankBoard } from './RankBoard';
import { RankPlace } from './RankPlace';

registerTag('RankPlace', RankPlace);
registerTag('OwnRankStrip', OwnRankStrip);
registerTag('RankBoard', RankBoard);
