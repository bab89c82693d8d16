using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Server.Features.Modifiers;

/// <summary>The one place that a feature asks what events and the premium account do to its prices, experience and times.</summary>
internal sealed class PlayerModifiers : IFeature
{
    private readonly List<Func<Player, IEnumerable<Modifier>>> sources = [];

    /// <summary>What holds for him at the moment of the deed, in the park that it names.</summary>
    public ActiveModifiers For(Player player) => new([.. sources.SelectMany(source => source(player))]);

    /// <summary>
    /// Also what events did for him at an earlier moment, and that first. What holds at both is there twice: ask for the best, not for sums.
    /// </summary>
    public ActiveModifiers For(Player player, DateTimeOffset earlier)
    {
        var before = new Player(player.Documents, player.Id, player.Now, player.ParkId) { AskedAt = earlier };
        return new([.. sources.SelectMany(source => source(before).Concat(source(player)))]);
    }

    /// <summary>A feature that grants modifiers says so in its constructor.</summary>
    public void AddSource(Func<Player, IEnumerable<Modifier>> source) => sources.Add(source);
}
