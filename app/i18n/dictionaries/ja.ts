/**
 * Gives the Japanese texts by their English keys, with English as fallback.
 */
export const ja = () => ({
  Back: "戻る",
  Clear: "クリア",
  Done: "完了",
  Edit: "編集",
  Filter: "絞り込み",
  "Hide password": "パスワードを隠す",
  Loading: "読み込み中",
  OK: "OK",
  Settings: "設定",
  "Show password": "パスワードを表示",
});
