using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Play.Story;

/// <summary>Takes the balloon from park to park.</summary>
internal sealed class Traveller(TestGame game)
{
    private IAllParksManager Parks => game.Service<IAllParksManager>();

    public IParkTemplate Here => game.Service<IInstanceManager>().Own.ParkManager.ParkTemplate;

    public IParkTemplate Home => Parks.DefaultParkTemplate;

    public IParkTemplate Park(ParkType type) => Parks.ParkTemplates.First(park => park.Type == type);

    public IParkTemplate Park(string id) => Parks.ParkTemplates.Single(park => park.Id == id);

    /// <summary>The other parks that are his.</summary>
    public IEnumerable<IParkTemplate> Others =>
        Parks.ParkTemplates.Where(park => park.Id != Here.Id && ParkAccess.To(park) is { Unlocked: true, HouseMissing: false });

    /// <returns>Where this has its place, if that is somewhere else. Animals like it best where they come from.</returns>
    public IParkTemplate? FindPark(string thing)
    {
        var fitting = game.Service<IProductManager>().GetTemplate($"product_{thing}").ParkTypes;
        var far = Array.FindAll([.. fitting], static type => type != ParkType.Main);
        var best = far is [var home, ..] && (thing.StartsWith("animal", StringComparison.Ordinal) || !fitting.Contains(ParkType.Main)) ? home : ParkType.Main;
        return fitting.Contains(Here.Type) && (best == ParkType.Main || Here.Type != ParkType.Main) ? null
            : Park(best);
    }

    /// <summary>Buys the balloon's fare and the land there, if it isn't his yet.</summary>
    /// <returns>Whether he is there. He may not be able to pay for it.</returns>
    public bool FlyTo(IParkTemplate park)
    {
        // The balloon's station is still being built.
        if (!game.CanClick("MapButton")) return false;
        game.Click("MapButton");
        game.Run(1);
        // Since he has a map of his park as well, that one comes first.
        if (game.CanClick("SwitchMap")) game.Click("SwitchMap");
        else if (!game.CanClick(park.LocalizedName)) return false;
        game.Click(park.LocalizedName);
        game.Run(0.5);
        if (game.CanClick("Buy"))
        {
            if (ParkAccess.To(park).Price!.Amount > game.Coins) return false;
            game.Click("Buy");
        }
        game.Click("Fly there");
        game.Arrive();
        return true;
    }
}
