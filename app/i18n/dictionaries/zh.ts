/**
 * Gives the Chinese texts by their English keys, with English as fallback.
 */
export const zh = () => ({
  Back: "返回",
  Clear: "清除",
  Done: "完成",
  Edit: "编辑",
  Filter: "筛选",
  "Hide password": "隐藏密码",
  Loading: "加载中",
  OK: "好的",
  Settings: "设置",
  "Show password": "显示密码",
});
