import { fieldsOf, isRow, type Row } from '#/core/api/servedRows';

function withoutBettor(bet: Row): Row {
  const { userId, username, amount, ...told } = bet;
  return bet.identityHidden === true ? told : bet;
}

function savedLine(content: string) {
  try {
    const line = fieldsOf(JSON.parse(content));
    const told = withoutBettor(line);
    return told === line ? content : JSON.stringify(told);
  } catch {
    return content;
  }
}

/**
 * A chat's message as the phone stores it. Who placed a bet that a league hides, and for how much, is needed in memory
 * alone, to tell two bets apart.
 */
export function savedMessage(message: unknown): unknown {
  const { type, content, bet } = fieldsOf(message);
  if (type !== 'SYSTEM') return message;
  if (isRow(bet)) return { ...fieldsOf(message), bet: withoutBettor(bet) };
  return typeof content === 'string' && content.startsWith('{')
    ? { ...fieldsOf(message), content: savedLine(content) }
    : message;
}
