/*
 * Receives the guest templates under "npcs"; without that key the list stays empty.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>All sorts of guests.</summary>
public sealed class GetNPCResponse
{
    [JsonProperty("npcs")]
    public List<VONPCTemplate> Templates { get; set; } = [];
}
