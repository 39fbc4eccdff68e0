import { appCfg } from '../core/config'
import { displayMsg, isDialogOpen, tellProblem } from '../core/dialogs/dialogs'
import { find, hide, show } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import { address, ajaxRequest, hasFailed, type ServerReply } from '../core/server/request'
import { escaped, text } from '../core/texts/text'
import { preventEmoji, removeEmojis } from './emoji'
import { type Owner, pageNames, report, storyBoxes } from './owners'
import { keepSaved, loadStory, stories } from './story'
import type { StoryEditor } from './story-editor'

const storyBox = (owner: Owner) => find(`#${storyBoxes(owner).story}`)
const editorBox = (owner: Owner) => find(`#${storyBoxes(owner).editor}`)

/** What a session's end kept from being saved: after the next sign-in its writer finds it in the editor. */
const unsaved = new Map<string, string>()

const writerOf = (owner: Owner) => [appCfg.user_esid, appCfg.event_esid, owner].join()

/** Opens the editor on the story that the page has now: never on one that has not arrived. */
export async function editStory(owner: Owner): Promise<void> {
  PL.gaTrackEvent('mobile pages', owner, 'edit my story')
  const { kept } = stories[owner]
  const isOpen = whileOpen()
  if (!kept()) await showLoaderUntil(loadStory(owner))
  const editor = kept() && (await showLoaderUntil(editorOf(owner)).catch(() => undefined))
  if (!isOpen()) return
  const page = kept()
  if (!page || !editor) {
    // That the session has ended is said already.
    if (!isDialogOpen()) failureBox()
    return
  }
  hide(storyBox(owner))
  show(editorBox(owner))
  editor.open(unsaved.get(writerOf(owner)) ?? page.content_text ?? page.content ?? '')
}

/** Made when it is first needed; the one for stories with markup is loaded then. */
async function editorOf(owner: Owner): Promise<StoryEditor> {
  const field = stories[owner].editor
  const id = `#edit-${pageNames[owner]}-text`
  if (!backEndCan('keepMarkup')) {
    PL[field] ??= plainEditor(find(`${id}-general`) as HTMLTextAreaElement, owner)
    return PL[field]
  }
  const { richEditor } = await import('./story-editor')
  PL[field] ??= richEditor(
    find(`${id}-general-wysiwyg`) as HTMLElement,
    find(`${id}-toolbar`) as HTMLElement,
  )
  return PL[field]
}

function plainEditor(field: HTMLTextAreaElement, owner: Owner): StoryEditor {
  field.addEventListener('input', () => preventEmoji(owner))
  return {
    open(story) {
      field.value = story
      field.focus()
    },
    // It may have come with some.
    read: () => removeEmojis(field.value),
  }
}

export function cancelStory(owner: Owner): void {
  PL.gaTrackEvent('mobile pages', owner, 'cancel edit my story')
  unsaved.delete(writerOf(owner))
  closeEditor(owner)
  focusStory(owner)
}

function closeEditor(owner: Owner): void {
  hide(editorBox(owner))
  show(storyBox(owner))
}

const focusStory = (owner: Owner) => storyBox(owner)?.querySelector('button')?.focus()

/** Until the platform has accepted the story, it stays in the editor. */
export async function saveStory(owner: Owner): Promise<void> {
  report(owner, 'save edit my story')
  const { save, isSaved, editor } = stories[owner]
  const content = PL[editor]?.read()
  const form = editorBox(owner)
  if (content === undefined || !form) return

  unsaved.set(writerOf(owner), content)
  // What is typed now would be lost.
  form.inert = true
  const outcome = await showLoaderUntil(
    ajaxRequest<ServerReply>({
      url: address(save()),
      type: 'POST',
      data: { content, ajax: 1 },
      dataType: 'json',
      success(reply) {
        if (!isSaved(reply)) return tellUnsaved(reply)
        unsaved.delete(writerOf(owner))
        keepSaved(owner, content, backEndCan('keepMarkup') ? content : inLines(content))
        closeEditor(owner)
        tellSaved(owner)
        loadStory(owner)
      },
    }),
  )
  form.inert = false
  if (hasFailed(outcome) && outcome !== 'not sent') failureBox()
}

/** A plain text as its page shows it. */
const inLines = (story: string) => escaped(story).replaceAll('\n', '<br>')

function tellUnsaved(reply: ServerReply): void {
  if (!hasSessionEnded(reply)) tellProblem('error_desc_text')
}

const tellSaved = (owner: Owner) =>
  displayMsg(text('success_desc_text'), text('success_text'), text('ok_text'), () =>
    focusStory(owner),
  )
