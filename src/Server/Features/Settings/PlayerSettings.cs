using System.Text.Json.Nodes;

namespace Halvorn.Fennic.Server.Features.Settings;

/// <summary>The player's settings as the client writes them. Only the client knows what they mean.</summary>
[Document("PlayerSettings")]
internal sealed class PlayerSettings
{
    public JsonObject Values { get; set; } = [];
}
