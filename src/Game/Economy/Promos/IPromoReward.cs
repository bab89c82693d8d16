using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Economy.Promos;

/// <summary>A present for a player who has come by an invitation.</summary>
public interface IPromoReward
{
    IReadOnlyList<VOPromoReward.Grant> GrantedCurrencies { get; }
    IReadOnlyList<VOProductEntry> GrantedProducts { get; }
}
