const ADMIN = "admin";
const GUEST = "guest";
const SUPER_ADMIN = "super-admin";
const STUDENT = "student";
const TEACHERS = ["teacher", "teachers-admin"];

/** The user's role, such as student or teacher. For an unknown code, all checks return false. */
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
