using System.Text.Json.Nodes;
using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>Shows players their warehouse and puts rewards into it.</summary>
internal sealed class Warehouses : IFeature
{
    /// <summary>The client reads a stack's id only from an object.</summary>
    [UserRecord]
    public JsonArray Warehouse(Player player)
    {
        var stacks = JsonSerializer.SerializeToNode(player.Get<Stock>().Stacks, Wire.Options)!.AsArray();
        foreach (var stack in stacks) stack!["_id"] = new JsonObject { ["$oid"] = (string)stack["_id"]! };
        return stacks;
    }

    [Action]
    public void AddProduct(Player player, string productId, int amount, ReportedIds reported) =>
        player.Get<Stock>().Add(productId, amount, player.Now, id: reported.Find("user_product_id"));
}
