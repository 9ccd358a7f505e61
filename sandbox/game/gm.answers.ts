import { C_GM_COMMAND, C_GM_LIST, M_GM_COMMAND, M_GM_LIST } from '#gm/messages';
import type { Game } from './Game';
import { giveItems } from './giveItems';
import { changePlayer } from './player';

const COMMANDS = [
  { module: '物品', desc: '获得物品', cmd: 'add prop 物品编号 数量', example: 'add prop 100218 10' },
  { module: '角色', desc: '设置贵族等级', cmd: 'set vip 等级', example: 'set vip 5' },
  { module: '物品', desc: '获得金币', cmd: 'add gold 数量', example: 'add gold 10000' },
];

export default function gm(game: Game): void {
  const runs: Record<string, ((first: number, second: number) => void) | undefined> = {
    'add prop': (tid, count) => giveItems(game, [{ tid, count }]),
    'add gold': (count) => changePlayer(game, { goldCoin: Number(game.world.player?.goldCoin) + count }),
    'set vip': (vipLevel) => changePlayer(game, { vipLevel }),
  };
  game.on(C_GM_LIST, () => game.send(M_GM_LIST, { list: COMMANDS }));
  game.on(C_GM_COMMAND, ({ cmd }) => {
    const [verb, thing, first, second = 1] = cmd.split(' ');
    const run = runs[`${verb} ${thing}`];
    run?.(Number(first), Number(second));
    game.send(M_GM_COMMAND, { result: run ? `已执行：${cmd}` : `没有这个命令：${cmd}` });
  });
}
