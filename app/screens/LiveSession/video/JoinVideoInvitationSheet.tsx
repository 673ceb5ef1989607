export const JoinVideoInvitationSheet = () => null
