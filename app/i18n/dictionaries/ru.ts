/**
 * Gives the Russian texts by their English keys; missing ones stay in English.
 */
export const ru = () => ({
  Back: "Назад",
  Clear: "Очистить",
  Done: "Готово",
  Edit: "Изменить",
  Filter: "Фильтр",
  "Hide password": "Скрыть пароль",
  Loading: "Загрузка",
  OK: "ОК",
  Settings: "Настройки",
  "Show password": "Показать пароль",
});
