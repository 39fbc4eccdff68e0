import { all } from '../core/drawing'

const films = () => all('#base-community video') as HTMLVideoElement[]

/** One film plays at a time. */
export function pauseOtherFilms({ target }: Event): void {
  for (const film of films()) if (film !== target) film.pause()
}

/** A film stops once it has left the screen. */
export function pauseUnseenFilms(): void {
  for (const film of films()) {
    const { top, bottom } = film.getBoundingClientRect()
    if (!film.paused && (bottom < 0 || top > innerHeight)) film.pause()
  }
}
