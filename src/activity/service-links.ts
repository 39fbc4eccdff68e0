import { schemeOf } from '../core/app'
import { appCfg } from '../core/config'
import { openLinkAttempt } from '../core/links/link-attempt'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { checkConnection } from '../core/server/connection'
import {
  address,
  dropOlderAnswers,
  exchange,
  type FormValues,
  fetchReply,
  isRefused,
  type ServerReply,
  withValues,
} from '../core/server/request'
import { type Answer, save, toPlatform } from '../core/server/save'
import { linkPage } from '../device/link-page'
import { showLinked } from './display'
import { askForLink, linkEntry, sendThenCheck } from './sources'

type Tokens = { access_token?: string; refresh_token?: string; id?: string | number }

/** A service to which the app itself signs in. The platform gets the tokens, and reads the activities. */
type Service = {
  name: 'strava' | 'fitbit'
  /** The platform's endpoints that read and change the link. */
  calls: { read: string; change: string }
  /** The platform's name for the id of the account. */
  id: 'athlete_id' | 'user_id'
  authorise: { url: string; scope: string }
  /** The address that leads from the service's page back to this app. */
  returnTo(): string
  requestTokens(code: string): Promise<Answer<Tokens>>
  revoke(accessToken: string): Promise<unknown>
}

const stravaHost = 'https://www.strava.com'
const stravaClient = () => ({
  client_id: PL.motion_strava_client_id,
  client_secret: PL.motion_strava_client_secret,
})

export const strava: Service = {
  name: 'strava',
  calls: { read: 'getStravaConnection', change: 'userStravaUpdate' },
  id: 'athlete_id',
  authorise: { url: `${stravaHost}/oauth/authorize`, scope: 'activity:read_all,activity:write' },
  // Strava accepts every scheme with the host "localhost", so the app's scheme isn't registered there.
  returnTo: () => `${schemeOf(appCfg.installed)}://localhost`,
  async requestTokens(code) {
    const form = { ...stravaClient(), code, grant_type: 'authorization_code' }
    const { outcome, reply } = await post<Tokens & { athlete?: { id?: number } }>(
      `${stravaHost}/api/v3/oauth/token`,
      form,
    )
    return { outcome, reply: { ...reply, id: reply?.athlete?.id } }
  },
  revoke: (accessToken) =>
    post(`${stravaHost}/oauth/deauthorize`, stravaClient(), `Bearer ${accessToken}`),
}

const fitbitApi = 'https://api.fitbit.com'
const fitbitClient = () =>
  `Basic ${btoa(`${PL.motion_fitbit_client_id}:${PL.motion_fitbit_client_secret}`)}`

export const fitbit: Service = {
  name: 'fitbit',
  calls: { read: 'getFitbitConnection', change: 'userFitbitUpdate' },
  id: 'user_id',
  authorise: { url: 'https://www.fitbit.com/oauth2/authorize', scope: 'activity' },
  // Registered at Fitbit in this form, with the equals sign.
  returnTo: () => `${schemeOf(appCfg.installed)}://tokenurl=`,
  async requestTokens(code) {
    const form = {
      client_id: PL.motion_fitbit_client_id,
      grant_type: 'authorization_code',
      redirect_uri: fitbit.returnTo(),
      code,
    }
    const { outcome, reply } = await post<Tokens & { user_id?: string }>(
      `${fitbitApi}/oauth2/token`,
      form,
      fitbitClient(),
    )
    return { outcome, reply: { ...reply, id: reply?.user_id } }
  },
  revoke: (token) => post(`${fitbitApi}/oauth2/revoke`, { token }, fitbitClient()),
}

/** Calls the service. An error with a body is a refusal; without one the service hasn't answered. */
async function post<Reply>(
  url: string,
  data: FormValues,
  Authorization?: string,
): Promise<Answer<Reply>> {
  const headers = {
    'Content-Type': 'application/x-www-form-urlencoded',
    ...(Authorization && { Authorization }),
  }
  const { outcome, body } = await exchange(url, { type: 'POST', data, headers })
  if (outcome === 'success') return { outcome: 'taken', reply: body as Reply }
  return { outcome: outcome === 'error' && body !== undefined ? 'refused' : 'unanswered' }
}

/** Opens the service's page, on which people allow or refuse the link. */
async function connect(service: Service): Promise<void> {
  if (!checkConnection()) return
  const state = openLinkAttempt((code) => void link(service, code))
  const url = withValues(service.authorise.url, {
    response_type: 'code',
    client_id: PL[`motion_${service.name}_client_id`],
    redirect_uri: service.returnTo(),
    scope: service.authorise.scope,
    state,
  })
  linkPage.open(url)
}

/** Gets the tokens for the code, and hands them to the platform; only then the account is linked. */
async function link(service: Service, code: string): Promise<void> {
  // The code works only once, so a second try uses the tokens of the first.
  let tokens: Answer<Tokens> | undefined
  const send = async (): Promise<Answer> => {
    if (tokens?.outcome !== 'taken') tokens = await whilePeriod(service.requestTokens(code))
    if (!tokens) return { outcome: 'dropped' }
    const { outcome, reply: { access_token, refresh_token, id } = {} } = tokens
    if (outcome !== 'taken') return { outcome }
    if (!access_token || !refresh_token) return { outcome: 'refused' }
    // The platform expects `ajax` beside the tokens.
    const data = { authorize: true, ajax: 1, refresh_token, access_token, [service.id]: id }
    return toPlatform(address(service.calls.change), { data })()
  }
  // Asked only after a missing answer.
  const hasCome = async () => (await isLinked(service)) === true
  const { isTaken } = await save({ ...linkEntry(service.name), send: sendThenCheck(send, hasCome) })
  if (!isTaken) return
  noteLink(service, tokens?.reply?.access_token)
  showLinked()
}

/** Asks the platform whether the service is linked; undefined without an answer. */
const isLinked = (service: Service) => askForLink(service.name, () => loadLink(service))

/** Stores whether the service is linked; without a token it isn't. */
function noteLink({ name, calls }: Service, access_token = ''): void {
  dropOlderAnswers(calls.read)
  PL[`motion_${name}_connected`] = access_token !== ''
  PL[`motion_${name}_access_token`] = access_token
}

/** Loads whether the service is linked, unless that is known; `askForLink` first makes it unknown. */
export async function loadLink(service: Service): Promise<void> {
  const { name, calls } = service
  if (!PL[`motion_${name}_enabled`] || PL.knownLinks.includes(name)) return
  type Reply = ServerReply & Tokens & Record<string, unknown>
  const { reply } = await fetchReply<Reply>(address(calls.read), {
    silent: true,
    onlyLatest: calls.read,
  })
  if (!reply || isRefused(reply)) return
  PL.knownLinks.push(name)
  noteLink(service, reply[`${name}_connected`] === true ? reply.access_token : undefined)
}

/** Ends the link at the platform, and after that at the service. */
async function disconnect(service: Service): Promise<void> {
  const accessToken = PL[`motion_${service.name}_access_token`]
  const send = toPlatform(address(service.calls.change), { data: { authorize: false } })
  const hasGone = async () => (await isLinked(service)) === false
  const { isTaken, isHere } = await save({
    ...linkEntry(service.name),
    send: sendThenCheck(send, hasGone),
  })
  if (!isTaken) return
  noteLink(service)
  service.revoke(accessToken)
  // Home offers to link the service again.
  if (isHere) PL.changePage('#home')
}

export const loginStravaUser = (): Promise<void> => connect(strava)
export const loginFitbitUser = (): Promise<void> => connect(fitbit)
export const disconnectStrava = (): Promise<void> => disconnect(strava)
export const disconnectFitbit = (): Promise<void> => disconnect(fitbit)
