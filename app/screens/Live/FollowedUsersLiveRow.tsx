/** Whom somebody follows and who is on air now. */
export const FollowedUsersLiveRow: React.FC = () => null
