using System.Text.Json.Nodes;
using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>Shows players their warehouse.</summary>
internal sealed class Warehouses : IFeature
{
    [UserRecord]
    public JsonArray Warehouse(Player player) => [.. player.Get<Stock>().Stacks.Select(Told)];

    /// <summary>The client reads a stack's id only from an object.</summary>
    public static JsonNode Told(Stack stack)
    {
        var told = JsonSerializer.SerializeToNode(stack, Wire.Options)!;
        told["_id"] = new JsonObject { ["$oid"] = stack.Id };
        return told;
    }
}
