namespace Halvorn.Fennic.Economy.Promos;

/// <summary>Knows the presents for players who have come by an invitation.</summary>
public interface IPromoManager
{
    IPromoReward? GetPromoReward(string id);
}
