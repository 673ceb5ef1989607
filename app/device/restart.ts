import { reloadAppAsync } from 'expo'
import { reportError } from './crash'
import { leaveInitialLink } from './links'

export const restartApp = () =>
  void leaveInitialLink()
    .catch(reportError)
    .then(() => reloadAppAsync())
