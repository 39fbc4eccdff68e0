/**
 * Returns whether the chat service has sent a message. It also answers with one after a refusal, or when it
 * took the text as a command such as "/mute"; only the type differs.
 */
export const wentOut = ({ type = '' }: { type?: string }): boolean =>
  !['error', 'ephemeral'].includes(type)
