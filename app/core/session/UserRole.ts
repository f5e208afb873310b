const ADMIN = "admin";
const GUEST = "guest";
const SUPER_ADMIN = "super-admin";
const STUDENT = "student";
const TEACHERS = ["teacher", "teachers-admin"];

/** What the learner is to the school. A code that isn't known is none of all this. */
export class UserRole {
  constructor(readonly roleCode: string) {}

  isAdmin(): boolean {
    return this.roleCode === ADMIN;
  }

  isGuest(): boolean {
    return this.roleCode === GUEST;
  }

  isSuperAdmin(): boolean {
    return this.roleCode === SUPER_ADMIN;
  }

  isHasAdminPrivilege(): boolean {
    return this.isAdmin() || this.isSuperAdmin();
  }

  isStudent(): boolean {
    return this.roleCode === STUDENT;
  }

  isTeacher(): boolean {
    return TEACHERS.includes(this.roleCode);
  }

  isAcademic(): boolean {
    return this.isStudent() || this.isTeacher();
  }
}
