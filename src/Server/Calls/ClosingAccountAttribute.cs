namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Takes a player who deletes his account out of what is not his own, such as his guild and the lists of his friends. His own documents
/// are still there, and are removed afterwards.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ClosingAccountAttribute : Attribute;
