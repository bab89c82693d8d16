using Halvorn.Core.Input;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Guilds.Contests;
using Halvorn.Fennic.Server.Features.Triggers;

namespace Halvorn.Tests.Play.Careless;

/// <summary>What a player would miss, or have twice, after a crash: money, experience, what lies in his warehouse and stands in his park.</summary>
internal sealed class Belongings
{
    private readonly string? park;
    private readonly Dictionary<string, long> amounts;
    private readonly HashSet<string> things;
    private readonly (int Count, DateTimeOffset? Prize, int Waiting, DateTimeOffset LastPostcard) successes;

    public Belongings(TestGame game)
    {
        park = game.Service<IInstanceManager>().Own.ParkManager.ParkData!.TemplateId;
        amounts = Enum.GetValues<Currency>().ToDictionary(static currency => $"{currency}", currency => game.Balance(currency));
        amounts["Experience"] = game.Service<IUserLevelProvider>().Level!.Xp;
        var (prizes, triggers) = game.OnServer(static player => (player.Read<ContestPrizes>(), player.Read<TriggerHistory>()));
        successes = (game.Service<IAchievementManager>().GetFinishedAchievements().Sum(static trophy => trophy.Level)
            + game.Service<ITaskManager>().GetRedeemedTasks().Count(), prizes.Changed, prizes.Waiting.Count,
            triggers.Series.Values.DefaultIfEmpty().Max());
        var products = game.Service<IProductManager>();
        foreach (var product in products.GetTemplates()) amounts[$"{product.Id}"] = products.GetWarehouse().GetProductCount($"{product.Id}");

        // What he is only just placing isn't his yet, and nobody misses what he has begun to clear away.
        var placing = (game.Service<IInputManager>().GetCurrentInputMode() as CreateEntityInputMode)?.Entity;
        things =
        [
            .. game.Service<IInstanceManager>().Own.EntityManager.GetEntities().Where(thing => thing != placing)
                .Select(static thing => thing.GetModule<ParkObjectDataProvider>())
                .Where(static thing => thing is { Id: not "" } and not (NPCDataProvider or DebrisDataProvider))
                .Select(static thing => $"{thing!.TemplateName} {thing.Id}"),
        ];
    }

    /// <summary>What has become of them that should not have. Things of another park can't be compared.</summary>
    /// <param name="mayGain">
    /// Something was on its way to him. Who wins a trophy or a prize or gets a postcard as he starts gains something, too, and friends help him
    /// whenever they like.
    /// </param>
    public List<string> ChangesTo(Belongings after, bool mayGain) =>
    [
        .. amounts.Where(amount => mayGain || successes != after.successes || amount.Key == nameof(Currency.Friend_point)
                ? amount.Value > after.amounts[amount.Key] : amount.Value != after.amounts[amount.Key])
            .Select(amount => $"{amount.Key}: {amount.Value} before, {after.amounts[amount.Key]} afterwards"),
        .. park != after.park ? [] : things.Except(after.things).Select(static thing => $"{thing} is lost"),
        .. park != after.park ? [] : after.things.Except(things).Select(static thing => $"{thing} is new"),
    ];
}
