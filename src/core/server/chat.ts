/**
 * Returns whether a message has gone out. The chat service answers with the sent message, or with one of its own
 * about a refused message or a command, such as "/giphy"; the type of that is "error" or "ephemeral".
 */
export const wentOut = ({ type = '' }: { type?: string }): boolean =>
  !['error', 'ephemeral'].includes(type)
