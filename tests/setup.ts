import { afterEach, beforeAll } from 'vitest'
import { start, worker } from '../demo'

beforeAll(start)
afterEach(() => worker.resetHandlers())
