import { configure } from '@testing-library/dom'
import { vi } from 'vitest'

// Both give up after a second by default, which a busy machine needs for a single step.
const timeout = 20_000
configure({ asyncUtilTimeout: timeout })
const { waitFor } = vi
vi.waitFor = (check, options = { timeout }) => waitFor(check, options)
