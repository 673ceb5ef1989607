import { AndroidHaptics, impactAsync, ImpactFeedbackStyle, performAndroidHapticsAsync } from 'expo-haptics'
import { isAndroid } from '../platform'

/** A choice that one feels. Android is asked in the way that minds whether the person wants to feel touches. */
export const handleHaptic = () =>
  void (isAndroid ? performAndroidHapticsAsync(AndroidHaptics.Context_Click) : impactAsync(ImpactFeedbackStyle.Medium))
