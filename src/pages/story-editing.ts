import { appCfg } from '../core/config'
import { isDialogOpen } from '../core/dialogs/dialogs'
import { find, hide, isShown, show } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { awaitEdition } from '../core/edition/load'
import { whileOpen } from '../core/pages'
import { currentPeriod, untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { address } from '../core/server/request'
import { save, tellAbout, toPlatform } from '../core/server/save'
import { escaped, plain, text } from '../core/texts/text'
import { preventEmoji, removeEmojis } from './emoji'
import { type Owner, pageNames, storyIds } from './owners'
import { keepSaved, loadStory, type PageContent, stories, writtenIn } from './story'
import type { StoryEditor } from './story-editor'

const storySection = (owner: Owner) => find(`#${storyIds(owner).story}`)
const editorSection = (owner: Owner) => find(`#${storyIds(owner).editor}`)

/**
 * Stories that were unfinished when the session or event ended; they are back when the same person opens the
 * editor.
 */
const unsaved = new Map<string, string>()

const writerOf = (owner: Owner) => [appCfg.user_esid, appCfg.event_esid, owner].join()

/** Loads a page's story again; undefined if that fails. */
async function loadLatest(owner: Owner, isForEditor = false): Promise<PageContent | undefined> {
  // The settings tell whether stories have markup.
  await awaitEdition()
  const { kept } = stories[owner]
  const period = currentPeriod()
  const former = kept()
  const outcome = await loadStory(owner)
  // "Cancel" and a return to the app load the story, too, which drops this answer. Only the editor then repeats
  // its request: if the others did so as well, the requests would drop each other's answers forever.
  if (outcome === 'dropped' && isForEditor && !period.aborted) return loadLatest(owner, true)
  // Each loaded story is a new object, so the same one means that none has come.
  if (kept() === former) return undefined
  // Now it is known which story the platform has.
  delete editorSection(owner)?.dataset.entry
  return kept()
}

/** Opens the editor with the latest story, which may have been changed on the web site. */
export async function editStory(owner: Owner): Promise<void> {
  PL.gaTrackEvent('mobile pages', owner, 'edit my story')
  const isOpen = whileOpen()
  const page = await showLoaderUntil(loadLatest(owner, true))
  const editor = page && (await showLoaderUntil(editorOf(owner)).catch(() => undefined))
  if (!isOpen()) return
  if (!page || !editor) {
    // A dialog about an ended session may already be open.
    if (!isDialogOpen()) showFailure()
    return
  }
  // The writer is remembered, because the end of the session removes the ids before it stores the story.
  const writer = writerOf(owner)
  const begun = unsaved.get(writer)
  hide(storySection(owner))
  show(editorSection(owner))
  // An editor only scrolls to the beginning while it shows.
  editor.open(begun ?? writtenIn(page))
  editor.focus()
  unsaved.delete(writer)
  const section = editorSection(owner) as HTMLElement
  if (begun !== undefined) section.dataset.entry = 'begun'
  untilEnd(() => {
    if (section.dataset.entry && isShown(section)) unsaved.set(writer, editor.read())
  })
}

/** Returns the editor of a page. The code of the one for markup is loaded when it is first needed. */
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
      // Browsers put the cursor at the end, and scroll to it.
      field.setSelectionRange(0, 0)
    },
    focus: () => field.focus(),
    // The loaded story may contain emojis, too.
    read: () => removeEmojis(field.value),
  }
}

/** Closes the editor. Its buttons are blocked while the story is being sent. */
export function cancelStory(owner: Owner): void {
  PL.gaTrackEvent('mobile pages', owner, 'cancel edit my story')
  closeEditor(owner)
  const section = editorSection(owner)
  // The save has failed, perhaps only because its answer got lost: then the platform has the new story.
  if (section?.dataset.entry === 'kept') loadLatest(owner)
  else delete section?.dataset.entry
  focusStory(owner)
}

function closeEditor(owner: Owner): void {
  hide(editorSection(owner))
  show(storySection(owner))
}

const focusStory = (owner: Owner) => storySection(owner)?.querySelector('button')?.focus()

/** Saves the story, which stays in the editor until the platform has taken it. */
export async function saveStory(owner: Owner): Promise<void> {
  // Odd, but kept: analytics counts who opens the editor of a company's story or cancels, but not who saves.
  if (owner !== 'company') PL.gaTrackEvent('mobile pages', owner, 'save edit my story')
  const { save: endpoint, isSaved, editor } = stories[owner]
  const content = PL[editor]?.read()
  if (content === undefined) return
  const name = plain(`mobile_${owner}_edit_my_story`)
  const form = { data: { content, ajax: 1 }, isTaken: isSaved } as const
  const { isTaken } = await save({
    name,
    from: editorSection(owner),
    send: toPlatform(address(endpoint()), form),
    explain: () => text('error_desc_text'),
    button: 'close_text',
  })
  if (!isTaken) return
  closeEditor(owner)
  keepSaved(owner, content, backEndCan('keepMarkup') ? content : inLines(content))
  tellAbout(name, text('success_desc_text'), {
    title: 'success_text',
    goOn: () => focusStory(owner),
  })
  // Shows the story as the platform has stored it.
  loadStory(owner)
}

/** Converts a plain story to markup. */
const inLines = (story: string) => escaped(story).replaceAll('\n', '<br>')
