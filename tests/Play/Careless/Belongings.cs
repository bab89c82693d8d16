using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Tests.Play.Careless;

/// <summary>What a player would miss, or have twice, after a crash: money, experience, what lies in his warehouse and stands in his zoo.</summary>
internal static class Belongings
{
    public static Dictionary<string, long> Of(TestGame game)
    {
        var things = Enum.GetValues<Currency>().ToDictionary(static currency => $"{currency}", currency => game.Balance(currency));
        things["experience"] = game.Service<IUserLevelProvider>().Level!.Xp;
        var products = game.Service<IProductManager>();
        foreach (var product in products.GetTemplates()) things[$"{product.Id}"] = products.GetWarehouse().GetProductCount($"{product.Id}");
        foreach (var thing in game.Service<IInstanceManager>().Own.EntityManager.GetEntities())
            if (thing.GetModule<ParkObjectDataProvider>() is { Id: not "" } data and not NPCDataProvider) things[$"{data.TemplateName} {data.Id}"] = 1;
        return things;
    }

    public static List<string> Differences(Dictionary<string, long> before, Dictionary<string, long> after) =>
    [
        .. before.Keys.Union(after.Keys).Where(thing => before.GetValueOrDefault(thing) != after.GetValueOrDefault(thing))
            .Select(thing => $"{thing}: {before.GetValueOrDefault(thing)} before, {after.GetValueOrDefault(thing)} afterwards"),
    ];
}
