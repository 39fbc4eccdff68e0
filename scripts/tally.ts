import type { Reporter, SerializedError, TestModule, TestState } from 'vitest/node'

/** Prints the line that CI reads at the end of a test run: how many tests passed and how many failed. */
export default class Tally implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], unhandledErrors: readonly SerializedError[]) {
    const groups = modules.flatMap((module) => [module, ...module.children.allSuites()])
    const tests = modules.flatMap((module) => [...module.children.allTests()])
    for (const test of tests.filter((test) => test.diagnostic()?.flaky)) {
      console.log(`Passed only at its second try: ${test.fullName}`)
    }
    const count = (state: TestState) => tests.filter((test) => test.result().state === state).length

    // Files that don't load and hooks that fail count as failed tests, because no test fails with them.
    const otherErrors = unhandledErrors.length + groups.flatMap((group) => group.errors()).length
    console.log(`${count('passed')} passed, ${count('failed') + otherErrors} failed`)
  }
}
