import type { Pictures } from '../../features';
import { coffer } from '../../pictures/items/things';
import * as icon from '../../pictures/pictograms';
import { keeper } from '../recharge/stall';
import { roundButton } from '../royal/windows/pictures';
import { headed } from '../stage/pictures';
import { NIGHT, thing } from '../sweep/vista';

export default {
  frames: {
    hegemony: {
      hegemony_head: headed(
        [608, 170],
        NIGHT,
        ['问鼎天下', '跨服对决，三局两胜'],
        [
          [thing(icon.crown), 366, 164, 76],
          [keeper(3001), 446, 168, 146],
          [keeper(1001), 532, 168, 166],
        ],
      ),
      hegemony_btnAward: roundButton(coffer('gold'), '奖励'),
      hegemony_btnRecord: roundButton(icon.scroll('战'), '战报'),
    },
  },
} satisfies Pictures;
