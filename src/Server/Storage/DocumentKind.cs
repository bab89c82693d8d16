using System.Text.Json.Nodes;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>A class that is stored, with what it has declared.</summary>
/// <param name="Steps">The first leads from version 1 to version 2.</param>
internal sealed record DocumentKind(Type Type, string Name, bool OthersMayWrite, IReadOnlyList<Action<JsonObject>> Steps)
{
    public int Version => Steps.Count + 1;
}
