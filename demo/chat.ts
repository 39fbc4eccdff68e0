/*
 * Answers a chat client's HTTP and WebSocket calls from data in memory. The socket handler
 * registers a connection with a set of watched channels; requests that carry its connection_id add
 * channels to that set, and `tell` then sends a new message to the connections that watch its
 * channel. The handlers and the exported functions work on the same maps, so a message from
 * `write` or `say` turns up in later queries. A message holds a reference to its user, so a
 * changed picture also shows in older messages. In `chatReplies` the token check has to stay ahead
 * of the other HTTP handlers.
 */
import { HttpResponse, http, ws } from 'msw'

// The demo of the chat service, with the calls that the community uses.

type User = { id: string; name: string; image?: string; isChannelModerator?: boolean }
type Message = {
  id: string
  text: string
  user: User
  created_at: string
  type: string
  parent_id?: string
  reply_count: number
  reaction_counts: Record<string, number>
  [field: string]: unknown
}
type Channel = { id: string; members: User[]; messages: Message[] }

const channels = new Map<string, Channel>()
const people = new Map<string, User>()
/** The open connections. Each gets only the events of the channels that it watches. */
const connections = new Map<string, { watched: Set<string>; send(event: object): void }>()
/** The last part of all valid tokens. */
let signature = 1
/** Makes a token. The chat's client checks the user's id in it. */
export const tokenFor = (user_id: string): string =>
  ['{}', JSON.stringify({ user_id }), String(signature)].map((part) => btoa(part)).join('.')

/** Makes all current tokens expire. */
export function endTokens(): void {
  // `tokenFor` ends a token with the signature in Base64: "MQ==" for 1 and "Mg==" for 2. After the
  // step from 1 to 2, a token made earlier no longer has the ending that `hasEnded` looks for.
  signature++
}
/**
 * A missing token doesn't count as ended: for null the optional call yields undefined, which isn't
 * false. A request without an authorization header therefore passes the check.
 */
const hasEnded = (token: string | null) => token?.endsWith(btoa(String(signature))) === false
const tokenHasEnded = { code: 40, message: 'token expired', StatusCode: 401 }

/** Returns the user who makes a call. */
const callerOf = (request: Request) =>
  userOf(new URL(request.url).searchParams.get('user_id') ?? '')

export function person(id: string, name: string, details: Partial<User> = {}): User {
  // Changes the known object in place instead of replacing it, because messages and member lists
  // hold references to it. A key in `details` that is present but undefined overwrites the earlier
  // value too.
  const user = Object.assign(people.get(id) ?? {}, { id, name, ...details })
  people.set(id, user)
  return user
}

/** Changes a user's picture, and reports it to all connections. */
export function changePicture(id: string, image: string): void {
  const user = person(id, userOf(id).name, { image })
  tell({ type: 'user.updated', user })
}

const userOf = (id: string) => people.get(id) ?? person(id, 'Somebody')

export function openChannel(id: string, members: User[] = []): Channel {
  // The members count only when the channel is new; a known channel keeps its own members and
  // messages.
  const channel = channels.get(id) ?? { id, members, messages: [] }
  channels.set(id, channel)
  return channel
}

/** Returns the chat of these people, of which there is only one. */
export function chatOf(members: User[]): Channel {
  // Sorted, so that the order of the members doesn't matter: the ids b and a give "chat-a-b", as
  // do a and b.
  const ids = members.map(({ id }) => id).sort()
  return openChannel(`chat-${ids.join('-')}`, members)
}

/** The attachments that the service adds for the links in a text; here all lead to films. */
const previews = (text: string) =>
  (text.match(/https?:\/\/\S+/g) ?? []).map((link) => ({
    type: 'video',
    title: 'A film',
    title_link: link,
    og_scrape_url: link,
    image_url: `${link}/picture.jpg`,
    asset_url: `${link}/player`,
  }))

let count = 0

type Details = Record<string, unknown> & {
  hoursAgo?: number
  likes?: number
  attachments?: object[]
}

/** Stores a message without an event for the connections. */
export function write(
  channel: Channel,
  user: User,
  text: string,
  { hoursAgo = 0, likes = 0, attachments = [], ...fields }: Details = {},
): Message {
  // The given fields come first, so that the computed ones below win over them; a caller's id
  // survives because it is read back from `fields`. With `hoursAgo` 0.8 the message is dated
  // 2,880,000 ms, or 48 minutes, back.
  const message: Message = {
    ...fields,
    attachments: [...attachments, ...previews(text)],
    id: String(fields.id ?? `m${++count}`),
    text,
    html: `<p>${text}</p>`,
    user,
    cid: `messaging:${channel.id}`,
    created_at: new Date(Date.now() - hoursAgo * 3_600_000).toISOString(),
    type: fields.parent_id ? 'reply' : 'regular',
    reply_count: 0,
    reaction_counts: likes ? { love: likes } : {},
  }
  channel.messages.push(message)
  // A post has no parent_id, and no id equals undefined, so only a reply finds a message here. Its
  // parent has to be in the same channel already; otherwise no count goes up.
  const post = channel.messages.find(({ id }) => id === fields.parent_id)
  if (post) post.reply_count++
  return message
}

/** Stores a message, and reports it to the connections. */
export function say(channelId: string, user: User, text: string, fields = {}): void {
  const channel = openChannel(channelId)
  tell({
    type: 'message.new',
    message: write(channel, user, text, fields),
    ...about(channel),
    user,
  })
}

const about = ({ id }: Channel) => ({
  cid: `messaging:${id}`,
  channel_id: id,
  channel_type: 'messaging',
})

function tell(event: { channel_id?: string; [field: string]: unknown }): void {
  for (const { watched, send } of connections.values()) {
    // Events without a channel_id, such as "user.updated", skip this test and reach each
    // connection.
    if (event.channel_id && !watched.has(event.channel_id)) continue
    send({ created_at: new Date().toISOString(), ...event })
  }
}

function watch(request: Request, channel: Channel): Channel {
  const id = new URL(request.url).searchParams.get('connection_id') ?? ''
  connections.get(id)?.watched.add(channel.id)
  return channel
}

const isPost = ({ parent_id }: Message) => !parent_id

function state(channel: Channel, limit = 25, before?: string) {
  // `filter` makes a new array, so the sort leaves the stored order alone. The dates are ISO texts
  // in UTC, so comparing them as text puts them in order of time.
  const posts = channel.messages
    .filter(isPost)
    .sort((one, other) => one.created_at.localeCompare(other.created_at))
  // Pages run backwards from the newest post, and the post named by `before` isn't repeated. Of 60
  // posts with a limit of 25, the first page holds the indexes 35 to 59. With the post at 35 as
  // `before` come 10 to 34, and with the one at 10 the rest, 0 to 9, as Math.max keeps the start
  // from going below zero.
  const end = before ? posts.findIndex(({ id }) => id === before) : posts.length
  return {
    channel: {
      ...about(channel),
      id: channel.id,
      type: 'messaging',
      config: {},
      own_capabilities: [],
    },
    members: channel.members.map((user) => ({ user, user_id: user.id })),
    messages: posts.slice(Math.max(0, end - limit), end),
    read: [],
    watchers: [],
  }
}

const find = (id: unknown) => {
  for (const channel of channels.values()) {
    const message = channel.messages.find((one) => one.id === id)
    if (message) return { channel, message }
  }
}

type Body = {
  data?: { members?: string[] }
  messages?: { limit?: number; id_lt?: string }
  message?: Record<string, unknown> & { text: string; attachments?: object[] }
  watch?: boolean
  set?: object
  offset?: number
  limit?: number
}
const read = async (request: Request) => (await request.json()) as Body

const withMessage = (id: unknown) => {
  const found = find(id)
  return found
    ? HttpResponse.json({
        message: { ...found.message, channel: about(found.channel) },
        reaction: { type: 'love' },
      })
    : new HttpResponse(null, { status: 404 })
}

/** The users and messages of all likes, so that each counts once. */
const hearts = new Set<string>()

/** Returns the answer to a text that isn't sent: a command, such as "/giphy", or one that moderation refuses. */
function notSent(text: string): { type: string; text: string } | undefined {
  if (text.startsWith('/giphy')) return { type: 'ephemeral', text }
  if (text.startsWith('/')) return { type: 'error', text: 'There is no such command' }
  // Matches whole words in upper or lower case: "Spam!" is refused, "spammer" isn't.
  if (!/\b(damn|spam)\b/i.test(text)) return
  return { type: 'error', text: 'Message was blocked by moderation policies' }
}

const api = 'https://chat.stream-io-api.com'
const socket = ws.link('wss://chat.stream-io-api.com/connect')

export const chatReplies = [
  socket.addEventListener('connection', ({ client }) => {
    // An ended token gets only the error: the connection isn't registered, so `tell` sends it no
    // events.
    if (hasEnded(client.url.searchParams.get('authorization'))) {
      return client.send(JSON.stringify({ error: tokenHasEnded }))
    }
    const { user_id, user_details } = JSON.parse(client.url.searchParams.get('json') ?? '{}')
    const me = person(user_id, userOf(user_id).name, user_details)
    const connection_id = crypto.randomUUID()
    const send = (event: object) => client.send(JSON.stringify(event))
    connections.set(connection_id, { watched: new Set(), send })
    client.addEventListener('close', () => connections.delete(connection_id))
    const check = () => ({
      type: 'health.check',
      connection_id,
      created_at: new Date().toISOString(),
    })
    // The client learns its connection_id from this first message, and `watch` expects it back in
    // the address of later requests.
    send({ ...check(), me: { ...me, mutes: [], channel_mutes: [], devices: [] } })
    client.addEventListener('message', () => send(check()))
  }),

  // Requests with a valid token get no reply here, and go on to the next handlers.
  http.all(`${api}/*`, ({ request }) => {
    if (!hasEnded(request.headers.get('authorization'))) return
    return HttpResponse.json(tokenHasEnded, { status: 401 })
  }),
  http.post(`${api}/channels`, async ({ request }) => {
    const { offset = 0, limit = 10 } = await read(request)
    const caller = callerOf(request)
    // An empty channel gives an empty text, which sorts behind the dates, so such channels come
    // last in the list.
    const latest = ({ messages }: Channel) => String(messages.at(-1)?.created_at ?? '')
    const own = [...channels.values()]
      .filter(({ members }) => members.some(({ id }) => id === caller.id))
      .sort((one, other) => latest(other).localeCompare(latest(one)))
    return HttpResponse.json({
      channels: own.slice(offset, offset + limit).map((channel) => state(watch(request, channel))),
    })
  }),
  http.post(`${api}/channels/messaging/query`, async ({ request }) => {
    const members = (await read(request)).data?.members ?? []
    return HttpResponse.json(state(watch(request, chatOf(members.map(userOf)))))
  }),
  http.post(`${api}/channels/messaging/:id/query`, async ({ params, request }) => {
    const { messages, watch: isWatched } = await read(request)
    const channel = openChannel(String(params.id))
    if (isWatched) watch(request, channel)
    return HttpResponse.json(state(channel, messages?.limit, messages?.id_lt))
  }),
  http.post(`${api}/channels/messaging/:id/message`, async ({ params, request }) => {
    const { text, ...fields }: Record<string, unknown> = (await read(request)).message ?? {}
    const channel = openChannel(String(params.id))
    // The id has to be unique across all channels, because `find` searches them in turn and
    // returns the first match. A message without an id finds nothing and gets one in `write`.
    if (find(fields.id)) {
      const message = `a message with ID ${fields.id} already exists`
      return HttpResponse.json({ code: 4, message, StatusCode: 400 }, { status: 400 })
    }
    const instead = notSent(String(text ?? ''))
    if (instead) {
      // Such a message is neither stored nor reported. `instead` comes last, so its type and text
      // win, while html keeps what was typed: for "/dance" the text says that there is no such
      // command, and html still holds "/dance".
      const message = { ...fields, html: `<p>${text}</p>`, user: callerOf(request), ...instead }
      return HttpResponse.json({ message })
    }
    const message = write(channel, callerOf(request), String(text ?? ''), fields)
    tell({ type: 'message.new', message, ...about(channel), user: message.user })
    return HttpResponse.json({ message })
  }),

  http.get(`${api}/messages/:id`, ({ params }) => withMessage(params.id)),
  http.get(`${api}/messages/:id/replies`, ({ params }) =>
    HttpResponse.json({
      messages:
        find(params.id)?.channel.messages.filter(({ parent_id }) => parent_id === params.id) ?? [],
    }),
  ),
  http.post(`${api}/messages/:id`, async ({ params, request }) => {
    const { message = { text: '' } } = await read(request)
    const instead = notSent(message.text)
    if (instead) return HttpResponse.json({ message: { ...message, id: params.id, ...instead } })
    const attachments = [...(message.attachments ?? []), ...previews(message.text)]
    // For an unknown id the changes land on an empty object that is dropped, and `withMessage`
    // then answers 404.
    Object.assign(find(params.id)?.message ?? {}, message, { attachments })
    return withMessage(params.id)
  }),
  http.put(`${api}/messages/:id`, async ({ params, request }) => {
    Object.assign(find(params.id)?.message ?? {}, (await read(request)).set)
    return withMessage(params.id)
  }),
  http.post(`${api}/messages/:id/reaction`, ({ params, request }) => {
    const message = find(params.id)?.message
    const heart = `${callerOf(request).id} ${params.id}`
    // Likes that `write` was given aren't in `hearts`, so a user's first like adds to them: 112
    // becomes 113, and a second like by the same user leaves it at 113.
    if (message && !hearts.has(heart)) {
      message.reaction_counts = { love: (message.reaction_counts.love ?? 0) + 1 }
      hearts.add(heart)
    }
    return withMessage(params.id)
  }),
]

/** Marks a message as deleted, as the service does. */
export function remove(id: string | null): void {
  const message = find(id)?.message
  // The message stays in its channel, so queries can still return it with the new type, and its
  // replies can still be loaded.
  if (message) message.type = 'deleted'
}
