/**
 * The chat service answers with a message also where it has refused one, or has taken it as a command
 * ("/mute"): only the type tells.
 */
export const wentOut = ({ type = '' }: { type?: string }): boolean =>
  !['error', 'ephemeral'].includes(type)
