import "./openDatabaseAhead";
import "./register";
