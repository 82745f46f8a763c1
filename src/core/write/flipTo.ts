/** For what the server can only flip. What was flipped elsewhere since the screen was drawn is flipped back. */
export async function flipTo<Answer>(flip: () => Promise<Answer>, isRight: (answer: Answer) => boolean) {
  const answer = await flip();
  return isRight(answer) ? answer : flip();
}
