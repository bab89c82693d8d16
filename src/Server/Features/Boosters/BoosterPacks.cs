using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>Gives players packs of cards.</summary>
internal sealed class BoosterPacks : IFeature
{
    [UserRecord]
    public IReadOnlyList<BoosterPack> Boosters(Player player) => player.Get<OwnedPacks>().Packs;

    [Action]
    public void AddBooster(Player player, string boosterId, ReportedIds reported, int amount = 1)
    {
        var level = player.Get<Experience>().Level;
        player.Get<OwnedPacks>().Packs.AddRange(reported.GetList("booster_ids", amount).Select(id => new BoosterPack(id, boosterId, level)));
    }

    [Document("OwnedPacks")]
    private sealed class OwnedPacks
    {
        public List<BoosterPack> Packs { get; set; } = [];
    }
}
