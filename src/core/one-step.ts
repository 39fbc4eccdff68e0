import { failureBox } from './connection'
import { showLoaderUntil } from './loader'
import { tellRefusal } from './refusal'
import { address, ajaxRequest, type FormValues, type ServerReply } from './request'

/** Sends a change that the participant asked for. A failure is told, and leaves what was typed. */
export async function sendChange(
  endpoint: string,
  values: FormValues,
  goOn: () => unknown,
  isTaken = (reply?: ServerReply | null): boolean => reply?.status === 'success',
  /** What goes as a form, beside the values in the address. */
  data?: FormValues,
): Promise<void> {
  const sending = ajaxRequest<ServerReply | null>({
    url: address(endpoint, values),
    type: 'POST',
    data,
    success(reply) {
      if (isTaken(reply)) goOn()
      else tellRefusal(reply)
    },
    error: () => failureBox(),
  })
  await showLoaderUntil(sending)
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

/** For a change from a box that stays open meanwhile. */
export const sendOnce = (...change: Parameters<typeof sendChange>): Promise<void> =>
  once(change[0], () => sendChange(...change))
