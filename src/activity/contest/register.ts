/*
 * Binds four tag names to the contest's display classes on import, so that skins can use them.
 */
import { registerTag } from '#engine/theme/tags';
import { Podium, PodiumPlace } from './Podium';
import { StageBoard } from './StageBoard';
import { StageStrip } from './StageStrip';

registerTag('StageStrip', StageStrip);
registerTag('StageBoard', StageBoard);
registerTag('PodiumPlace', PodiumPlace);
registerTag('Podium', Podium);
