export const starVouch = {
  ReviewFormPhotoLabel: 'A photo of your plant • optional',
  ReviewFormVideoLabel:
    'Help the seller and the community by sharing your experience in this video. This video is a maximum of 1 minute.',
  VideoOptional: 'Video • optional',
  StartRecording: 'Start recording',
  HoldToRecord: 'Hold to record',
  TurnCamera: 'Turn the camera around',
  RetakeVideo: 'Retake video',
  RemoveVideo: 'Remove video',
  ReviewFormReviewSubmitWithoutVideo: 'Publish review without video',
  ReviewFormReviewSubmit: 'Publish review',
  Close: 'Close',
  ThankYou: 'Thank you for submitting a review.',
} as const
