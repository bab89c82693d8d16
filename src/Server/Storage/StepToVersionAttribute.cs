namespace Halvorn.Fennic.Server.Storage;

/// <summary>
/// Marks a static method of a document's class that takes a stored JsonObject and brings it to this version from the one before. All
/// documents begin with version 1, and are brought up to date when the server starts. A new member with a default needs no step.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class StepToVersionAttribute(int version) : Attribute
{
    public int Version => version;
}
