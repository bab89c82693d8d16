/*
 * Gives a new player, if the server option is on, the park, experience, features and money of
 * someone far advanced. Begin copies level and theme from a made-up neighbour and does nothing if
 * the player is himself such a neighbour or already settled.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>Lets new players begin with a zoo like that of a neighbour who has come far, with one house of each kind.</summary>
internal sealed class HeadStart(Neighbourhood neighbourhood, PlayerLevels levels, Payments payments, ServerOptions options) : IFeature
{
    private const int Level = 22;
    private const string Layout = "complete";
    private const long Coins = 500_000, Diamonds = 2_000;

    [NewPlayer]
    public void Begin(Player player)
    {
        if (!options.HeadStart || neighbourhood.IsSettled(player)) return;
        // ByLevel has to yield someone for this level, as First throws on an empty result.
        var model = neighbourhood.Find(neighbourhood.ByLevel(Level).First())!;
        neighbourhood.Settle(player, player.Get<Account>().Name, model.Level, model.Theme, Layout);
        // Else each plant would call for water.
        player.Park.Decorations.ForEach(plant => plant.WaterTime += TimeSpan.FromDays(1));
        // Taken from the model's own level, which need not be 22, so that experience and level
        // agree.
        player.Get<Experience>().Xp = levels.NeededFor(model.Level);
        player.Get<StorySeen>().TutorialFinished = true;
        // UnionWith adds to the set, so features unlocked before stay.
        player.Get<Unlocked>().Features.UnionWith(Enum.GetValues<UnlockableFeature>().Select(static feature => feature.Key));
        payments.Give(player, Coins, Currency.Default);
        payments.Give(player, Diamonds, Currency.Premium);
    }
}
