import { hideLoader, showLoader, triggerSuccess } from './loader'
import { address, ajaxRequest, type FormValues, type Outcome } from './request'

/** The page to cover with the busy indicator, and what follows a success. */
export type LoadOptions = { pagename?: string; callback?(): void }

/** Loads a record and applies it to the app's fields and pages. */
export function loadRecord<Reply>(
  endpoint: string,
  options: LoadOptions,
  apply: (reply: Reply) => void,
  values: FormValues = {},
): Promise<Outcome> {
  if (options.pagename) showLoader(options.pagename)
  return ajaxRequest<Reply>({
    url: address(endpoint, values),
    type: 'GET',
    dataType: 'json',
    success(reply) {
      apply(reply)
      triggerSuccess(options)
    },
    error: hideLoader,
  })
}

/** The same in the background: nobody hears of a failure but the caller. */
export function loadQuietly<Reply>(
  endpoint: string,
  apply: (reply: Reply) => void,
  values: FormValues = {},
): Promise<Outcome> {
  return ajaxRequest<Reply>({
    url: address(endpoint, values),
    type: 'GET',
    dataType: 'json',
    silent: true,
    success: apply,
  })
}
