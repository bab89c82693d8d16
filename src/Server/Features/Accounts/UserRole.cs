/*
 * Values follow the order from User = 0; inserting a role shifts later ones.
 */
namespace Halvorn.Fennic.Server.Features.Accounts;

internal enum UserRole { User, Tester, Admin, Deleted, Editor, Banned_Role, Banned_By_Multi, Banned_By_Cheat, Insult, Banned_By_Payment }
