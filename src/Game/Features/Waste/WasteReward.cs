using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>What cleaning up brings, whether from the path or out of a bin.</summary>
internal static class WasteReward
{
    /// <summary>Counts the pieces as collected.</summary>
    /// <returns>The experience that they are worth without any bonus.</returns>
    public static int Count(int pieces)
    {
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.WasteCollected(pieces));
        return Litter.Xp(pieces, Const.Number);
    }

    /// <summary>The player has collected them himself.</summary>
    /// <returns>The experience that he has got.</returns>
    public static int Grant(int pieces, GameEntity from)
    {
        var (levels, xp) = (ServiceLocator.GetService<IUserLevelProvider>(), ModifierProvider.Current.Raised(Perk.WasteXp, Count(pieces)));
        levels.GrantXp(xp);
        levels.GrantXp(xp, from.Spatial.Cell.ToWorldPos(), onlyVisualize: true);
        return xp;
    }
}
