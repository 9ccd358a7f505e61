import type { Handler } from '../serve';

const TEXTS: Record<string, string[]> = {
  1: ['用户协议', '一、本程序仅供试玩与测试。', '二、试玩数据只保存在内存中，服务停止后即清除。'],
  2: ['隐私政策', '一、试玩服务器不收集任何个人信息。', '二、程序报告的错误只显示在本机的终端上。'],
};

/** The same two texts on every platform. */
export const answerAgreements: Handler = (request, response) => {
  const type = /^\/agreement\/type(\d+)_\d+\.json/.exec(request.url ?? '')?.[1];
  if (!type) return false;
  // Some platforms number the agreements from 13.
  const texts = TEXTS[Number(type) % 12];
  response.writeHead(texts ? 200 : 404, { 'Content-Type': 'application/json; charset=utf-8' });
  response.end(JSON.stringify(texts ?? null));
  return true;
};
