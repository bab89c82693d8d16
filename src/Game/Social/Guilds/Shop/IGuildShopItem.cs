using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <summary>A bundle that a guild's shop sells.</summary>
public interface IGuildShopItem : IShopItem
{
    IReadOnlyList<IVisualizableAction> Actions { get; }
}
