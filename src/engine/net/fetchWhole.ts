/**
 * Like `fetch`, but resolves only when the whole answer has arrived. `heard` is called for each part that arrives. So
 * the caller can distinguish a slow connection from a dead one.
 */
export async function fetchWhole(url: string, options: RequestInit, heard: () => void): Promise<Response> {
  const answer = await fetch(url, options);
  if (!answer.ok || !answer.body) return answer;
  const reader = answer.body.getReader();
  const pieces: Uint8Array<ArrayBuffer>[] = [];
  for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
    heard();
    pieces.push(piece.value);
  }
  return new Response(new Blob(pieces, { type: answer.headers.get('content-type') ?? '' }), answer);
}
