/**
 * Returns whether the chat service has sent a message, by the message in its answer. After a refusal, or a
 * command such as "/mute", the answer has a message, too, but of another type.
 */
export const wentOut = ({ type = '' }: { type?: string }): boolean =>
  !['error', 'ephemeral'].includes(type)
