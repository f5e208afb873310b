/**
 * Gives the Korean texts by their English keys, with English as fallback.
 */
export const ko = () => ({
  Back: "뒤로",
  Clear: "지우기",
  Done: "완료",
  Edit: "편집",
  Filter: "필터",
  "Hide password": "비밀번호 숨기기",
  Loading: "불러오는 중",
  OK: "확인",
  Settings: "설정",
  "Show password": "비밀번호 표시",
});
