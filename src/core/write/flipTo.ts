import { NotDoneError } from './failures';

/**
 * For what the server can only flip. What was flipped elsewhere since the screen was drawn is flipped back; a server that
 * won't have it either way has refused.
 */
export async function flipTo<Answer>(flip: () => Promise<Answer>, isRight: (answer: Answer) => boolean) {
  const answer = await flip();
  if (isRight(answer)) return answer;
  const second = await flip();
  if (!isRight(second)) throw new NotDoneError(new Error('It stays as it was'));
  return second;
}
