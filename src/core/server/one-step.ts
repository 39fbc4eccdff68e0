import { failureBox } from './connection'
import { showLoaderUntil } from './loader'
import { tellRefusal } from './refusal'
import {
  address,
  ajaxRequest,
  type FormValues,
  isRefused,
  type RequestOptions,
  type ServerReply,
} from './request'

/**
 * Takes a step that somebody waits for, and goes on with the reply: until that has ended too, the control
 * does not show yet what it has changed. A refusal or failure is told.
 */
export async function requestOrTell<Reply extends ServerReply>(
  request: Omit<RequestOptions, 'success' | 'error' | 'complete'>,
  goOn: (reply: Reply) => unknown,
  isTaken = (reply?: ServerReply | null): boolean => !isRefused(reply),
): Promise<void> {
  let goingOn: unknown
  const asking = ajaxRequest<Reply>({
    ...request,
    success(reply) {
      if (isTaken(reply)) goingOn = goOn(reply)
      else tellRefusal(reply)
    },
    error: () => failureBox(),
  })
  await showLoaderUntil(asking)
  await goingOn
}

/** Sends a change that the participant asked for. A failure is told, and leaves what was typed. */
export function sendChange(
  endpoint: string,
  values: FormValues,
  goOn: () => unknown,
  isTaken = (reply?: ServerReply | null): boolean => reply?.status === 'success',
  /** What goes as a form, beside the values in the address. */
  data?: FormValues,
): Promise<void> {
  const request = { url: address(endpoint, values), type: 'POST', data } as const
  return requestOrTell(request, () => goOn(), isTaken)
}

/** For a control with a listener of its own: two quick taps mean one. */
export const onTap =
  (act: () => unknown) =>
  ({ detail }: MouseEvent): void => {
    if (detail <= 1) act()
  }

const underWay = new Set<string>()

/** Takes a step, unless the one of this name is still under way: however often it is tapped. */
export async function once(name: string, step: () => Promise<unknown>): Promise<void> {
  if (underWay.has(name)) return
  underWay.add(name)
  await step().finally(() => underWay.delete(name))
}

/** For a change from a box that stays open meanwhile: only the same one waits for its answer. */
export const sendOnce = (...change: Parameters<typeof sendChange>): Promise<void> =>
  once(JSON.stringify([change[0], change[1], change[4]]), () => sendChange(...change))

const chosen = new Map<string, string>()

/**
 * Saves a choice that replaces the one before; the same one only waits for its answer. Of several
 * quick ones the last is confirmed: the step can tell whether it still is that.
 */
export async function saveChoice(
  name: string,
  choice: string,
  step: (isLatest: () => boolean) => Promise<unknown>,
): Promise<void> {
  const isLatest = () => chosen.get(name) === choice
  if (isLatest()) return
  chosen.set(name, choice)
  await step(isLatest).finally(() => isLatest() && chosen.delete(name))
}
