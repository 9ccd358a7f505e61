/**
 * Like `fetch`, but comes back once the whole answer is there. `heard` is called whenever some of it has come: a line
 * that is slow takes its time, and one that is dead says nothing.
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
