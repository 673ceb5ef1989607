import { reloadAppAsync } from 'expo'
import { leaveInitialLink } from '../links/links'
import { reportError } from '../monitoring/crash'

export const restartApp = () =>
  void leaveInitialLink()
    .catch(reportError)
    .then(() => reloadAppAsync())
