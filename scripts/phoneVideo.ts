import { type ConfigPlugin, withPodfile, withProjectBuildGradle } from 'expo/config-plugins'
import { edited } from './edited.ts'

/** Its view for React Native's old kind of apps asks for a file that today's iOS projects do not have. */
const withoutOldView: ConfigPlugin = config => {
  const start = 'post_install do |installer|'
  const without = `${start}
    installer.pods_project.targets.select { |target| target.name == 'react-native-agora' }.each do |target|
      target.build_configurations.each do |configuration|
        configuration.build_settings['EXCLUDED_SOURCE_FILE_NAMES'] = 'AgoraRtcSurfaceViewManager.mm'
      end
    end
`
  return withPodfile(config, mod => edited(mod, [start, without]))
}

/** Nobody shares a screen here, and Google would want to know what for. */
const withoutScreenSharing: ConfigPlugin = config => {
  const all = 'allprojects {'
  const without = `${all}
  configurations.configureEach {
    exclude group: 'io.agora.rtc', module: 'full-screen-sharing'
  }`
  return withProjectBuildGradle(config, mod => edited(mod, [all, without]))
}

/** What the engine of video calls brings along and the app does not need. */
const withVideoEngine: ConfigPlugin = config => withoutScreenSharing(withoutOldView(config))
export default withVideoEngine
